import type { ReactNode } from 'react';
import { View } from 'react-native';

import type { KeyboardRoom as OnPhone, onKeyboard as onPhone, useCursorLine as useOnPhone } from './keyboard';

/** Browsers bring the field into view by themselves. */
export const KeyboardRoot = ({ children }: { children: ReactNode }) => children;

export const KeyboardRoom: typeof OnPhone = ({ least, extra, off, testID }) => (
  <View testID={testID} style={{ height: Math.max(least, extra) - off }} />
);

export const onKeyboard: typeof onPhone = () => () => {};

export const useCursorLine: typeof useOnPhone = () => {};
