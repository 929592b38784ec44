import type { HttpFailure } from '../api/request';
import { ResponseCode } from '../config/responseCode';
import type { TextKey } from '../locales/i18n';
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
