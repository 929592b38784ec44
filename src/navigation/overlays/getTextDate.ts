import dayjs from 'dayjs';
import utc from 'dayjs/plugin/utc';

dayjs.extend(utc);

/** When a maintenance ends, in the device's time, as "18:30 (UTC+07) 24/12/2026". The start is a UTC time. */
export function getTextDate(startAt: string, minutes: number) {
  const end = dayjs.utc(startAt).add(minutes, 'minute').local();
  const offset = end.utcOffset();
  const hours = `${Math.floor(Math.abs(offset) / 60)}`.padStart(2, '0');
  return end.format(`HH:mm [(UTC${offset < 0 ? '-' : '+'}${hours})] DD/MM/YYYY`);
}
