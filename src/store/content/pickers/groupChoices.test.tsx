import { expect, test } from 'vitest';

import { rootGroupsOf } from './groupChoices';

test.each([
  [{ id: 'inner', rootGroupId: 'root', level: 1, parents: ['other'] }, ['root']],
  [{ id: 'root', level: 0, parents: [] }, ['root']],
  [{ id: 'inner', level: 2, parents: ['root', 'between'] }, ['root']],
  [{ id: 'inner', level: 1 }, []],
])('the tags of %j are those of %j', (group, expected) => {
  expect(rootGroupsOf([group, group])).toEqual(expected);
});
