import type { AttributeQuiz } from '../../api/quizTypes';
import type { Screens } from '../../navigation/routeParams';

declare module '../../navigation/routeParams' {
  interface RouteParams {
    'entry-quiz': { postId: string };
    'compose-quiz': { quizId: string };
    'compose-question': { quizId: string; questionIndex?: number };
    'publish-quiz': { quizId: string };
    'take-quiz': { quizId: string; contentId: string };
    'take-quiz-review': { quizId: string; participantId: string; contentId: string };
    'take-quiz-result': { quizId: string; participantId: string; contentId: string };
    'preview-draft-quiz-notification': { contentId?: string; contentType?: string; quizId?: string };
    'your-quiz': { type: AttributeQuiz };
    'score-board': { contentId: string };
  }
}

/** Quizzes, to write and to take. */
export const quizScreens = {
  'entry-quiz': () => import('./write/EntryQuiz').then((file) => file.EntryQuiz),
  'compose-quiz': () => import('./write/ComposeQuiz').then((file) => file.ComposeQuiz),
  'compose-question': () => import('./write/ComposeQuestion').then((file) => file.ComposeQuestion),
  'publish-quiz': () => import('./write/PublishQuiz').then((file) => file.PublishQuiz),
  'take-quiz': () => import('./take/TakeQuiz').then((file) => file.TakeQuiz),
  'take-quiz-review': () => import('./take/TakeQuizReview').then((file) => file.TakeQuizReview),
  'take-quiz-result': () => import('./take/TakeQuizResult').then((file) => file.TakeQuizResult),
  'preview-draft-quiz-notification': () =>
    import('./PreviewDraftQuizNotification').then((file) => file.PreviewDraftQuizNotification),
  'your-quiz': () => import('./own/YourQuiz').then((file) => file.YourQuiz),
  'score-board': () => import('./scoreboard/Scoreboard').then((file) => file.Scoreboard),
} satisfies Screens;
