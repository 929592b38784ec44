import { useSyncExternalStore } from 'react';
import { AccessibilityInfo, BackHandler, type HostInstance, Platform, type ViewProps } from 'react-native';

import { createListeners } from '../utils/listeners';

export interface OpenLayer {
  level: number;
  /** Holds what lies below it until it is closed. */
  modal: boolean;
  /** Goes with the back button although it holds nothing. */
  closable?: boolean;
  /** Only to be seen on its way out. */
  isLeaving?: boolean;
  close: () => void;
  /** The page's element, or the phone's view. */
  element?: unknown;
}

const open = new Set<OpenLayer>();
const listeners = createListeners();

/** Milliseconds until a surface has moved to its place. */
const appearance = 500;

/** For each surface above the screens while it is open. Returns what takes it out again. */
export function enterLayer(layer: OpenLayer) {
  const { modal, closable = modal, close, element } = layer;
  open.add(layer);
  listeners.tell();
  // The newest listener is asked first, so the back button closes the top layer.
  const press =
    closable &&
    BackHandler.addEventListener('hardwareBackPress', () => {
      close();
      return true;
    });
  // VoiceOver stays on what was pressed until it is told to go on.
  const goThere = () => AccessibilityInfo.sendAccessibilityEvent(element as HostInstance, 'focus');
  const timer = modal && Platform.OS === 'ios' && element ? setTimeout(goThere, appearance) : undefined;
  return () => {
    clearTimeout(timer);
    open.delete(layer);
    listeners.tell();
    if (press) press.remove();
  };
}

/** Keeps screen readers within the highest surface that holds what lies below it. */
export function useReaderProps(level: number, modal: boolean): ViewProps {
  const isHeld = useSyncExternalStore(listeners.add, () =>
    [...open].some((layer) => layer.modal && layer.level > level),
  );
  return {
    accessibilityViewIsModal: modal, // iOS
    importantForAccessibility: isHeld ? 'no-hide-descendants' : 'auto', // Android
  };
}
