import { fireEvent, render, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';

import { useNetworkStore } from '../../store/networkStore';
import { Radio } from '../Radio/Radio';
import { Toggle } from '../Toggle/Toggle';
import { Checkbox } from './Checkbox';

beforeEach(() => useNetworkStore.getState().reset());

const state = (role: string) => screen.getByRole(role).getAttribute('aria-checked');
const press = (role: string) => fireEvent.click(screen.getByRole(role));

test.each([
  [{ isChecked: true, disabled: 'disabled' }, 'false', []],
  [{ isChecked: false, disabled: 'disabled-auto-selected' }, 'true', []],
  [{ isChecked: true, shouldDisabled: true }, 'true', []],
  [{ isChecked: true, indeterminate: true }, 'mixed', [[false]]],
  [{ isChecked: false }, 'false', [[true]]],
] as const)('a checkbox with %o shows %s and reports %o', (props, shown, reported) => {
  const onPress = vi.fn<(isChecked: boolean) => void>();
  render(<Checkbox {...props} onPress={onPress} />);
  expect(state('checkbox')).toBe(shown);
  press('checkbox');
  expect(onPress.mock.calls).toEqual(reported);
});

test('a checkbox flips whatever its caller makes of it, until that one changes its mind', () => {
  const { rerender } = render(<Checkbox isChecked={false} />);
  press('checkbox');
  expect(state('checkbox')).toBe('true');
  rerender(<Checkbox isChecked />);
  rerender(<Checkbox isChecked={false} />);
  expect(state('checkbox')).toBe('false');
});

test.each([
  [false, ['true', 'false'], [[true], [false]]],
  [true, ['false', 'false'], [[true], [true]]],
])('with disableBuiltInState %s a switch shows %o', (disableBuiltInState, shown, reported) => {
  const onValueChanged = vi.fn<(isOn: boolean) => void>();
  render(<Toggle disableBuiltInState={disableBuiltInState} onValueChanged={onValueChanged} />);
  const states = [1, 2].map(() => {
    press('switch');
    return state('switch');
  });
  expect(states).toEqual(shown);
  expect(onValueChanged.mock.calls).toEqual(reported);
});

test('offline only the checkbox rests', () => {
  useNetworkStore.setState((store) => {
    store.isInternetReachable = false;
  });
  const pressed: string[] = [];
  render(
    <>
      <Checkbox onPress={() => void pressed.push('checkbox')} />
      <Radio onPress={() => void pressed.push('radio')} />
      <Toggle onValueChanged={() => void pressed.push('switch')} />
    </>,
  );
  ['checkbox', 'radio', 'switch'].forEach(press);
  expect(pressed).toEqual(['radio', 'switch']);
});
