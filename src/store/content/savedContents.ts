import type { PostType } from '../../api/contentTypes';
import { streamApi } from '../../api/streamApi';
import { TrackingEvent } from '../../utils/tracking/events';
import { trackEvent } from '../../utils/tracking/trackEvent';
import { showToastError } from '../modalStore';
import { showToastSuccess } from '../showToastSuccess';
import { useMenuStore } from './menuStore';
import { contentPorts } from './ports';

function markSaved(contentId: string, isSave: boolean) {
  const { menus, actions } = useMenuStore.getState();
  actions.addOrUpdateMenus(contentId, { ...menus[contentId]?.data, isSave });
}

/** Keeps a content for the member to read again. */
export async function savePost(contentId: string, contentType?: PostType) {
  try {
    const answer = await streamApi.postSaveContent(contentId);
    markSaved(contentId, true);
    showToastSuccess(answer);
    trackEvent({ event: TrackingEvent.CONTENT_SAVED, properties: { content_type: contentType } });
  } catch (failure) {
    showToastError(failure);
  }
}

export async function unsavePost(contentId: string, contentType?: PostType) {
  try {
    const answer = await streamApi.postUnsaveContent(contentId);
    markSaved(contentId, false);
    contentPorts.dropFromSavedFeed(contentId);
    showToastSuccess(answer);
    trackEvent({ event: TrackingEvent.CONTENT_UNSAVED, properties: { content_type: contentType } });
  } catch (failure) {
    showToastError(failure);
  }
}
