import type { StyleProp, ViewStyle } from 'react-native';

import { useT } from '../../locales/i18n';
import { reachOf, TouchableFade } from '../Button/Touchables';
import { type DisabledState, type SelectionSize, selectionSizes } from '../Checkbox/selectionLooks';
import { SelectionMark } from '../Checkbox/SelectionMark';
import { useTheme } from '../theme';

export interface RadioProps {
  isChecked?: boolean;
  disabled?: DisabledState;
  size?: SelectionSize;
  label?: string;
  useI18n?: boolean;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  'aria-label'?: string;
}

/** The first generation's radio button. Its caller keeps the value, also offline. */
export function Radio({
  isChecked = false,
  disabled,
  size = 'medium',
  label,
  useI18n,
  onPress,
  style,
  testID,
  'aria-label': ariaLabel,
}: RadioProps) {
  const { colors } = useTheme();
  const t = useT();
  const state = disabled ?? (isChecked ? 'selected' : 'unselect');
  const isShownChecked = state === 'selected' || state === 'disabled-auto-selected';
  return (
    <TouchableFade
      testID={testID}
      role="radio"
      aria-checked={isShownChecked}
      aria-label={ariaLabel ?? (label && useI18n ? t(label as never) : label)}
      disabled={Boolean(disabled)}
      hitSlop={reachOf(selectionSizes[size].icon)}
      onPress={() => onPress?.()}
      style={style}
    >
      <SelectionMark
        state={state}
        icon={isShownChecked ? 'CircleDotSolid' : 'Circle'}
        size={size}
        label={label}
        useI18n={useI18n}
        fill={{ left: 1, right: 1, borderRadius: 9999, backgroundColor: colors.neutral }}
      />
    </TouchableFade>
  );
}
