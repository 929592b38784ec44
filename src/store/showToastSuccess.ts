import { ToastType } from '../config/toastType';
import { showToast } from './modalStore';

/** Shows what the service says of a success, else the given text. */
export const showToastSuccess = (
  answer?: { meta?: { message?: string } },
  text = 'common:text_success_message',
) => showToast({ content: answer?.meta?.message || text, type: ToastType.SUCCESS });
