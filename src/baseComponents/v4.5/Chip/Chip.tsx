import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

import { useT } from '../../../locales/i18n';
import { TouchableFade } from '../../Button/Touchables';
import { Icon } from '../../Icon/Icon';
import { Image } from '../../Image/Image';
import { imageRegistry } from '../../images';
import { ButtonV45 } from '../Button/ButtonV45';
import { TextComponentV45 } from '../Text/TextComponentV45';
import { colorTokens } from '../tokens';
import { type Classes, mix, tw } from '../tw';
import { type ChipSize, chipSizes, getChipStyle, getIconStyle, getTextStyle } from './chipLooks';

export interface ChipProps {
  size?: ChipSize;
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

const round = (side: number) => ({ width: side, height: side, borderRadius: side / 2 });

function Content({ size = 'small', active, disabled, text, useI18n, icon, avatarUri, ...rest }: ChipProps) {
  const iconLook = getIconStyle(size, active, disabled);
  return (
    <>
      {icon ? (
        <Icon icon={icon} size={iconLook.size} tintColor={iconLook.color} />
      ) : (
        Boolean(avatarUri) && (
          <Image
            source={avatarUri}
            placeholderSource={imageRegistry.img_user_avatar_default}
            style={[round(chipSizes[size].avatar), disabled && { opacity: 0.3 }]}
          />
        )
      )}
      {Boolean(text) && (
        <TextComponentV45
          {...getTextStyle(size, active, disabled)}
          useI18n={useI18n}
          numberOfLines={1}
          className="shrink"
        >
          {text}
        </TextComponentV45>
      )}
      {rest.renderChildren?.()}
    </>
  );
}

/** A short value that can be chosen or taken away. */
export function Chip(props: ChipProps) {
  const { size = 'small', active = false, disabled = false, closable = true } = props;
  const { onClose, onPress, style, className, testID } = props;
  const t = useT();
  const look = [tw(getChipStyle(size, active, disabled)), mix(className, style)] as StyleProp<ViewStyle>;
  const canClose = closable && !disabled && onClose;
  const choice = {
    testID,
    'aria-pressed': active,
    'aria-disabled': disabled,
    accessibilityState: { selected: active, disabled },
    hitSlop: { top: 10, bottom: 10 },
    onPress: () => {
      if (!disabled) onPress?.();
    },
  };
  if (onPress && !canClose) {
    return (
      <TouchableFade {...choice} style={look}>
        <Content {...props} />
      </TouchableFade>
    );
  }
  return (
    <View testID={onPress ? undefined : testID} style={look}>
      {onPress ? (
        // Beside the close button, not around it: readers reach nothing inside a button.
        <TouchableFade {...choice} style={tw('flex-row items-center gap-tiny shrink')}>
          <Content {...props} />
        </TouchableFade>
      ) : (
        <Content {...props} />
      )}
      {canClose && (
        <ButtonV45
          aria-label={t('common:text_remove')}
          hitSlop={{ top: 14, right: 14, bottom: 14, left: 6 }}
          onPress={() => onClose()}
          className="items-center justify-center bg-colorBackgroundSurface"
          style={round(chipSizes[size].close)}
        >
          <Icon
            icon="iconCloseV45"
            size={chipSizes[size].closeIcon}
            tintColor={colorTokens.colorIconDefault}
          />
        </ButtonV45>
      )}
    </View>
  );
}
