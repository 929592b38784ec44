import { act, fireEvent, render, screen } from '@testing-library/react';
import { beforeAll, beforeEach, describe, expect, test, vi } from 'vitest';

import { changeTexts } from '../../locales/i18n';
import { showAlert, useModalStore } from '../../store/modalStore';
import { useNetworkStore } from '../../store/networkStore';
import { AlertModal } from './AlertModal';

beforeAll(() => changeTexts('en'));
beforeEach(() => {
  useModalStore.getState().reset();
  useNetworkStore.getState().reset();
});

const press = (name: string) => fireEvent.click(screen.getByRole('button', { name }));
const pressOutside = () => fireEvent.click(screen.getByTestId('alert_modal.outside'));
const dialog = () => screen.queryByRole('alertdialog');
const show = (options: Parameters<typeof showAlert>[0]) => {
  render(<AlertModal />);
  act(() => showAlert(options));
};

describe.each([
  ['first', false],
  ['second', true],
])('an alert of the %s generation', (_, useV45) => {
  test.each([
    ['Cancel runs onCancel', 'Cancel', { onCancel: 'cancel' }, ['cancel']],
    ['Cancel dismisses when there is no onCancel', 'Cancel', { onCancel: undefined }, ['dismiss']],
    ['Confirm runs onConfirm', 'Confirm', {}, ['confirm']],
    ['a press outside dismisses', '', {}, ['dismiss']],
  ])('%s, and it is gone', (_name, button, given, expected) => {
    const calls: string[] = [];
    const log = (name: string) => () => void calls.push(name);
    const onCancel = 'onCancel' in given && !given.onCancel ? undefined : log('cancel');
    const handlers = { onConfirm: log('confirm'), onDismiss: log('dismiss'), onCancel };
    show({ useV45, title: 'Question', cancelBtn: true, ...handlers });
    if (button) press(button);
    else pressOutside();
    expect(calls).toEqual(expected);
    expect(dialog()).toBeNull();
  });

  test('stays when it must, and shows only the buttons that it has', () => {
    show({ useV45, content: 'Wait', isDismissible: false, onConfirm: null, cancelBtn: true });
    pressOutside();
    expect(screen.getAllByRole('button').map((button) => button.textContent)).toEqual(['Cancel']);
  });

  test('can still be closed offline', () => {
    useNetworkStore.setState((state) => {
      state.isInternetReachable = false;
    });
    const onConfirm = vi.fn<() => void>();
    show({ useV45, content: 'Wait', onConfirm });
    press('Confirm');
    expect(onConfirm).not.toHaveBeenCalled();
    pressOutside();
    expect(dialog()).toBeNull();
  });
});

test.each([
  [false, 'stays up'],
  [true, 'goes with the first'],
])('with useV45 %s an alert that onConfirm raises %s', (useV45) => {
  show({ useV45, content: 'One', onConfirm: () => showAlert({ content: 'Two' }) });
  press('Confirm');
  expect(screen.queryByText('Two') === null).toBe(useV45);
});

test('can only be confirmed once its field holds a text, which the caller hears too', () => {
  const onChangeText = vi.fn<(text: string) => void>();
  const onConfirm = vi.fn<() => void>();
  show({ input: true, inputProps: { onChangeText }, onConfirm });
  press('Confirm');
  expect(onConfirm).not.toHaveBeenCalled();
  fireEvent.change(screen.getByRole('textbox'), { target: { value: 'name' } });
  expect(onChangeText).toHaveBeenCalledExactlyOnceWith('name');
  press('Confirm');
  expect(onConfirm).toHaveBeenCalledOnce();
});
