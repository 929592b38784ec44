import { TouchableFade, type TouchableProps } from '../../Button/Touchables';
import { Icon, type IconProps } from '../../Icon/Icon';
import { TextComponentV45, type TextComponentV45Props } from '../Text/TextComponentV45';
import { colorTokens } from '../tokens';
import { tw } from '../tw';

interface AutoCompleteProps extends Omit<TouchableProps, 'children'> {
  label?: string;
  leftIcon?: string;
  isShowDropdown?: boolean;
  leftIconProps?: IconProps;
  rightIconProps?: IconProps;
  labelProps?: TextComponentV45Props;
}

/** A field that is filled by choosing: a press opens the choice. */
export const AutoComplete = ({
  label,
  leftIcon,
  isShowDropdown = true,
  leftIconProps,
  rightIconProps,
  labelProps,
  style,
  ...rest
}: AutoCompleteProps) => (
  <TouchableFade
    activeOpacity={0.5}
    {...rest}
    style={[
      tw('flex-row items-center gap-small min-h-11 rounded-base border border-colorBorder p-base'),
      style,
    ]}
  >
    {leftIcon && (
      <Icon icon={leftIcon} size={20} tintColor={colorTokens.colorIconDefault} {...leftIconProps} />
    )}
    <TextComponentV45.BodyMRegular className="flex-1" {...labelProps}>
      {label}
    </TextComponentV45.BodyMRegular>
    {isShowDropdown && (
      <Icon icon="ChevronDown" size={20} tintColor={colorTokens.colorIconDefault} {...rightIconProps} />
    )}
  </TouchableFade>
);
