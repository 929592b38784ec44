import { act, render, renderHook, screen } from '@testing-library/react';
import { Keyboard } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { beforeEach, expect, test, vi } from 'vitest';

import { KeyboardSpacer } from './KeyboardSpacer';
import { useDebouncedState } from './useDebouncedState';

const insets = { top: 0, right: 0, bottom: 34, left: 0 };
beforeEach(() => void vi.useFakeTimers());

test.each([
  ['as high as the keyboard', {}, [300, 0]],
  ['less high where its caller says so', { extraHeight: -16 }, [284, 0]],
  ['less high by what the lower edge takes', { avoidInsetsBottom: true }, [266, 0]],
  ['nothing where only iOS needs it', { iosOnly: true }, []],
])('the spacer is %s', (_, props, heights) => {
  const listeners: Record<string, (event: object) => void> = {};
  vi.spyOn(Keyboard, 'addListener').mockImplementation((name: string, listener: unknown) => {
    listeners[name] = listener as (event: object) => void;
    return { remove: () => delete listeners[name] } as never;
  });
  const { unmount } = render(
    <SafeAreaInsetsContext.Provider value={insets}>
      <KeyboardSpacer testID="spacer" {...props} />
    </SafeAreaInsetsContext.Provider>,
  );
  const seen = Object.values(listeners).map((listener) => {
    act(() => {
      listener({ endCoordinates: { height: 300 } });
      vi.advanceTimersByTime(400);
    });
    return parseFloat(screen.getByTestId('spacer').style.height);
  });
  expect(seen).toEqual(heights);
  unmount();
  expect(listeners).toEqual({});
});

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
