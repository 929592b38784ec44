import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { Icon, type IconSource } from '../Icon/Icon';
import { shadowStyle } from '../shadow';
import { TextComponent } from '../Text/TextComponent';
import { useTheme } from '../theme';
import { boxedTextScale } from '../typography';
import { BUTTON_PADDING, BUTTON_SIZES, type ButtonSize, ICON_SIZES, TEXT_SIZES } from './buttonSizes';
import { ButtonWrapper, type ButtonWrapperProps } from './ButtonWrapper';
import { reachOf, TouchableShade } from './Touchables';

export interface ButtonRaiseProps extends Omit<ButtonWrapperProps, 'children'> {
  size?: ButtonSize;
  icon?: IconSource;
  color?: string;
  backgroundColor?: string;
  useI18n?: boolean;
  contentStyle?: StyleProp<ViewStyle>;
  children?: string;
}

/** A button with a shadow, in colours of its caller's choice. */
export function ButtonRaise({
  size = 'medium',
  icon,
  color,
  backgroundColor,
  useI18n = true,
  style,
  contentStyle,
  children,
  ...rest
}: ButtonRaiseProps) {
  const { colors, elevations } = useTheme();
  const tint = color ?? colors.neutral70;
  return (
    <ButtonWrapper
      hitSlop={reachOf(BUTTON_SIZES[size])}
      {...rest}
      TouchableComponent={TouchableShade}
      style={[styles.touchable, shadowStyle(elevations.e2), style]}
    >
      <View
        testID="button.content"
        style={[
          styles.content,
          contentStyle,
          {
            height: BUTTON_SIZES[size],
            backgroundColor: backgroundColor ?? colors.neutral,
            paddingHorizontal: BUTTON_PADDING[size],
          },
        ]}
      >
        {Boolean(icon) && <Icon testID="button.icon" icon={icon} size={ICON_SIZES[size]} tintColor={tint} />}
        {Boolean(children) && (
          <TextComponent
            testID="button.text"
            variant={TEXT_SIZES[size]}
            color={tint}
            useI18n={useI18n}
            maxFontSizeMultiplier={boxedTextScale}
            style={[styles.text, Boolean(icon) && styles.besideIcon]}
          >
            {children}
          </TextComponent>
        )}
      </View>
    </ButtonWrapper>
  );
}

const styles = StyleSheet.create({
  touchable: { borderRadius: 6 },
  content: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', borderRadius: 6 },
  text: { textAlign: 'center' },
  besideIcon: { marginLeft: 8 },
});
