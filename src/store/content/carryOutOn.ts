import { ResponseCode } from '../../config/responseCode';
import { codeOf } from '../../utils/codeOf';
import { carryOut, type Wish } from '../carryOut';
import { deletePostLocal } from './contentDetail';

/** `carryOut` for a press on a content, which leaves the screens when the service says that it is gone. */
export const carryOutOn = <Answer extends { meta?: { message?: string } }>(
  contentId: string,
  wish: Wish<Answer>,
) =>
  carryOut({
    ...wish,
    fail: (failure) => {
      if (codeOf(failure) === ResponseCode.Post.POST_DELETED) deletePostLocal(contentId);
      return wish.fail?.(failure);
    },
  });
