import { type StyleProp, View, type ViewStyle } from 'react-native';

import { Image, type ImageProps } from '../Image/Image';
import { imageRegistry } from '../images';
import { dimension, useTheme } from '../theme';
import { AvatarMarks } from './AvatarMarks';
import { AVATAR_STYLES, type AvatarSize } from './avatarStyles';

export interface AvatarProps extends Omit<ImageProps, 'style'> {
  variant?: AvatarSize;
  isRounded?: boolean;
  showBorder?: boolean;
  borderWidth?: number;
  borderColor?: string;
  backgroundColor?: string;
  /** How many more people there are. */
  counter?: number;
  /** Draws the dot of those who are online. */
  status?: unknown;
  actionIcon?: string;
  onPressAction?: () => void;
  badge?: string;
  badgeBottom?: boolean;
  badgeCheck?: boolean;
  badgeCheckSize?: number;
  iconCheckSize?: number;
  privacyIcon?: string;
  /** The size from which marks are measured. The box itself follows `customStyle`. */
  customSize?: number;
  customStyle?: ViewStyle;
  style?: StyleProp<ViewStyle>;
}

function BaseAvatar({ style, customStyle, ...props }: AvatarProps) {
  const {
    variant = 'base',
    source,
    isRounded,
    showBorder = true,
    borderWidth = 2,
    borderColor,
    backgroundColor,
    counter,
    status,
    actionIcon,
    onPressAction,
    badge,
    badgeBottom,
    badgeCheck,
    badgeCheckSize,
    iconCheckSize,
    privacyIcon,
    customSize,
    ...image
  } = props;
  const { colors } = useTheme();
  const size = customSize || dimension.avatarSizes[variant] || 24;
  const box = {
    ...(customStyle ?? AVATAR_STYLES[variant]),
    ...(isRounded && { borderRadius: size / 2 }),
  };
  const border = showBorder && {
    borderWidth: borderWidth || dimension.avatarBorderWidth[variant],
    borderColor: borderColor ?? colors.gray1,
  };
  return (
    <View testID="avatar" style={[box, style]}>
      <View testID="avatar_container" style={[box, !source && { backgroundColor: colors.gray40 }]}>
        <Image
          testID="avatar.image"
          placeholderSource={imageRegistry.img_user_avatar_default}
          {...image}
          source={source}
          style={[box as object, border, { backgroundColor: backgroundColor ?? colors.white }]}
        />
        <AvatarMarks {...props} size={size} box={box} />
      </View>
    </View>
  );
}

const of = (variant: AvatarSize) =>
  function SizedAvatar(props: AvatarProps) {
    return <BaseAvatar variant={variant} {...props} />;
  };

/** The first generation's picture of a member, a group or a community. */
export const Avatar = Object.assign(BaseAvatar, {
  Tiny: of('tiny'),
  XSmall: of('xSmall'),
  Small: of('small'),
  Base: of('base'),
  Medium: of('medium'),
  Large: of('large'),
  XLarge: of('xLarge'),
});
