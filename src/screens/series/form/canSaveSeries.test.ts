import { expect, test } from 'vitest';

import type { ContentRecord } from '../../../api/contentTypes';
import type { WrittenSeries } from '../../../store/content/seriesStore';
import { canSaveSeries } from './canSaveSeries';

const cover = { id: 'old', url: 'old.jpg' };
const stored: ContentRecord = {
  id: 'series',
  title: 'Soups',
  summary: 'All year',
  coverMedia: cover,
  audience: { groups: [{ id: 'a' }, { id: 'b' }], users: [] },
};
const written: WrittenSeries = {
  title: 'Soups',
  summary: 'All year',
  coverMedia: cover,
  audience: { groupIds: ['a', 'b'], userIds: [] },
  setting: {},
};

test.each<[string, Partial<WrittenSeries>, boolean, ContentRecord?]>([
  ['a new one with title and cover', { summary: '' }, true],
  ['a new one without a cover', { coverMedia: undefined }, false],
  ['a new one with a blank title', { title: ' \n' }, false],
  ['nothing changed', {}, false, stored],
  ['another title, and the cover taken away', { title: 'Stews', coverMedia: undefined }, true, stored],
  ['only the cover taken away', { coverMedia: undefined }, false, stored],
  ['another cover under a blank title', { title: ' ', coverMedia: { id: 'new', url: '' } }, false, stored],
  ['another cover', { coverMedia: { id: 'new', url: '' } }, true, stored],
  ['another description', { summary: 'In winter' }, true, stored],
  ['another description without a cover', { summary: '', coverMedia: undefined }, false, stored],
  ['no place left', { audience: { groupIds: [], userIds: [] } }, false, stored],
  ['the same places in another order', { audience: { groupIds: ['b', 'a'], userIds: [] } }, true, stored],
])('%s', (_, changes, expected, before) => {
  expect(canSaveSeries({ ...written, ...changes }, before)).toBe(expected);
});
