import { act, renderHook, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';

import { useModalStore } from '../../store/modalStore';
import { usePages } from './usePages';

test('a list keeps to its own pages, and a page that failed can be asked for again', async () => {
  const answers = new Map<string, (page?: { list: string[]; next?: number }) => void>();
  const load = (key: string) => (from?: number) =>
    new Promise<{ list: string[]; next?: number }>((resolve, reject) => {
      answers.set(`${key}${from ?? ''}`, (page) => (page ? resolve(page) : reject(new Error('lost'))));
    });
  const { result, rerender } = renderHook(({ key }) => usePages(key, load(key)), {
    initialProps: { key: 'fire' },
  });
  rerender({ key: 'care' });
  rerender({ key: 'love' });
  await act(async () => answers.get('care')!());
  expect(useModalStore.getState().toast).toBeUndefined(); // nobody waits for it any more
  await act(async () => answers.get('love')!({ list: ['Ann'], next: 1 }));
  await act(async () => answers.get('fire')!({ list: ['Too late'] }));
  expect(result.current.list).toEqual(['Ann']);

  act(() => result.current.loadMore());
  expect(result.current.isLoading).toBe(true);
  act(() => result.current.loadMore());
  await act(async () => answers.get('love1')!());
  expect(result.current).toMatchObject({ list: ['Ann'], isLoading: false });
  expect(useModalStore.getState().toast?.content).toBe('common:text_error_message');

  act(() => result.current.loadMore());
  await act(async () => answers.get('love1')!({ list: ['Lan'] }));
  await waitFor(() => expect(result.current.list).toEqual(['Ann', 'Lan']));
  act(() => result.current.loadMore());
  expect(result.current.isLoading).toBe(false);
});
