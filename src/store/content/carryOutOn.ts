import { ResponseCode } from '../../config/responseCode';
import { codeOf } from '../../utils/codeOf';
import { carryOut, type Wish } from '../carryOut';
import { showFailure } from '../showFailure';
import { useCommentsStore } from './commentsStore';
import { deletePostLocal } from './contentDetail';
import { forgetComment } from './deleteComment';

/** Takes a content or a comment off the screens when that is why something was refused, and tells whether it was. */
export function forgetIfGone(id: string, failure: unknown) {
  const code = codeOf(failure);
  const { postId, parentId } = useCommentsStore.getState().comments[id] ?? {};
  const isContent = code === ResponseCode.Post.POST_DELETED;
  const isComment = code === ResponseCode.Post.COPIED_COMMENT_IS_DELETED && postId !== undefined;
  if (isContent) deletePostLocal(postId ?? id);
  if (isComment) forgetComment({ commentId: id, parentCommentId: parentId ?? undefined, postId });
  return isContent || isComment;
}

/** For what a page or a sheet about a content loads first: "Try again" alone would not say that there is nothing any more. */
export function tellIfGone(contentId: string, failure: unknown) {
  if (forgetIfGone(contentId, failure)) showFailure(failure);
}

/** `carryOut` for a press on a content, which leaves the screens when the service says that it is gone. */
export const carryOutOn = <Answer extends { meta?: { message?: string } }>(
  contentId: string,
  wish: Wish<Answer>,
) =>
  carryOut({
    ...wish,
    fail: (failure) => {
      forgetIfGone(contentId, failure);
      return wish.fail?.(failure);
    },
  });
