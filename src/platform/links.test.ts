import { expect, test, vi } from 'vitest';

const link = 'talvimo:///posts/1';
const message = { messageId: '1' };
vi.mock('react-native', () => ({ Linking: { getInitialURL: () => Promise.resolve(link) } }));
vi.mock('expo', () => ({ reloadAppAsync: () => Promise.resolve() }));
vi.mock('@react-native-firebase/messaging', () => ({
  getMessaging: () => ({}),
  getInitialNotification: () => Promise.resolve(message),
}));
const stored = vi.hoisted(() => new Map<string, string>());
vi.mock('./keyValue', () => ({
  keyValue: {
    get: (key: string) => stored.get(key),
    set: (key: string, value: string) => stored.set(key, value),
    remove: (key: string) => stored.delete(key),
  },
}));

/** What the system says that the app was started for, and what restarts it. */
async function start() {
  vi.resetModules();
  vi.doMock('./restart', () => import('./restart.ts'));
  const [{ links }, { push }, { restart }] = await Promise.all([
    import('./links.ts'),
    import('./push.ts'),
    import('./restart.ts'),
  ]);
  return { restart, reasons: [await push.getInitial(), await links.getInitial()] };
}

test('a restart does not follow the link or push again after which the app broke', async () => {
  const { restart, reasons } = await start();
  expect(reasons).toEqual([message, link]);
  restart();
  expect((await start()).reasons).toEqual([undefined, undefined]);
  expect((await start()).reasons).toEqual([message, link]);
});
