import type { ReactNode, Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface MovingHandle {
  show: () => void;
  /** Calls back once it is out of sight, unless it was shown again before. */
  hide: (onHidden?: () => void) => void;
  /** Jumps to a place between hidden, 0, and shown, 1. */
  place: (progress: number) => void;
}

export interface MovingProps {
  ref: Ref<MovingHandle>;
  /** How far from its place it hides. */
  from?: { x?: number; y?: number };
  isShownAtStart?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}
