import type { PostType } from '../../api/contentTypes';
import { TrackingEvent } from '../../utils/tracking/events';
import { TrackingEventContentReadAction } from '../../utils/tracking/eventValues';
import { trackEvent } from '../../utils/tracking/trackEvent';

/** Tells analytics by what a member came to read a content. */
export const trackContentRead = (type: PostType, action: keyof typeof TrackingEventContentReadAction) =>
  trackEvent({
    event: TrackingEvent.CONTENT_READ,
    properties: { content_type: type, action: TrackingEventContentReadAction[action] },
  });
