import { useState } from 'react';

import type { ContentRecord } from '../../api/contentTypes';
import { sameMember } from '../../api/memberSession';
import { streamApi } from '../../api/streamApi';
import { ToastType } from '../../config/toastType';
import { useT } from '../../locales/i18n';
import { forgetIfGone } from '../../store/content/carryOutOn';
import { recordOf } from '../../store/content/compose/postInHand';
import { noteSchedule, sendSchedule } from '../../store/content/compose/schedulePost';
import { usePostsStore } from '../../store/content/postsStore';
import { relistScheduled } from '../../store/content/yourContentManagementStore';
import { showToast, useModalStore } from '../../store/modalStore';
import { showFailure } from '../../store/showFailure';
import { getErrorMessageFromResponse } from '../../utils/getErrorMessageFromResponse';
import { TrackingEvent } from '../../utils/tracking/events';
import { trackEvent } from '../../utils/tracking/trackEvent';
import { ScheduleModal, type ScheduleState } from './ScheduleModal';

interface RescheduleModalProps {
  content: ContentRecord;
  /** Once the success has been seen. */
  onScheduled?: () => void;
}

/** Gives a time to an article, or another one to a post or an article that waits for its own. */
export function RescheduleModal({ content, onScheduled }: RescheduleModalProps) {
  const { id, type, status, scope, setting, tags, series, categories, media } = content;
  const t = useT();
  const [schedule, setSchedule] = useState<ScheduleState>({
    scheduledAt: content.scheduledAt ?? '',
    isSubmiting: false,
    isSubmitingSuccess: false,
    errorSubmiting: '',
  });
  const change = (changes: Partial<ScheduleState>) => setSchedule((before) => ({ ...before, ...changes }));
  const useSchedule = () => schedule;

  const [isSame] = useState(sameMember);
  const finish = () => {
    if (!isSame()) return;
    void usePostsStore.getState().actions.getContentDetail(id, type);
    relistScheduled(id);
    onScheduled?.();
  };
  const send = async () => {
    const { modal } = useModalStore.getState();
    /** Nobody sees any more what the sheet says. */
    const isClosed = () => isSame() && useModalStore.getState().modal !== modal;
    const { scheduledAt } = schedule;
    if (!(Date.parse(scheduledAt) >= Date.now()))
      return change({ errorSubmiting: t('article:fail_schedule') });
    change({ isSubmiting: true });
    try {
      await sendSchedule({ id, type, scheduledAt }, () => {
        if (status === 'WAITING_SCHEDULE') return streamApi.rescheduleContent(id, scheduledAt);
        if (type === 'ARTICLE') return streamApi.scheduleArticle(id, scheduledAt);
        return streamApi.schedulePost(id, { ...recordOf(content), scheduledAt });
      });
      noteSchedule(id, scheduledAt);
      trackEvent({
        event: TrackingEvent.SCHEDULE,
        properties: {
          content_type: type,
          identify: scope,
          important: Boolean(setting?.isImportant),
          tag_count: tags?.length ?? 0,
          series_count: series?.length ?? 0,
          ...(type === 'ARTICLE'
            ? { categories: categories?.map(({ name }) => name) }
            : {
                images_count: media?.images?.length ?? 0,
                video_count: media?.videos?.length ?? 0,
                file_count: media?.files?.length ?? 0,
              }),
        },
      });
      change({ isSubmiting: false, isSubmitingSuccess: true });
      if (!isClosed()) return;
      showToast({ content: 'article:successful_schedule', type: ToastType.SUCCESS });
      finish();
    } catch (failure) {
      if (isSame()) forgetIfGone(id, failure);
      if (isClosed()) return showFailure(failure);
      const errorSubmiting = getErrorMessageFromResponse(failure) || t('common:text_error_message');
      change({ isSubmiting: false, errorSubmiting });
    }
  };
  return (
    <ScheduleModal
      contentId={id}
      title={t(type === 'ARTICLE' ? 'article:article_schedule_title' : 'post:post_schedule_title')}
      useSchedule={useSchedule}
      setScheduledAt={(scheduledAt) => change({ scheduledAt })}
      handleSchedule={() => void send()}
      resetSchedule={() => {}}
      doAfterScheduleSuccess={finish}
    />
  );
}
