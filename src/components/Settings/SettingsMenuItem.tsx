import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

import { TouchableFade } from '../../baseComponents/Button/Touchables';
import { Icon, type IconProps } from '../../baseComponents/Icon/Icon';
import { TextComponent } from '../../baseComponents/Text/TextComponent';
import { networkSelector, useNetworkStore } from '../../store/networkStore';
import { NotificationsBadgeComponent, type NotificationsBadgeProps } from './NotificationsBadgeComponent';

export interface SettingsMenuItemProps {
  /** Keys of the texts. */
  title?: string;
  subTitle?: string;
  icon?: string;
  iconProps?: IconProps;
  rightSubTitle?: string;
  rightSubIcon?: string;
  RightComponent?: ReactNode;
  notificationsBadgeNumber?: number;
  notificationsBadgeProps?: NotificationsBadgeProps;
  onPress?: () => void;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** A row of settings in the first generation's look. */
export function SettingsMenuItem(props: SettingsMenuItemProps) {
  const { title, subTitle, icon, iconProps, rightSubTitle, rightSubIcon, RightComponent } = props;
  const { notificationsBadgeNumber, notificationsBadgeProps, onPress, disabled, style, testID } = props;
  const isOnline = useNetworkStore(networkSelector.getIsInternetReachable);
  const row: ViewStyle = {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 44,
    paddingHorizontal: 16,
  };
  const content = (
    <>
      {icon && <Icon icon={icon} size={24} {...iconProps} />}
      <View style={{ flex: 1 }}>
        <TextComponent variant="bodyMRegular" useI18n>
          {title}
        </TextComponent>
        {Boolean(subTitle) && (
          <TextComponent variant="bodySRegular" useI18n numberOfLines={2}>
            {subTitle}
          </TextComponent>
        )}
      </View>
      {(notificationsBadgeNumber !== undefined || notificationsBadgeProps) && (
        <NotificationsBadgeComponent number={notificationsBadgeNumber} {...notificationsBadgeProps} />
      )}
      {Boolean(rightSubTitle) && (
        <TextComponent variant="bodySRegular" useI18n>
          {rightSubTitle}
        </TextComponent>
      )}
      {rightSubIcon && <Icon icon={rightSubIcon} size={18} />}
      {RightComponent}
    </>
  );
  // Without a press of its own it leaves that to whatever it lies in.
  if (!onPress) {
    return (
      <View testID={testID} style={[row, style]}>
        {content}
      </View>
    );
  }
  return (
    <TouchableFade
      testID={testID}
      disabled={Boolean(disabled) || !isOnline}
      onPress={onPress}
      style={[row, style]}
    >
      {content}
    </TouchableFade>
  );
}
