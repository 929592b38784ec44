import { ResponseCode } from '../../config/responseCode';
import { codeOf } from '../../utils/codeOf';
import { carryOut, type Wish } from '../carryOut';
import { deletePostLocal } from './contentDetail';

/** Takes a content off the screens when that is why something was refused. */
export function forgetIfGone(contentId: string, failure: unknown) {
  if (codeOf(failure) === ResponseCode.Post.POST_DELETED) deletePostLocal(contentId);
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
