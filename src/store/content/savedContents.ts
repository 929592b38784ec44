import type { PostType } from '../../api/contentTypes';
import { streamApi } from '../../api/streamApi';
import { TrackingEvent } from '../../utils/tracking/events';
import { trackEvent } from '../../utils/tracking/trackEvent';
import { carryOutOn } from './carryOutOn';
import { useMenuStore } from './menuStore';
import { contentPorts } from './ports';

/** Keeps a content for the member to read again. */
export const savePost = (contentId: string, contentType?: PostType) =>
  carryOutOn(contentId, {
    ask: () => streamApi.postSaveContent(contentId),
    take: () => {
      useMenuStore.getState().actions.updateMenu(contentId, { isSave: true });
      trackEvent({ event: TrackingEvent.CONTENT_SAVED, properties: { content_type: contentType } });
    },
  });

export const unsavePost = (contentId: string, contentType?: PostType) =>
  carryOutOn(contentId, {
    ask: () => streamApi.postUnsaveContent(contentId),
    take: () => {
      useMenuStore.getState().actions.updateMenu(contentId, { isSave: false });
      contentPorts.dropFromSavedFeed(contentId);
      trackEvent({ event: TrackingEvent.CONTENT_UNSAVED, properties: { content_type: contentType } });
    },
  });
