import { Mixpanel } from 'mixpanel-react-native';

import type { AnalyticsClient } from '../utils/tracking/ports';

export function createAnalyticsClient(token: string): AnalyticsClient {
  const service = new Mixpanel(token, true);
  return {
    start: () => service.init(),
    setServerAddress: (address) => service.setServerURL(address),
    identify: (id) => void service.identify(id).catch(() => undefined),
    setProfileValue: (name, value) => service.getPeople().set(name, value),
    startTimer: (event) => service.timeEvent(event),
    send: (event, properties) => service.track(event, properties as never),
    forget: () => service.reset(),
  };
}
