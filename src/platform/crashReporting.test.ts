import { afterEach, expect, test, vi } from 'vitest';

import { buildSettings } from '../config/env';
import { captureExceptionWithSentry, initSentry } from './crashReporting';
import { crashReports } from './crashReports';

const before = { ...buildSettings };
afterEach(() => void Object.assign(buildSettings, before));

test('only production reports, and not what the network or the member did', () => {
  const start = vi.spyOn(crashReports, 'start');
  const send = vi.spyOn(crashReports, 'send');
  initSentry();
  captureExceptionWithSentry(new Error('x'));
  expect([start, send].map((call) => call.mock.calls.length)).toEqual([0, 0]);

  Object.assign(buildSettings, { APP_ENV: 'pro', CRASH_REPORT_DSN: 'https://key@reports.test/1' });
  initSentry();
  captureExceptionWithSentry(new Error('x'));
  expect(send).toHaveBeenCalledOnce();
  const { shouldSend } = start.mock.calls[0]![0];
  const messages = ['Cannot read x', 'Status 401', 'NETWORK Error', 'no LocalStorage here', 'Timeout'];
  expect(messages.filter((message) => shouldSend(new Error(message)))).toEqual(['Cannot read x']);
});
