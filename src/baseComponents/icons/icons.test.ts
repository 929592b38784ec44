import { existsSync, readFileSync } from 'node:fs';

import { expect, test, vi } from 'vitest';

import { imageRegistry } from '../images';
import { firstPictures } from './firstPictures';
import iconAliases from './iconAliases';
import { resolveIcon } from './iconNames';
import iconRegistry from './iconRegistry';
import { laterPictures } from './laterPictures';
import { visitorPictures } from './visitorPictures';

const namesOf = (kind: string) =>
  Object.keys(iconRegistry).filter((name) => resolveIcon(name)?.kind === kind);

test('holds every icon that callers name, each with a drawing', () => {
  expect(Object.keys({ ...visitorPictures, ...firstPictures, ...laterPictures }).sort()).toEqual(
    namesOf('vector').sort(),
  );
});

test.each([
  ['iconCloseV45', 'iconCloseV45', false],
  ['Xmark', 'iconCloseV45', true],
  ['iconClose', 'iconCloseLarge', true],
  ['menu', 'iconEllipsisVertical', true],
  ['Circle', 'iconCheckCircleV45', true],
  ['iconGiftv45', 'iconGiftv45', false],
  ['iconGiftV45', undefined, undefined],
  ['constructor', undefined, undefined],
  ['__proto__', undefined, undefined],
])('%s is drawn as %s', (name, target, legacy) => {
  const icon = resolveIcon(name);
  expect(icon?.name).toBe(target);
  expect(icon?.kind === 'vector' ? icon.legacy : undefined).toBe(legacy);
});

test('no legacy name hides an icon, and each stands for a vector drawing', () => {
  const astray = Object.entries(iconAliases).filter(
    ([legacy, target]) => Object.hasOwn(iconRegistry, legacy) || iconRegistry[target] !== 'vector',
  );
  expect(astray).toEqual([]);
});

test('every registered picture has its file', () => {
  const modules = ['../images.ts', './iconRegistry.ts', './reactionImages.ts'].map(
    (path) => new URL(path, import.meta.url),
  );
  const files = modules.flatMap((module) =>
    [...readFileSync(module, 'utf8').matchAll(/from '(.+\.(?:png|webp))'/g)].map(
      ([, path]) => new URL(path!, module),
    ),
  );
  expect(files).toHaveLength(Object.keys(imageRegistry).length + namesOf('bitmap').length);
  expect(files.filter((file) => !existsSync(file))).toEqual([]);
});

test('loads the icons that the first screens do without when one of them is drawn', async () => {
  vi.resetModules();
  const { awaitPicture, getPicture } = await import('./pictures');
  expect(getPicture('iconCloseLarge')).toBeDefined();
  expect(getPicture('iconMarketplace')).toBeUndefined();
  await new Promise<void>((resolve) => {
    awaitPicture('iconMarketplace', resolve);
  });
  expect(getPicture('iconMarketplace')).toBeDefined();
});
