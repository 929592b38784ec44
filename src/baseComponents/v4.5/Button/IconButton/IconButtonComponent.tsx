import { ActivityIndicator } from 'react-native';

import type { ButtonWrapperProps } from '../../../Button/ButtonWrapper';
import { reachOf, TouchableFade, TouchableShade } from '../../../Button/Touchables';
import { Drawing, type IconSource } from '../../../Icon/Icon';
import { colorTokens } from '../../tokens';
import { type Classes, cx } from '../../tw';
import {
  buttonHeights,
  type ButtonSizeV45,
  type ButtonTypeV45,
  type ButtonVariantV45,
  getIconButtonVariantStyle,
  getIconStyle,
} from '../buttonLooks';
import { ButtonV45 } from '../ButtonV45';

export interface IconButtonProps extends Omit<ButtonWrapperProps, 'children'> {
  variant?: Exclude<ButtonVariantV45, 'destructive'>;
  type?: ButtonTypeV45;
  size?: ButtonSizeV45;
  icon?: IconSource;
  iconSize?: number;
  iconColor?: string;
  loading?: boolean;
  isEffect?: boolean;
  isActive?: boolean;
  className?: Classes;
}

function BaseIconButton({
  variant = 'primary',
  type = 'solid',
  size = 'medium',
  icon,
  iconSize,
  iconColor,
  loading,
  disabled,
  isEffect = false,
  isActive = false,
  className,
  ...rest
}: IconButtonProps) {
  const isBlocked = Boolean(loading || disabled);
  const look = getIconStyle(variant, type, size, isActive);
  return (
    <ButtonV45
      hitSlop={reachOf(buttonHeights[size])}
      {...rest}
      TouchableComponent={isEffect ? TouchableFade : TouchableShade}
      disabled={isBlocked}
      aria-busy={loading}
      underlayColor={colorTokens.colorBackgroundStatePressed}
      className={cx(
        getIconButtonVariantStyle(variant, type, size),
        isBlocked && variant !== 'quaternary' && 'bg-colorBackgroundPlaceholder',
        className,
      )}
    >
      {loading ? (
        <ActivityIndicator aria-hidden size={28} color={colorTokens.colorProgressLine} />
      ) : (
        <Drawing
          icon={icon}
          size={iconSize ?? look.size}
          tint={disabled ? colorTokens.colorIconDisable : (iconColor ?? look.color)}
        />
      )}
    </ButtonV45>
  );
}

const of = (variant: IconButtonProps['variant']) =>
  function VariantIconButton(props: IconButtonProps) {
    return <BaseIconButton {...props} variant={variant} />;
  };

/** A square button that shows one icon. Give it an `aria-label`. */
export const IconButtonComponent = Object.assign(BaseIconButton, {
  Primary: of('primary'),
  Secondary: of('secondary'),
  Tertiary: of('tertiary'),
  Quaternary: of('quaternary'),
});
