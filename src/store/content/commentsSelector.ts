import type { PendingComment, useCommentsStore } from './commentsStore';

type State = ReturnType<typeof useCommentsStore.getState>;
const none: string[] = [];

/** What screens read of the comments: `useCommentsStore(commentsSelector.getComment(id))`. */
export const commentsSelector = {
  getComment:
    (id = '') =>
    (state: State) =>
      state.comments[id] as PendingComment | undefined,
  getCommentIdsByPostId: (id: string) => (state: State) => state.commentsByPostId[id]?.data ?? none,
  getCommentIdsByParentId: (id: string) => (state: State) => state.commentsByParentId[id]?.data ?? none,
  hasNextPageCommentsByParentId: (id: string) => (state: State) => state.commentsByParentId[id]?.hasNextPage,
  hasPreviousPageCommentsByParentId: (id: string) => (state: State) =>
    state.commentsByParentId[id]?.hasPreviousPage,
  startCursorCommentsByParentId: (id: string) => (state: State) => state.commentsByParentId[id]?.startCursor,
  endCursorCommentsByParentId: (id: string) => (state: State) => state.commentsByParentId[id]?.endCursor,
  getReportReasonsCount: (id: string) => (state: State) => state.comments[id]?.reportReasonsCount,
};
