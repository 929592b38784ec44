import { expect, it, vi } from 'vitest';

import type { Translate } from '../../locales/i18n';
import { mapReactionsCount } from '../../store/content/mapReactionsCount';
import { getSummaryPostItemInSeires } from '../Series/getSummaryPostItemInSeires';
import { defaultList, getNewPosts, getPostMenus, getSectionData } from './contentLists';
import { getAudiencesText } from './getAudiencesText';

it('makes a section of each comment and its last reply', () => {
  const [first, last, alone] = [{ id: '1' }, { id: '2' }, { id: '3' }];
  const comment = { id: '4', child: { list: [first, last] } };
  expect(getSectionData([comment, alone])).toEqual([
    { comment, index: 0, data: [last] },
    { comment: alone, index: 1, data: [] },
  ]);
  expect([getSectionData(), getSectionData([])]).toEqual([defaultList, defaultList]);
});

it('begins a list anew only at a refresh', () => {
  const [old, fresh] = [{ id: 'old' }, { id: 'new' }];
  const response = { data: { list: [fresh] } };
  expect([
    getNewPosts(true, response, [old]),
    getNewPosts(false, response, [old]),
    getNewPosts(true, undefined, [old]),
  ]).toEqual([[fresh], [old, fresh], []]);
});

it('keeps the entries of a menu that fit a member and a content', () => {
  const entries = [
    { name: 'all' },
    { name: 'hidden', shouldBeHidden: true },
    { name: 'others', notShowForActor: true },
    { name: 'author', requireIsActor: true },
    { name: 'reactions', requireReactionCounts: true },
    { name: 'either', requireIsActor: true, requireReactionCounts: true },
  ];
  const shown = (isActor: boolean, counts?: Record<string, number>) =>
    getPostMenus(entries, isActor, counts).map(({ name }) => name);
  expect([shown(false), shown(true, {}), shown(false, { react_fire: 1 })]).toEqual([
    ['all'],
    ['all', 'author', 'either'],
    ['all', 'reactions', 'either'],
  ]);
});

it('tells only of reactions that somebody has given', () => {
  const tell = vi.fn<(name: string, count: number) => void>();
  mapReactionsCount([{ react_fire: 2 }, { comment_count: 5 }, { react_hugging_face: 0 }], tell);
  expect(tell.mock.calls).toEqual([['react_fire', 2]]);
});

it('names the first audience, whatever it is', () => {
  const t: Translate = () => 'others';
  const users = [{ fullname: 'Ann' }, { fullname: 'Lan' }];
  expect(getAudiencesText({ groups: [{ id: '1', name: 'Birds' }], users }, t)).toBe('Birds,... +2 others');
  expect(getAudiencesText({ users: [users[0]!] }, t)).toBe('Ann');
  expect(getAudiencesText(undefined, t)).toBe('');
});

it.each([
  ['Bread. It rises. Bread.', 'Bread.', 'It rises. Bread.'],
  ['costs $& more', '$&', 'costs  more'],
  ['', 'Bread', ''],
])('takes the title from "%s"', (text, title, summary) =>
  expect(getSummaryPostItemInSeires(text, title)).toBe(summary),
);
