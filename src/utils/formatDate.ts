import dayjs, { type Dayjs } from 'dayjs';
import advancedFormat from 'dayjs/plugin/advancedFormat';
import calendar from 'dayjs/plugin/calendar';
import customParseFormat from 'dayjs/plugin/customParseFormat';
import localizedFormat from 'dayjs/plugin/localizedFormat';
import relativeTime from 'dayjs/plugin/relativeTime';

dayjs.extend(advancedFormat);
dayjs.extend(calendar);
dayjs.extend(customParseFormat);
dayjs.extend(localizedFormat);
dayjs.extend(relativeTime);

const time = String.raw`(?:[01]\d|2[0-4])(?::?[0-5]\d(?::?[0-5]\d(?:[.,]\d+)?)?)?`;
const zone = String.raw`(?:Z|[+-]\d{2}(?::?\d{2})?)`;
const iso = new RegExp(`^(\\d{4}(?:-\\d{2}(?:-\\d{2}(?=$|[T ]))?)?)(?:[T ]${time}${zone}?)?$`);
const dayForms = ['YYYY', 'YYYY-MM', 'YYYY-MM-DD'];

function instant(value: unknown): Dayjs | undefined {
  if (value instanceof Date || dayjs.isDayjs(value)) return dayjs(value);
  if (typeof value !== 'string') return undefined;
  const day = iso.exec(value)?.[1];
  if (!day) return dayjs(value, 'MM/DD/YYYY HH*mm*ss', true);
  return dayjs(day, dayForms, true).isValid() ? dayjs(value) : undefined; // no 30th of February
}

/**
 * A date by a pattern, in the device's zone and the app's language. Without a pattern: in words while it is
 * fewer than `threshold` days old, later as a date. Nothing for what is no date.
 */
export function formatDate(
  value: unknown,
  pattern?: string,
  locale?: string,
  threshold = 1,
  isRelative = true,
): string {
  let date = instant(value);
  if (!date?.isValid()) return '';
  if (locale) date = date.locale(locale);
  if (pattern) return date.format(pattern);
  const isRecent = dayjs().diff(date, 'day') < threshold;
  if (isRelative) return isRecent ? date.fromNow(true) : date.format('lll');
  return isRecent ? date.calendar() : date.format('L');
}
