import { beforeAll, expect, test } from 'vitest';

import type { ContentRecord } from '../../../api/contentTypes';
import { changeTexts, t } from '../../../locales/i18n';
import { scheduledErrorMessage } from './scheduledErrorMessage';

beforeAll(() => changeTexts('en'));

const noRight = 'content.no_crud_permission_at_group';
const [bread, soup] = [
  { id: 'b', name: 'Bread' },
  { id: 's', name: 'Soup' },
];
test.each<[ContentRecord['errorLog'], { id: string; name: string }[], string]>([
  [
    { code: noRight, errors: { groupsName: 'Old' } },
    [bread],
    "You don't have CRUD permission at group Bread",
  ],
  [
    { code: noRight, errors: { groupsName: 'Bread, Soup' } },
    [bread, soup],
    "You don't have CRUD permission at group Bread, Soup",
  ],
  [{ code: noRight }, [bread, soup], "You don't have CRUD permission in some of the groups"],
  [
    { code: 'content.invalid_scheduled_time', message: 'x' },
    [],
    'This time can’t be scheduled. Please choose another.',
  ],
  [{ code: 'content.never_heard_of', message: 'The oven is off.' }, [], 'The oven is off.'],
  [{ message: 'The oven is off.' }, [], 'The oven is off.'],
  [undefined, [bread], ''],
])('%o says why a content did not go out', (errorLog, groups, text) => {
  expect(scheduledErrorMessage({ errorLog, audience: { groups } }, t)).toBe(text);
});
