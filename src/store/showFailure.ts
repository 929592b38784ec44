import { ResponseCode } from '../config/responseCode';
import type { TextKey } from '../locales/i18n';
import { codeOf } from '../utils/codeOf';
import { showToastError } from './modalStore';

/** For what a press has asked for: when no answer came, the member is told that too. */
export const showFailure = (failure: unknown, otherwise: TextKey = 'common:text_error_message') =>
  showToastError(
    codeOf(failure) === ResponseCode.Common.SYSTEM_ISSUE ? { meta: { message: otherwise } } : failure,
  );
