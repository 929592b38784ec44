import type { ComponentType, ReactElement, ReactNode } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';

import type { ToastType } from '../config/toastType';

/** Properties that go to the drawing component as they are. */
// oxlint-disable-next-line typescript/no-explicit-any -- each component checks its own
type Props = Record<string, any>;

export interface AlertOptions {
  isDismissible?: boolean;
  /** Only a restart helps: nothing takes its place, and it can't be hidden. */
  isFinal?: boolean;
  title?: string;
  titleProps?: Props;
  headerStyle?: StyleProp<ViewStyle>;
  HeaderImageComponent?: ReactNode;
  children?: ReactNode;
  content?: string;
  ContentComponent?: ComponentType<Props>;
  contentProps?: Props;
  input?: boolean;
  inputProps?: Props;
  onConfirm?: (() => void) | null;
  confirmLabel?: string;
  ConfirmBtnComponent?: ComponentType<Props>;
  confirmBtnProps?: Props;
  cancelBtn?: boolean;
  cancelLabel?: string;
  CancelBtnComponent?: ComponentType<Props>;
  cancelBtnProps?: Props;
  onCancel?: () => void;
  onDismiss?: () => void;
  buttonViewStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  /** Draws the dialog of the second design generation. */
  useV45?: boolean;
}

export interface ToastOptions {
  /** A key of the texts, or a text. */
  content?: string;
  type?: ToastType;
  /** Milliseconds on screen; 5000 when left out. */
  duration?: number;
  icon?: string;
  buttonText?: string;
  onButtonPress?: () => void;
  onClose?: () => void;
  shouldShowCloseIcon?: boolean;
  profileParams?: { avatar?: unknown; fullName?: string; username?: string; nftLinkedType?: string };
  style?: StyleProp<ViewStyle>;
}

export interface ModalOptions {
  isOpen?: boolean;
  ContentComponent?: ReactElement | null;
  isFullScreen?: boolean;
  /** When full-screen: takes all of a wide window, not only the column that screens stand in. */
  isWide?: boolean;
  /** When not full-screen: a bottom sheet, or else a card in the middle. */
  useAppBottomSheet?: boolean;
  closeOutSide?: boolean;
  /** Given to the bottom sheet, over the host's own. */
  props?: Props;
  isAlertModalRequired?: boolean;
  titleFullScreen?: string;
  headerFullScreenProps?: Props;
  shouldShowCloseIcon?: boolean;
  hideHeaderInFullScreen?: boolean;
  fullScreenStyle?: StyleProp<ViewStyle>;
  animationType?: 'slide' | 'fade';
}

export interface BottomListRow {
  /** A key of the texts, or a text; no two rows of a list share one. */
  title: string;
  leftIcon?: string;
  rightIcon?: string;
  leftIconProps?: Props;
  rightIconProps?: Props;
  titleProps?: Props & { style?: StyleProp<TextStyle> };
  onPress?: () => void;
  disabled?: boolean;
  loading?: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

export interface BottomListOptions {
  isOpen?: boolean;
  data?: BottomListRow[];
  ListHeaderComponent?: ReactElement | null;
  /** Stands in place of the header and the rows. */
  CustomComponent?: ReactElement | null;
  showsVerticalScrollIndicator?: boolean;
  isV45?: boolean;
  /** The last row stands apart, as a card of its own. */
  isShowPartTwo?: boolean;
  modalStyle?: StyleProp<ViewStyle>;
  closeOutSide?: boolean;
}

export interface ReactionSheet {
  visible: boolean;
  /** Gets the name of the emoji that was chosen. */
  callback?: (name: string) => void;
}

export interface ReactionDetailSheet {
  isOpen?: boolean;
  reactionsCount: unknown;
  getDataParam: { target: string; targetId: string };
  /** Whose members are listed first; else all. */
  initReaction?: string;
}
