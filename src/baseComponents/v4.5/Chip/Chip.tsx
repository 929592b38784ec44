import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { TouchableFade } from '../../Button/Touchables';
import { Icon } from '../../Icon/Icon';
import { Image } from '../../Image/Image';
import { imageRegistry } from '../../images';
import { ButtonV45 } from '../Button/ButtonV45';
import { TextComponentV45 } from '../Text/TextComponentV45';
import { colorTokens } from '../tokens';
import { type Classes, mix, tw } from '../tw';

const sizes = {
  small: { height: 'h-extraLarge', text: 'bodySRegular', icon: 16, avatar: 14, close: 16, closeIcon: 9 },
  medium: { height: 'h-big', text: 'bodyMRegular', icon: 20, avatar: 20, close: 20, closeIcon: 12 },
} as const;
type Size = keyof typeof sizes;

const looks = {
  normal: {
    box: 'border-colorBorderDivider bg-colorBackgroundSurface',
    text: colorTokens.colorTextButtonLabelSecondary,
    icon: colorTokens.colorIconDefault,
  },
  active: {
    box: 'border-colorBorderActive bg-colorButtonBrandSecondary',
    text: colorTokens.colorTextBodyPurple,
    icon: colorTokens.colorIconBrand,
  },
  disabled: {
    box: 'border-colorBorder bg-colorBackgroundPrimary',
    text: colorTokens.colorTextDisable,
    icon: colorTokens.colorIconDisable,
  },
};

const lookOf = (active?: boolean, disabled?: boolean) =>
  looks[disabled ? 'disabled' : active ? 'active' : 'normal'];

export const getChipStyle = (size: Size, active?: boolean, disabled?: boolean) =>
  `flex-row items-center self-start rounded-pill border px-small gap-tiny ${sizes[size].height} ${lookOf(active, disabled).box}`;
export const getTextStyle = (size: Size, active?: boolean, disabled?: boolean) => ({
  variant: sizes[size].text,
  color: lookOf(active, disabled).text,
});
export const getIconStyle = (size: Size, active?: boolean, disabled?: boolean) => ({
  size: sizes[size].icon,
  color: lookOf(active, disabled).icon,
});

export interface ChipProps {
  size?: Size;
  active?: boolean;
  disabled?: boolean;
  text?: string;
  useI18n?: boolean;
  icon?: string;
  avatarUri?: string;
  closable?: boolean;
  onClose?: () => void;
  renderChildren?: () => ReactNode;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  className?: Classes;
  testID?: string;
}

/** A short value that can be chosen or taken away. */
export function Chip({
  size = 'small',
  active = false,
  disabled = false,
  text,
  useI18n,
  icon,
  avatarUri,
  closable = true,
  onClose,
  renderChildren,
  onPress,
  style,
  className,
  testID,
}: ChipProps) {
  const { avatar, close, closeIcon } = sizes[size];
  const iconLook = getIconStyle(size, active, disabled);
  const round = (side: number) => ({ width: side, height: side, borderRadius: side / 2 });
  return (
    <TouchableFade
      testID={testID}
      aria-selected={active}
      disabled={!onPress}
      hitSlop={{ top: 10, bottom: 10 }}
      onPress={onPress && (() => !disabled && onPress())}
      style={[tw(getChipStyle(size, active, disabled)), mix(className, style)] as StyleProp<ViewStyle>}
    >
      {icon ? (
        <Icon icon={icon} size={iconLook.size} tintColor={iconLook.color} />
      ) : (
        Boolean(avatarUri) && (
          <Image
            source={avatarUri}
            placeholderSource={imageRegistry.img_user_avatar_default}
            style={[round(avatar), disabled && { opacity: 0.3 }]}
          />
        )
      )}
      {Boolean(text) && (
        <TextComponentV45 {...getTextStyle(size, active, disabled)} useI18n={useI18n}>
          {text}
        </TextComponentV45>
      )}
      {renderChildren?.()}
      {closable && !disabled && onClose && (
        <ButtonV45
          aria-label="Remove"
          hitSlop={10}
          onPress={() => onClose()}
          className="items-center justify-center bg-colorBackgroundSurface"
          style={round(close)}
        >
          <Icon icon="iconCloseV45" size={closeIcon} tintColor={colorTokens.colorIconDefault} />
        </ButtonV45>
      )}
    </TouchableFade>
  );
}
