import { t } from '../../../locales/i18n';
import { formatDate } from '../../../utils/formatDate';

const minute = 60_000;
const hour = 60 * minute;

export const formatDay = (time?: string) => formatDate(time, 'DD/MM/YYYY');

/** How long ago something was; after a day, the date. Nothing for what is no time. */
export function formatTime(time?: string, now = Date.now()) {
  const day = formatDay(time);
  const past = now - Date.parse(time ?? '');
  if (!day || !(past < 24 * hour)) return day;
  const [count, one, many] =
    past < hour
      ? ([past / minute, 'chain:text_minute', 'chain:text_minutes'] as const)
      : ([past / hour, 'chain:text_hour', 'chain:text_hours'] as const);
  return count < 2 ? `1 ${t(one)}` : `${Math.floor(count)} ${t(many)}`;
}
