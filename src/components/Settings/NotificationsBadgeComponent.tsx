import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';

import { TextComponent } from '../../baseComponents/Text/TextComponent';
import { useTheme } from '../../baseComponents/theme';

export interface NotificationsBadgeProps {
  number?: number;
  variant?: 'default' | 'info' | 'alert';
  /** More than these are only hinted at. */
  maxNumber?: number;
  isShowNumber?: boolean;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  testID?: string;
}

/** How many there are; nothing where there are none. */
function Badge({
  number,
  variant = 'default',
  maxNumber = 9,
  isShowNumber = true,
  style,
  textStyle,
  testID,
}: NotificationsBadgeProps) {
  const { colors } = useTheme();
  if (!number) return null;
  const [background, color] = {
    default: [colors.gray20, colors.neutral80],
    info: [colors.blue50, colors.white],
    alert: [colors.red50, colors.white],
  }[variant];
  const pill: ViewStyle = {
    height: 20,
    minWidth: 20,
    borderRadius: 10,
    paddingHorizontal: 4,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: background,
  };
  return (
    <View testID={testID} style={[pill, style]}>
      {isShowNumber && (
        <TextComponent variant="bodyXSMedium" color={color} style={textStyle}>
          {number > maxNumber ? `${maxNumber}+` : `${number}`}
        </TextComponent>
      )}
    </View>
  );
}

export const NotificationsBadgeComponent = Object.assign(Badge, {
  Default: (props: NotificationsBadgeProps) => <Badge {...props} variant="default" />,
  Info: (props: NotificationsBadgeProps) => <Badge {...props} variant="info" />,
  Alert: (props: NotificationsBadgeProps) => <Badge {...props} variant="alert" />,
});
