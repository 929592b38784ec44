import {
  AuthorizationStatus,
  deleteToken,
  getInitialNotification,
  getMessaging,
  getToken,
  onMessage,
  onNotificationOpenedApp,
  onTokenRefresh,
  requestPermission,
  setBackgroundMessageHandler,
  subscribeToTopic,
} from '@react-native-firebase/messaging';
import { PermissionsAndroid, Platform } from 'react-native';

import { hasRestarted } from './restart';

export interface PushMessage {
  messageId?: string;
  data?: Record<string, unknown>;
  notification?: { title?: string; body?: string };
}

type Listener = (message: PushMessage) => void;

const service = () => getMessaging();

async function askOnAndroid() {
  const { POST_NOTIFICATIONS } = PermissionsAndroid.PERMISSIONS;
  return (await PermissionsAndroid.request(POST_NOTIFICATIONS!)) === PermissionsAndroid.RESULTS.GRANTED;
}

/** Messages of the push service. What listens returns what ends the listening. */
export const push = {
  requestPermission: async (): Promise<boolean> => {
    if (Platform.OS === 'android') return Number(Platform.Version) < 33 || askOnAndroid();
    const { AUTHORIZED, PROVISIONAL } = AuthorizationStatus;
    const answer = await requestPermission(service());
    return answer === AUTHORIZED || answer === PROVISIONAL;
  },
  getToken: (): Promise<string> => getToken(service()),
  deleteToken: (): Promise<void> => deleteToken(service()),
  onTokenRefresh: (listener: (token: string) => void): (() => void) => onTokenRefresh(service(), listener),
  subscribeToTopic: (topic: string): Promise<void> => subscribeToTopic(service(), topic),
  /** Also runs when the system starts the app's scripts for a message alone, without any screen. */
  handleInBackground: (handler: (message: PushMessage) => Promise<void>) =>
    setBackgroundMessageHandler(service(), (message) => handler(message as PushMessage)),
  /** While the app is in the foreground the system shows nothing. */
  onMessage: (listener: Listener): (() => void) => onMessage(service(), listener as never),
  /** A tap that brings the app to the front. */
  onOpened: (listener: Listener): (() => void) => onNotificationOpenedApp(service(), listener as never),
  /** The message whose tap started the app. Android names it again after a restart, for which it may be the reason. */
  getInitial: async (): Promise<PushMessage | undefined> =>
    hasRestarted()
      ? undefined
      : (((await getInitialNotification(service())) as PushMessage | null) ?? undefined),
};

export type Push = typeof push;
