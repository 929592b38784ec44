import { createMMKV } from 'react-native-mmkv';

const storage = createMMKV({ id: 'talvimo' });

/** Texts that outlive the app's run. Nothing secret: see `secureStore`. */
export const keyValue = {
  get: (key: string): string | undefined => storage.getString(key),
  set: (key: string, value: string) => storage.set(key, value),
  remove: (key: string) => {
    storage.remove(key);
  },
};
