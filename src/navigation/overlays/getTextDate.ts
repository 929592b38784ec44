import dayjs from 'dayjs';

import { getMaintenaceTextDate } from '../../utils/maintenanceTexts';

/** When a maintenance ends, in the device's time; of its zone only the hours. The start is a UTC time. */
export const getTextDate = (startAt: string, minutes: number) =>
  getMaintenaceTextDate(dayjs.utc(startAt).add(minutes, 'minute').valueOf()).replace(/:\d+\)/, ')');
