import { useEffect, useEffectEvent } from 'react';

import { showAlert } from '../../../store/modalStore';

export interface Quitting {
  /** Whether something would be lost. */
  isUnfinished: () => boolean;
  clear: () => void;
  reopen: () => void;
}

/**
 * Whatever closes a page with people gathered on it: nothing of them is thrown away unasked, nor while it is on its way.
 */
export function useQuitQuestion({ isUnfinished, clear, reopen }: Quitting, isSending: boolean) {
  const ask = useEffectEvent(() => {
    if (isSending) return;
    if (!isUnfinished()) return clear();
    const texts = 'common:alert_quit_without_completing';
    showAlert({
      useV45: true,
      title: `${texts}:title`,
      content: `${texts}:content`,
      confirmLabel: `${texts}:button_quit`,
      cancelBtn: true,
      cancelLabel: `${texts}:button_keep_editing`,
      onConfirm: clear,
      onCancel: reopen,
      onDismiss: () => {}, // no link closes it: its page has gone already
    });
  });
  useEffect(() => () => ask(), []);
}
