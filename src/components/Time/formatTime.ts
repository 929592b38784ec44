import dayjs from 'dayjs';
import customParseFormat from 'dayjs/plugin/customParseFormat';
import utc from 'dayjs/plugin/utc';

import { t } from '../../locales/i18n';

dayjs.extend(utc);
dayjs.extend(customParseFormat);

export type Time = string | number | Date | null | undefined;
export type TimeType = 'fullDateTime' | 'dateTime' | 'long' | 'short';

const minute = 60;
const hour = 60 * minute;
const day = 24 * hour;
const week = 7 * day;
const year = 52 * week;

const isVi = (language: string) => language === 'vi';
const datePattern = (language: string) => (isVi(language) ? 'DD/MM/YYYY' : 'MMM DD, YYYY');
/** A text without an offset is in UTC; what is shown is in the device's own zone. */
const fromUtc = (time: Time) => dayjs.utc(time ?? undefined).local();

/** No reader ever sees what the library says of a time that it can't read. */
const written = (time: dayjs.Dayjs, pattern: string, language: string) =>
  time.isValid() ? time.locale(isVi(language) ? 'vi' : 'en').format(pattern) : '';

const elapsedSeconds = (time: Time) =>
  Math.abs(Math.floor(Date.now() / 1000) - Math.floor(fromUtc(time).valueOf() / 1000));

const steps = [
  {
    below: hour,
    unit: minute,
    short: 'common:time:short_min',
    one: 'common:time:long_min',
    many: 'common:time:long_mins',
  },
  {
    below: day,
    unit: hour,
    short: 'common:time:short_hour',
    one: 'common:time:long_hour',
    many: 'common:time:long_hours',
  },
  {
    below: week,
    unit: day,
    short: 'common:time:short_day',
    one: 'common:time:long_day',
    many: 'common:time:long_days',
  },
  {
    below: year,
    unit: week,
    short: 'common:time:short_week',
    one: 'common:time:long_week',
    many: 'common:time:long_weeks',
  },
] as const;

function age(time: Time, word: (count: number, step: (typeof steps)[number]) => string, last = year) {
  const elapsed = elapsedSeconds(time);
  if (elapsed < minute) return t('common:time:now');
  const step = elapsed < last ? steps.find(({ below }) => elapsed < below) : undefined;
  return step && word(Math.floor(elapsed / step.unit), step);
}

const longAge = (count: number, { one, many }: (typeof steps)[number]) =>
  `${count} ${t(count === 1 ? one : many)}`;

/** "now", "5m", "3h", "2d", "4w", and then the date. */
export const formatShortTime = (time: Time, language: string) =>
  age(time, (count, { short }) => `${count}${isVi(language) ? ' ' : ''}${t(short).trim()}`) ??
  written(dayjs(time), datePattern(language), language);

/** "now", "1 minute ago" … "51 weeks ago", and then the date. */
export const formatLongTime = (time: Time, language: string) =>
  age(time, longAge) ?? written(dayjs(time), datePattern(language), language);

/** "now", "1 minute ago" … "23 hours ago", and then the date. */
export const formatLongTimeV2 = (time: Time, language: string) =>
  age(time, longAge, day) ?? written(dayjs(time), datePattern(language), language);

const daysAgo = (time: dayjs.Dayjs) => dayjs().startOf('day').diff(time.startOf('day'), 'day');

/** "Today at 09:05 AM"; the date with its time, which for years gone by no longer matters. */
export function formatFullTime(time: Time, language: string) {
  const local = fromUtc(time);
  const passed = daysAgo(local);
  if (passed === 0 || passed === 1) {
    const label = t(passed === 0 ? 'common:time:today' : 'common:time:yesterday');
    return `${label} ${t('common:time:at')} ${written(local, 'hh:mm A', language)}`;
  }
  const years = local.year() - dayjs().year();
  if (years < 0) return written(local, datePattern(language), language);
  const date = years ? datePattern(language) : isVi(language) ? 'DD/MM' : 'MMM DD';
  const timePattern = isVi(language) ? ', hh:mm A' : ` [${t('common:time:at')}] hh:mm A`;
  return written(local, date + timePattern, language);
}

/** "Today", "Yesterday" or the date; with the flag always the date. */
export function formatDateTime(time: Time, language: string, isPlainDate = false) {
  const local = fromUtc(time);
  const passed = daysAgo(local);
  if (!isPlainDate && passed === 0) return t('common:time:today');
  if (!isPlainDate && passed === 1) return t('common:time:yesterday');
  return written(local, datePattern(language), language);
}

/** A range of dates, or its one day. */
export function formatDateWithSameDayLabel(start: Time, end: Time, language: string) {
  const [from, to] = [dayjs(start), dayjs(end)];
  const date = (time: dayjs.Dayjs) => written(time, datePattern(language), language);
  if (!from.isSame(to, 'day')) return [date(from), date(to)].filter(Boolean).join(' - ');
  return daysAgo(from) === 0 ? t('common:time:today') : date(from);
}

export const formatWithPattern = (time: Time, language: string, pattern: string) =>
  written(fromUtc(time), pattern.replaceAll('yyyy', 'YYYY'), language);

export function getDisplayTime(time: Time, type: string | undefined, language: string) {
  if (!time) return '';
  switch (type) {
    case 'fullDateTime':
      return formatFullTime(time, language);
    case 'dateTime':
      return formatDateTime(time, language);
    case 'long':
      return formatLongTime(time, language);
    default:
      return formatShortTime(time, language);
  }
}

/** The end of a time span, for the middle of a sentence. */
export const formatUntil = (time: Time, language: string) =>
  written(fromUtc(time), isVi(language) ? 'HH:mm [ngày] DD/MM/YYYY' : 'MMMM DD, YYYY HH:mm', language);
