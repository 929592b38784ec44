import { useEffect, useRef } from 'react';

import { BaseBottomSheet } from '../../baseComponents/BottomSheet/BaseBottomSheet';
import type { SheetHandle } from '../../baseComponents/BottomSheet/sheetTypes';
import { useModalStore } from '../../store/modalStore';
import type { ModalOptions } from '../../store/modalTypes';

/** A modal in the app's bottom sheet. */
export function SheetModal({ modal }: { modal?: ModalOptions }) {
  const sheet = useRef<SheetHandle>(null);
  const isOpen = modal?.isOpen ?? false;
  useEffect(() => {
    if (!isOpen) sheet.current?.close();
  }, [isOpen]);
  return (
    <BaseBottomSheet
      modalizeRef={sheet}
      isOpen={isOpen}
      ContentComponent={modal?.ContentComponent}
      closeOnOverlayTap={modal?.closeOutSide ?? true}
      isAlertModalRequired={modal?.isAlertModalRequired}
      onClose={() => {
        // A sheet that makes way for another modal leaves that one alone.
        const { modal: current, actions } = useModalStore.getState();
        if (current === modal) actions.hideModal();
      }}
      {...modal?.props}
    />
  );
}
