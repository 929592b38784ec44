/*
 * Checks that comparing lists ignores order but counts repeats, and that removing a member adjusts
 * the section's count and the offset.
 */
import { expect, test } from 'vitest';

import {
  isDiffBetweenTwoArrays,
  isDiffBetweenTwoArraysByProperty,
  removeMemberFromMemberList,
} from './lists';

test.each([
  [['a', 'b'], ['b', 'a'], false],
  [['a', 'a', 'b'], ['a', 'b', 'b'], true],
  [['a'], ['a', 'a'], true],
  [undefined, [], false],
])('%j and %j differ: %s', (first, second, expected) => {
  expect(isDiffBetweenTwoArrays(first, second)).toBe(expected);
  // The position differs for reordered records, so the result matches only if the id alone is
  // compared.
  const records = (ids?: string[]) => ids?.map((id, place) => ({ id, place }));
  expect(isDiffBetweenTwoArraysByProperty('id', records(first), records(second))).toBe(expected);
});

test('a member who leaves is counted out where they stood', () => {
  const members = (...ids: string[]) => ids.map((id) => ({ id }));
  const admins = { name: 'Admins', userCount: 1, data: members('ann') };
  const others = { name: 'Members', userCount: 40, data: members('lan', 'bao') };
  const nobody = { name: 'Owners', userCount: 0, data: members() };
  // The offset counts loaded members, ann and bao, not the 39 of the total; the section with a
  // count of 0 is left out.
  expect(removeMemberFromMemberList('lan', { admins, others, nobody })).toEqual({
    admins,
    others: { ...others, userCount: 39, data: members('bao') },
    offset: 2,
  });
});
