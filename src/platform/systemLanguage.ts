import { AppConfig } from '../config/appConfig';
import { LANGUAGE } from '../config/sharedConstants/commonCodes';
import { getDeviceLocale } from './deviceLocale';

const known = new Set<string>(Object.values(LANGUAGE));

/** The device's language when the platform has it, else English. */
export function getSystemLanguage() {
  const language = getDeviceLocale().split(/[-_]/)[0]!;
  return known.has(language) ? language : AppConfig.defaultLanguage;
}
