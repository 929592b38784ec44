import type { AnalyticsClient } from '../utils/tracking/ports';

/** Shows a developer in the browser's console what a phone would send. */
export function createAnalyticsClient(_token: string): AnalyticsClient {
  const show =
    (step: string) =>
    (...values: unknown[]) =>
      console.debug(`analytics: ${step}`, ...values);
  return {
    start: () => Promise.resolve(),
    setServerAddress: show('server'),
    identify: show('identify'),
    setProfileValue: show('profile'),
    startTimer: show('timer'),
    send: show('event'),
    forget: show('forget'),
  };
}
