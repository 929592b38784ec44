import { expect, test } from 'vitest';

import { notBuiltYet } from './notBuiltYet';
import { mainStackRouteNames } from './routeNames';
import { mainStackScreens } from './screens';

/** Lower it with each screen that is built. It never rises: new routes come with their screens. */
const most = 139;

test('every route has a name of its own and a screen, and those without one of their own only get fewer', () => {
  const names = Object.values(mainStackRouteNames);
  expect(new Set(names).size).toBe(141);
  expect(Object.keys(mainStackScreens)).toEqual(names);
  expect(notBuiltYet.length).toBeLessThanOrEqual(most);
});
