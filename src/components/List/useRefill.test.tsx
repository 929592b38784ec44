import { renderHook } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';

import { emptyList, type ListSlot } from '../../store/pagedList';
import { useRefill } from './useRefill';

const page = vi.hoisted(() => ({ isInFront: true }));
vi.mock('@react-navigation/native', async (original) => ({
  ...(await original<object>()),
  useIsFocused: () => page.isInFront,
}));

const load = vi.fn<() => void>();
const filled: ListSlot = { ...emptyList, ids: ['a'] };
beforeEach(() => load.mockClear());

test('a page whose list was emptied by another one above it loads again, once it is in front', () => {
  const { rerender } = renderHook((slot: ListSlot) => useRefill(slot, load), { initialProps: emptyList });
  rerender({ ...emptyList, refreshing: true });
  rerender(filled);
  page.isInFront = false;
  rerender(emptyList);
  expect(load).not.toHaveBeenCalled(); // neither on opening, which loads by itself, nor out of sight
  page.isInFront = true;
  rerender({ ...emptyList });
  expect(load).toHaveBeenCalledTimes(1);
  rerender({ ...emptyList, hasFailed: true });
  rerender({ ...emptyList, hasNextPage: false });
  expect(load).toHaveBeenCalledTimes(1);
});
