import type { ReactElement } from 'react';

import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { useModalStore } from '../../store/modalStore';

/** Opens the app's bottom sheet, on the surface on which groups of rows stand out. */
export function showSheet(ContentComponent: ReactElement) {
  const { clearToast, showModal } = useModalStore.getState().actions;
  clearToast(); // it would lie on the sheet, and tells of what was done before
  showModal({
    isOpen: true,
    useAppBottomSheet: true,
    ContentComponent,
    props: { modalStyle: { backgroundColor: colorTokens.colorBackgroundSurface } },
  });
}
