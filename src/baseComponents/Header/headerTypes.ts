import type { ReactNode, Ref, RefObject } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import type { ButtonComponentProps } from '../Button/ButtonComponent';
import type { IconProps } from '../Icon/Icon';
import type { PlatformInput } from '../Input/TextInput';
import type { TextComponentProps } from '../Text/TextComponent';

export type SearchFieldRef = RefObject<PlatformInput | null>;

export interface HeaderHandle {
  showSearch: () => void;
  hideSearch: () => void;
  /** Shows a text in the search field without a word to `onSearchText`. */
  setSearchText: (text: string) => void;
  /** Closes the search, or else leaves the screen. For the hardware's back key. */
  goBack: () => true;
  /** Where the screen's list has scrolled to. */
  setScrollY: (y: number) => void;
}

export interface HeaderProps {
  title?: string;
  titleTextProps?: TextComponentProps;
  subTitle?: string;
  subTitleTextProps?: TextComponentProps;
  /** Titles and buttons name their texts by key. */
  useI18n?: boolean;
  onPressHeader?: () => void;
  renderCustomRightTitleComponent?: () => ReactNode;
  hideBack?: boolean;
  onPressBack?: () => void;
  leftIcon?: string;
  leftIconProps?: IconProps;
  renderCustomLeftComponent?: () => ReactNode;
  icon?: string;
  onPressIcon?: () => void;
  /** Gives the header a search. */
  onSearchText?: (text: string, inputRef: SearchFieldRef) => void;
  searchIconTestID?: string;
  onShowSearch?: (isShown: boolean, inputRef?: SearchFieldRef) => void;
  searchPlaceholder?: string;
  autoFocusSearch?: boolean;
  onFocusSearch?: () => void;
  onSubmitSearch?: () => void;
  onPressChat?: () => void;
  onPressMenu?: () => void;
  menuIcon?: string;
  renderCustomComponent?: () => ReactNode;
  buttonText?: string;
  buttonProps?: ButtonComponentProps;
  onPressButton?: () => void;
  secondButtonText?: string;
  secondButtonProps?: ButtonComponentProps;
  onPressSecondButton?: () => void;
  rightIcon?: string;
  onRightPress?: () => void;
  removeBorderAndShadow?: boolean;
  disableInsetTop?: boolean;
  style?: StyleProp<ViewStyle>;
  headerRef?: Ref<HeaderHandle>;
  /** The title fades in as the screen's list scrolls, from `headerHeight` on, over `titleHeight`. */
  useAnimationTitle?: boolean;
  headerHeight?: number;
  titleHeight?: number;
  /** Lies under the header: always, or from `showStickyHeight` on while the list is scrolled back. */
  stickyHeaderComponent?: ReactNode;
  showStickyHeight?: number;
  /** Stand in place of the whole bar. */
  children?: ReactNode;
}
