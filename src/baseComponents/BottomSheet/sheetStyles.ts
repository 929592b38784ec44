import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useKeyboardStatus } from '../keyboard/useKeyboardStatus';
import { colorTokens } from '../v4.5/tokens';

export const sheetStyles = StyleSheet.create({
  panel: {
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    backgroundColor: colorTokens.colorBackgroundPrimary,
  },
  overlay: { backgroundColor: 'rgba(5, 5, 5, 0.5)' },
  handle: { width: 40, height: 3, borderRadius: 4, backgroundColor: colorTokens.colorIconDisable },
});

/** Pixels that stay free above the tallest sheet. */
export const topGap = 24;

/** Keeps the content off the home indicator, unless the keyboard covers that. */
export function useBottomPadding() {
  const { bottom } = useSafeAreaInsets();
  const keyboard = useKeyboardStatus();
  return { paddingBottom: keyboard.isOpen ? 16 : bottom || 16 };
}
