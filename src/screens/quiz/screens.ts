import type { Screens } from '../../navigation/routeParams';

declare module '../../navigation/routeParams' {
  interface RouteParams {
    'entry-quiz': { postId: string };
    'compose-quiz': { quizId: string };
    'compose-question': { quizId: string; questionIndex?: number };
    'publish-quiz': { quizId: string };
    'take-quiz': { quizId: string; contentId: string };
    'take-quiz-review': { quizId: string; contentId?: string };
    'take-quiz-result': { quizId: string; participantId?: string; contentId?: string };
    'preview-draft-quiz-notification': { contentId?: string; contentType?: string; quizId?: string };
    'your-quiz': { type?: string };
    'score-board': { contentId: string };
  }
}

/** Quizzes, to write and to take. */
export const quizScreens = {} satisfies Screens;
