import type { PostType } from '../../api/contentTypes';
import { currentScreen, rootNavigation } from '../../navigation/navigation';
import { showAlert } from '../../store/modalStore';
import { showFailure } from '../../store/showFailure';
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

/** The quiz store's actions. Their code comes when a quiz is first changed: most members only read. */
const store = async () => (await import('../../store/quiz/quizzesStore')).useQuizzesStore.getState().actions;

/** Opens the writer of a quiz that is still there. */
export async function editQuiz(quizId: string) {
  const isInFront = currentScreen();
  const { getQuizDetail } = await store();
  await getQuizDetail({
    quizId,
    onSuccess: () => {
      if (isInFront()) rootNavigation.navigate('compose-quiz', { quizId });
    },
  });
}

export const deleteQuiz = async (quizId: string, contentId: string) =>
  (await store()).deleteQuiz(quizId, contentId);

export const askToEditQuiz = (quizId: string) =>
  showAlert({
    useV45: true,
    title: 'quiz:alert_edit.header',
    content: 'quiz:alert_edit.content',
    cancelBtn: true,
    confirmLabel: 'quiz:continue',
    onConfirm: () => editQuiz(quizId).catch(showFailure),
  });

export const askToDeleteQuiz = (quizId: string, contentId: string) =>
  showAlert({
    useV45: true,
    title: 'quiz:alert_delete.header',
    content: 'quiz:alert_delete.content',
    cancelBtn: true,
    confirmLabel: 'common:btn_delete',
    confirmBtnProps: { type: 'ghost', variant: 'destructive' },
    onConfirm: () => deleteQuiz(quizId, contentId).catch(showFailure),
  });

/** Opens the list of those who have taken a content's quiz, with their scores. */
export const onViewReport = (contentId: string) => rootNavigation.navigate('score-board', { contentId });
