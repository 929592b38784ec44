/*
 * Feeds readSettings small hand-made environments, so nothing set on the machine plays a part, and
 * checks both the values returned and the error that gathers the faults.
 */
import { expect, it } from 'vitest';

import { readSettings } from './readSettings.ts';

it('points a developer to the local backend, on whatever port it runs', () => {
  // A missing APP_ENV counts as development, as sbx does, so the development values fill in.
  expect(readSettings({}).ORVE_API).toBe('http://localhost:4000');
  expect(readSettings({ BACKEND_PORT: '4007' }).ORVE_CHAT_SOCKET).toMatch(/^ws:\/\/localhost:4007\//);
  expect(readSettings({ LOCAL_HOST: 'ann.local' }).AUTH_API).toBe('http://ann.local:4000');
});

it('names each setting that is missing or malformed, and what it should hold', () => {
  expect(() => readSettings({ APP_ENV: 'live' })).toThrow(/APP_ENV can't be "live".*sbx \(sandbox\)/);
  expect(() => readSettings({ ORVE_API: 'talvimo' })).toThrow(/ORVE_API can't be "talvimo"/);
  const production = () => readSettings({ APP_ENV: 'pro' });
  expect(production).toThrow(/ORVE_API is missing. It holds: Base address/);
  expect(production).not.toThrow(/MAINTENANCE_URL/); // which follows from another one
});
