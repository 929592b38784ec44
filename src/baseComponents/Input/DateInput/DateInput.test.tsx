import { fireEvent, render, screen } from '@testing-library/react';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';

import { changeTexts } from '../../../locales/i18n';
import { PortalHost } from '../../layer/Portal';
import { DateInput, type DateInputProps } from './DateInput';

const now = new Date(2024, 2, 5, 17, 10);
beforeAll(() => changeTexts('en'));
beforeEach(() => void vi.useFakeTimers({ now, toFake: ['Date'] }));

const show = (props: DateInputProps) =>
  render(
    <>
      <DateInput testID="field" {...props} />
      <PortalHost />
    </>,
  );
const press = (name: string) => fireEvent.click(screen.getByRole('button', { name }));
const open = () => fireEvent.click(screen.getByTestId('field'));

test.each([
  ['05/03/2024', { value: now }],
  ['05:10 PM', { value: now, mode: 'time' }],
  ['DD/MM/YYYY', {}],
  ['HH:MM', { mode: 'time' }],
  ['Day', { value: now, keepPlaceholder: true, placeholder: 'Day' }],
  ['', { value: 'soon' }],
] as const)('shows "%s" for %o', (text, props) => {
  show(props);
  expect(screen.getByTestId('field').textContent).toBe(text);
});

test.each([
  [
    'a day at noon, far from the days beside it',
    { value: '1970-02-28' },
    'February 27, 1970',
    new Date(1970, 1, 27, 12),
  ],
  ['today when the value is unreadable', { value: 'soon' }, undefined, new Date(2024, 2, 5, 12)],
  ['the last day that is allowed', { maxDate: new Date(2024, 2, 1) }, undefined, new Date(2024, 2, 1, 0, 0)],
  ['a time on the grid', { mode: 'time', minuteInterval: 30 }, undefined, new Date(2024, 2, 5, 17, 0)],
] as const)('picks %s', (_, props, day, picked) => {
  const onConfirm = vi.fn<(date: Date) => void>();
  show({ ...props, onConfirm });
  open();
  if (day) press(day);
  press('Confirm');
  expect(onConfirm).toHaveBeenCalledExactlyOnceWith(picked);
  expect(screen.queryByRole('dialog')).toBeNull();
});

test('a typed time between those that can be chosen shows as the one that is taken', () => {
  const onConfirm = vi.fn<(date: Date) => void>();
  show({ mode: 'time', value: now, minuteInterval: 30, onConfirm });
  open();
  const field = screen.getByDisplayValue<HTMLInputElement>('17:00');
  fireEvent.change(field, { target: { value: '10:10' } });
  fireEvent.blur(field);
  expect(field.value).toBe('10:00');
  press('Confirm');
  expect(onConfirm).toHaveBeenCalledExactlyOnceWith(new Date(2024, 2, 5, 10, 0));
});

test('reports nothing when it is cancelled, and opens nothing when it is disabled', () => {
  const onConfirm = vi.fn<(date: Date) => void>();
  const { unmount } = show({ onConfirm });
  open();
  press('Cancel');
  expect(onConfirm).not.toHaveBeenCalled();
  unmount();
  show({ disabled: true });
  open();
  expect(screen.queryByRole('dialog')).toBeNull();
});
