import type { PostType } from '../../api/contentTypes';
import { rootNavigation } from '../../navigation/navigation';
import { showAlert } from '../../store/modalStore';
import { TrackingEvent } from '../../utils/tracking/events';
import { trackEvent } from '../../utils/tracking/trackEvent';

interface QuizPress {
  quizId: string;
  contentId: string;
  contentType?: PostType;
  location?: string;
  /** Else the member tries again. */
  isStart: boolean;
}

/** Asks whether the member is ready: a quiz that was begun can't be kept for later. */
export const onPressTakeQuiz = ({ quizId, contentId, contentType, location, isStart }: QuizPress) =>
  showAlert({
    useV45: true,
    title: 'quiz:title_alert_take_quiz',
    content: 'quiz:content_alert_take_quiz',
    cancelBtn: true,
    confirmLabel: 'quiz:btn_start',
    onConfirm: () => {
      rootNavigation.navigate('take-quiz', { quizId, contentId });
      trackEvent({
        event: isStart ? TrackingEvent.QUIZ_STARTED : TrackingEvent.QUIZ_RETRY,
        properties: { content_type: contentType, location },
      });
    },
  });
