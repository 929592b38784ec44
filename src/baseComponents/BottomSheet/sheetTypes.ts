import type { ReactElement, Ref } from 'react';
import type { Animated, FlatListProps, ScrollViewProps, StyleProp, ViewStyle } from 'react-native';

/** `initial` is the snap point, or the full height without one. */
export type SheetPosition = 'initial' | 'top';

export interface SheetHandle {
  open: (position?: SheetPosition) => void;
  close: () => void;
}

export interface SheetProps {
  ContentComponent?: ReactElement | null;
  /** A list in place of the content. */
  // oxlint-disable-next-line typescript/no-explicit-any -- rows of any kind
  flatListProps?: FlatListProps<any>;
  /** Stays above the content while that scrolls. */
  HeaderComponent?: ReactElement | null;
  /** As tall as its content; else as `modalHeight`, or the screen. */
  adjustToContentHeight?: boolean;
  modalHeight?: number;
  /** The height at which the sheet opens; a pull brings it to its full one. */
  snapPoint?: number;
  /** A swipe down from the full height closes the sheet, rather than stopping at the snap point. */
  closeSnapPointStraightEnabled?: boolean;
  closeOnOverlayTap?: boolean;
  handlePosition?: 'inside' | 'outside';
  handleStyle?: StyleProp<ViewStyle>;
  modalStyle?: StyleProp<ViewStyle>;
  childrenStyle?: StyleProp<ViewStyle>;
  overlayStyle?: StyleProp<ViewStyle>;
  scrollViewProps?: ScrollViewProps;
  /** Follows the sheet from 0, closed, to 1. */
  panGestureAnimatedValue?: Animated.Value;
  onOpen?: () => void;
  onOpened?: () => void;
  /** Whatever closes the sheet. */
  onClose?: () => void;
  /** After it has moved away. */
  onClosed?: () => void;
  onPositionChange?: (position: SheetPosition) => void;
}

export interface SheetPanelHandle {
  moveTo: (position: SheetPosition) => void;
  close: () => void;
}

/** The moving part, which is drawn only while the sheet is there. */
export interface SheetPanelProps extends SheetProps {
  ref: Ref<SheetPanelHandle>;
  position: SheetPosition;
}
