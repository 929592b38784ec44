import { useNavigation } from '@react-navigation/native';

import { askToLeave, useQuestionOnClose } from '../alerts/useLeaveQuestion';

/** Asks before a page closes on which a comment is being written. */
export function useDiscardQuestion(isWriting: boolean) {
  const navigation = useNavigation();
  useQuestionOnClose(isWriting, (leave, isLink) => {
    // It goes together with a page above it, where its content was hidden.
    if (!navigation.isFocused() && !isLink) return leave();
    askToLeave({
      title: 'post:title_discard_comment',
      content: 'post:text_discard_comment',
      cancelLabel: 'post:btn_continue_comment',
      confirmLabel: 'post:btn_discard_comment',
      onConfirm: leave,
    });
  });
}
