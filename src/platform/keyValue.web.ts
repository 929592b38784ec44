/** Tests outside a browser and pages without the right to store anything keep their texts here. */
const memory = new Map<string, string>();

function page(): Storage | undefined {
  try {
    return globalThis.localStorage;
  } catch {
    return undefined; // refused by the browser's privacy settings
  }
}

export const keyValue = {
  get: (key: string): string | undefined => page()?.getItem(key) ?? memory.get(key),
  set: (key: string, value: string) => {
    try {
      const storage = page();
      if (storage) storage.setItem(key, value);
      else memory.set(key, value);
    } catch {
      memory.set(key, value); // the browser's quota is used up
    }
  },
  remove: (key: string) => {
    page()?.removeItem(key);
    memory.delete(key);
  },
};
