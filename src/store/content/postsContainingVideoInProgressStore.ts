import type { ContentRecord } from '../../api/contentTypes';
import { streamApi } from '../../api/streamApi';
import { createStore, type Get, putInto, resetStore, type Set } from '../createStore';
import { ofMember } from '../ofMember';
import { contentPorts } from './ports';

const pageSize = 10;

const initialState = {
  /** What the notice counts; 0 hides it. */
  total: 0,
  data: [] as ContentRecord[],
  hasNextPage: false,
};

type State = typeof initialState;
interface PostsContainingVideoInProgressStore extends State {
  actions: {
    setTotal: (total: number) => void;
    /** Asks for the member's own posts whose video is still processed. */
    getPosts: () => Promise<void>;
    /** The service is done with the video of one post. */
    updatePosts: (done: { postId?: string; status?: string }) => Promise<void>;
  };
  reset: () => void;
}

const postsContainingVideoInProgressStore = (
  set: Set<PostsContainingVideoInProgressStore>,
  get: Get<PostsContainingVideoInProgressStore>,
): PostsContainingVideoInProgressStore => {
  const put = putInto(set);
  return {
    ...initialState,
    actions: {
      setTotal: (total) => put({ total }, 'updatePostInProgressByNoti'),
      getPosts: async () => {
        try {
          const answer = await streamApi.getDraftContents({
            limit: pageSize,
            isProcessing: true,
            type: 'POST',
          });
          const page = answer.data as
            | { list?: ContentRecord[]; meta?: { hasNextPage?: boolean } }
            | undefined;
          const [list, held] = [page?.list ?? [], get()];
          if (!list.length) {
            if (held.data.length) put(initialState, 'setPostInProgress');
            return;
          }
          const isKnown = list.every(({ id }) => held.data.some((post) => post.id === id));
          // A notice that was closed stays closed until there is something new.
          if (isKnown && held.total === 0) return;
          const hasNextPage = page?.meta?.hasNextPage ?? false;
          put({ total: list.length, data: list, hasNextPage }, 'setPostInProgress');
        } catch {
          // the next visit asks again
        }
      },
      updatePosts: async ({ postId, status }) => {
        const { data, total } = get();
        const rest = data.filter(({ id }) => id !== postId);
        if (!postId || rest.length === data.length) return;
        put({ total: Math.max(total - 1, 0), data: rest }, 'updatePostContainingVideoInProgressByNoti');
        if (status === 'successful') await contentPorts.showPublishedPost(postId);
      },
    },
    reset: () => resetStore(initialState, set),
  };
};

export const usePostsContainingVideoInProgressStore = ofMember(
  'postsContainingVideoInProgressStore',
  createStore(postsContainingVideoInProgressStore, {
    persist: {
      name: 'PostContainerStore',
      partialize: ({ total, data, hasNextPage }) => ({ total, data, hasNextPage }),
    },
  }),
);
