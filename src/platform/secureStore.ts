import { getRandomBytes } from 'expo-crypto';
import { AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY, getItem, setItem } from 'expo-secure-store';
import { createMMKV, deleteMMKV, existsMMKV, type MMKV } from 'react-native-mmkv';

const id = 'talvimo-secure';
const keyName = 'talvimo-secure-key';
// A push message may start the app while the phone is locked.
const options = { keychainAccessible: AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY };

let opened: MMKV | undefined;

/** The key store takes short texts only, so it keeps the key of a file in which the secrets lie encrypted. */
function storage() {
  if (opened) return opened;
  let encryptionKey = getItem(keyName, options);
  if (!encryptionKey || !existsMMKV(id)) {
    // A first start, or a file that came with a backup from another phone and can't be read here.
    if (existsMMKV(id)) deleteMMKV(id);
    encryptionKey = Array.from(getRandomBytes(32), (byte) => String.fromCharCode(33 + (byte % 94))).join('');
    setItem(keyName, encryptionKey, options);
  }
  opened = createMMKV({ id, encryptionKey, encryptionType: 'AES-256' });
  return opened;
}

/** Tokens and other secrets. Throws while the system keeps its key store locked. */
export const secureStore = {
  get: (key: string): string | undefined => storage().getString(key),
  set: (key: string, value: string) => storage().set(key, value),
  remove: (key: string) => {
    storage().remove(key);
  },
};
