import { showAlert } from '../../store/modalStore';
import { useQuestionOnClose } from '../alerts/useLeaveQuestion';

/** Asks before a page closes on which a comment is being written. */
export const useDiscardQuestion = (isWriting: boolean) =>
  useQuestionOnClose(isWriting, (leave) =>
    showAlert({
      useV45: true,
      title: 'post:title_discard_comment',
      content: 'post:text_discard_comment',
      cancelBtn: true,
      cancelLabel: 'post:btn_continue_comment',
      confirmLabel: 'post:btn_discard_comment',
      onConfirm: leave,
    }),
  );
