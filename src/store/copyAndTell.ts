import { type CopyOptions, copyText } from '../platform/clipboard';
import { showToast, showToastError } from './modalStore';

/** Copies a text, and says so once the clipboard has it. */
export async function copyAndTell(
  text: string,
  toast?: Parameters<typeof showToast>[0],
  options?: CopyOptions,
) {
  if (!(await copyText(text, options))) showToastError({ meta: { message: 'common:text_error_message' } });
  else if (toast) showToast(toast);
}
