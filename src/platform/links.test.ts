import { expect, test, vi } from 'vitest';

const link = 'talvimo:///posts/1';
vi.mock('react-native', () => ({ Linking: { getInitialURL: () => Promise.resolve(link) } }));
vi.mock('expo', () => ({ reloadAppAsync: () => Promise.resolve() }));
vi.mock('./restart', () => import('./restart.ts'));

test('a restart does not follow the link again after which the app broke', async () => {
  const { links } = await import('./links.ts');
  const { restart } = await import('./restart.ts');
  expect(await links.getInitial()).toBe(link);
  restart();
  expect(await links.getInitial()).toBeUndefined();
  expect(await links.getInitial()).toBe(link);
});
