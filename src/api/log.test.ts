/*
 * Checks that answers from two secret paths reach the debug log as `'***'` whatever their shape,
 * while a profile passes unchanged.
 */
import { expect, it } from 'vitest';

import { deviceEvents } from '../platform/deviceEvents';
import { EVENT_LOGGER_TAG, logExchange } from './log';
import type { RequestConfig } from './types';

it.each([
  ['identity card', 'me/ekyc/id-check', { code: 'api.ok', data: { fullname: 'Lan', id: '0123' } }, '***'],
  ['key', 'wallet/public-key', 'MIIB', '***'],
  ['profile', 'users/1/profile', { fullname: 'Lan' }, { fullname: 'Lan' }],
])('the debug log is told what it may show of an answer: %s', (_, url, answer, shown) => {
  const told: unknown[] = [];
  // Has to listen before `logExchange` runs, which emits nothing while the event is unheard.
  const stop = deviceEvents.on<{ data: { data: unknown } }>(EVENT_LOGGER_TAG, ({ data }) =>
    told.push(data.data),
  );
  logExchange({ url: `https://a.example/${url}` } as RequestConfig, 200, answer);
  stop();
  expect(told).toEqual([shown]);
});
