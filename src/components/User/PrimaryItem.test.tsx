import { fireEvent, render, screen } from '@testing-library/react';
import { beforeAll, expect, test, vi } from 'vitest';

import { changeTexts } from '../../locales/i18n';
import { PrimaryItem } from './PrimaryItem';
import { UserBadge } from './UserBadge';

beforeAll(() => changeTexts('en'));

const badge = { id: '1', name: 'Founder', iconUrl: '', community: null } as never;

test('a row and the controls in it are pressed each by itself, by finger and by keyboard', () => {
  const [onPress, onPressMenu] = [vi.fn<() => void>(), vi.fn<() => void>()];
  render(<PrimaryItem title="Ann" subTitle="@ann" showingBadges={[badge]} {...{ onPress, onPressMenu }} />);
  const row = screen.getByRole('button', { name: 'Ann, @ann' });
  expect(row.querySelector('button, [role=button]')).toBeNull();
  fireEvent.click(row);
  fireEvent.click(screen.getByText('@ann'));
  expect(onPress).toHaveBeenCalledTimes(2);
  fireEvent.click(screen.getByRole('button', { name: 'More' }));
  fireEvent.click(screen.getByRole('button', { name: 'Founder' }));
  expect([onPress.mock.calls.length, onPressMenu.mock.calls.length]).toEqual([2, 1]);
});

test.each([
  ['badges', {}, 1, 0],
  ['the tag of a closed account in their place', { isDeactivated: true }, 0, 1],
  ['neither without a name', { title: undefined }, 0, 0],
])('a row shows %s', (_, props, badges, tags) => {
  render(<PrimaryItem title="Ann" isVerified showingBadges={[badge]} {...props} />);
  expect(screen.queryAllByTestId('user_badge_item')).toHaveLength(badges);
  expect(screen.queryAllByTestId('deactivated_view')).toHaveLength(tags);
});

test.each([
  [[], 0, 0],
  [[null, badge], 0, 0],
  [[badge, null, {}], 1, 2],
])('%j shows %i badges and %i free places', (showingBadges, badges, places) => {
  render(<UserBadge showingBadges={showingBadges} />);
  expect(screen.queryAllByTestId('user_badge_item')).toHaveLength(badges);
  expect(screen.queryAllByTestId('user_badge_item.empty')).toHaveLength(places);
});
