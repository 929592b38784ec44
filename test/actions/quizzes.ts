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

const tries = () => useTakeQuizStore.getState();
const othersQuiz = ({ state }: Fresh, userId: string) => {
  const { id: contentId, quiz: held } = [...state.contents.values()].find(
    ({ quiz, type, actorId, groupIds }) =>
      quiz?.status === 'PUBLISHED' &&
      type === 'POST' &&
      actorId !== userId &&
      state.groups.get(groupIds[0]!)!.members.has(userId),
  )!;
  return { quizId: held!.id, contentId };
};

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
  'have a quiz written anew': {
    route: 'PUT /v1/content/quizzes/:id/generate',
    begin: async (backend, userId) => {
      const { quizId, contentId } = await ownContent(backend, userId, true);
      backend.state.contents.get(contentId)!.quiz!.status = 'DRAFT';
      quizzes().actions.addOrUpdateQuiz({ id: quizId });
      return {
        press: () => quizzes().actions.regenerateQuiz(quizId, { numberOfQuestions: 3, numberOfAnswers: 4 }),
        isShown: () => Boolean(quizzes().data[quizId]?.genStatus),
      };
    },
  },
  'change a quiz': {
    route: 'PUT /v1/content/quizzes/:id',
    begin: async (backend, userId) => {
      const { quizId } = await ownContent(backend, userId, true);
      const params = { title: 'Leeks', description: '', numberOfQuestionsDisplay: 1 };
      return {
        press: () => quizzes().actions.editQuiz({ quizId, params }),
        isShown: () => quizzes().data[quizId]?.title === 'Leeks',
      };
    },
  },
  'change a question': {
    route: 'PUT /v1/content/quizzes/:id/questions/:questionId',
    begin: async (backend, userId) => {
      const { quizId } = await ownContent(backend, userId, true);
      const first = () => quizzes().data[quizId]!.questions![0]!;
      const question = { ...first(), id: first().id!, content: 'Why leeks?' };
      return {
        press: () => quizzes().actions.editQuestionQuiz(quizId, question),
        isShown: () => first().content === 'Why leeks?',
      };
    },
  },
  'delete a question': {
    route: 'DELETE /v1/content/quizzes/:id/questions/:questionId',
    begin: async (backend, userId) => {
      const { quizId } = await ownContent(backend, userId, true);
      const ids = () => quizzes().data[quizId]!.questions!.map(({ id }) => id);
      const first = ids()[0]!;
      return {
        press: () => quizzes().actions.deleteQuestionQuiz(quizId, first),
        isShown: () => !ids().includes(first),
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
    begin: (backend, userId) => {
      const place = othersQuiz(backend, userId);
      return {
        press: () => tries().actions.startQuiz(place),
        isShown: () => Boolean(tries().quizParticipants[place.quizId]),
      };
    },
  },
  'end a quiz': {
    route: 'PUT /v1/content/quiz-participant/:id/answers',
    begin: async (backend, userId) => {
      const place = othersQuiz(backend, userId);
      await tries().actions.startQuiz(place);
      const quizParticipantId = tries().quizParticipants[place.quizId]!;
      await tries().actions.getQuizParticipant(quizParticipantId);
      return {
        press: () => tries().actions.updateAnwsers({ quizParticipantId, answers: [], isFinished: true }),
        isShown: () => Boolean(tries().participantResult[quizParticipantId]?.finishedAt),
      };
    },
  },
};
