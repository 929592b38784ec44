import type { ContentRecord, PostWriteRecord } from '../../../api/contentTypes';
import type { HttpFailure } from '../../../api/request';
import { streamApi } from '../../../api/streamApi';
import { t } from '../../../locales/i18n';
import { getErrorMessageFromResponse } from '../../../utils/getErrorMessageFromResponse';
import { isRefusal } from '../../../utils/isRefusal';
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

/** Sends the time of a content. When no answer comes, the service says whether it has taken it: it would go out unexpected. */
export async function sendSchedule(
  { id, type, scheduledAt, content }: Partial<ContentRecord> & { id: string; scheduledAt: string },
  send: () => Promise<unknown>,
) {
  try {
    await send();
  } catch (failure) {
    if (isRefusal(failure) || (failure as HttpFailure).hasLostSession) throw failure;
    const load = () =>
      type === 'ARTICLE' ? streamApi.getArticleDetail(id) : streamApi.getPostDetail({ postId: id });
    const stored = (await load()).data;
    const isTaken = Date.parse(stored?.scheduledAt ?? '') === Date.parse(scheduledAt);
    // An earlier try may have taken the same time with another text.
    const isChanged = content !== undefined && content !== stored?.content;
    if (!isTaken || isChanged || stored?.status !== 'WAITING_SCHEDULE') throw failure;
  }
}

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
    const { isRescheduled, hasChanges } = changes ?? {};
    if (isRescheduled && hasChanges) await streamApi.putEditPost({ postId, data });
    await sendSchedule({ id: postId, scheduledAt, content: data.content }, () =>
      isRescheduled ? streamApi.rescheduleContent(postId, scheduledAt) : streamApi.schedulePost(postId, body),
    );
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
