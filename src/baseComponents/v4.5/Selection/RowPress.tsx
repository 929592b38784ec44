import type { ReactNode } from 'react';
import { Pressable } from 'react-native';

/** Lets a whole row take the press of the control in it. Keyboards and readers stop at the control only. */
export const RowPress = ({ onPress, children }: { onPress: () => void; children: ReactNode }) => (
  <Pressable accessible={false} tabIndex={-1} onPress={onPress}>
    {children}
  </Pressable>
);
