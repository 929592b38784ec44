import { useRef } from 'react';

import { TrackingEvent } from '../utils/tracking/events';
import { trackEvent } from '../utils/tracking/trackEvent';
import { withoutSecrets } from '../utils/tracking/withoutSecrets';
import { rootNavigationRef } from './navigation';

/** The link that came last: the next screen was opened by it. */
export const lastLink = { current: '' };

/** Tells each change of screen, and what led to it: a link, or else the screen before. */
export function useScreenTracking() {
  const last = useRef<string>(undefined);
  const current = () => rootNavigationRef.getCurrentRoute()?.name;
  return {
    begin: () => {
      last.current = current();
    },
    follow: () => {
      const name = current();
      if (name !== last.current) {
        const properties = { screen_name: name, referrer: withoutSecrets(lastLink.current) || last.current };
        trackEvent({ event: TrackingEvent.SCREEN_VIEW, properties });
        lastLink.current = '';
      }
      last.current = name;
    },
  };
}
