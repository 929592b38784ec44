import type { Theme } from '../theme';

/** Controls that can't be pressed look the same whatever their value: empty, or ticked by someone else. */
export type DisabledState = 'disabled' | 'disabled-auto-selected';
export type SelectionState = 'unselect' | 'selected' | 'indeterminate' | DisabledState;

export const selectionSizes = {
  medium: { text: 'h5Regular', icon: 22 },
  small: { text: 'bodyMRegular', icon: 18 },
} as const;
export type SelectionSize = keyof typeof selectionSizes;

export const getSelectionColors = ({ colors }: Theme, state: SelectionState) => ({
  icon: {
    unselect: colors.neutral20,
    selected: colors.blue50,
    indeterminate: colors.blue50,
    disabled: colors.gray20,
    'disabled-auto-selected': colors.blue20,
  }[state],
  label: state === 'disabled' ? colors.gray20 : colors.neutral80,
});
