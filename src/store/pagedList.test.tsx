import { expect, test, vi } from 'vitest';

import { endMemberSession } from '../api/memberSession';
import { useModalStore } from './modalStore';
import { emptyList, type ListSlot, type Page, pagedList, type Refresh } from './pagedList';

interface Item {
  id: string;
}

/** A list whose answers come when the test says so. */
function list() {
  let slot: ListSlot = emptyList;
  const asked: {
    offset: number;
    answer: (ids: string, hasNextPage?: boolean) => void;
    fail: (failure?: unknown) => void;
  }[] = [];
  const pages = pagedList();
  const load = (isRefresh?: Refresh) =>
    pages.load<ListSlot, Item>({
      isRefresh,
      keepsLength: true,
      read: () => slot,
      write: (changes) => (slot = { ...slot, ...changes }),
      ask: ({ offset }) =>
        new Promise<Page<Item>>((resolve, reject) =>
          asked.push({
            offset,
            answer: (ids, hasNextPage = true) =>
              resolve({ list: ids.split('').map((id) => ({ id })), meta: { hasNextPage } }),
            fail: (failure = { code: 0 }) => reject(failure as Error),
          }),
        ),
    });
  return { load, asked, drop: pages.drop, shown: () => slot.ids.join(''), slot: () => slot };
}

test('a refresh that has failed is what is tried again, not the next page', async () => {
  const { load, asked, shown } = list();
  const first = load();
  asked[0]!.answer('ab');
  await first;
  const refresh = load(true);
  asked[1]!.fail();
  await refresh;
  expect(shown()).toBe('ab');
  const again = load();
  expect(asked[2]!.offset).toBe(0);
  asked[2]!.answer('cd');
  await again;
  expect(shown()).toBe('cd');
});

test('pages follow each other without repeating what has moved, and end', async () => {
  const { load, asked, shown, slot } = list();
  const first = load();
  void load(); // a list asks again and again while one scrolls
  asked[0]!.answer('ab');
  await first;
  const second = load();
  asked[1]!.answer('bc', false);
  await second;
  await load();
  expect(asked.map(({ offset }) => offset)).toEqual([0, 2]);
  expect(shown()).toBe('abc');
  expect(slot()).toMatchObject({ loading: false, hasNextPage: false });
});

test('a refresh that nobody has asked for leaves the list as long as it is', async () => {
  const { load, asked, shown } = list();
  const answer = async (loaded: Promise<void>, ...pages: [ids: string, hasNextPage?: boolean][]) => {
    for (const page of pages) {
      const count = asked.length;
      asked.at(-1)!.answer(...page);
      if (page !== pages.at(-1)) await vi.waitUntil(() => asked.length > count);
    }
    await loaded;
  };
  await answer(load(), ['ab']);
  await answer(load(), ['cd']);
  await answer(load('unasked'), ['na'], ['bc']);
  expect(shown()).toBe('nabc');
  await answer(load(), ['d', false]);
  await answer(load('unasked'), ['mn'], ['ab'], ['cd', false]);
  expect(shown()).toBe('mnabcd');

  const broken = load('unasked');
  asked.at(-1)!.answer('kl');
  await vi.waitUntil(() => asked.at(-1)!.offset === 2);
  asked.at(-1)!.fail();
  await broken;
  expect(shown()).toBe('mnabcd');
  await answer(load(), ['kl'], ['mn'], ['ab'], ['cd', false]); // "Try again"
  expect(shown()).toBe('klmnabcd');

  const overtaken = load('unasked');
  const early = asked.at(-1)!;
  await answer(load(true), ['mn']);
  const count = asked.length;
  early.answer('kl');
  await overtaken;
  expect(asked).toHaveLength(count);
  expect(shown()).toBe('mn');
});

test('a refresh overtakes the page that is on its way', async () => {
  const { load, asked, shown, slot } = list();
  const next = load();
  const refresh = load(true);
  asked[1]!.answer('xy');
  await refresh;
  asked[0]!.answer('ab');
  await next;
  expect(shown()).toBe('xy');
  expect(slot()).toMatchObject({ loading: false, refreshing: false });
});

test('a page that fails leaves what is there and can be asked for again', async () => {
  const { load, asked, shown, slot } = list();
  const first = load(true);
  asked[0]!.fail();
  await first;
  expect(slot()).toMatchObject({ hasFailed: true, refreshing: false });
  const again = load();
  expect(slot()).toMatchObject({ hasFailed: false, loading: true }); // the press on "Try again" shows
  asked[1]!.answer('ab');
  await again;
  expect(slot()).toMatchObject({ hasFailed: false, loading: false });
  expect(shown()).toBe('ab');
});

test('a whole list whose refresh has failed is refreshed by the next try', async () => {
  const { load, asked, shown, slot } = list();
  const first = load();
  asked[0]!.answer('ab', false);
  await first;
  const refresh = load(true);
  asked[1]!.fail();
  await refresh;
  const again = load();
  void load();
  asked[2]!.answer('xyz', false);
  await again;
  expect([shown(), asked.length]).toEqual(['xyz', 3]);
  expect(slot()).toMatchObject({ hasFailed: false, refreshing: false });
});

test.each([
  ['another member', () => endMemberSession()],
  ['a cleared search', (drop: () => void) => drop()],
])('%s gets nothing of what was asked for before', async (_, end) => {
  const { load, asked, drop, shown } = list();
  const first = load(true);
  end(drop);
  asked[0]!.answer('ab');
  await first;
  expect(shown()).toBe('');
});

test.each<[string, string | undefined, string, Refresh?]>([
  ['of an empty list is told', 'Not now', ''],
  ['of an empty list is told also when it was pulled', 'Not now', '', true],
  ['that nobody has asked for is told to nobody', undefined, '', 'unasked'],
  ['leaves alone who has something to read', undefined, 'a', true],
])('the refusal of a first page %s', async (_, content, shown, isRefresh) => {
  useModalStore.getState().actions.clearToast();
  const { load, asked } = list();
  if (shown) {
    const first = load();
    asked[0]!.answer(shown);
    await first;
  }
  const refused = load(isRefresh);
  asked.at(-1)!.fail({ code: 'internal', meta: { message: 'Not now' } });
  await refused;
  expect(useModalStore.getState().toast?.content).toBe(content);
});
