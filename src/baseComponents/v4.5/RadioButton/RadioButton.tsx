import { View } from 'react-native';

import { TouchableFade } from '../../Button/Touchables';
import { TextComponentV45 } from '../Text/TextComponentV45';
import { tw } from '../tw';

export interface RadioButtonProps {
  isChecked?: boolean;
  disabled?: boolean;
  label?: string;
  testID?: string;
  onPress?: () => void;
  'aria-label'?: string;
}

export function RadioButton({
  isChecked = false,
  disabled,
  label,
  testID,
  onPress,
  ...rest
}: RadioButtonProps) {
  return (
    <TouchableFade
      {...rest}
      role="radio"
      aria-checked={isChecked}
      testID={testID}
      hitSlop={12}
      disabled={Boolean(disabled) || !onPress}
      onPress={onPress && (() => onPress())}
      style={tw('flex-row items-center')}
    >
      <View
        style={[
          { width: 20, height: 20 },
          tw(
            'rounded-pill items-center justify-center',
            isChecked
              ? 'border border-colorButtonBlueTertiary bg-colorIconBlueShade'
              : 'border-2 border-colorBorder bg-colorBackgroundPrimary',
            disabled && 'opacity-30',
          ),
        ]}
      >
        {isChecked && <View style={tw('size-small rounded-pill bg-colorBackgroundPrimary')} />}
      </View>
      {Boolean(label) && (
        <TextComponentV45
          variant="bodyMRegular"
          useI18n
          className={disabled ? 'ml-small opacity-30' : 'ml-small'}
        >
          {label}
        </TextComponentV45>
      )}
    </TouchableFade>
  );
}
