import type { ReactElement } from 'react';

import { useModalStore } from '../../../store/modalStore';

/** Opens a page over the screen on which people are gathered: it has room for the keyboard and a long list. */
export const showPicker = (titleFullScreen: string, ContentComponent: ReactElement) =>
  useModalStore.getState().actions.showModal({
    isOpen: true,
    isFullScreen: true,
    titleFullScreen,
    ContentComponent,
  });

/** Returns how to close the page that is open now, which tells whether it was still there. */
export function currentPicker() {
  const { modal } = useModalStore.getState();
  return () => {
    const { modal: current, actions } = useModalStore.getState();
    if (!modal || current !== modal) return false;
    actions.hideModal();
    return true;
  };
}
