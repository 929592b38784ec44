import { streamApi } from '../../api/streamApi';
import { TrackingEvent } from '../../utils/tracking/events';
import { trackEvent } from '../../utils/tracking/trackEvent';
import { carryOutOn } from './carryOutOn';
import { contentPorts } from './ports';
import { usePostsStore } from './postsStore';
import { useScheduledContentsAdminStore } from './scheduledContentsAdminStore';
import { useYourContentManagementStore } from './yourContentManagementStore';

/** Publishes an article as it is stored. Resolves with whether the service has done it. */
export const publishArticle = (id: string, onRefused: (failure: unknown) => void) =>
  carryOutOn(id, {
    ask: () => streamApi.publishDraftArticle(id, {}),
    take: ({ data }) => {
      usePostsStore.getState().actions.addToPosts({ data });
      trackEvent({
        event: TrackingEvent.CONTENT_PUBLISHED,
        properties: { content_type: 'ARTICLE', important: Boolean(data?.setting?.isImportant) },
      });
      useYourContentManagementStore.getState().actions.removeContent(id, ['SCHEDULED', 'DRAFT']);
      useScheduledContentsAdminStore.getState().actions.removeContentFromScheduledFeeds(id);
      contentPorts.refreshHome();
    },
    fail: (failure) => {
      onRefused(failure);
      return true;
    },
  });
