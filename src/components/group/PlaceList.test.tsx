import { NavigationRouteContext } from '@react-navigation/native';
import { render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { expect, test } from 'vitest';

import { createStore } from '../../store/createStore';
import { emptyList, type ListSlot, type Page, pagedList } from '../../store/pagedList';
import { PlaceList } from './PlaceList';

type Item = { id: string };

/** Opens a list of which this is known, and whose service gives these pages. What it returns leads there once more. */
function open(held: Partial<ListSlot>, ...pages: Page<Item>[]) {
  const useList = createStore<{ slot: ListSlot; reset: () => void }>(() => ({
    slot: { ...emptyList, ...held },
    reset: () => {},
  }));
  const { load } = pagedList();
  const onLoad = (isRefresh?: boolean) =>
    load<ListSlot, Item>({
      isRefresh,
      read: () => useList.getState().slot,
      write: (changes) => useList.setState((state) => void Object.assign(state.slot, changes)),
      ask: ({ after }) => Promise.resolve(pages[Number(after)]),
    });
  const Opened = () => (
    <PlaceList
      isRenewed
      list={useList((state) => state.slot)}
      onLoad={onLoad}
      renderItem={(id) => <Text>{id}</Text>}
      placeholder={<Text>waiting</Text>}
      empty={<Text>nothing</Text>}
    />
  );
  const page = () => (
    <NavigationRouteContext value={{ key: 'page', name: 'page', params: {} }}>
      <Opened />
    </NavigationRouteContext>
  );
  const { rerender } = render(page());
  return () => rerender(page());
}
const last = (...ids: string[]) => ({ list: ids.map((id) => ({ id })), meta: { hasNextPage: false } });

test.each<[string, Partial<ListSlot>, Page<Item>[]]>([
  ['has come since the list was empty', { hasNextPage: false }, [last('Ann')]],
  [
    'stands on the second page alone',
    {},
    [{ list: [], meta: { hasNextPage: true, endCursor: '1' } }, last('Ann')],
  ],
  ['could not be loaded before', { hasFailed: true }, [last('Ann')]],
])('a list shows what %s', async (_, held, pages) => {
  open(held, ...pages);
  expect(await screen.findByText('Ann')).toBeTruthy();
});

test('a list shows what a notification is about also where it is open already', async () => {
  const page = last('Ann');
  const followLink = open({}, page);
  await screen.findByText('Ann');
  page.list.unshift({ id: 'Ben' });
  followLink();
  expect(await screen.findByText('Ben')).toBeTruthy();
});
