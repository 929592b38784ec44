import { definePorts } from '../ports';

export type EventProperties = Record<string, unknown>;

/** What the app asks of the analytics service's library. */
export interface AnalyticsClient {
  start: () => Promise<void>;
  setServerAddress: (address: string) => void;
  identify: (id: string) => void;
  setProfileValue: (name: string, value: unknown) => void;
  startTimer: (event: string) => void;
  send: (event: string, properties: EventProperties) => void;
  forget: () => void;
}

/** Filled once, when the app starts. */
export const trackingPorts = definePorts('tracking', {
  createClient: undefined as ((token: string) => AnalyticsClient) | undefined,
  userId: (): string | undefined => undefined,
});
