import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

import { TouchableFade, type TouchableProps } from '../../Button/Touchables';
import { Icon } from '../../Icon/Icon';
import { TextComponentV45, type TextComponentV45Props } from '../Text/TextComponentV45';
import { colorTokens } from '../tokens';
import { type Classes, mix, tw } from '../tw';

interface DocumentItemProps extends Omit<TouchableProps, 'children'> {
  type?: 'parentItem' | 'parentSubText' | 'childrenItem' | 'childrenSubText';
  label?: string;
  subText?: string;
  textProps?: TextComponentV45Props;
  leftComponent?: ReactNode;
  leftIcon?: string;
  leftIconTintColor?: string;
  rightComponent?: ReactNode;
  rightIcon?: string;
  rightIconTintColor?: string;
  className?: Classes;
}

/** A row of a menu or of settings. */
export function DocumentItem({
  type = 'parentItem',
  label,
  subText,
  textProps,
  leftComponent,
  leftIcon,
  leftIconTintColor,
  rightComponent,
  rightIcon,
  rightIconTintColor,
  disabled,
  className,
  style,
  ...rest
}: DocumentItemProps) {
  const left =
    leftComponent ?? (leftIcon && <Icon icon={leftIcon} size={24} tintColor={leftIconTintColor} />);
  const right =
    rightComponent ?? (rightIcon && <Icon icon={rightIcon} size={24} tintColor={rightIconTintColor} />);
  return (
    <TouchableFade
      {...rest}
      activeOpacity={0.5}
      disabled={disabled}
      style={[tw('bg-colorBackgroundPrimary'), mix(className, style)] as StyleProp<ViewStyle>}
    >
      <View style={tw('flex-row items-center py-base', disabled && 'opacity-40')}>
        {left && <View style={tw('mr-small')}>{left}</View>}
        <View style={tw('flex-1')}>
          <TextComponentV45
            variant={type.startsWith('parent') ? 'h5Medium' : 'bodyMRegular'}
            useI18n
            {...textProps}
          >
            {label}
          </TextComponentV45>
          {Boolean(subText) && (
            <TextComponentV45
              variant="bodyMRegular"
              useI18n
              color={colorTokens.colorTextSubtitle}
              {...textProps}
            >
              {subText}
            </TextComponentV45>
          )}
        </View>
        {right && <View style={tw('ml-small')}>{right}</View>}
      </View>
    </TouchableFade>
  );
}
