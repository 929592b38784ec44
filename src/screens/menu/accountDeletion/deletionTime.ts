import dayjs from 'dayjs';
import utc from 'dayjs/plugin/utc';

dayjs.extend(utc);

const homeOffset = 6; // hours: the platform counts days by the clock of its home
const days = 8;

/** When an account that is given up now is gone, by the member's own clock. */
export const deletionTime = (now = dayjs()) =>
  dayjs(now.utcOffset(homeOffset).startOf('day').add(days, 'day').valueOf()).format('DD/MM/YYYY HH:mm');
