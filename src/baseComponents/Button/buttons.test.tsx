import { act, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';

import { useNetworkStore } from '../../store/networkStore';
import { Icon } from '../Icon/Icon';
import { ButtonV45 } from '../v4.5/Button/ButtonV45';
import { IconButtonComponent } from '../v4.5/Button/IconButton/IconButtonComponent';
import { Button } from './Button';

const goOnline = (isInternetReachable: boolean) =>
  act(() =>
    useNetworkStore.setState((state) => {
      state.isInternetReachable = isInternetReachable;
    }),
  );

afterEach(() => goOnline(true));

const IconAdd = (props: { onPress?: () => void; disabled?: boolean; ignoreInternet?: boolean }) => (
  <Icon {...props} icon="iconAdd" />
);

test.each([
  ['Button', Button],
  ['Button.Primary', Button.Primary],
  ['Button.Raise', Button.Raise],
  ['ButtonV45', ButtonV45],
  ['ButtonV45.Primary', ButtonV45.Primary],
  ['IconButtonComponent', IconButtonComponent],
  ['Icon', IconAdd],
])('%s answers a press, unless it is disabled or the device is offline', (_, Pressable) => {
  const onPress = vi.fn<() => void>();
  const { rerender } = render(<Pressable onPress={onPress} />);
  fireEvent.click(screen.getByRole('button'));
  goOnline(false);
  fireEvent.click(screen.getByRole('button'));
  goOnline(true);
  fireEvent.click(screen.getByRole('button'));
  rerender(<Pressable onPress={onPress} disabled />);
  fireEvent.click(screen.getByRole('button'));
  expect(onPress).toHaveBeenCalledTimes(2);
});

test('with nothing to do, buttons of the second generation rest and those of the first do not', () => {
  render(
    <>
      <Button testID="first" />
      <ButtonV45 testID="second" />
    </>,
  );
  const rests = (id: string) => screen.getByTestId(id).getAttribute('aria-disabled') === 'true';
  expect([rests('first'), rests('second')]).toEqual([false, true]);
});

test('shows that it works, and takes no further press meanwhile', () => {
  const onPress = vi.fn<() => void>();
  render(
    <ButtonV45.Primary icon="iconAdd" loading onPress={onPress}>
      Save
    </ButtonV45.Primary>,
  );
  fireEvent.click(screen.getByRole('button'));
  expect(onPress).not.toHaveBeenCalled();
  expect(screen.getByRole('progressbar', { hidden: true })).toBeTruthy();
  expect(screen.getByRole('button').textContent).toBe('Save');
});

test.each([
  ['An icon', IconAdd],
  ['A button', ButtonV45],
  ['A button of an icon', IconButtonComponent],
])('%s that may do without the internet stays alive offline', (_, Pressable) => {
  goOnline(false);
  const onPress = vi.fn<() => void>();
  render(<Pressable ignoreInternet onPress={onPress} />);
  fireEvent.click(screen.getByRole('button'));
  expect(onPress).toHaveBeenCalledOnce();
});

test.each([
  ['Xmark', 14, 18],
  ['Xmark', 16, 16],
  ['iconCloseV45', 14, 14],
])('the icon %s of size %i is drawn %i wide', (icon, size, width) => {
  render(<Icon testID="icon" icon={icon} size={size} />);
  expect(screen.getByTestId('icon').querySelector('svg')?.getAttribute('width')).toBe(String(width));
});

test('draws a name that it does not know as the emoji of that name, or as nothing', async () => {
  render(
    <>
      <Icon icon="smile" />
      <Icon testID="unknown" icon="constructor" />
    </>,
  );
  expect(await screen.findByText('😄')).toBeTruthy();
  expect(screen.getByTestId('unknown').textContent).toBe('');
});
