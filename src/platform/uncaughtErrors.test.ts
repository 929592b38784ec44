import { afterEach, expect, test, vi } from 'vitest';

// Browsers have a file of their own.
import { onUncaughtError } from './uncaughtErrors.ts';

afterEach(() => vi.unstubAllGlobals());

test.each([
  ['while a screen can tell of it', true, []],
  ['before there is a screen', false, [['broken', true]]],
])('of an error %s the system hears %j', (_, isAnswered, heard) => {
  const system = vi.fn<() => void>();
  let handle: (error: unknown, isFatal: boolean) => void = system;
  const ErrorUtils = {
    getGlobalHandler: () => handle,
    setGlobalHandler: (next: typeof handle) => (handle = next),
  };
  vi.stubGlobal('ErrorUtils', ErrorUtils);
  const own = vi.fn<() => void>();
  onUncaughtError(own, () => isAnswered);
  handle('broken', true);
  expect(own).toHaveBeenCalledWith('broken', true);
  expect(system.mock.calls).toEqual(heard);
});
