import { getLocales } from 'expo-localization';

/** Such as "vi-VN". */
export const getDeviceLocale = () => getLocales()[0]?.languageTag ?? '';
