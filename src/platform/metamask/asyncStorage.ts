import { keyValue } from '../keyValue';

const keyOf = (key: string) => `metamask:${key}`;

/** Where the kit of MetaMask keeps what is no secret: it asks for another library's storage. */
export default {
  getItem: (key: string) => Promise.resolve(keyValue.get(keyOf(key)) ?? null),
  setItem: (key: string, value: string) => Promise.resolve(keyValue.set(keyOf(key), value)),
  removeItem: (key: string) => Promise.resolve(keyValue.remove(keyOf(key))),
};
