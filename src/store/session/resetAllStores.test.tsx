import { globSync, readFileSync } from 'node:fs';
import { resolve } from 'node:path';

import { beforeAll, expect, test, vi } from 'vitest';

import { storesOfMember } from '../ofMember';
import { resetAllStores } from './resetAllStores';
import { resetOrder } from './resetOrder';

interface Store {
  getState: () => { actions?: object; reset: () => void };
  setState: (recipe: (draft: Record<string, unknown>) => void) => void;
}

/** They hold nothing of a member, or sign-out empties them in a step of their own. */
const others = new Set(['useModalStore', 'useNetworkStore', 'useVerifyEmailController']);
const emptiedByThemselves = new Set(['useAuthController', 'useUploaderStore']);

const stores: [name: string, store: Store][] = [];
const isStore = (value: unknown): value is Store => typeof value === 'function' && 'getState' in value;

beforeAll(async () => {
  for (const file of globSync('src/**/*.{ts,tsx}')) {
    if (/\.test\.|createStore\.ts|ofMember/.test(file)) continue;
    if (!/\bcreateStore\(/.test(readFileSync(file, 'utf8'))) continue;
    const module = (await import(/* @vite-ignore */ resolve(file))) as Record<string, unknown>;
    for (const [name, value] of Object.entries(module)) if (isStore(value)) stores.push([name, value]);
  }
});

const dataOf = ({ getState }: Store) =>
  Object.fromEntries(Object.entries(getState()).filter(([, value]) => typeof value !== 'function'));

test('sign-out leaves nothing of a member in any store, also when one cannot be emptied', () => {
  expect(stores.length).toBeGreaterThan(25);
  const failing = { getState: () => ({ reset: vi.fn<() => void>().mockThrow(new Error('locked')) }) };
  vi.spyOn(console, 'warn').mockReturnValue();
  const early = resetOrder.find((name) => !storesOfMember.has(name)) ?? 'odd';
  storesOfMember.set(early, failing);
  const held = stores.filter(([name]) => !others.has(name) && !emptiedByThemselves.has(name));
  const before = held.map(([name, store]) => [name, dataOf(store)]);
  for (const [, store] of held) {
    store.setState((draft) => {
      for (const [field, value] of Object.entries(draft)) {
        if (field !== 'actions' && typeof value !== 'function') draft[field] = 'of the former member';
      }
    });
  }
  resetAllStores();
  storesOfMember.delete(early);
  expect(held.map(([name, store]) => [name, dataOf(store)])).toEqual(before);
});

test('the order of sign-out names ever fewer stores that are still to be built', () => {
  const missing = resetOrder.filter((name) => !storesOfMember.has(name));
  expect(missing.slice(87)).toEqual([]); // lower it when some are built
});
