import { streamApi } from '../../api/streamApi';
import { useCommentsStore } from '../../store/content/commentsStore';
import { usePostsStore } from '../../store/content/postsStore';
import { showToastError } from '../../store/modalStore';

/** Publishes a comment and shows it below the others. False when the service did not take it. */
export async function sendComment(postId: string, content: string) {
  try {
    const { data: comment } = await streamApi.postNewComment({ postId, data: { content } });
    if (!comment) return false;
    const { actions } = useCommentsStore.getState();
    actions.addToComments(comment);
    actions.addToCommentsByPostIdWithComments({ id: postId, commentIds: [comment.id], isMerge: true });
    const { posts, actions: postActions } = usePostsStore.getState();
    const post = posts[postId];
    postActions.updatePostById(postId, { commentsCount: (post?.commentsCount ?? 0) + 1 });
    if (post) actions.handleCommentsShowOnFeed({ ...post, latestComment: comment });
    return true;
  } catch (failure) {
    showToastError(failure);
    return false;
  }
}
