import { sameMember } from '../../../api/memberSession';
import type { PostWriteRecord } from '../../../api/contentTypes';
import { streamApi } from '../../../api/streamApi';
import { ResponseCode } from '../../../config/responseCode';
import { codeOf } from '../../../utils/codeOf';
import { isCharacterLimitExceeded } from '../../../utils/characterLimits';
import { showToastError } from '../../modalStore';
import { whenMemberGoes } from '../../ofMember';
import { untilAnswered } from '../../untilAnswered';
import { type ComposedPost, useCreatePostStore } from './createPostStore';
import { useLinkPreviewStore } from './linkPreviewStore';
import { isSameRecord, prepareData, storedPost } from './postInHand';
import { handleSeriesTagsError } from './validateSeriesTags';

/** Milliseconds after the last key, and at most between two saves of a member who keeps typing. */
const [afterTyping, whileTyping] = [500, 5000];

/** Saves one draft. One request at a time: what changes meanwhile goes out next, and only the newest of it. */
function createQueue(id: string) {
  const isSame = sameMember();
  let next: PostWriteRecord | undefined;
  let last: PostWriteRecord | undefined;
  let running: Promise<boolean> | undefined;
  let request: Promise<unknown> = Promise.resolve();
  let isStopped = false;
  let hasSaved = false;

  const send = (data: PostWriteRecord) => {
    const sent = streamApi.putAutoSavePost({ postId: id, data });
    request = sent.catch(() => undefined);
    return sent;
  };
  async function run() {
    let isSaved = true;
    while (next) {
      const data = next;
      next = undefined;
      try {
        // An old text need not wait for the connection when there is a newer one.
        const answer = await untilAnswered(
          () => send(data),
          () => isSame() && !isStopped && !next,
        );
        isSaved = Boolean(answer);
        if (!answer) continue;
        hasSaved = true;
        const { createPost, actions } = useCreatePostStore.getState();
        if (createPost.id === id) actions.updatePrevUpdate(data);
      } catch (failure) {
        isSaved = false;
        last = undefined;
        if (!isSame()) break;
        if (codeOf(failure) === ResponseCode.Post.TAG_SERIES_INVALID)
          handleSeriesTagsError({ error: failure });
        else showToastError(failure);
      }
    }
    running = undefined;
    return isSaved;
  }

  return {
    hasSaved: () => hasSaved,
    /** Resolves with whether the service has it. */
    save: (data: PostWriteRecord): Promise<boolean> => {
      isStopped = false;
      const known = last ?? useCreatePostStore.getState().prevUpdate;
      if (!known || !isSameRecord(known, data)) next = last = data;
      if (next) running ??= run();
      return running ?? Promise.resolve(true);
    },
    /** Resolves once nothing is on its way. What waits for a connection goes out no more. */
    stop: () => {
      isStopped = true;
      next = last = undefined;
      return request;
    },
  };
}

/** What goes out at once; of the text each key would be too much. */
const besidesText = ['images', 'video', 'files', 'chosenAudiences', 'tags', 'series'] as const;

function watch(id: string) {
  const queue = createQueue(id);
  let paused: ReturnType<typeof setTimeout> | undefined;
  let regular: ReturnType<typeof setTimeout> | undefined;
  const clearTimers = () => {
    clearTimeout(paused);
    clearTimeout(regular);
    paused = regular = undefined;
  };
  const save = () => {
    const { createPost, loading } = useCreatePostStore.getState();
    const isDraft = createPost.id === id && storedPost()?.status === 'DRAFT';
    const mayGo = isDraft && !loading && !isCharacterLimitExceeded(createPost.content, 'post');
    return mayGo ? queue.save(prepareData()) : Promise.resolve(false);
  };
  const saveAll = () => {
    clearTimers();
    return save();
  };
  const follow = (post: ComposedPost, before: ComposedPost) => {
    if (post.id !== id) return;
    if (besidesText.some((field) => post[field] !== before[field])) void saveAll();
    else if (post.content !== before.content) {
      clearTimeout(paused);
      paused = setTimeout(() => void saveAll(), afterTyping);
      regular ??= setTimeout(() => {
        regular = undefined;
        void save();
      }, whileTyping);
    }
  };

  let before = useCreatePostStore.getState().createPost;
  const unsubscribe = [
    useCreatePostStore.subscribe(({ createPost }) => {
      const last = before;
      before = createPost;
      if (createPost !== last) follow(createPost, last);
    }),
    useLinkPreviewStore.subscribe(() => void saveAll()),
  ];
  void save(); // what was written before the draft was there
  return {
    id,
    saveAll,
    hasSaved: queue.hasSaved,
    stop: () => {
      clearTimers();
      return queue.stop();
    },
    end: () => {
      clearTimers();
      for (const stop of unsubscribe) stop();
    },
  };
}

let watched: ReturnType<typeof watch> | undefined;

/** Keeps the draft in hand saved while it is written. */
export const draftSaver = {
  start: (id: string) => {
    if (watched?.id === id) return;
    watched?.end();
    watched = watch(id);
  },
  /** Saves what is not saved yet, without what is still being uploaded. Resolves with whether the service has it all. */
  saveAll: () => watched?.saveAll() ?? Promise.resolve(false),
  hasSaved: () => watched?.hasSaved() ?? false,
  /** Before the post goes another way: no save may come after that. */
  stop: () => watched?.stop() ?? Promise.resolve(),
  end: () => {
    watched?.end();
    watched = undefined;
  },
};
whenMemberGoes('draftSaver', draftSaver.end);
