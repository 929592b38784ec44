import { useState } from 'react';

import { sameMember } from '../../../api/memberSession';
import { ScheduleModal } from '../../../components/Schedule/ScheduleModal';
import { ToastType } from '../../../config/toastType';
import { t } from '../../../locales/i18n';
import { currentScreen, type Finish, screenCloser } from '../../../navigation/navigation';
import { useCreatePostStore } from '../../../store/content/compose/createPostStore';
import { isEditPostHasChange, prepareData, storedPost } from '../../../store/content/compose/postInHand';
import { navigate } from '../../../store/content/compose/putEditPost';
import { handleSeriesTagsError, validateSeriesTags } from '../../../store/content/compose/validateSeriesTags';
import { usePostsStore } from '../../../store/content/postsStore';
import { relistScheduled } from '../../../store/content/yourContentManagementStore';
import { showToast, useModalStore } from '../../../store/modalStore';
import { draftSaver } from '../draftSaver';

const composer = () => useCreatePostStore.getState();
const isInHand = (postId: string) => composer().createPost.id === postId;
const useSchedule = () => useCreatePostStore((state) => state.schedule);

/** The next attempt starts from the time that the service holds. */
const resetScheduleData = () =>
  composer().actions.updateSchedule(
    { errorSubmiting: '', isSubmitingSuccess: false, scheduledAt: storedPost()?.scheduledAt ?? '' },
    'resetScheduleData',
  );

interface Scheduled {
  postId: string;
  /** Opens the post in place of the composer; with false it goes back. */
  replace?: boolean;
  /** Closes the composer. */
  finish: Finish;
}

export async function doAfterScheduleSuccess({ postId, replace = true, finish }: Scheduled) {
  const isSame = sameMember();
  await usePostsStore.getState().actions.getPostDetail({ postId });
  if (!isSame()) return;
  relistScheduled(postId);
  finish(() => navigate(replace, postId));
}

/**
 * Sends the post with its time. What was read before the wait would be old by now. Resolves with what went wrong, if
 * anything did.
 */
async function handleSchedule(postId: string) {
  const { schedule, actions } = composer();
  const { scheduledAt } = schedule;
  if (!(Date.parse(scheduledAt) >= Date.now())) {
    const tooLate = t('article:fail_schedule');
    actions.setErrorScheduleSubmiting(tooLate);
    return tooLate;
  }
  const isRescheduled = storedPost()?.status === 'WAITING_SCHEDULE';
  const hasChanges = isEditPostHasChange();
  const body = { ...prepareData(), scheduledAt };
  actions.setLoadingCreatePost(true);
  actions.updateSchedule({ isSubmiting: true }, 'handleSchedule');
  await draftSaver.stop();
  const failure = await actions.schedulePost(postId, body, { isRescheduled, hasChanges });
  if (isInHand(postId)) {
    actions.setLoadingCreatePost(false);
    if (failure) void draftSaver.saveAll();
  }
  return failure;
}

interface SchedulePostOptions {
  postId?: string;
  replaceWithDetail?: boolean;
}

/** Lets an author choose when the post in hand goes out. */
export function useSchedulePost({ postId = '', replaceWithDetail = true }: SchedulePostOptions) {
  const [isValidating, setValidating] = useState(false);
  const handleOpenPopupSchedule = async () => {
    const [isInFront, finish] = [currentScreen(), screenCloser()];
    const leave = () => void doAfterScheduleSuccess({ postId, replace: replaceWithDetail, finish });
    const send = async () => {
      const { modal } = useModalStore.getState();
      const isSame = sameMember();
      const failure = await handleSchedule(postId);
      if (!isSame() || useModalStore.getState().modal === modal) return;
      // Nobody sees the sheet say so any more.
      if (isInHand(postId)) resetScheduleData();
      if (failure) return showToast({ content: failure, type: ToastType.ERROR });
      showToast({ content: 'article:successful_schedule', type: ToastType.SUCCESS });
      leave();
    };
    const open = () =>
      useModalStore.getState().actions.showModal({
        isOpen: true,
        useAppBottomSheet: true,
        ContentComponent: (
          <ScheduleModal
            contentId={postId}
            title={t('post:post_schedule_title')}
            useSchedule={useSchedule}
            setScheduledAt={composer().actions.setScheduledAt}
            resetSchedule={resetScheduleData}
            handleSchedule={() => void send()}
            doAfterScheduleSuccess={leave}
          />
        ),
      });
    setValidating(true);
    try {
      await validateSeriesTags(composer().createPost.chosenAudiences);
      if (isInFront()) open();
    } catch (error) {
      if (!isInFront()) return;
      const saveAndOpen = async () => {
        // Of a post that has had a time, the changes go out with the new one.
        if (storedPost()?.status !== 'DRAFT' || (await draftSaver.saveAll())) open();
      };
      handleSeriesTagsError({ error, onNext: () => void saveAndOpen() });
    } finally {
      setValidating(false);
    }
  };
  return { handleOpenPopupSchedule, isValidating };
}
