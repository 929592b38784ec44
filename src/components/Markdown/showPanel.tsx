import type { ReactElement } from 'react';

import { useModalStore } from '../../store/modalStore';

/** Opens a long block in full, above everything else. */
export const showPanel = (content: ReactElement, title: string) =>
  useModalStore.getState().actions.showModal({
    isOpen: true,
    isFullScreen: true,
    isWide: true,
    useAppBottomSheet: false,
    titleFullScreen: title,
    ContentComponent: content,
  });
