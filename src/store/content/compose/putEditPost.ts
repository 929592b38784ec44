import type { ContentRecord, PostWriteRecord } from '../../../api/contentTypes';
import type { ApiResponse, HttpFailure } from '../../../api/request';
import { streamApi } from '../../../api/streamApi';
import { ResponseCode } from '../../../config/responseCode';
import { ToastType } from '../../../config/toastType';
import { t } from '../../../locales/i18n';
import { currentScreen, rootNavigation } from '../../../navigation/navigation';
import { codeOf } from '../../../utils/codeOf';
import { getErrorMessageFromResponse } from '../../../utils/getErrorMessageFromResponse';
import { isRefusal } from '../../../utils/isRefusal';
import { TrackingEvent } from '../../../utils/tracking/events';
import { trackEvent } from '../../../utils/tracking/trackEvent';
import { showToast } from '../../modalStore';
import { showFailure } from '../../showFailure';
import { showToastSuccess } from '../../showToastSuccess';
import { forgetIfGone } from '../carryOutOn';
import { isScheduledContent } from '../isScheduledContent';
import { contentPorts } from '../ports';
import { usePostsContainingVideoInProgressStore } from '../postsContainingVideoInProgressStore';
import { usePostsStore } from '../postsStore';
import { useScheduledContentsAdminStore } from '../scheduledContentsAdminStore';
import { useTimelineStore } from '../timelineStore';
import { useYourContentManagementStore } from '../yourContentManagementStore';
import { useCreatePostStore } from './createPostStore';
import { handleSeriesTagsError } from './validateSeriesTags';

export interface PutEditPostOptions {
  id?: string;
  /** Left out, the post goes out as it is stored. */
  data?: PostWriteRecord;
  /** Opens the post afterwards; with false it goes back. */
  replaceWithDetail?: boolean;
  /** Closes the screen once the post is saved. Left out, that one stays. */
  finish?: (close: () => void) => void;
  /** False saves the changes of a post that is published or scheduled. */
  isCreatingNewPost?: boolean;
  isHandleSeriesTagsError?: boolean;
  isRefresh?: boolean;
  onSuccessPutEdit?: () => void;
  onError?: () => void;
  /** Takes a failure and its text in place of a toast. */
  errorMessageHandler?: (message: string, failure?: unknown) => void;
}

/** Opens the post in place of the screen in front, or leaves that one. */
export function navigate(replaceWithDetail: boolean, postId: string) {
  if (replaceWithDetail) rootNavigation.replace('post-detail', { post_id: postId });
  else rootNavigation.goBack();
}

function track({ scope, tags, series, media }: ContentRecord, isNew: boolean, important: boolean) {
  const properties = { content_type: 'POST', identify: scope };
  if (!isNew) return trackEvent({ event: TrackingEvent.CONTENT_EDITED, properties });
  trackEvent({
    event: TrackingEvent.CONTENT_PUBLISHED,
    properties: {
      ...properties,
      important,
      tag_count: tags?.length,
      series_count: series?.length,
      images_count: media?.images?.length,
      video_count: media?.videos?.length,
      file_count: media?.files?.length,
    },
  });
}

/** When no answer comes, the post may be out all the same: what is typed from then on would be read at once. */
async function findPublished(postId: string, data: PostWriteRecord | undefined, failure: unknown) {
  if (isRefusal(failure) || (failure as HttpFailure).hasLostSession) throw failure;
  const answer = await streamApi.getPostDetail({ postId });
  const { status = '', content } = answer.data ?? {};
  const isOut = ['PUBLISHED', 'PROCESSING'].includes(status) && (!data || data.content === content);
  if (!isOut) throw failure;
  return answer;
}

/** Publishes a post, or saves the changes of one. Never rejects: what went wrong is shown, or told to the handlers. */
export async function putEditPost({
  id,
  data,
  replaceWithDetail = true,
  finish,
  isCreatingNewPost = true,
  isHandleSeriesTagsError = true,
  isRefresh = true,
  onSuccessPutEdit,
  onError,
  errorMessageHandler,
}: PutEditPostOptions) {
  if (!id) return;
  const isInFront = currentScreen();
  const composer = () => useCreatePostStore.getState();
  const important = composer().createPost.important.active;
  /** The composer may hold another post by the time of the answer. */
  const ifInHand = (act: () => void) => {
    if (composer().createPost.id === id) act();
  };
  const setLoading = (isLoading: boolean) => composer().actions.setLoadingCreatePost(isLoading);
  ifInHand(() => setLoading(true));

  const tellFailure = (failure: unknown) => {
    const isConflict = codeOf(failure) === ResponseCode.Post.TAG_SERIES_INVALID;
    // Elsewhere nobody can be asked: another post may be in hand.
    if (isConflict && isHandleSeriesTagsError && isInFront())
      return handleSeriesTagsError({ error: failure });
    const text = isConflict ? t('post:fail_to_publish_post') : getErrorMessageFromResponse(failure);
    if (errorMessageHandler) errorMessageHandler(text || t('common:text_error_message'), failure);
    else if (isConflict) showToast({ content: text, type: ToastType.ERROR });
    else showFailure(failure);
  };

  let answer: ApiResponse<ContentRecord>;
  try {
    answer = isCreatingNewPost
      ? await streamApi
          .putPublishPost({ postId: id, data })
          .catch((failure: unknown) => findPublished(id, data, failure))
      : await streamApi.putEditPost({ postId: id, data });
  } catch (failure) {
    onError?.();
    ifInHand(() => setLoading(false));
    forgetIfGone(id, failure);
    return tellFailure(failure);
  }
  const post = answer.data;
  ifInHand(() => {
    if (post && data) composer().actions.updatePrevUpdate(data);
    setLoading(false);
  });
  if (!post) {
    onError?.();
    errorMessageHandler?.(t('common:text_error_message'));
    return;
  }

  usePostsStore.getState().actions.addToPosts({ data: post });
  showToastSuccess(answer);
  onSuccessPutEdit?.();
  track(post, isCreatingNewPost, important);
  const isProcessing = post.status === 'PROCESSING';
  if (isProcessing) void usePostsContainingVideoInProgressStore.getState().actions.getPosts();
  finish?.(() => (isProcessing ? rootNavigation.popToTop() : navigate(replaceWithDetail, post.id)));
  if (isCreatingNewPost) {
    useYourContentManagementStore.getState().actions.removeContent(id, ['SCHEDULED', 'DRAFT']);
    const groupIds = (post.audience?.groups ?? []).map((group) => group.id);
    void useTimelineStore.getState().actions.refreshActiveTimeline(groupIds);
  }
  if (!isRefresh) return;
  if (!isScheduledContent(post.status)) {
    useScheduledContentsAdminStore.getState().actions.removeContentFromScheduledFeeds(post.id);
  }
  contentPorts.refreshHome();
}
