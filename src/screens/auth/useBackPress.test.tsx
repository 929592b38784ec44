import { render } from '@testing-library/react';
import { BackHandler, Platform } from 'react-native';
import { afterEach, expect, test, vi } from 'vitest';

import { SubHeader } from './SubHeader';

const { OS } = Platform;
afterEach(() => void Object.assign(Platform, { OS }));

test('Android’s back button returns to the panel before, and leaves those without one', () => {
  Object.assign(Platform, { OS: 'android' });
  const presses: (() => unknown)[] = [];
  vi.spyOn(BackHandler, 'addEventListener').mockImplementation((_, press) => {
    presses.push(() => press({} as never));
    return { remove: () => void presses.pop() };
  });
  const onBack = vi.fn<() => void>();
  const { rerender, unmount } = render(<SubHeader title="auth:text_log_in" onBack={onBack} />);
  expect(presses.map((press) => press())).toEqual([true]);
  expect(onBack).toHaveBeenCalledOnce();
  rerender(<SubHeader title="auth:text_log_in" />);
  expect(presses.map((press) => press())).toEqual([false]);
  unmount();
  expect(presses).toEqual([]);
});
