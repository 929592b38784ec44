import { BackHandler } from 'react-native';

export interface OpenLayer {
  level: number;
  /** Holds what lies below it until it is closed. */
  modal: boolean;
  /** Goes with the back button although it holds nothing. */
  closable?: boolean;
  /** Only to be seen on its way out. */
  isLeaving?: boolean;
  close: () => void;
  /** The page's element; nothing on phones. */
  element?: unknown;
}

/** For each surface above the screens while it is open. Returns what takes it out again. */
export function enterLayer({ modal, closable = modal, close }: OpenLayer) {
  if (!closable) return () => {};
  // The newest listener is asked first, so the back button closes the top layer.
  const press = BackHandler.addEventListener('hardwareBackPress', () => {
    close();
    return true;
  });
  return () => press.remove();
}
