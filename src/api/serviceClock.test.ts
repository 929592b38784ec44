import { afterEach, expect, test, vi } from 'vitest';

import { hearServiceTime, serviceNow } from './serviceClock';

const hour = 3_600_000;
const noon = Date.parse('2026-12-23T12:00:00Z');
const told = 'Wed, 23 Dec 2026 12:00:00 GMT';
afterEach(() => hearServiceTime(new Date().toUTCString(), Date.now()));

test.each([
  ['is right', 0, 300, 0],
  ['is an hour ahead', hour, 300, -hour],
  ['is an hour behind', -hour, 300, hour],
])('a device whose clock %s', (_, wrong, during, expected) => {
  vi.useFakeTimers({ now: noon + wrong });
  hearServiceTime(told, noon + wrong, noon + wrong + during);
  expect(Math.abs(serviceNow() - Date.now() - expected)).toBeLessThanOrEqual(1000);
  // A slow answer says less, and changes nothing.
  const before = serviceNow();
  hearServiceTime(told, noon + wrong - 4000, noon + wrong + 4000);
  expect(serviceNow()).toBe(before);
  hearServiceTime('soon', noon);
  expect(serviceNow()).toBe(before);
});
