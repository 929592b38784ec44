import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';

import { Button } from '../../baseComponents/Button/Button';
import type { ButtonWrapperProps } from '../../baseComponents/Button/ButtonWrapper';
import { Icon } from '../../baseComponents/Icon/Icon';
import type { ImageSource } from '../../baseComponents/Image/formatSource';
import { TextComponent, type TextComponentProps } from '../../baseComponents/Text/TextComponent';
import { type Theme, useTheme } from '../../baseComponents/theme';
import { AvatarNFTComponent } from '../../baseComponents/v4.5/Avatar/AvatarNFTComponent';
import { AvatarV45 } from '../../baseComponents/v4.5/Avatar/AvatarV45';
import { TextNameNFT } from '../../baseComponents/v4.5/GradientText/TextNameNFT';

const sizes = {
  small: { height: 24, variant: 'bodySRegular' },
  medium: { height: 28, variant: 'bodyMRegular' },
  large: { height: 32, variant: 'bodyMRegular' },
} as const;

const types = (colors: Theme['colors']) => ({
  primary: { fill: colors.purple2, text: colors.purple50 },
  secondary: { fill: colors.blue2, text: colors.blue50 },
  neutral: { fill: colors.neutral2, text: colors.gray80 },
  tags: { fill: colors.white, text: colors.neutral40 },
});

export interface TagProps {
  type?: 'primary' | 'secondary' | 'neutral' | 'tags';
  size?: keyof typeof sizes;
  label?: string;
  avatar?: ImageSource;
  showAvatarNFT?: boolean;
  showGradientAvatarNFT?: boolean;
  showLabelNFT?: boolean;
  /** A small action at the end; it needs its own press handler. */
  icon?: string;
  onPressIcon?: () => void;
  disabled?: boolean;
  onActionPress?: () => void;
  RightComponent?: ReactNode;
  buttonProps?: ButtonWrapperProps;
  textProps?: TextComponentProps;
  textStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** A person or a word in a list of chosen ones. */
export function Tag({
  type = 'primary',
  size = 'small',
  label,
  avatar,
  showAvatarNFT,
  showGradientAvatarNFT,
  showLabelNFT,
  icon,
  onPressIcon,
  disabled,
  onActionPress,
  RightComponent,
  buttonProps,
  textProps,
  textStyle,
  style,
  testID = 'tag.item',
}: TagProps) {
  const { colors } = useTheme();
  const { height, variant } = sizes[size];
  const look = types(colors)[type];
  const shape =
    type === 'tags' ? { borderRadius: 4, borderWidth: 1, borderColor: colors.neutral5 } : styles.pill;
  const inset = { paddingLeft: avatar ? 0 : 8, paddingRight: icon ? 4 : 8 };
  return (
    <Button
      testID={testID}
      hitSlop={8}
      disabled={disabled}
      onPress={() => onActionPress?.()}
      style={[styles.row, { height, backgroundColor: look.fill }, shape, style, inset]}
      {...buttonProps}
    >
      {Boolean(avatar) &&
        (showAvatarNFT ? (
          <AvatarNFTComponent source={avatar} customSize={height} showGradient={showGradientAvatarNFT} />
        ) : (
          <AvatarV45 source={avatar} customSize={height} isCircle />
        ))}
      {Boolean(label) &&
        (showLabelNFT ? (
          <TextNameNFT label={label} variant={variant} />
        ) : (
          <TextComponent
            testID="tag.label"
            variant={variant}
            color={look.text}
            {...textProps}
            style={[styles.label, textStyle]}
          >
            {label}
          </TextComponent>
        ))}
      {!disabled && icon && onPressIcon && (
        <View testID="tag.icon">
          <Icon icon={icon} size={12} tintColor={colors.neutral80} onPress={onPressIcon} />
        </View>
      )}
      {RightComponent}
    </Button>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: 4 },
  pill: { borderRadius: 100 },
  label: { flexShrink: 1 },
});
