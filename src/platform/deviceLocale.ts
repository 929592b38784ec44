import { getLocales } from 'expo-localization';

/** The device's language and region, such as "vi-VN". */
export const getDeviceLocale = () => getLocales()[0]?.languageTag ?? '';

/** The decimal sign of the device's region, and so of its decimal keypad. */
export const getDecimalSign = () => getLocales()[0]?.decimalSeparator ?? '.';
