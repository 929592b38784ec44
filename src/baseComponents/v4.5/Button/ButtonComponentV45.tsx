import { ActivityIndicator, type GestureResponderEvent, View } from 'react-native';

import { clearLastError } from '../../../store/modalStore';
import type { ButtonWrapperProps } from '../../Button/ButtonWrapper';
import { reachOf, TouchableFade, TouchableShade } from '../../Button/Touchables';
import { Icon, type IconSource } from '../../Icon/Icon';
import { useSheetButton } from '../../Toast/toastFoot';
import { boxedTextScale } from '../../typography';
import { TextComponentV45 } from '../Text/TextComponentV45';
import { colorTokens } from '../tokens';
import { type Classes, cx, mix, tw } from '../tw';
import {
  buttonHeights,
  type ButtonSizeV45,
  type ButtonTypeV45,
  type ButtonVariantV45,
  getButtonVariantStyle,
  getIconButtonStyle,
  getTextButtonStyle,
} from './buttonLooks';
import { ButtonWrapperV45 } from './ButtonWrapperV45';

export interface ButtonComponentV45Props extends Omit<ButtonWrapperProps, 'children'> {
  variant?: ButtonVariantV45;
  type?: ButtonTypeV45;
  size?: ButtonSizeV45;
  children?: string;
  useI18n?: boolean;
  icon?: IconSource;
  loading?: boolean;
  /** Fades while pressed, in place of the highlight. */
  isEffect?: boolean;
  isActive?: boolean;
  className?: Classes;
  classNameContent?: Classes;
}

export function ButtonComponentV45({
  variant = 'primary',
  type = 'solid',
  size = 'medium',
  children,
  useI18n,
  icon,
  loading,
  disabled,
  isEffect = false,
  isActive: _,
  style,
  className,
  classNameContent,
  onPress,
  ...rest
}: ButtonComponentV45Props) {
  const isBlocked = Boolean(loading || disabled);
  const attempt = (event: GestureResponderEvent) => {
    clearLastError();
    onPress?.(event);
  };
  const iconLook = getIconButtonStyle(variant, type, size);
  const textLook = getTextButtonStyle(variant, type, size);
  return (
    <ButtonWrapperV45
      hitSlop={reachOf(buttonHeights[size])}
      {...rest}
      onPress={onPress && variant === 'primary' ? attempt : onPress}
      TouchableComponent={isEffect ? TouchableFade : TouchableShade}
      disabled={isBlocked}
      aria-busy={loading}
      underlayColor={colorTokens.colorBackgroundStatePressed}
      style={mix(cx('rounded-base', className), style)}
    >
      <View
        ref={useSheetButton(size === 'large')}
        style={tw(
          getButtonVariantStyle(variant, type, size),
          isBlocked && 'bg-colorBackgroundPlaceholder',
          classNameContent,
        )}
      >
        {loading ? (
          <ActivityIndicator
            aria-hidden
            size={20}
            color={colorTokens.colorProgressLine}
            style={children ? tw('mr-xSmall') : undefined}
          />
        ) : (
          Boolean(icon) && (
            <Icon
              icon={icon}
              size={iconLook.size}
              tintColor={isBlocked ? colorTokens.colorIconDisable : iconLook.color}
            />
          )
        )}
        {Boolean(children) && (
          <TextComponentV45
            variant={textLook.variant}
            color={isBlocked ? colorTokens.colorTextDisable : textLook.color}
            useI18n={useI18n}
            numberOfLines={1}
            maxFontSizeMultiplier={boxedTextScale}
            className={icon ? 'text-center ml-xSmall shrink' : 'text-center shrink'}
          >
            {children}
          </TextComponentV45>
        )}
      </View>
    </ButtonWrapperV45>
  );
}
