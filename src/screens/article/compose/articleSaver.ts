import { streamApi } from '../../../api/streamApi';
import { forgetIfGone } from '../../../store/content/carryOutOn';
import { saveQueue, typingPauses } from '../../../store/content/compose/saveQueue';
import { usePostsStore } from '../../../store/content/postsStore';
import { whenMemberGoes } from '../../../store/ofMember';
import { showFailure } from '../../../store/showFailure';
import { isCharacterLimitExceeded } from '../../../utils/characterLimits';
import { useCreateArticleStore } from './createArticleStore';
import { toBody } from './toBody';

/** Milliseconds for which the author is told of a save. */
const noticeTime = 2000;

const held = () => useCreateArticleStore.getState();

function watch(id: string) {
  let notice: ReturnType<typeof setTimeout> | undefined;
  const tellSaved = () => {
    clearTimeout(notice);
    held().actions.put({ isShowToastAutoSave: true }, 'auto-saved');
    notice = setTimeout(() => held().actions.put({ isShowToastAutoSave: false }, 'auto-saved'), noticeTime);
  };
  /** What goes along with the body. Another article may be in hand before this one is saved. */
  let rest = held().saved;
  const queue = saveQueue({
    // What is half done in other fields is saved by their own buttons.
    ask: (content: string) => streamApi.putAutoSaveArticle(id, toBody({ ...rest, content }, id)),
    isSame: (one, other) => one === other,
    known: () => held().saved.content,
    take: (content, { data }) => {
      if (held().id !== id) return;
      held().actions.settle({ content });
      usePostsStore.getState().actions.addToPosts({ data });
      tellSaved();
    },
    refuse: (failure) => {
      // What is written goes on in a new draft.
      if (!forgetIfGone(id, failure)) showFailure(failure);
    },
  });
  const save = () => {
    const { data, loading, isPublishing } = held();
    const { status, deleted } = usePostsStore.getState().posts[id] ?? {};
    const isDraft = held().id === id && status === 'DRAFT' && !deleted;
    const mayGo = isDraft && !loading && !isPublishing && !isCharacterLimitExceeded(data.content, 'article');
    if (mayGo) void queue.save(data.content);
  };
  const pauses = typingPauses(save);
  const unsubscribe = [
    useCreateArticleStore.subscribe(({ id: inHand, isLoaded, data, saved }, before) => {
      if (inHand !== id || !isLoaded) return;
      rest = saved;
      if (data.content !== before.data.content && data.content !== saved.content) pauses.typed();
    }),
    usePostsStore.subscribe(({ posts }, before) => {
      const record = posts[id];
      if (record && record !== before.posts[id] && held().id === id && held().isLoaded) {
        held().actions.fill(record);
      }
    }),
  ];
  return {
    id,
    stop: () => {
      pauses.clear();
      return queue.stop();
    },
    discard: (content: string) => {
      pauses.clear();
      queue.discard(content);
    },
    end: () => {
      pauses.clear();
      clearTimeout(notice);
      for (const stop of unsubscribe) stop();
    },
  };
}

let watched: ReturnType<typeof watch> | undefined;

/** Keeps the body of a draft saved while it is written, and the composer in step with the stored article. */
export const articleSaver = {
  start: (id: string) => {
    if (watched?.id === id) return;
    watched?.end();
    watched = watch(id);
  },
  /** Before the article goes another way: no save may come after that. */
  stop: () => watched?.stop() ?? Promise.resolve(),
  /** Back to what the service held: what waits for a connection goes out no more, and what was saved since is undone. */
  discard: (before = held().saved) => {
    watched?.discard(before.content);
    held().actions.discard(before);
  },
  end: () => {
    watched?.end();
    watched = undefined;
  },
};
whenMemberGoes('articleSaver', articleSaver.end);
