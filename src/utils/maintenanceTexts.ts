import dayjs from 'dayjs';
import utc from 'dayjs/plugin/utc';

dayjs.extend(utc);

const twoDigits = (value: number) => `${value}`.padStart(2, '0');

/** A UTC time as the reader's clock shows it: "18:30 (UTC+07) 24/12/2026". */
export function getMaintenaceTextDate(time: string | number) {
  const local = dayjs.utc(time).local();
  const offset = local.utcOffset();
  const [hours, minutes] = [Math.floor(Math.abs(offset) / 60), Math.abs(offset) % 60];
  const zone = `${offset < 0 ? '-' : '+'}${twoDigits(hours)}${minutes ? `:${twoDigits(minutes)}` : ''}`;
  return local.format(`HH:mm [(UTC${zone})] DD/MM/YYYY`);
}

/** Minutes up to an hour, then hours, rounded up. */
export const getMaintenaceTextDurations = (minutes: number, units: { minutes: string; hours: string }) =>
  minutes <= 60 ? `${minutes} ${units.minutes}` : `${Math.ceil(minutes / 60)} ${units.hours}`;
