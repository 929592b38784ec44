import dayjs from 'dayjs';
import 'dayjs/locale/vi';
import relativeTime from 'dayjs/plugin/relativeTime';
import updateLocale from 'dayjs/plugin/updateLocale';

import { i18n } from '../locales/i18n';
import { setPageLanguage } from '../platform/pageLanguage';

const ages = {
  future: 'in %s',
  past: '%s', // "5m", with no word after it
  m: '1m',
  mm: '%dm',
  h: '1h',
  hh: '%dh',
  d: '1d',
  dd: '%dd',
  M: '1mth',
  MM: '%dmth',
  y: '1y',
  yy: '%dy',
};

const moments = (withSuffix: string) => (_: number, isWithoutSuffix: boolean) =>
  isWithoutSuffix ? 'now' : withSuffix;

export const relativeTimeLocales = {
  en: { ...ages, s: moments('a few seconds') },
  vi: { ...ages, s: moments('vài giây trước') },
};

/** Where the texts of another language are the English ones, so is everything else. */
function follow() {
  const language = Object.hasOwn(relativeTimeLocales, i18n.language) ? i18n.language : 'en';
  dayjs.locale(language);
  setPageLanguage(language);
}

/** Words relative times as the app does, and keeps dates and the browser's page in the language of the texts. */
export function setUpLanguage() {
  dayjs.extend(relativeTime);
  dayjs.extend(updateLocale);
  for (const [name, words] of Object.entries(relativeTimeLocales)) {
    dayjs.updateLocale(name, { relativeTime: words });
  }
  follow();
  i18n.onChange(follow);
}
