import type { CommentBody, CommentRecord, ContentRecord, CursorPage } from '../../api/contentTypes';
import { createStore, type Get, putInto, resetStore, type Set } from '../createStore';
import { ofMember } from '../ofMember';
import { usePostsStore } from './postsStore';
import { useReactionsStore } from './reactionsStore';

/** A comment on its way to the service has a local id, a status and, for a reply, its parent's id. */
export interface PendingComment extends CommentRecord {
  localId?: string;
  status?: 'pending' | 'failed';
  parentCommentId?: string;
  /** The comment as it was sent, for another try. */
  commentData?: CommentBody;
  /** Ids of what the member has said in other comments. The same again is another comment. */
  saidBefore?: string[];
  /** How many of its counted replies the service doesn't have. */
  unsentReplies?: number;
}

interface Counted {
  postId?: string;
  /** Of a reply. */
  parentId?: string;
  isUnsent?: boolean;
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

export const gifOf = ({ giphy, giphyId, giphyUrl }: CommentRecord) =>
  giphy?.id ? giphy : giphyId ? { id: giphyId, url: giphyUrl ?? undefined } : undefined;

/** Milliseconds by which the clocks of phone and service may differ. */
const clockError = 120_000;

/** Tells of a comment from the service whether it is this one, whose answer was lost. */
export const isSentAs = ({ commentData, actor, createdAt, saidBefore = [] }: PendingComment) => {
  const from = Date.parse(createdAt ?? '') - clockError;
  return (comment: CommentRecord) =>
    comment.actor?.id === actor?.id &&
    !saidBefore.includes(comment.id) &&
    Date.parse(comment.createdAt ?? '') > from &&
    (comment.content ?? '') === (commentData?.content ?? '') &&
    gifOf(comment)?.id === commentData?.giphy?.id &&
    comment.media?.images?.[0]?.id === commentData?.media?.images?.[0]?.id;
};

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

/** Puts the service's id where the local one stands. A list that was loaded anew meanwhile may hold it already. */
function withServerId(ids: string[] = [], localId: string, id: string) {
  const replaced = ids.includes(localId) ? ids.map((one) => (one === localId ? id : one)) : [...ids, id];
  return [...new Set(replaced)];
}

/** What the service does not have yet stands behind all that it has, and stays when a list is loaded anew. */
const unsentLast = (ids: string[], comments: State['comments']) => [
  ...ids.filter((id) => !comments[id]?.status),
  ...ids.filter((id) => comments[id]?.status),
];
const unsentOf = (ids: string[] = [], comments: State['comments'], loaded: CommentRecord[]) =>
  ids.filter((id) => {
    const comment = comments[id];
    return comment?.status === 'pending' || (comment?.status && !loaded.some(isSentAs(comment)));
  });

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

  /**
   * Changes the counts, as nothing else does. A comment's replies include the member's own unsent ones, until it comes anew
   * from the service. What a content counts are those that the service has.
   */
  const countComments = (by: number, { postId = '', parentId = '', isUnsent = false }: Counted) => {
    set((state) => {
      const parent = state.comments[parentId];
      if (!parent || (isUnsent && by < 0 && !parent.unsentReplies)) return;
      parent.totalReply = Math.max((parent.totalReply ?? 0) + by, 0);
      if (isUnsent) parent.unsentReplies = (parent.unsentReplies ?? 0) + by;
    }, 'countComments');
    const { posts, actions } = usePostsStore.getState();
    if (isUnsent || !posts[postId]) return;
    const commentsCount = Math.max((posts[postId].commentsCount ?? 0) + by, 0);
    actions.updatePostById(postId, { commentsCount });
  };

  /** Takes a comment that the service does not have out of its list. */
  const drop = (localId: string, postId?: string, parentId?: string) => {
    set((state) => {
      const slot = parentId ? state.commentsByParentId[parentId] : state.commentsByPostId[postId ?? ''];
      if (slot) slot.data = slot.data.filter((id) => id !== localId);
      delete state.comments[localId];
    }, 'removeUnsentComment');
    countComments(-1, { parentId, isUnsent: true });
  };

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
    countComments,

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
      const all = isMerge ? [...new Set([...(slot?.data ?? []), ...commentIds])] : commentIds;
      const data = unsentLast(all, get().comments);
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
        const unsent = unsentOf(state.commentsByPostId[postId]?.data, state.comments, list);
        state.commentsByPostId[postId] = {
          data: [...list.map(({ id }) => id), ...unsent],
          ...responseComments?.meta,
        };
      }, 'handleCommentsByPostId');
    },

    /** Ends the wait of a comment that was shown before the service had it. */
    updateCreatedComment: ({
      status,
      localId,
      postId,
      resultComment,
      parentCommentId,
    }: {
      status: 'success' | 'failed';
      localId: string;
      postId: string;
      resultComment?: CommentRecord;
      parentCommentId?: string;
    }) =>
      set((state) => {
        const pending = state.comments[localId];
        if (status === 'failed' || !resultComment) {
          if (pending) pending.status = 'failed';
          return;
        }
        const [slots, id] = parentCommentId
          ? [state.commentsByParentId, parentCommentId]
          : [state.commentsByPostId, postId];
        const slot = slots[id];
        slots[id] = { ...slot, data: withServerId(slot?.data, localId, resultComment.id) };
        delete state.comments[localId];
        // Who has typed a failed comment once more has sent another one: a second try, or a cancel, leaves that alone.
        for (const { saidBefore } of Object.values(state.comments)) saidBefore?.push(resultComment.id);
      }, `updateCreatedComment ${status}`),

    setCommentPending: (localId: string) =>
      set((state) => {
        const comment = state.comments[localId];
        if (comment) comment.status = 'pending';
      }, 'setCommentPending'),

    /** Lists replies below their parent, behind or before those that are there, or in their place. */
    addChildCommentToComment: ({
      commentId,
      childComments = [],
      shouldAddChildrenCount,
      meta = {},
      isAddFirst = false,
      isRefresh = false,
    }: {
      commentId?: string;
      childComments?: PendingComment[];
      shouldAddChildrenCount?: boolean;
      meta?: ListMeta;
      isAddFirst?: boolean;
      isRefresh?: boolean;
    }) => {
      if (!commentId) return;
      addToComments(childComments);
      if (shouldAddChildrenCount) countComments(1, { parentId: commentId, isUnsent: true });
      set((state) => {
        const slot = state.commentsByParentId[commentId] ?? { data: [] };
        const ids = childComments.map(({ id }) => id);
        // A member's own reply may come again with the page that it belongs to.
        const held = slot.data.filter((id) => !ids.includes(id));
        const all = isRefresh
          ? [...ids, ...unsentOf(held, state.comments, childComments)]
          : isAddFirst
            ? [...ids, ...held]
            : [...held, ...ids];
        const data = unsentLast(all, state.comments);
        state.commentsByParentId[commentId] = { ...slot, data, ...meta };
      }, 'addChildCommentToComment');
    },

    removeChildComment: ({ localId, parentCommentId }: { localId?: string; parentCommentId?: string }) => {
      if (localId && parentCommentId) drop(localId, undefined, parentCommentId);
    },
    cancelCommentFailed: ({ localId, postId, parentCommentId }: PendingComment) => {
      if (localId) drop(localId, postId, parentCommentId);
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
      const slot = commentsByPostId[postId];
      const data = (slot?.data ?? []).filter((id) => id && id !== (commentId ?? localId));
      setCommentsByPostId({ ...commentsByPostId, [postId]: { ...slot, data } });
      if (!commentId) return; // it never reached the service
      const { totalReply = 0, unsentReplies = 0 } = comments[commentId] ?? {};
      countComments(-1 - Math.max(totalReply - unsentReplies, 0), { postId });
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
