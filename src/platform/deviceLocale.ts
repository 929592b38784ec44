import { getLocales } from 'expo-localization';

/** Such as "vi-VN". */
export const getDeviceLocale = () => getLocales()[0]?.languageTag ?? '';

/** What the device's region, and so its decimal keypad, writes before the decimals. */
export const getDecimalSign = () => getLocales()[0]?.decimalSeparator ?? '.';
