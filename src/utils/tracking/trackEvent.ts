import { MixPanelManager } from './mixPanelManager';
import { type EventProperties, trackingPorts } from './ports';

interface Event {
  /** A name of the event tables, or one made at the moment. Without a name nothing is sent. */
  event: string | undefined;
  properties?: EventProperties;
  /** Adds `user_id`, unless the properties have their own. */
  sendWithUserId?: boolean;
}

/** Tells the analytics service what the member has done. */
export const trackEvent = ({ event, properties, sendWithUserId }: Event) =>
  MixPanelManager.trackEvent(event ?? '', {
    ...(sendWithUserId && { user_id: trackingPorts.userId() }),
    ...properties,
  });

/** The next event of this name will say how long it took from now on. */
export const startTimingEvent = (event: string) => MixPanelManager.startTimingEvent(event);
