import { beforeEach, expect, test, vi } from 'vitest';

import { standIn } from '../../test/standIns';
import { isNavigationRefReady, rootNavigation } from '../navigation/navigation';
import { links } from '../platform/links';
import type { PushMessage } from '../platform/push';
import { useMaintenanceNoticeBannerStore } from '../store/maintenanceNoticeBannerStore';
import { useNotificationStore } from '../store/notificationStore';
import { useAuthController } from '../store/session/authController';
import { listenFCMEvents, receivePushesInBackground } from './pushMessages';

interface Controls {
  tap: (message: PushMessage) => void;
  deliverInBackground: (message: PushMessage) => Promise<void>;
  topics: Set<string>;
  refreshToken: () => void;
}
const push = standIn<Controls>('push');
const withLink = (link: unknown) => ({
  data: { link: typeof link === 'string' ? link : JSON.stringify(link) },
});

beforeEach(() => {
  isNavigationRefReady.current = true;
  const session = { accessToken: 'a', idToken: 'i', refreshToken: 'r', expiration: 0 };
  useAuthController.getState().actions.setAuthUser({ username: 'ann', userId: 'u1', session });
  return listenFCMEvents();
});

/** What taps led to: a link that was opened, or a screen. */
function watch() {
  const open = vi.spyOn(links, 'open').mockResolvedValue();
  const navigate = vi.spyOn(rootNavigation, 'navigate').mockReturnValue();
  return async () => {
    await vi.waitFor(() => expect(open.mock.calls.length + navigate.mock.calls.length).toBeGreaterThan(0));
    return [...open.mock.calls, ...navigate.mock.calls].flat();
  };
}

test.each<[string, PushMessage, string]>([
  ['a link', withLink({ deepLink: 'talvimo:///users/bob' }), 'talvimo:///users/bob'],
  [
    'a link of the operations console',
    withLink({ deepLink: 'https://ops.talvimo.test/x' }),
    'unsupport-feature',
  ],
  ['text that is no JSON', withLink('{'), 'unsupport-feature'],
  ['nothing', {}, 'unsupport-feature'],
])('a tap on a message with %s', async (_, message, expected) => {
  const led = watch();
  push.tap(message);
  expect(await led()).toEqual([expected]);
});

test('an announced maintenance is looked up before the link is opened', async () => {
  const led = watch();
  const { actions } = useMaintenanceNoticeBannerStore.getState();
  const check = vi.spyOn(actions, 'checkShowMaintenanceNotice').mockResolvedValue();
  push.tap(withLink({ startAt: '2026-12-24T00:00:00Z', duration: 60, deepLink: 'talvimo:///' }));
  expect(check).toHaveBeenCalledOnce();
  expect(await led()).toEqual(['talvimo:///']);
});

test('a tap waits for the navigators, but not for a sign-in', () => {
  vi.useFakeTimers();
  const navigate = vi.spyOn(rootNavigation, 'navigate').mockReturnValue();
  isNavigationRefReady.current = false;
  push.tap({});
  vi.advanceTimersByTime(10_000);
  expect(navigate).not.toHaveBeenCalled();
  isNavigationRefReady.current = true;
  vi.advanceTimersByTime(2000);
  expect(navigate).toHaveBeenCalledOnce();
  useAuthController.getState().reset();
  push.tap({});
  expect(navigate).toHaveBeenCalledOnce();
});

test('a message that the system hands out again opens nothing more', () => {
  const navigate = vi.spyOn(rootNavigation, 'navigate').mockReturnValue();
  for (const messageId of ['first', 'second', 'first', 'second']) push.tap({ messageId });
  expect(navigate).toHaveBeenCalledTimes(2);
});

test('a message that comes in the background is over once the notifications are done with it', async () => {
  const work = Promise.withResolvers<void>();
  const { actions } = useNotificationStore.getState();
  const handle = vi.spyOn(actions, 'handleNotiBackground').mockReturnValue(work.promise);
  const tell = vi.fn<() => void>();
  receivePushesInBackground();
  void push.deliverInBackground({ data: { id: '1' } }).then(tell);
  await vi.waitFor(() => expect(handle).toHaveBeenCalledWith({ data: { id: '1' } }));
  await Promise.resolve();
  expect(tell).not.toHaveBeenCalled();
  work.resolve();
  await vi.waitFor(() => expect(tell).toHaveBeenCalled());
});

test('a new token hears of the same topics', () => {
  receivePushesInBackground();
  const topics = [...push.topics];
  push.topics.clear(); // they went with the old one
  push.refreshToken();
  expect(topics).toEqual(['maintenance_channel', 'changelogs_channel']);
  expect([...push.topics]).toEqual(topics);
});
