import { keyValue } from './keyValue';

const place = (key: string) => `shared:${key}`;

/** The entries shared with the chat app. There is none beside a page, but a developer can write them. */
export const sharedPreferences = {
  get: (key: string) => Promise.resolve(keyValue.get(place(key))),
  set: (key: string, value: string) => Promise.resolve(keyValue.set(place(key), value)),
};
