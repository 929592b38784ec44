import { useTakeQuizStore } from '../../src/screens/quiz/take/takeQuizStore';
import { usePostsStore } from '../../src/store/content/postsStore';
import { useQuizzesStore } from '../../src/store/quiz/quizzesStore';
import type { Action, Fresh } from './action';

const quizzes = () => useQuizzesStore.getState();

/** A content of the member's own, with a quiz that waits for its last changes, or with none. */
async function ownContent({ state }: Fresh, userId: string, hasQuiz: boolean) {
  const { id, type, quiz } = [...state.contents.values()].find(
    (content) =>
      content.actorId === userId &&
      content.type !== 'SERIES' &&
      content.status === 'PUBLISHED' &&
      (hasQuiz ? content.quiz?.genStatus === 'PROCESSED' : !content.quiz),
  )!;
  await usePostsStore.getState().actions.getContentDetail(id, type);
  if (quiz) await quizzes().actions.getQuizDetail({ quizId: quiz.id });
  return { contentId: id, quizId: quiz?.id ?? '' };
}

export const quizActions: Record<string, Action> = {
  'have a quiz written': {
    route: 'POST /v1/content/quizzes',
    begin: async (backend, userId) => {
      const { contentId } = await ownContent(backend, userId, false);
      let opened = '';
      return {
        press: () =>
          quizzes().actions.generateQuiz(
            { contentId, numberOfQuestions: 3, numberOfAnswers: 4 },
            ({ id }) => {
              opened = id;
            },
          ),
        isShown: () => Boolean(opened) && usePostsStore.getState().posts[contentId]?.quiz?.id === opened,
      };
    },
  },
  'delete a quiz': {
    route: 'DELETE /v1/content/quizzes/:id',
    begin: async (backend, userId) => {
      const { quizId, contentId } = await ownContent(backend, userId, true);
      return {
        press: () => quizzes().actions.deleteQuiz(quizId, contentId),
        isShown: () => Boolean(quizzes().data[quizId]?.deleted),
      };
    },
  },
  'begin a quiz': {
    route: 'POST /v1/content/quiz-participant/:id/start',
    begin: ({ state }, userId) => {
      const { quiz } = [...state.contents.values()].find(
        ({ quiz: one, type, actorId, groupIds }) =>
          one?.status === 'PUBLISHED' &&
          type === 'POST' &&
          actorId !== userId &&
          state.groups.get(groupIds[0]!)!.members.has(userId),
      )!;
      const quizId = quiz!.id;
      return {
        press: () => useTakeQuizStore.getState().actions.startQuiz({ quizId }),
        isShown: () => Boolean(useTakeQuizStore.getState().quizParticipants[quizId]),
      };
    },
  },
};
