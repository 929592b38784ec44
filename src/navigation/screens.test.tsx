import { expect, test } from 'vitest';

import { mainStackRouteNames } from './routeNames';
import { mainStackScreens } from './screens';

test('every route has a name of its own, and each screen a route that opens it', () => {
  const names: string[] = Object.values(mainStackRouteNames);
  expect(new Set(names).size).toBe(names.length);
  expect(Object.keys(mainStackScreens)).toEqual(names);
});
