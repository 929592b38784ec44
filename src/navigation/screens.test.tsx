import { expect, test } from 'vitest';

import { mainStackScreens } from './mainStackScreens';
import { mainStackRouteNames } from './routeNames';

test('every route has a name of its own, and each screen a route that opens it', () => {
  const names: string[] = Object.values(mainStackRouteNames);
  expect(new Set(names).size).toBe(names.length);
  expect(mainStackScreens.map(({ name }) => name)).toEqual(names);
});
