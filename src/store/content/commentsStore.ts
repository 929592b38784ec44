import type { CommentRecord, ContentRecord, CursorPage } from '../../api/contentTypes';
import { createStore, type Get, putInto, resetStore, type Set } from '../createStore';
import { ofMember } from '../ofMember';
import { usePostsStore } from './postsStore';
import { useReactionsStore } from './reactionsStore';

/** A comment on its way to the service has a local id, a status and, for a reply, its parent's id. */
interface PendingComment extends CommentRecord {
  localId?: string;
  status?: 'pending' | 'failed';
  parentCommentId?: string;
}

type ListMeta = NonNullable<CursorPage<CommentRecord>['meta']>;

/** Comment ids, oldest first. The service's next page holds older ones. */
export interface CommentListSlot extends ListMeta {
  data: string[];
}

const initialState = {
  comments: {} as Record<string, PendingComment>,
  commentsByPostId: {} as Record<string, CommentListSlot>,
  commentsByParentId: {} as Record<string, CommentListSlot>,
  /** The comment that a card shows under its content. */
  commentsShowOnFeedByPostId: {} as Record<string, string>,
};

type State = typeof initialState;
interface CommentsStore extends State {
  actions: ReturnType<typeof commentsActions>;
  reset: () => void;
}

const byTime = (a: CommentRecord, b: CommentRecord) => {
  const [one = '', other = ''] = [a.createdAt, b.createdAt];
  return one < other ? -1 : one > other ? 1 : 0;
};

export const sortComments = (comments: CommentRecord[] = []): CommentRecord[] =>
  comments
    .map((comment) =>
      comment.child?.list
        ? { ...comment, child: { ...comment.child, list: comment.child.list.toSorted(byTime) } }
        : comment,
    )
    .toSorted(byTime);

const commentsActions = (set: Set<State>, get: Get<State>) => {
  const put = putInto(set);
  const setComments = (comments: State['comments'] = {}) => put({ comments }, 'setComments');
  const setCommentsByPostId = (commentsByPostId: State['commentsByPostId'] = {}) =>
    put({ commentsByPostId }, 'setCommentsByPostId');

  const initDefaultCommentListByPostIdIfNeeded = (postId: string) =>
    set((state) => {
      state.commentsByPostId[postId] ??= { data: [] };
    }, 'initDefaultCommentListByPostIdIfNeeded');
  const initDefaultCommentListByParentIdIfNeeded = (commentId: string) =>
    set((state) => {
      state.commentsByParentId[commentId] ??= { data: [] };
    }, 'initDefaultCommentListByParentIdIfNeeded');

  /** Records are stored whole; the later of two with one id wins. */
  const addToComments = (added?: PendingComment | PendingComment[]) => {
    const held = get().comments;
    const comments = { ...held };
    const reloaded: PendingComment[] = [];
    for (const comment of [added ?? []].flat()) {
      const key = comment.id || comment.localId;
      if (!key) continue;
      comments[key] = comment;
      // A local change carries the lists that the record was loaded with.
      const { reactionsCount, ownerReactions } = held[key] ?? {};
      if (
        !held[key] ||
        reactionsCount !== comment.reactionsCount ||
        ownerReactions !== comment.ownerReactions
      ) {
        reloaded.push(comment);
      }
    }
    useReactionsStore.getState().actions.formatAndUpdateReactions(reloaded);
    setComments(comments);
  };

  const updateCommentsByParentId = (parentId: string, slot: Partial<CommentListSlot>) =>
    set((state) => {
      state.commentsByParentId[parentId] = { data: [], ...state.commentsByParentId[parentId], ...slot };
    }, 'updateCommentsByParentId');

  return {
    setComments,
    setCommentsByPostId,
    updateCommentsByParentId,
    initDefaultCommentListByPostIdIfNeeded,
    initDefaultCommentListByParentIdIfNeeded,
    addToCommentsByPostId: (slots: State['commentsByPostId']) =>
      setCommentsByPostId({ ...get().commentsByPostId, ...slots }),
    deleteCommentsShowOnFeedByPostId: (postId: string) =>
      set((state) => {
        delete state.commentsShowOnFeedByPostId[postId];
      }, 'deleteCommentsShowOnFeedByPostId'),
    addToComments,

    addToCommentsByPostIdWithComments: ({
      id,
      commentIds,
      isMerge,
      meta,
    }: {
      id: string;
      commentIds: string[];
      isMerge?: boolean;
      meta?: ListMeta;
    }) => {
      const slot = get().commentsByPostId[id];
      const data = isMerge ? [...new Set([...(slot?.data ?? []), ...commentIds])] : commentIds;
      setCommentsByPostId({ ...get().commentsByPostId, [id]: { ...slot, data, ...meta } });
    },

    handleCommentsByPostId: ({
      postId,
      responseComments,
    }: {
      postId: string;
      responseComments?: CursorPage<CommentRecord>;
    }) => {
      const list = sortComments(responseComments?.list);
      addToComments(list);
      set((state) => {
        state.commentsByPostId[postId] = {
          data: list.map(({ id }) => id),
          ...responseComments?.meta,
        };
      }, 'handleCommentsByPostId');
    },

    /** Keeps each content's latest comment as the one that its card shows. */
    handleCommentsShowOnFeed: (contents: ContentRecord | ContentRecord[]) => {
      const shown = { ...get().commentsShowOnFeedByPostId };
      const comments: CommentRecord[] = [];
      for (const { id, latestComment } of [contents].flat()) {
        if (latestComment?.id) {
          shown[id] = latestComment.id;
          comments.push(latestComment);
        } else delete shown[id];
      }
      if (comments.length) addToComments(comments);
      put({ commentsShowOnFeedByPostId: shown }, 'handleCommentsShowOnFeed');
    },

    removeCommentDeleted: ({
      postId,
      commentId,
      localId,
    }: {
      postId?: string;
      commentId?: string;
      localId?: string;
    }) => {
      if (!postId) return;
      const { comments, commentsByPostId } = get();
      const { posts, actions } = usePostsStore.getState();
      const replies = commentId ? (comments[commentId]?.totalReply ?? 0) : 0;
      const slot = commentsByPostId[postId];
      const data = (slot?.data ?? []).filter((id) => id && id !== (commentId ?? localId));
      setCommentsByPostId({ ...commentsByPostId, [postId]: { ...slot, data } });
      const post = posts[postId];
      // One that never reached the service was never counted.
      if (post && commentId) {
        const commentsCount = Math.max((post.commentsCount ?? 0) - 1 - replies, 0);
        actions.addToPosts({ data: { ...post, commentsCount } });
      }
    },
  };
};

const commentsStore = (set: Set<CommentsStore>, get: Get<CommentsStore>): CommentsStore => ({
  ...initialState,
  actions: commentsActions(set as Set<State>, get),
  reset: () => resetStore(initialState, set),
});

/** The one place that holds comments, by id, with the lists of ids that screens draw. */
export const useCommentsStore = ofMember('commentsStore', createStore(commentsStore));
