import { expect, test } from 'vitest';

import type { AudiencePermit } from '../../api/contentTypes';
import { isHiddenEverywhere } from './hiddenContentStore';

const group = (id: string, changes: Partial<AudiencePermit> = {}) => ({ id, isJoined: true, ...changes });
test.each<[string, AudiencePermit[], string[], boolean]>([
  ['all are chosen', [group('a'), group('b')], ['a', 'b'], true],
  ['another one of the member’s shows it', [group('a'), group('b')], ['a'], false],
  ['the other one hides it already', [group('a'), group('b', { isHidden: true })], ['a'], true],
  ['as many are chosen, but not the same', [group('a'), group('b', { isJoined: false })], ['b'], false],
])('a content is hidden everywhere or not: %s', (_, groups, chosen, isGone) => {
  expect(isHiddenEverywhere(groups, chosen)).toBe(isGone);
});
