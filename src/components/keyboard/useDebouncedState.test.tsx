import { act, renderHook } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';

import { useDebouncedState } from './useDebouncedState';

beforeEach(() => void vi.useFakeTimers());

test('a search follows what is typed after a pause, and never once its screen is gone', () => {
  const { result, unmount } = renderHook(() => useDebouncedState('', 500));
  const seen: string[] = [];
  for (const text of ['a', 'an', 'ann']) {
    act(() => result.current[2](text));
    act(() => void vi.advanceTimersByTime(200));
    seen.push(result.current.slice(0, 2).join('/'));
  }
  act(() => void vi.advanceTimersByTime(300));
  expect([...seen, result.current[1]]).toEqual(['a/', 'an/', 'ann/', 'ann']);
  act(() => result.current[2]('anna'));
  unmount();
  expect(vi.getTimerCount()).toBe(0);
});
