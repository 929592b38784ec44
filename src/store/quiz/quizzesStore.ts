import type { QuizQuestionRecord, QuizRecord } from '../../api/quizTypes';
import { sameMember } from '../../api/memberSession';
import type { ApiResponse } from '../../api/request';
import { streamApi } from '../../api/streamApi';
import { ResponseCode } from '../../config/responseCode';
import { currentScreen, rootNavigation } from '../../navigation/navigation';
import { codeOf } from '../../utils/codeOf';
import { usePostsStore } from '../content/postsStore';
import { createStore, type Get, putInto, resetStore, type Set } from '../createStore';
import { ofMember } from '../ofMember';
import { showFailure } from '../showFailure';
import { showToastSuccess } from '../showToastSuccess';
import { useYourQuizStore } from './yourQuizStore';

/** What the publish form holds while the pages around it are open. */
export type QuizInformation = Pick<QuizRecord, 'title' | 'description' | 'numberOfQuestionsDisplay'>;

export interface GenerateQuizParams {
  contentId: string;
  numberOfQuestions: number;
  numberOfAnswers: number;
}

interface EditQuiz {
  quizId: string;
  params: QuizInformation & { status?: 'PUBLISHED' };
  onSuccess?: (answer: ApiResponse<QuizRecord>) => void;
}

interface GetQuizDetail {
  quizId: string;
  /** False keeps what is on screen until the answer is there. */
  isShowLoading?: boolean;
  onSuccess?: () => void;
}

const initialState = {
  formGenerateQuiz: {} as QuizInformation,
  /** The open quiz: only for this one the end of its making is of interest. */
  waitingProcessingQuiz: null as string | null,
  /** Something of a quiz is being saved or deleted. */
  loading: false,
  isGenerating: false,
  isGettingQuizDetail: false,
  /** The last load of one could not be answered. */
  hasFailedDetail: false,
  data: {} as Record<string, QuizRecord>,
};

type QuizzesState = typeof initialState;
interface QuizzesStore extends QuizzesState {
  actions: ReturnType<typeof quizzesActions>;
  reset: () => void;
}

/** Nothing of it is left to show. */
const gone: unknown[] = [ResponseCode.Post.QUIZ_DELETED, ResponseCode.Post.POST_DELETED];

const reloadContent = (contentId?: string) => {
  if (contentId) void usePostsStore.getState().actions.getContentDetail(contentId);
};
const reloadOwnQuizzes = () => void useYourQuizStore.getState().actions.getQuizzesContent(true);

function dataOf<Data>(answer: ApiResponse<Data>): Data {
  // oxlint-disable-next-line typescript/only-throw-error -- callers read the envelope
  if (!answer.data) throw answer;
  return answer.data;
}

/** Nobody asks the same twice in one quiz. */
const saysTheSame = (...questions: QuizQuestionRecord[]) => {
  const [one, other] = questions.map(({ content, answers }) =>
    JSON.stringify([
      content.trim(),
      answers.map((answer) => [answer.content.trim(), Boolean(answer.isCorrect)]),
    ]),
  );
  return one === other;
};

const quizzesActions = (set: Set<QuizzesState>, get: Get<QuizzesState>) => {
  const put = putInto(set);
  /** When the record of a quiz was asked for: an answer to an earlier question says nothing new. */
  const written = new Map<string, number>();
  let turn = 0;
  const takeNewest = (quiz: QuizRecord, askedAt: number) => {
    if (askedAt < (written.get(quiz.id) ?? 0)) return;
    written.set(quiz.id, askedAt);
    addOrUpdateQuiz(quiz);
  };

  const addOrUpdateQuiz = (quiz: QuizRecord) =>
    set((state) => {
      state.data[quiz.id] = quiz;
    }, 'addOrUpdateQuiz');
  const deleteQuizLocal = (quizId: string) => {
    if (!quizId) return;
    written.set(quizId, ++turn);
    addOrUpdateQuiz({ ...get().data[quizId], id: quizId, deleted: true });
  };

  /** Asks, and clears the flag however it ends. Resolves with whether the service has done it. */
  async function ask<Answer>(
    label: string,
    flag: 'loading' | 'isGenerating' | undefined,
    send: () => Promise<Answer>,
    take: (answer: Answer) => void,
    /** True when it has shown the failure itself. */
    fail?: (failure: unknown) => boolean,
  ) {
    const isSame = sameMember();
    if (flag) put({ [flag]: true }, label);
    try {
      const answer = await send();
      if (!isSame()) return false;
      if (flag) put({ [flag]: false }, `${label} success`);
      take(answer);
      return true;
    } catch (failure) {
      if (!isSame()) return false;
      if (flag) put({ [flag]: false }, `${label} failed`);
      if (!fail?.(failure)) showFailure(failure);
      return false;
    }
  }

  /** The quiz to which a question was sent without an answer: it may be there all the same. */
  let unanswered = '';
  async function addQuestion(quizId: string, question: QuizQuestionRecord) {
    const wasSent = unanswered === quizId;
    unanswered = quizId;
    const quiz = wasSent ? await streamApi.getQuizDetail(quizId) : undefined;
    const added = quiz?.data?.questions?.find((one) => saysTheSame(one, question));
    const answer = added ? { ...quiz!, data: added } : await streamApi.createQuestionQuiz(quizId, question);
    unanswered = '';
    return answer;
  }

  /** Changes the questions as they are by now, and leaves the page on which that was asked for. */
  function changeQuestions<Answer extends ApiResponse>(
    label: string,
    quizId: string,
    flag: 'loading' | undefined,
    send: () => Promise<Answer>,
    change: (questions: QuizQuestionRecord[], answer: Answer) => QuizQuestionRecord[],
    leave = rootNavigation.goBack,
  ) {
    const isInFront = currentScreen();
    return ask(label, flag, send, (answer) => {
      const quiz = get().data[quizId] ?? { id: quizId };
      takeNewest({ ...quiz, questions: change(quiz.questions ?? [], answer) }, ++turn);
      reloadOwnQuizzes();
      if (isInFront()) leave();
      showToastSuccess(answer);
    });
  }

  return {
    setFormGenerateQuiz: (values: QuizInformation) =>
      put({ formGenerateQuiz: { ...get().formGenerateQuiz, ...values } }, 'setFormGenerateQuiz'),
    setWaitingProcessingQuiz: (waitingProcessingQuiz: string | null) =>
      put({ waitingProcessingQuiz }, 'setWaitingProcessingQuiz'),
    setIsGenerating: (isGenerating: boolean) => put({ isGenerating }, 'setIsGenerating'),
    addOrUpdateQuiz,
    removeQuizLocal: (quizId: string) =>
      set((state) => {
        delete state.data[quizId];
      }, 'removeQuizLocal'),
    deleteQuizLocal,

    generateQuiz: (
      params: GenerateQuizParams,
      onSuccess?: (quiz: QuizRecord) => void,
      fail?: (failure: unknown) => boolean,
    ) => {
      const askedAt = ++turn;
      return ask(
        'generateQuiz',
        'isGenerating',
        async () => dataOf(await streamApi.generateQuiz(params)),
        (quiz) => {
          takeNewest(quiz, askedAt);
          reloadContent(quiz.contentId);
          onSuccess?.(quiz);
        },
        fail,
      );
    },
    regenerateQuiz: (quizId: string, body?: object) => {
      const askedAt = ++turn;
      return ask(
        'regenerateQuiz',
        'isGenerating',
        async () => dataOf(await streamApi.regenerateQuiz(quizId, body)),
        (quiz) => takeNewest(quiz, askedAt),
      );
    },
    editQuiz: ({ quizId, params, onSuccess }: EditQuiz) =>
      ask(
        'editQuiz',
        'loading',
        async () => {
          const answer = await streamApi.editQuiz(quizId, params);
          return { answer, quiz: dataOf(answer) };
        },
        ({ answer, quiz }) => {
          takeNewest(quiz, ++turn);
          reloadContent(quiz.contentId);
          reloadOwnQuizzes();
          onSuccess?.(answer);
        },
      ),
    getQuizDetail: async ({ quizId, isShowLoading = true, onSuccess }: GetQuizDetail) => {
      const isSame = sameMember();
      const askedAt = ++turn;
      put({ isGettingQuizDetail: isShowLoading, hasFailedDetail: false }, 'getQuizDetail');
      try {
        const quiz = dataOf(await streamApi.getQuizDetail(quizId));
        if (!isSame()) return;
        takeNewest(quiz, askedAt);
        put({ isGettingQuizDetail: false }, 'getQuizDetail success');
        onSuccess?.();
      } catch (failure) {
        if (!isSame()) return;
        if (gone.includes(codeOf(failure))) deleteQuizLocal(quizId);
        put({ isGettingQuizDetail: false, hasFailedDetail: true }, 'getQuizDetail failed');
        // Nobody has asked for what is loaded quietly.
        if (isShowLoading) showFailure(failure);
      }
    },
    deleteQuiz: (quizId: string, contentId: string) =>
      ask(
        'deleteQuiz',
        'loading',
        () => streamApi.deleteQuiz(quizId),
        (answer) => {
          deleteQuizLocal(quizId);
          reloadContent(contentId);
          reloadOwnQuizzes();
          showToastSuccess(answer);
        },
      ),

    // `leave` closes the page with its own question, whose changes are saved then.
    createQuestionQuiz: (quizId: string, question: QuizQuestionRecord, leave?: () => void) =>
      changeQuestions(
        'createQuestionQuiz',
        quizId,
        'loading',
        () => addQuestion(quizId, question),
        (questions, answer) => {
          const added = dataOf(answer);
          return [...questions.filter(({ id }) => id !== added.id), added];
        },
        leave,
      ),
    editQuestionQuiz: (quizId: string, question: QuizQuestionRecord & { id: string }, leave?: () => void) =>
      changeQuestions(
        'editQuestionQuiz',
        quizId,
        'loading',
        () => streamApi.editQuestionQuiz(quizId, question),
        (questions, answer) => questions.map((one) => (one.id === question.id ? dataOf(answer) : one)),
        leave,
      ),
    deleteQuestionQuiz: (quizId: string, questionId: string, leave?: () => void) =>
      changeQuestions(
        'deleteQuestionQuiz',
        quizId,
        undefined,
        () => streamApi.deleteQuestionQuiz(quizId, questionId),
        (questions) => questions.filter(({ id }) => id !== questionId),
        leave,
      ),
  };
};

const quizzesStore = (set: Set<QuizzesStore>, get: Get<QuizzesStore>): QuizzesStore => ({
  ...initialState,
  actions: quizzesActions(set as Set<QuizzesState>, get),
  reset: () => resetStore(initialState, set),
});

/** Quizzes as their author sees them, by id. */
export const useQuizzesStore = ofMember('quizzesStore', createStore(quizzesStore));
