import { act, fireEvent, render, screen } from '@testing-library/react';
import { createRef } from 'react';
import { Text } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';

import { changeTexts } from '../../locales/i18n';
import { Header } from './Header';
import type { HeaderHandle, HeaderProps } from './headerTypes';

const initialMetrics = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};
beforeAll(() => changeTexts('en'));
beforeEach(() => void vi.useFakeTimers());

const pass = (time = 0) => act(() => void vi.advanceTimersByTime(time));
const field = () => screen.queryByRole<HTMLInputElement>('searchbox');

function show(props: HeaderProps) {
  const headerRef = createRef<HeaderHandle>();
  render(
    <SafeAreaProvider initialMetrics={initialMetrics}>
      <Header headerRef={headerRef} {...props} />
    </SafeAreaProvider>,
  );
  return headerRef;
}

test('back closes the search first, then leaves', () => {
  const [onPressBack, onShowSearch] = [vi.fn<() => void>(), vi.fn<(isShown: boolean) => void>()];
  const header = show({ onPressBack, onShowSearch });
  act(() => header.current!.showSearch());
  expect(field()).toBeTruthy();
  act(() => expect(header.current!.goBack()).toBe(true));
  expect(onPressBack).not.toHaveBeenCalled();
  act(() => void header.current!.goBack());
  expect(onPressBack).toHaveBeenCalledOnce();
  expect(onShowSearch.mock.calls.map(([isShown]) => isShown)).toEqual([true, false]);
  pass(1000);
  expect(field()).toBeNull();
});

test('a search that is opened again while it leaves stays, with its text', () => {
  const onSearchText = vi.fn<(text: string) => void>();
  const header = show({ onSearchText });
  act(() => header.current!.showSearch());
  act(() => header.current!.setSearchText('ann'));
  act(() => header.current!.hideSearch());
  pass(100);
  act(() => header.current!.showSearch());
  pass(1000);
  expect(field()?.value).toBe('ann');
  expect(onSearchText).not.toHaveBeenCalled();
  fireEvent.change(field()!, { target: { value: 'anna' } });
  expect(onSearchText.mock.calls[0]?.[0]).toBe('anna');
});

test('two presses at once on a button count as one', () => {
  const onPressButton = vi.fn<() => void>();
  show({ buttonText: 'Save', onPressButton, secondButtonText: 'Does nothing' });
  const save = screen.getByRole('button', { name: 'Save' });
  fireEvent.click(save);
  fireEvent.click(save);
  pass();
  expect(onPressButton).toHaveBeenCalledOnce();
  expect(screen.queryByText('Does nothing')).toBeNull();
});

test('shows its sticky panel while the list is scrolled back, and its title once it has passed', () => {
  const header = show({
    title: 'Title',
    useAnimationTitle: true,
    showStickyHeight: 300,
    stickyHeaderComponent: <Text>Sticky</Text>,
  });
  const seen = (text: string) => {
    for (let element = screen.getByText(text) as HTMLElement | null; element; element = element.parentElement)
      if (element.style.opacity) return Number(element.style.opacity);
  };
  // The browser repeats the last offset when the list has come to rest.
  const states = [210, 235, 600, 500, 500, 300].map((y) => {
    header.current!.setScrollY(y);
    return [y, seen('Title'), seen('Sticky')];
  });
  expect(states).toEqual([
    [210, 0, 0],
    [235, 1, 0],
    [600, 1, 0],
    [500, 1, 1],
    [500, 1, 1],
    [300, 1, 0],
  ]);
});
