import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';

import { useT } from '../../locales/i18n';
import { Avatar } from '../Avatar/Avatar';
import { Button } from '../Button/Button';
import type { ButtonWrapperProps } from '../Button/ButtonWrapper';
import { reachOf } from '../Button/Touchables';
import { Icon } from '../Icon/Icon';
import type { ImageSource } from '../Image/formatSource';
import { TextComponent, type TextComponentProps } from '../Text/TextComponent';
import { type Theme, useTheme } from '../theme';
import { AvatarNFTComponent } from '../v4.5/Avatar/AvatarNFTComponent';
import { TextNameNFT } from '../v4.5/GradientText/TextNameNFT';

const sizes = {
  small: { height: 24, variant: 'bodySRegular', avatar: 'tiny' },
  medium: { height: 28, variant: 'bodyMRegular', avatar: 'xSmall' },
  large: { height: 32, variant: 'bodyMRegular', avatar: 'small' },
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

function Content({ size = 'small', type = 'primary', avatar, label, textProps, ...rest }: TagProps) {
  const { colors } = useTheme();
  const { height, variant, avatar: avatarVariant } = sizes[size];
  return (
    <>
      {Boolean(avatar) &&
        (rest.showAvatarNFT ? (
          <AvatarNFTComponent source={avatar} customSize={height} showGradient={rest.showGradientAvatarNFT} />
        ) : (
          <Avatar source={avatar} variant={avatarVariant} isRounded />
        ))}
      {Boolean(label) &&
        (rest.showLabelNFT ? (
          <TextNameNFT label={label} variant={variant} />
        ) : (
          <TextComponent
            testID="tag.label"
            variant={variant}
            color={types(colors)[type].text}
            {...textProps}
            style={[styles.label, rest.textStyle, textProps?.style]}
          >
            {label}
          </TextComponent>
        ))}
    </>
  );
}

/** A person or a word in a list of chosen ones. */
export function Tag(props: TagProps) {
  const { type = 'primary', size = 'small', avatar, icon, onPressIcon, disabled, onActionPress } = props;
  const { RightComponent, buttonProps, style, testID = 'tag.item' } = props;
  const { colors } = useTheme();
  const t = useT();
  const shape =
    type === 'tags' ? { borderRadius: 4, borderWidth: 1, borderColor: colors.neutral5 } : styles.pill;
  const look = [
    styles.row,
    { minHeight: sizes[size].height, backgroundColor: types(colors)[type].fill },
    shape,
    style,
    { paddingLeft: avatar ? 0 : 8, paddingRight: icon ? 4 : 8 },
  ];
  const action = {
    testID,
    // A tag that does nothing is no button for those who can't see it.
    ...(!onActionPress && !buttonProps?.onPress && { role: 'none' as const, tabIndex: -1 as const }),
    hitSlop: reachOf(sizes[size].height),
    disabled,
    onPress: () => onActionPress?.(),
  };
  if (disabled || !icon || !onPressIcon) {
    return (
      <Button {...action} style={look} {...buttonProps}>
        <Content {...props} />
        {RightComponent}
      </Button>
    );
  }
  return (
    <View style={[look, buttonProps?.style]}>
      <Button {...action} {...buttonProps} style={styles.inner}>
        <Content {...props} />
      </Button>
      <Icon
        icon={icon}
        size={12}
        tintColor={colors.neutral80}
        buttonTestID="tag.icon"
        aria-label={t('common:text_remove')}
        hitSlop={{ top: 16, right: 16, bottom: 16, left: 6 }}
        onPress={onPressIcon}
      />
      {RightComponent}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', maxWidth: '100%', gap: 4 },
  inner: { flexDirection: 'row', alignItems: 'center', flexShrink: 1, gap: 4 },
  pill: { borderRadius: 100 },
  label: { flexShrink: 1 },
});
