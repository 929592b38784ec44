import { keyValue } from './keyValue';

const place = (key: string) => `secure:${key}`;

/** Browsers have no key store, and the browser build is for development only. */
export const secureStore = {
  get: (key: string) => keyValue.get(place(key)),
  set: (key: string, value: string) => keyValue.set(place(key), value),
  remove: (key: string) => keyValue.remove(place(key)),
};
