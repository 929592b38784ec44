import { sameMember } from '../../api/memberSession';
import { streamApi } from '../../api/streamApi';
import { ResponseCode } from '../../config/responseCode';
import { codeOf } from '../../utils/codeOf';
import { showFailure } from '../showFailure';
import { showToastSuccess } from '../showToastSuccess';
import { useCommentsStore } from './commentsStore';
import { usePostsStore } from './postsStore';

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
  if (held) actions.addToComments({ ...held, deleted: true });
  if (parentCommentId) {
    const parent = comments[parentCommentId];
    if (parent) actions.addToComments({ ...parent, totalReply: Math.max((parent.totalReply ?? 0) - 1, 0) });
    const data = (commentsByParentId[parentCommentId]?.data ?? []).filter((id) => id !== commentId);
    actions.updateCommentsByParentId(parentCommentId, { data });
    const post = usePostsStore.getState().posts[postId];
    const commentsCount = Math.max((post?.commentsCount ?? 0) - 1, 0);
    usePostsStore.getState().actions.updatePostById(postId, { commentsCount });
  } else {
    actions.removeCommentDeleted({ postId, commentId });
    if (commentsShowOnFeedByPostId[postId] === commentId) actions.deleteCommentsShowOnFeedByPostId(postId);
  }
}

/** Deletes a comment with its replies. */
export async function deleteComment(deletion: Partial<Deletion> & Pick<Deletion, 'postId'>) {
  const { commentId } = deletion;
  if (!commentId) return;
  const isSame = sameMember();
  try {
    const answer = await streamApi.deleteComment(commentId);
    if (!isSame()) return;
    forgetComment({ ...deletion, commentId });
    showToastSuccess(answer);
  } catch (failure) {
    if (!isSame()) return;
    // The answer to an earlier try was lost, or another device was faster.
    if (codeOf(failure) === ResponseCode.Post.COPIED_COMMENT_IS_DELETED)
      forgetComment({ ...deletion, commentId });
    showFailure(failure);
  }
}
