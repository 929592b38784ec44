import { expect, test } from 'vitest';

import { changeTexts } from '../../../locales/i18n';
import { useModalStore } from '../../modalStore';
import { type ChoiceList, choiceLists, type ChoiceSearch, noChoices } from './choiceLists';

interface Item {
  id: string;
}
const list = (...ids: string[]) => ids.map((id) => ({ id }));
const answer = (items: Item[], total = items.length) => ({
  code: 'api.ok',
  data: { list: items, meta: { total } },
});

function slotOf<List extends ChoiceList<Item>>(list: List) {
  const state = { ...list };
  return { state, read: () => state, write: (changes: Partial<List>) => void Object.assign(state, changes) };
}

test('pages follow each other without a record twice, and a failed one is asked for again', async () => {
  await changeTexts('en');
  const lists = choiceLists();
  const slot = slotOf<ChoiceList<Item>>(noChoices);
  await lists.getPage(slot, false, async () => answer(list('a', 'b'), 4));
  await lists.getPage(slot, true, () => Promise.reject(new Error('no answer')));
  expect(slot.state).toMatchObject({ items: list('a', 'b'), hasFailed: true, loading: false });
  expect(useModalStore.getState().toast?.type).toBe('error');

  const offsets: number[] = [];
  const next = (offset: number) => {
    offsets.push(offset);
    return Promise.resolve(answer(list('b', 'c', 'd'), 4));
  };
  await Promise.all([lists.getPage(slot, true, next), lists.getPage(slot, true, next)]);
  await lists.getPage(slot, true, next);
  expect(offsets).toEqual([2]);
  expect(slot.state).toMatchObject({ items: list('a', 'b', 'c', 'd'), hasFailed: false, hasNextPage: false });
});

test('an answer for an earlier text, or for one that was cleared, is dropped', async () => {
  const lists = choiceLists();
  const slot = slotOf<ChoiceSearch<Item>>({ ...noChoices, key: '' });
  const late = Promise.withResolvers<ReturnType<typeof answer>>();
  const first = lists.search(slot, 'o', () => late.promise);
  await lists.search(slot, 'on', async () => answer(list('one')));
  late.resolve(answer(list('other')));
  await first;
  expect(slot.state).toMatchObject({ key: 'on', items: list('one'), loading: false });

  const cleared = lists.search(slot, 'one', () => late.promise);
  await lists.search(slot, '', () => Promise.reject(new Error('nobody asks without a text')));
  await cleared;
  expect(slot.state).toMatchObject({ key: '', items: [], loading: false });
});
