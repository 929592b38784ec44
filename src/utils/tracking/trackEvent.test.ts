/*
 * Runs the event helpers against a recording client and compares the calls that reach it. The
 * manager keeps its client from one test to the next, so the test that expects no calls has to run
 * before the one that creates a client. Settings and ports are shared objects too, changed in
 * place and put back after each test.
 */
import { afterEach, beforeEach, expect, it } from 'vitest';

import { buildSettings } from '../../config/env';
import { MixPanelManager } from './mixPanelManager';
import { type AnalyticsClient, trackingPorts } from './ports';
import { startTimingEvent, trackEvent } from './trackEvent';

/**
 * Shallow copies, taken before any test changes a value.
 */
const before = { settings: { ...buildSettings }, ports: { ...trackingPorts } };
let calls: unknown[][];

beforeEach(() => {
  calls = [];
  const note =
    (name: string) =>
    (...values: unknown[]) =>
      void calls.push([name, ...values]);
  trackingPorts.createClient = (token) => {
    note('create')(token);
    // Reading any property yields a recorder of that name, so no method has to be written out.
    // Only "start" differs: it rejects and leaves no record, which shows that init carries on when
    // the service can't be reached.
    return new Proxy({} as AnalyticsClient, {
      get: (_, name: string) => (name === 'start' ? () => Promise.reject(new Error('offline')) : note(name)),
    });
  };
  Object.assign(buildSettings, { ANALYTICS_TOKEN_STAGING: 's', ANALYTICS_TOKEN_PRODUCTION: 'p' });
});
afterEach(() => {
  Object.assign(buildSettings, before.settings);
  Object.assign(trackingPorts, before.ports);
});

it('sends nothing where there is no analytics project', async () => {
  // Both tokens are set at this point, so it is the environment alone that keeps a client from
  // being created.
  for (const environment of ['sbx', 'pre', undefined]) {
    buildSettings.APP_ENV = environment;
    await MixPanelManager.init();
    trackEvent({ event: 'a' });
  }
  expect(calls).toEqual([]);
});

it('tells who has done what', async () => {
  Object.assign(buildSettings, { APP_ENV: 'pro', PROXY_URL: 'https://events.example' });
  await MixPanelManager.init();
  // splice(0) hands over the calls and empties the list, so the next check sees only what follows.
  expect(calls.splice(0)).toEqual([
    ['create', 'p'],
    ['setServerAddress', 'https://events.example'],
  ]);

  // The userId port still has its default here, so the key is sent with undefined as its value.
  trackEvent({ event: 'a', sendWithUserId: true });
  trackingPorts.userId = () => '1';
  trackEvent({ event: 'b', sendWithUserId: true, properties: { lang: 'vi' } });
  // The properties are spread after the added id, so their own user_id wins.
  trackEvent({ event: 'c', sendWithUserId: true, properties: { user_id: '2' } });
  // A missing name becomes an empty one, and the manager drops empty names; neither this call nor
  // the next is recorded.
  trackEvent({ event: undefined });
  startTimingEvent('');
  expect(calls.splice(0)).toEqual([
    ['send', 'a', { user_id: undefined }],
    ['send', 'b', { user_id: '1', lang: 'vi' }],
    ['send', 'c', { user_id: '2' }],
  ]);

  // Without an id the whole update is skipped, so "identify" shows up just once below.
  MixPanelManager.updateUser({ email: 'a@b.co' });
  MixPanelManager.updateUser({ id: '1', email: 'a@b.co', fullname: 'Ann', username: 'ann' });
  MixPanelManager.resetUser();
  expect(calls).toEqual([
    ['identify', 'a@b.co'],
    ['setProfileValue', 'email', 'a@b.co'],
    ['setProfileValue', 'full_name', 'Ann'],
    ['setProfileValue', 'user_id', '1'],
    ['setProfileValue', 'username', 'ann'],
    ['forget'],
  ]);
});
