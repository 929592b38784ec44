import { keyValue } from '../platform/keyValue';

const prefix = 'STORE_ORVE';

/** Small texts that outlive the app's run. An empty value removes its entry. */
export const appStorage = {
  storeData: (value: string | number | boolean | null | undefined, key: string) =>
    value ? keyValue.set(`${prefix}${key}`, String(value)) : keyValue.remove(`${prefix}${key}`),
  getData: (key: string) => keyValue.get(`${prefix}${key}`) || undefined,
  setLanguage: (language: string) => appStorage.storeData(language, 'language'),
};
