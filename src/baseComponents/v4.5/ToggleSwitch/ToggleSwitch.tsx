import { View } from 'react-native';

import { TouchableFade } from '../../Button/Touchables';
import { tw } from '../tw';

export interface ToggleSwitchProps {
  isChecked?: boolean;
  disabled?: boolean;
  loading?: boolean;
  testID?: string;
  onValueChanged?: (isChecked: boolean) => unknown;
  'aria-label'?: string;
}

/** Shows the value that its owner holds, and asks for the other one. */
export const ToggleSwitch = ({
  isChecked = false,
  disabled,
  loading,
  testID,
  onValueChanged,
  'aria-label': ariaLabel,
}: ToggleSwitchProps) => (
  <TouchableFade
    role="switch"
    aria-label={ariaLabel}
    aria-checked={isChecked}
    testID={testID}
    activeOpacity={0.5}
    hitSlop={10}
    disabled={Boolean(disabled || loading)}
    onPress={async () => {
      await onValueChanged?.(!isChecked);
    }}
    style={tw('self-start')}
  >
    <View
      style={[
        { width: 42, height: 24, padding: 2 },
        tw(
          'rounded-pill',
          isChecked ? 'items-end bg-colorBorderActive' : 'items-start bg-colorIconDisable',
          disabled && 'opacity-50',
        ),
      ]}
    >
      <View style={[{ width: 20, height: 20 }, tw('rounded-pill bg-colorIconOnColorStatis')]} />
    </View>
  </TouchableFade>
);
