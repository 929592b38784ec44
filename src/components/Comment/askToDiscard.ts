import { showAlert } from '../../store/modalStore';
import type { CommentInputHandle } from './CommentInput';

/** Leaves a page, unless a comment there is being written that the member wants to go on with. */
export function askToDiscard(input: CommentInputHandle | null, leave: () => void) {
  if (!input || (!input.getText() && !input.hasMedia())) return leave();
  showAlert({
    useV45: true,
    title: 'post:title_discard_comment',
    content: 'post:text_discard_comment',
    cancelBtn: true,
    cancelLabel: 'post:btn_continue_comment',
    confirmLabel: 'post:btn_discard_comment',
    onConfirm: leave,
  });
}
