import {
  ActivityIndicator,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';

import { Icon, type IconSource } from '../Icon/Icon';
import { TextComponent } from '../Text/TextComponent';
import { useTheme } from '../theme';
import { boxedTextScale } from '../typography';
import { BUTTON_PADDING, BUTTON_SIZES, type ButtonSize, ICON_SIZES, TEXT_SIZES } from './buttonSizes';
import { ButtonWrapper, type ButtonWrapperProps } from './ButtonWrapper';
import { type ButtonType, type ButtonVariant, getButtonColors } from './getButtonColors';
import { reachOf } from './Touchables';

export interface ButtonComponentProps extends Omit<ButtonWrapperProps, 'children'> {
  variant?: ButtonVariant;
  type?: ButtonType;
  size?: ButtonSize;
  children?: string;
  useI18n?: boolean;
  icon?: IconSource;
  iconSize?: number;
  loading?: boolean;
  /** Fades while pressed, in place of the highlight. */
  isEffect?: boolean;
  contentStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

export function ButtonComponent({
  variant = 'neutral',
  type = 'solid',
  size = 'medium',
  children,
  useI18n,
  icon,
  iconSize = ICON_SIZES[size],
  loading,
  disabled,
  isEffect = false,
  style,
  contentStyle,
  textStyle,
  ...rest
}: ButtonComponentProps) {
  const theme = useTheme();
  const colors = getButtonColors(theme)[variant][type];
  const state = disabled ? 'disabled' : loading ? 'loading' : 'default';
  const tint = state === 'default' ? colors.text : theme.colors.neutral20;
  return (
    <ButtonWrapper
      hitSlop={reachOf(BUTTON_SIZES[size])}
      {...rest}
      activeOpacity={isEffect ? undefined : 1}
      disabled={Boolean(loading || disabled)}
      aria-busy={loading}
      style={[styles.touchable, style]}
    >
      {({ pressed }) => (
        <View
          testID="button.content"
          style={[
            styles.content,
            contentStyle,
            {
              height: BUTTON_SIZES[size],
              // The label stays readable: the highlight lies under it.
              backgroundColor: !isEffect && pressed ? colors.loading : colors[state],
              paddingHorizontal: BUTTON_PADDING[size],
            },
          ]}
        >
          {loading ? (
            <ActivityIndicator
              aria-hidden
              testID="button.loading"
              color={theme.colors.neutral20}
              size={iconSize}
              style={children ? styles.spinner : undefined}
            />
          ) : (
            Boolean(icon) && <Icon testID="button.icon" icon={icon} size={iconSize} tintColor={tint} />
          )}
          {Boolean(children) && (
            <TextComponent
              testID="button.text"
              variant={TEXT_SIZES[size]}
              color={tint}
              useI18n={useI18n}
              numberOfLines={1}
              maxFontSizeMultiplier={boxedTextScale}
              style={[styles.text, Boolean(icon) && styles.besideIcon, textStyle]}
            >
              {children}
            </TextComponent>
          )}
        </View>
      )}
    </ButtonWrapper>
  );
}

const styles = StyleSheet.create({
  touchable: { borderRadius: 8 },
  content: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    paddingVertical: 4,
  },
  spinner: { marginRight: 8 },
  text: { textAlign: 'center' },
  besideIcon: { marginLeft: 8 },
});
