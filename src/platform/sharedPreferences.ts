import { requireOptionalNativeModule } from 'expo';
import { Platform } from 'react-native';

import { getEnv } from '../config/env';

interface SharedPreferencesModule {
  get: (store: string, key: string) => Promise<string | null>;
  set: (store: string, key: string, value: string) => Promise<void>;
}

/** The two apps can do without each other: without this module each stays alone. */
const native = requireOptionalNativeModule<SharedPreferencesModule>('SharedPreferences');

/** iOS has one place for both apps, Android one for each: this app's first. */
const stores = () =>
  Platform.OS === 'ios'
    ? [getEnv('APP_GROUP_PACKAGE_NAME_IOS')]
    : [getEnv('APP_GROUP_PACKAGE_NAME_ANDROID'), getEnv('APP_CHAT_PACKAGE_NAME_ANDROID')];

/** Texts that this app and the companion chat app leave for each other. */
export const sharedPreferences = {
  get: async (key: string): Promise<string | undefined> => {
    for (const store of stores()) {
      const value = store && (await native?.get(store, key).catch(() => null));
      if (value && value !== 'null') return value; // a cleared entry leaves it to the other store
    }
    return undefined;
  },
  set: async (key: string, value: string) => {
    for (const store of stores()) if (store) await native?.set(store, key, value).catch(() => undefined);
  },
};
