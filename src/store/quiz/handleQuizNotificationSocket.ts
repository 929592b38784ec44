import { usePostsStore } from '../content/postsStore';
import { useQuizzesStore } from './quizzesStore';

/** The service has written a quiz, or has given up. Only who looks at it is waiting for it. */
export function handleQuizNotificationSocket({
  quizId,
  contentId,
}: { quizId?: string; contentId?: string } = {}) {
  const { waitingProcessingQuiz, actions } = useQuizzesStore.getState();
  if (!quizId || waitingProcessingQuiz !== quizId) return;
  void actions.getQuizDetail({ quizId, isShowLoading: false });
  if (contentId) void usePostsStore.getState().actions.getContentDetail(contentId);
}
