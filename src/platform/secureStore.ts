import { getRandomValues } from 'expo-crypto';
import { AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY, getItem, setItem } from 'expo-secure-store';
import { createMMKV, type MMKV } from 'react-native-mmkv';

const keyName = 'talvimo-secure-key';
const keyLength = 32;
// A push message may start the app while the phone is locked.
const options = { keychainAccessible: AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY };

const digits = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789-_';
const randomText = (length: number) =>
  Array.from(getRandomValues(new Uint8Array(length)), (byte) => digits[byte % digits.length]).join('');

let opened: MMKV | undefined;

/**
 * The system's key store takes short texts only, so it holds the key of a file in which the secrets lie
 * encrypted. The file's name goes with the key: one that came from another phone's backup is left alone.
 */
function storage() {
  if (opened) return opened;
  let key = getItem(keyName, options);
  if (!key) {
    key = randomText(keyLength + 8);
    setItem(keyName, key, options);
  }
  opened = createMMKV({
    id: `talvimo-${key.slice(keyLength)}`,
    encryptionKey: key.slice(0, keyLength),
    encryptionType: 'AES-256',
  });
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
