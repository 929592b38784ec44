import { fireEvent, render, screen } from '@testing-library/react';
import { beforeAll, expect, test, vi } from 'vitest';

import { changeTexts } from '../../locales/i18n';
import { TabBar } from './TabBar';

beforeAll(() => changeTexts('en'));

const data = [
  { id: 1, text: 'home:title_feed_attritube_explore' },
  { id: 2, text: 'home:title_feed_attritube_following', valueBadge: 7 },
];

test.each([false, true])('tabs tell which was pressed, and a filter beside them: %s', (isShowRightIcon) => {
  const [onPressItem, onPressRightIcon] = [vi.fn<(...given: unknown[]) => void>(), vi.fn<() => void>()];
  render(<TabBar {...{ data, onPressItem, onPressRightIcon, isShowRightIcon }} activeIndex={0} />);
  const [first, second] = screen.getAllByRole('tab');
  expect([first, second].map((tab) => tab!.getAttribute('aria-selected'))).toEqual(['true', 'false']);
  fireEvent.click(second!);
  expect(onPressItem.mock.calls).toEqual([[data[1], 1]]);
  for (const filter of screen.queryAllByRole('button')) fireEvent.click(filter);
  expect(onPressRightIcon.mock.calls).toEqual(isShowRightIcon ? [[]] : []);
});
