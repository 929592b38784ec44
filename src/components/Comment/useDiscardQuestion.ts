import { useNavigation, usePreventRemove } from '@react-navigation/native';
import { useState } from 'react';

import { sameMember } from '../../api/memberSession';
import { showAlert } from '../../store/modalStore';

/** Asks before a page closes on which a comment is being written, whichever way that happens. */
export function useDiscardQuestion(isWriting: boolean) {
  const navigation = useNavigation();
  const [isSame] = useState(sameMember);
  usePreventRemove(isWriting, ({ data: { action } }) => {
    const leave = () => navigation.dispatch(action);
    // Nobody asks a member who has signed out.
    if (!isSame()) return leave();
    showAlert({
      useV45: true,
      title: 'post:title_discard_comment',
      content: 'post:text_discard_comment',
      cancelBtn: true,
      cancelLabel: 'post:btn_continue_comment',
      confirmLabel: 'post:btn_discard_comment',
      onConfirm: leave,
    });
  });
}
