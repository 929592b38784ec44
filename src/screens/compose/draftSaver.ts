import type { PostWriteRecord } from '../../api/contentTypes';
import { streamApi } from '../../api/streamApi';
import { ResponseCode } from '../../config/responseCode';
import { forgetIfGone } from '../../store/content/carryOutOn';
import { type ComposedPost, useCreatePostStore } from '../../store/content/compose/createPostStore';
import { useLinkPreviewStore } from '../../store/content/compose/linkPreviewStore';
import { isSameRecord, prepareData, storedPost } from '../../store/content/compose/postInHand';
import { saveQueue, typingPauses } from '../../store/content/compose/saveQueue';
import { handleSeriesTagsError } from '../../store/content/compose/validateSeriesTags';
import { showToastError } from '../../store/modalStore';
import { whenMemberGoes } from '../../store/ofMember';
import { isCharacterLimitExceeded } from '../../utils/characterLimits';
import { codeOf } from '../../utils/codeOf';

const createQueue = (id: string) =>
  saveQueue({
    ask: (data: PostWriteRecord) => streamApi.putAutoSavePost({ postId: id, data }),
    isSame: isSameRecord,
    known: () => useCreatePostStore.getState().prevUpdate,
    take: (data) => {
      const { createPost, actions } = useCreatePostStore.getState();
      if (createPost.id === id) actions.updatePrevUpdate(data);
    },
    refuse: (error) => {
      // What is written goes on in a new draft.
      if (forgetIfGone(id, error)) return;
      if (codeOf(error) === ResponseCode.Post.TAG_SERIES_INVALID) handleSeriesTagsError({ error });
      else showToastError(error);
    },
  });

/** What goes out at once; of the text each key would be too much. */
const besidesText = ['images', 'video', 'files', 'chosenAudiences', 'tags', 'series'] as const;

function watch(id: string) {
  const queue = createQueue(id);
  const save = () => {
    const { createPost, loading } = useCreatePostStore.getState();
    const { status, deleted } = storedPost() ?? {};
    const isDraft = createPost.id === id && status === 'DRAFT' && !deleted;
    const mayGo = isDraft && !loading && !isCharacterLimitExceeded(createPost.content, 'post');
    return mayGo ? queue.save(prepareData()) : Promise.resolve(false);
  };
  const pauses = typingPauses(() => void save());
  const saveAll = () => {
    pauses.clear();
    return save();
  };
  const follow = (post: ComposedPost, before: ComposedPost) => {
    if (post.id !== id) return;
    if (besidesText.some((field) => post[field] !== before[field])) void saveAll();
    else if (post.content !== before.content) pauses.typed();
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
  const end = () => {
    pauses.clear();
    for (const stop of unsubscribe) stop();
  };
  return {
    id,
    saveAll,
    hasSaved: queue.hasSaved,
    stop: () => {
      pauses.clear();
      return queue.stop();
    },
    end,
    discard: (held?: PostWriteRecord) => {
      end();
      queue.discard(held);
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
  /** The member has given up what came after `held`, and is told of no draft that was saved. */
  discard: (held?: PostWriteRecord) => {
    watched?.discard(held);
    watched = undefined;
  },
  /** What waits for a connection still goes out. */
  end: () => {
    watched?.end();
    watched = undefined;
  },
};
whenMemberGoes('draftSaver', draftSaver.end);
