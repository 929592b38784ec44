/*
 * Checks that route names, the main stack's list of screens and the features' own `screens.ts`
 * agree, so that a screen added in one place and forgotten in another shows up here.
 */
import { globSync } from 'node:fs';
import { resolve } from 'node:path';

import { expect, test } from 'vitest';

import { mainStackScreens } from './mainStackScreens';
import { authRouteNames, mainStackRouteNames } from './routeNames';

test('every route has a name of its own, and each screen a route that opens it', () => {
  const names: string[] = Object.values(mainStackRouteNames);
  expect(new Set(names).size).toBe(names.length);
  // `toEqual` compares lists place by place, so the screens also have to keep the order of the
  // names.
  expect(mainStackScreens.map(({ name }) => name)).toEqual(names);
});

test('every screen that a feature lists has its route', async () => {
  const features = await Promise.all(
    globSync('src/screens/*/screens.ts').map(
      (file) => import(/* @vite-ignore */ resolve(file)) as Promise<Record<string, object>>,
    ),
  );
  const routes: string[] = Object.values({ ...authRouteNames, ...mainStackRouteNames });
  const listed = features.flatMap((feature) => Object.values(feature).flatMap(Object.keys));
  expect(listed.filter((name) => !routes.includes(name))).toEqual([]);
});
