import { getScreenAndParams } from '../navigation/getScreenAndParams';
import { isNavigationRefReady } from '../navigation/navigation';
import { keyValue } from '../platform/keyValue';
import { push, type PushMessage } from '../platform/push';
import { useMaintenanceNoticeBannerStore } from '../store/maintenanceNoticeBannerStore';
import { isSwitchingProfile } from '../store/session/actions/switchProfile';
import { useAuthController } from '../store/session/authController';
import { parseSafe } from '../utils/parseSafe';

const topics = ['maintenance_channel', 'changelogs_channel'];
const retryDelay = 2000;

/** Also called when the system starts the scripts for a message alone. */
export function receivePushesInBackground() {
  push.handleInBackground(async (message) => {
    const { useNotificationStore } = await import('../store/notificationStore'); // after the first screen
    // The system stops the app once this has ended. A session that is being renewed then would be lost.
    await useNotificationStore.getState().actions.handleNotiBackground(message);
  });
  const subscribe = () => {
    for (const topic of topics) void push.subscribeToTopic(topic).catch(() => undefined);
  };
  subscribe();
  // Topics belong to the phone's token. An iPhone has none yet when the app first runs, and signing out ends it.
  push.onTokenRefresh(subscribe);
}

interface PushLink {
  /** Of an announced maintenance. */
  startAt?: string;
  duration?: number;
  deepLink?: string;
}

function linkOf({ data }: PushMessage): PushLink {
  try {
    const link: unknown = typeof data?.link === 'string' ? JSON.parse(data.link) : undefined;
    return link && typeof link === 'object' ? link : {};
  } catch {
    return {};
  }
}

function handleMessageData(message: PushMessage) {
  const link = linkOf(message);
  if (link.startAt && link.duration) {
    void useMaintenanceNoticeBannerStore.getState().actions.checkShowMaintenanceNotice();
  }
  getScreenAndParams(link);
}

const openedKey = 'openedPushes';
const mostKept = 10;

/** The system hands a tapped message out again, as when the app's scripts or its window begin anew. */
function isFirstTap({ messageId }: PushMessage) {
  if (!messageId) return true;
  const opened = parseSafe<string[]>(keyValue.get(openedKey)) ?? [];
  if (opened.includes(messageId)) return false;
  keyValue.set(openedKey, JSON.stringify([messageId, ...opened].slice(0, mostKept)));
  return true;
}

/** A tapped message waits until there is a screen to open another one from, and until a switch of profile is over. */
function handleInitialNotification(message?: PushMessage) {
  if (!message) return;
  const isReady = isNavigationRefReady.current && !isSwitchingProfile();
  if (!isReady) setTimeout(() => handleInitialNotification(message), retryDelay);
  else if (isFirstTap(message) && useAuthController.getState().authUser) handleMessageData(message);
}

export function listenFCMEvents() {
  push.getInitial().then(handleInitialNotification, () => undefined);
  const listeners = [push.onOpened(handleInitialNotification), push.onMessage(() => {})];
  return () => {
    for (const stop of listeners) stop();
  };
}
