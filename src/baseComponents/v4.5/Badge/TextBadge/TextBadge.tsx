import { type StyleProp, View, type ViewProps, type ViewStyle } from 'react-native';

import { Icon } from '../../../Icon/Icon';
import { TextComponentV45 } from '../../Text/TextComponentV45';
import { colorTokens } from '../../tokens';
import { type Classes, mix, tw } from '../../tw';

const looks = {
  secondary: ['colorNotificationBlueShade', 'colorTextLink', 'colorIconBlue'],
  neutral: ['colorBackgroundPlaceholder', 'colorTextButtonLabelSecondary', 'colorIconDefault'],
  danger: ['colorNotificationDestructiveShade', 'colorTextBodyDestructive', 'colorIconDestructive'],
  success: ['colorNotificationSuccessShade', 'colorTextBodySuccess', 'colorIconSuccess'],
  primary: ['colorButtonBrandSecondary', 'colorTextBodyPurple', 'colorIconBrand'],
} as const;

export interface TextBadgeProps extends ViewProps {
  type?: keyof typeof looks;
  icon?: string;
  iconPosition?: 'leading' | 'trailing';
  text?: string;
  useI18n?: boolean;
  className?: Classes;
}

/** A status in a pill. */
export function TextBadge({
  type = 'neutral',
  icon,
  iconPosition = 'trailing',
  text,
  useI18n,
  className,
  style,
  ...rest
}: TextBadgeProps) {
  const [background, color, tint] = looks[type];
  const isLeading = iconPosition === 'leading';
  const drawing = icon && <Icon icon={icon} size={14} tintColor={colorTokens[tint]} />;
  const padding = !icon ? 'px-small' : isLeading ? 'pl-tiny pr-small' : 'pl-small pr-tiny';
  return (
    <View
      {...rest}
      style={
        [
          tw('flex-row items-center rounded-pill py-tiny', padding),
          { backgroundColor: colorTokens[background] },
          mix(className, style),
        ] as StyleProp<ViewStyle>
      }
    >
      {isLeading && drawing}
      <TextComponentV45
        variant="bodySMedium"
        color={colorTokens[color]}
        useI18n={useI18n}
        className={icon && (isLeading ? 'ml-tiny' : 'mr-tiny')}
      >
        {text}
      </TextComponentV45>
      {!isLeading && drawing}
    </View>
  );
}
