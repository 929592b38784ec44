/*
 * Checks that the first and last second of one UTC+6 day lead to the same deletion time.
 */
import dayjs from 'dayjs';
import { expect, test } from 'vitest';

import { deletionTime } from './deletionTime';

test.each(['2026-12-19T18:00:00Z', '2026-12-20T17:59:59Z'])(
  'an account that is given up at %s goes at the same moment',
  (now) => {
    // The expected moment is formatted in local time too, so the test holds in any time zone.
    expect(deletionTime(dayjs(now))).toBe(dayjs('2026-12-27T18:00:00Z').format('DD/MM/YYYY HH:mm'));
  },
);
