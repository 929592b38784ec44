import { keyValue } from './keyValue';

const place = (key: string) => `shared:${key}`;

/** There is no other app beside a page; a developer can write its entries. */
export const sharedPreferences = {
  get: (key: string) => Promise.resolve(keyValue.get(place(key))),
  set: (key: string, value: string) => Promise.resolve(keyValue.set(place(key), value)),
};
