import { useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

export const buttonSize = 40;

/** Where the button of the debug log begins, and how far it can be dragged up and down from there. */
export function useButtonPlace() {
  const { width, height } = useWindowDimensions();
  const insets = useSafeAreaInsets();
  const [left, top] = [width / 2 - 32, height / 2];
  return { left, top, highest: insets.top - top, lowest: height - insets.bottom - buttonSize - top };
}
