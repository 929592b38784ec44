import { createListeners } from '../utils/listeners';
import { keyValue } from './keyValue';
import type { Push, PushMessage } from './push';
import { offer } from './standIns';

const tokenKey = 'standIn:pushToken';

const tokens = createListeners<string>();
const messages = createListeners<PushMessage>();
const taps = createListeners<PushMessage>();
const topics = new Set<string>();
let inBackground: ((message: PushMessage) => Promise<void>) | undefined;
let isAllowed = true;

function newToken() {
  const token = `browser-${Math.random().toString(36).slice(2)}`;
  keyValue.set(tokenKey, token);
  return token;
}

offer('push', {
  topics,
  /** Arrives while the app is open. */
  deliver: messages.tell,
  deliverInBackground: (message: PushMessage) => inBackground?.(message),
  /** The member taps the notification: `tap({ data: { link: '{"deepLink":"…"}' } })`. */
  tap: taps.tell,
  refreshToken: () => tokens.tell(newToken()),
  /** Sets the member's answer for when the app asks for the permission. */
  allow: (allowed: boolean) => {
    isAllowed = allowed;
  },
});

export const push: Push = {
  requestPermission: () => Promise.resolve(isAllowed),
  getToken: () => Promise.resolve(keyValue.get(tokenKey) ?? newToken()),
  deleteToken: () => Promise.resolve(keyValue.remove(tokenKey)),
  onTokenRefresh: tokens.add,
  subscribeToTopic: (topic) => Promise.resolve(void topics.add(topic)),
  handleInBackground: (handler) => {
    inBackground = handler;
  },
  onMessage: messages.add,
  onOpened: taps.add,
  getInitial: () => Promise.resolve(undefined),
};
