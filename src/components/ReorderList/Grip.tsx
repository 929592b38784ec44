import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Sortable from 'react-native-sortables';

interface GripProps {
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** What a row is dragged by when it has a button too: the system would take a press on that for the beginning of a drag. */
export const Grip = ({ style, children }: GripProps) => (
  <Sortable.Handle style={style}>{children}</Sortable.Handle>
);
