/*
 * Passes events and profile values on to the analytics client, which init creates with the token
 * of the current environment. Until a client exists the other methods do nothing, so init has to
 * come first; earlier events are dropped, not queued.
 */
import { APP_ENV, getEnv } from '../../config/env';
import { type AnalyticsClient, type EventProperties, trackingPorts } from './ports';

interface Profile {
  id?: string;
  email?: string;
  fullname?: string;
  username?: string;
}

/** Only these environments have an analytics project; in the others every call does nothing. */
const tokens = () =>
  new Map<string | undefined, string | undefined>([
    [APP_ENV.STAGING, getEnv('ANALYTICS_TOKEN_STAGING')],
    [APP_ENV.PRODUCTION, getEnv('ANALYTICS_TOKEN_PRODUCTION')],
  ]);

let client: AnalyticsClient | undefined;

export const MixPanelManager = {
  init: async () => {
    const token = tokens().get(getEnv('APP_ENV'));
    if (!token) return;
    client = trackingPorts.createClient?.(token);
    // The start isn't awaited, so the address below is set without waiting for it, and a failed
    // start leaves the client in use.
    client?.start().catch(() => undefined); // the app does without
    const server = getEnv('PROXY_URL');
    if (server) client?.setServerAddress(server);
  },
  updateUser: ({ id, email, fullname, username }: Profile) => {
    if (!client || !id) return;
    // The client identifies by the email, not the id; without an email the profile values are
    // still set.
    if (email) client.identify(email);
    client.setProfileValue('email', email);
    client.setProfileValue('full_name', fullname);
    client.setProfileValue('user_id', id);
    client.setProfileValue('username', username);
  },
  startTimingEvent: (event: string) => {
    if (event) client?.startTimer(event);
  },
  trackEvent: (event: string, properties: EventProperties) => {
    if (event) client?.send(event, properties);
  },
  // The client itself stays, so later events still go out.
  resetUser: () => client?.forget(),
};
