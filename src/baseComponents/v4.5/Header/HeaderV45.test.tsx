import { act, fireEvent, render, screen } from '@testing-library/react';
import { createRef } from 'react';
import { Text } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';

import { changeTexts } from '../../../locales/i18n';
import type { HeaderAction } from './headerActions';
import { type HeaderHandle, HeaderV45, type HeaderV45Props } from './HeaderV45';

const initialMetrics = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};
beforeAll(() => changeTexts('en'));
beforeEach(() => void vi.useFakeTimers());

const pass = (time = 0) => act(() => void vi.advanceTimersByTime(time));
const field = () => screen.queryByTestId<HTMLInputElement>('header.search_bar.dynamic');

function show(props: HeaderV45Props) {
  const headerRef = createRef<HeaderHandle>();
  render(
    <SafeAreaProvider initialMetrics={initialMetrics}>
      <HeaderV45 headerRef={headerRef} {...props} />
    </SafeAreaProvider>,
  );
  return headerRef;
}

test.each([
  ['nothing said', undefined, 1],
  ['none', null, 1],
  ['an empty list', [], 0],
])('%s on the left: %s gives %i ways back', (_, leftAction, count) => {
  show({ leftAction });
  expect(screen.queryAllByRole('button', { name: 'Back' })).toHaveLength(count);
});

test('a search that was closed is found again as it was left', () => {
  const onChangeText = vi.fn<(text: string) => void>();
  show({ rightAction: [{ type: 'search' }], searchBarProps: { onChangeText } });
  expect(field()).toBeNull();
  const toggle = screen.getByRole('button', { name: 'Search' });
  fireEvent.click(toggle);
  expect(document.activeElement).toBe(field());
  fireEvent.change(field()!, { target: { value: 'ann' } });
  fireEvent.click(toggle);
  pass(1000);
  expect(document.activeElement).not.toBe(field());
  fireEvent.click(toggle);
  expect(field()!.value).toBe('ann');
  expect(onChangeText.mock.calls).toEqual([['ann']]);
});

test('two presses of a text button before the next turn count once, and a fixed menu record stays as it is', () => {
  const onPress = vi.fn<() => void>();
  const menu: HeaderAction = { type: 'menu' };
  show({
    rightAction: [
      { type: 'button', title: 'Save', onPress },
      Object.freeze<HeaderAction>({ type: 'menu' }),
      menu,
    ],
  });
  fireEvent.click(screen.getByText('Save'));
  fireEvent.click(screen.getByText('Save'));
  expect(onPress).not.toHaveBeenCalled();
  pass();
  expect(onPress).toHaveBeenCalledOnce();
  expect(menu.iconType).toBe('iconEllipsisVertical');
});

test('the sticky part comes while the list goes back up, still far down', () => {
  const header = show({ showStickyHeight: 300, stickyHeaderComponent: <Text>Sticky</Text> });
  const isShown = (y: number) => {
    act(() => header.current!.setScrollY(y));
    return getComputedStyle(screen.getByText('Sticky').parentElement!).visibility !== 'hidden';
  };
  expect([0, 200, 500, 490, 490, 480, 600, 590, 300].map(isShown)).toEqual([
    false,
    false,
    false,
    true,
    true,
    true,
    false,
    true,
    false,
  ]);
});
