import { AppState, type AppStateStatus } from 'react-native';
import { expect, test, vi } from 'vitest';

import { useAuthController } from '../store/session/authController';
import { untilSessionIsRestored } from './restoreSession';

test('a start in the background waits for the phone to be unlocked', async () => {
  const locked = vi.spyOn(useAuthController, 'restore').mockReturnValue(false);
  vi.spyOn(AppState, 'currentState', 'get').mockReturnValue('background');
  let changeTo: (state: AppStateStatus) => void = () => {};
  const remove = vi.fn<() => void>();
  vi.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
    changeTo = listener as typeof changeTo;
    return { remove };
  });
  const restored = vi.fn<() => void>();
  const waiting = untilSessionIsRestored().then(restored);
  changeTo('inactive');
  await Promise.resolve();
  expect(restored).not.toHaveBeenCalled();
  locked.mockReturnValue(true);
  changeTo('active');
  await waiting;
  expect(remove).toHaveBeenCalledOnce();
});
