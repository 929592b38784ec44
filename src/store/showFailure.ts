import type { HttpFailure } from '../api/request';
import { ResponseCode } from '../config/responseCode';
import type { TextKey } from '../locales/i18n';
import { currentScreen } from '../navigation/navigation';
import { codeOf } from '../utils/codeOf';
import { showToastError } from './modalStore';

/**
 * For what a press has asked for: when no answer came, the member is told that too. Like `showToastError` it is silent
 * once that member has gone.
 */
export function showFailure(failure: unknown, otherwise: TextKey = 'common:text_error_message') {
  const isUnanswered = codeOf(failure) === ResponseCode.Common.SYSTEM_ISSUE;
  const { hasLostSession } = (failure ?? {}) as HttpFailure;
  showToastError(isUnanswered ? { meta: { message: otherwise }, hasLostSession } : failure);
}

/**
 * For what a page shows first, made when that is asked for: "Try again" stands there when it can't be loaded, and this
 * adds why the service has refused it. Who has gone on meanwhile doesn't wait for it any more.
 */
export function refusalTeller() {
  const isHere = currentScreen();
  return (failure: unknown) => {
    if (isHere()) showToastError(failure);
  };
}
