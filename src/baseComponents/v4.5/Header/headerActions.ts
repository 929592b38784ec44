import type { ReactNode } from 'react';

import type { ButtonComponentV45Props } from '../Button/ButtonComponentV45';
import type { IconButtonProps } from '../Button/IconButton/IconButtonComponent';

export const HeaderActionType = {
  ICON: 'icon',
  COMPONENT: 'component',
  BACK: 'back',
  SEARCH: 'search',
  CHAT: 'chat',
  BUTTON: 'button',
  ICON_BUTTON: 'icon-button',
  MENU: 'menu',
  PROCESSING: 'processing',
} as const;

/** What stands at one end of a header. Which fields count depends on its type. */
export interface HeaderAction {
  type?: (typeof HeaderActionType)[keyof typeof HeaderActionType] | null;
  testID?: string;
  onPress?: () => void;
  /** What the control does, for who can't see it. */
  label?: string;
  iconType?: string;
  variant?: IconButtonProps['variant'];
  iconBtnProps?: IconButtonProps;
  component?: ReactNode;
  title?: string;
  useI18n?: boolean;
  buttonProps?: ButtonComponentV45Props;
  iconButtonProps?: IconButtonProps;
  text?: string;
}

/** The icon of a menu. Its record names it from then on, unless it can't be written. */
export function menuIcon(action: HeaderAction) {
  const icon = action.iconType ?? 'iconEllipsisVertical';
  if (!Object.isFrozen(action)) action.iconType = icon;
  return icon;
}
