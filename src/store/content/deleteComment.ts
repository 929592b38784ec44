import { streamApi } from '../../api/streamApi';
import { ResponseCode } from '../../config/responseCode';
import { carryOutOn } from './carryOutOn';
import { useCommentsStore } from './commentsStore';

interface Deletion {
  commentId: string;
  /** Of a reply. */
  parentCommentId?: string;
  postId: string;
}

/** Takes a comment that is no more off the counts and lists. A page that is open at it closes. */
export function forgetComment({ commentId, parentCommentId, postId }: Deletion) {
  const { comments, commentsByParentId, commentsShowOnFeedByPostId, actions } = useCommentsStore.getState();
  const held = comments[commentId];
  if (held?.deleted) return; // it was told before, and counted
  if (held) actions.addToComments({ ...held, deleted: true });
  if (parentCommentId) {
    const data = (commentsByParentId[parentCommentId]?.data ?? []).filter((id) => id !== commentId);
    actions.updateCommentsByParentId(parentCommentId, { data });
    actions.countComments(-1, { postId, parentId: parentCommentId });
  } else {
    actions.removeCommentDeleted({ postId, commentId });
    if (commentsShowOnFeedByPostId[postId] === commentId) actions.deleteCommentsShowOnFeedByPostId(postId);
  }
}

/** Deletes a comment with its replies. */
export async function deleteComment(deletion: Partial<Deletion> & Pick<Deletion, 'postId'>) {
  const { commentId } = deletion;
  if (!commentId) return;
  const { comments, actions } = useCommentsStore.getState();
  const held = comments[commentId];
  if (held?.status) return actions.cancelCommentFailed(held); // the service doesn't have it
  await carryOutOn(commentId, {
    ask: () => streamApi.deleteComment(commentId),
    settled: [ResponseCode.Post.COPIED_COMMENT_IS_DELETED],
    take: () => forgetComment({ ...deletion, commentId }),
  });
}
