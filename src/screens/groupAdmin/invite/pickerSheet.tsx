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
