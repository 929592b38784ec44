import type { PostWriteRecord } from '../../../api/contentTypes';
import { streamApi } from '../../../api/streamApi';
import { t } from '../../../locales/i18n';
import { getErrorMessageFromResponse } from '../../../utils/getErrorMessageFromResponse';
import { TrackingEvent } from '../../../utils/tracking/events';
import { trackEvent } from '../../../utils/tracking/trackEvent';
import { forgetIfGone } from '../carryOutOn';
import { usePostsStore } from '../postsStore';
import { useCreatePostStore } from './createPostStore';

type ScheduledRecord = PostWriteRecord & { scheduledAt: string };

/** The service has taken a time: the content waits for it, also where it can't be loaded again. */
export const noteSchedule = (id: string, scheduledAt: string) =>
  usePostsStore
    .getState()
    .actions.updatePostById(id, { status: 'WAITING_SCHEDULE', scheduledAt, errorLog: undefined });

/**
 * Gives a post its time, or moves it. A post that waits already takes nothing but the new time, so its changes are saved
 * first. What comes of it stands in the store's `schedule`. Resolves with what went wrong, if anything did.
 */
export async function schedulePost(
  postId: string,
  body: ScheduledRecord,
  changes?: { isRescheduled: boolean; hasChanges: boolean },
) {
  const inHand = () => useCreatePostStore.getState();
  const write = (fields: Partial<ReturnType<typeof inHand>['schedule']>, label: string) => {
    if (inHand().createPost.id === postId) inHand().actions.updateSchedule(fields, label);
  };
  const { scheduledAt, ...data } = body;
  const { scope, important, tags, series, images, files, video } = inHand().createPost;
  try {
    if (changes?.isRescheduled) {
      if (changes.hasChanges) await streamApi.putEditPost({ postId, data });
      await streamApi.rescheduleContent(postId, scheduledAt);
    } else {
      await streamApi.schedulePost(postId, body);
    }
    noteSchedule(postId, scheduledAt);
    if (inHand().createPost.id === postId) inHand().actions.updatePrevUpdate(data);
    trackEvent({
      event: TrackingEvent.SCHEDULE,
      properties: {
        content_type: 'POST',
        identify: scope,
        important: important.active,
        tag_count: tags.length,
        series_count: series.length,
        images_count: images.length,
        file_count: files.length,
        video_count: video ? 1 : 0,
      },
    });
    write({ isSubmiting: false, isSubmitingSuccess: true }, 'schedulePost success');
    return '';
  } catch (failure) {
    forgetIfGone(postId, failure);
    const errorSubmiting = getErrorMessageFromResponse(failure) || t('common:text_error_message');
    write({ errorSubmiting, isSubmiting: false, isSubmitingSuccess: false }, 'schedulePost error');
    return errorSubmiting;
  }
}
