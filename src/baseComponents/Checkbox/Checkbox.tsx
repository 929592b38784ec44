import { useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { useT } from '../../locales/i18n';
import { ButtonWrapper } from '../Button/ButtonWrapper';
import { reachOf } from '../Button/Touchables';
import { useTheme } from '../theme';
import {
  type DisabledState,
  type SelectionSize,
  selectionSizes,
  type SelectionState,
} from './selectionLooks';
import { SelectionMark } from './SelectionMark';

const icons: Record<SelectionState, string> = {
  unselect: 'Square',
  selected: 'SquareCheckSolid',
  indeterminate: 'SquareMinus',
  disabled: 'Square',
  'disabled-auto-selected': 'SquareCheckSolid',
};

export interface CheckboxProps {
  isChecked?: boolean;
  indeterminate?: boolean;
  disabled?: DisabledState;
  /** Takes no press, and looks as ever. */
  shouldDisabled?: boolean;
  size?: SelectionSize;
  label?: string;
  useI18n?: boolean;
  onPress?: (isChecked: boolean) => void;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  'aria-label'?: string;
}

/** The first generation's checkbox. It flips even if its caller keeps the old value. */
export function Checkbox({
  isChecked = false,
  indeterminate = false,
  disabled,
  shouldDisabled,
  size = 'medium',
  label,
  useI18n,
  onPress,
  style,
  testID = 'checkbox',
  'aria-label': ariaLabel,
}: CheckboxProps) {
  const { colors } = useTheme();
  const t = useT();
  const [own, setOwn] = useState({ given: isChecked, isTicked: isChecked });
  if (own.given !== isChecked) setOwn({ given: isChecked, isTicked: isChecked });
  const { isTicked } = own;
  const state = disabled ?? (indeterminate ? 'indeterminate' : isTicked ? 'selected' : 'unselect');
  return (
    <ButtonWrapper
      testID={testID}
      role="checkbox"
      aria-checked={state === 'indeterminate' ? 'mixed' : icons[state] === 'SquareCheckSolid'}
      aria-label={ariaLabel ?? (label && useI18n ? t(label as never) : label)}
      disabled={Boolean(disabled) || shouldDisabled}
      hitSlop={reachOf(selectionSizes[size].icon)}
      onPress={() => {
        onPress?.(!isTicked);
        setOwn({ given: isChecked, isTicked: !isTicked });
      }}
    >
      <SelectionMark
        state={state}
        icon={icons[state]}
        size={size}
        label={label}
        useI18n={useI18n}
        fill={{ backgroundColor: disabled ? colors.gray5 : colors.neutral }}
        style={style}
      />
    </ButtonWrapper>
  );
}
