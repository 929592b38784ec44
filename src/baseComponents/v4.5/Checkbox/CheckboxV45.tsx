import { View } from 'react-native';

import { own } from '../../../utils/own';
import { Icon } from '../../Icon/Icon';
import { colorTokens } from '../tokens';
import { tw } from '../tw';

export type CheckboxState = 'checked' | 'unchecked' | 'indeterminate';

const icons: Record<string, string> = { checked: 'iconCheckOutlined', indeterminate: 'iconMinus' };
export const getIconCheckbox = (state: string) => own(icons, state);
export const getIconCheckboxColor = (disabled?: boolean) =>
  disabled ? colorTokens.colorIconDisable : colorTokens.colorIconOnColorStatis;

export function getCheckboxStyle(state: CheckboxState, disabled?: boolean) {
  const box = 'size-extraLarge rounded-md items-center justify-center';
  if (state === 'unchecked') {
    return `${box} border-colorBorder ${disabled ? 'bg-colorBackgroundPlaceholder' : 'bg-colorBackgroundPrimary'}`;
  }
  if (!getIconCheckbox(state)) return box;
  return disabled ? `${box} border-colorBorder bg-colorBackgroundSurface` : `${box} bg-colorIconBlueShade`;
}

export interface CheckboxV45Props {
  state?: CheckboxState;
  disabled?: boolean;
}

/** Shows a state; it takes no presses. */
export function CheckboxV45({ state = 'unchecked', disabled = false }: CheckboxV45Props) {
  const icon = getIconCheckbox(state);
  const hasBorder = disabled ? state in icons || state === 'unchecked' : state === 'unchecked';
  return (
    <View style={[tw(getCheckboxStyle(state, disabled)), hasBorder && { borderWidth: 1.5 }]}>
      {/* These drawings reach to the edges of their squares. */}
      {icon && <Icon icon={icon} size={18} tintColor={getIconCheckboxColor(disabled)} />}
    </View>
  );
}
