import {
  type ReactNode,
  type RefObject,
  useEffect,
  useEffectEvent,
  useId,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import { Keyboard } from 'react-native';

import { Portal } from '../layer/Portal';
import { SheetName } from '../Toast/toastFoot';
import { SheetPanel } from './SheetPanel';
import type { SheetHandle, SheetPanelHandle, SheetPosition, SheetProps } from './sheetTypes';

const openDelay = 50;

export interface BaseBottomSheetProps extends SheetProps {
  /** Opens the sheet when it turns true. It is closed through its handle. */
  isOpen?: boolean;
  modalizeRef?: RefObject<SheetHandle | null>;
  /** Alerts lie above every sheet, so there is nothing to add for it. */
  isAlertModalRequired?: boolean;
  /** Stay where the sheet stands in its caller's tree. */
  children?: ReactNode;
}

/** The app's bottom sheet. It is drawn above all screens, from its opening until it has moved away. */
export function BaseBottomSheet(props: BaseBottomSheetProps) {
  const { isOpen = false, modalizeRef, children } = props;
  const name = useId();
  const panel = useRef<SheetPanelHandle>(null);
  const [shown, setShown] = useState<{ position: SheetPosition; byFlag: boolean }>();
  // Who closes a sheet mostly takes its content away at once, but it is still to be seen for a moment.
  const [kept, setKept] = useState(props);
  const isLeaving = shown?.byFlag && !isOpen;
  if (!isLeaving && kept !== props) setKept(props);

  const open = (position: SheetPosition = 'initial', byFlag = false) => {
    if (shown) panel.current?.moveTo(position);
    setShown({ position, byFlag });
  };
  useImperativeHandle(modalizeRef, () => ({ open, close: () => panel.current?.close() }));

  const openByFlag = useEffectEvent(() => open('initial', true));
  useEffect(() => {
    if (!isOpen) return;
    Keyboard.dismiss();
    const timer = setTimeout(() => openByFlag(), openDelay);
    return () => clearTimeout(timer);
  }, [isOpen]);

  const { isOpen: _, modalizeRef: _ref, isAlertModalRequired: _alert, children: _children, ...sheet } = kept;
  return (
    <>
      {children}
      {shown && (
        <Portal>
          <SheetName value={name}>
            <SheetPanel
              ref={panel}
              position={shown.position}
              {...sheet}
              onClosed={() => {
                setShown(undefined);
                sheet.onClosed?.();
              }}
            />
          </SheetName>
        </Portal>
      )}
    </>
  );
}
