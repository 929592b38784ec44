import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewProps, type ViewStyle } from 'react-native';

import { type TextKey, useT } from '../../../locales/i18n';
import { useAnnounced } from '../../../platform/useAnnounced';
import { own } from '../../../utils/own';
import { Icon } from '../../Icon/Icon';
import type { TextVariant } from '../../typography';
import { TextComponentV45 } from '../Text/TextComponentV45';
import { colorTokens } from '../tokens';
import { type Classes, cx, mix, tw } from '../tw';

export type HelperTextType = 'default' | 'error' | 'warning' | 'success' | 'informative';
type Variant = 'outline' | 'filler';

export const textColors: Record<HelperTextType, string> = {
  default: colorTokens.colorTextSubtitle,
  error: colorTokens.colorTextBodyDestructive,
  warning: colorTokens.colorTextBodyWarning,
  success: colorTokens.colorTextBodySuccess,
  informative: colorTokens.colorTextBodyBlue,
};
export const iconColors: Record<HelperTextType, string> = {
  default: colorTokens.colorIconDefault,
  error: colorTokens.colorIconDestructive,
  warning: colorTokens.colorIconWarning,
  success: colorTokens.colorIconSuccess,
  informative: colorTokens.colorIconBlue,
};
export const icons: Record<HelperTextType, string> = {
  default: 'iconErrorV45',
  error: 'iconErrorV45',
  warning: 'iconAlertSystemWarning',
  success: 'iconAlertSystemSuccess',
  informative: 'iconHelpV45',
};
export const iconSizes: Record<Variant, number> = { outline: 14, filler: 20 };

const fills: Record<HelperTextType, string> = {
  default: '',
  error: 'bg-colorNotificationDestructiveShade',
  warning: 'bg-colorNotificationWarningShade',
  success: 'bg-colorNotificationSuccessShade',
  informative: 'bg-colorNotificationBlueShade',
};

export function getHelperTextType(type: HelperTextType, variant: Variant) {
  const fill = own(fills, type);
  if (fill === undefined) return '';
  return cx('flex-row items-center', variant === 'filler' && cx('rounded-base px-small py-tiny', fill));
}

export interface HelperTextProps extends ViewProps {
  type?: HelperTextType;
  /** A plain line, or a tinted box. */
  variant?: Variant;
  text?: string;
  useI18n?: boolean;
  textVariant?: TextVariant;
  textComponent?: ReactNode;
  icon?: string;
  showIcon?: boolean;
  className?: Classes;
}

/** Says something about a field or a form: what is wrong with it, or how to fill it in. */
export function HelperText({
  type = 'default',
  variant = 'outline',
  text,
  useI18n,
  textVariant = 'bodySMedium',
  textComponent,
  icon = icons[type],
  showIcon = true,
  className,
  style,
  ...rest
}: HelperTextProps) {
  const t = useT();
  const isError = type === 'error';
  useAnnounced(isError && text ? (useI18n ? t(text as TextKey) : text) : undefined);
  return (
    <View
      role={isError ? 'alert' : undefined}
      aria-live={isError ? 'polite' : undefined}
      {...rest}
      style={mix(cx(getHelperTextType(type, variant), className), style) as StyleProp<ViewStyle>}
    >
      {showIcon && <Icon icon={icon} size={iconSizes[variant]} tintColor={iconColors[type]} />}
      {textComponent ?? (
        <TextComponentV45
          variant={textVariant}
          useI18n={useI18n}
          color={textColors[type]}
          style={tw(cx('shrink', showIcon && 'ml-tiny'))}
        >
          {text}
        </TextComponentV45>
      )}
    </View>
  );
}
