import { sameMember } from '../../api/memberSession';
import type { QuizQuestionRecord, QuizRecord } from '../../api/quizTypes';
import type { ApiResponse } from '../../api/request';
import { streamApi } from '../../api/streamApi';
import { ResponseCode } from '../../config/responseCode';
import { screenCloser } from '../../navigation/navigation';
import { codeOf } from '../../utils/codeOf';
import { isRefusal } from '../../utils/isRefusal';
import { carryOut, type Wish } from '../carryOut';
import { usePostsStore } from '../content/postsStore';
import { createStore, type Get, putInto, resetStore, type Set } from '../createStore';
import { ofMember } from '../ofMember';
import { showFailure } from '../showFailure';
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
  /** By quiz, as the next two: pages of several can be open. */
  isRegenerating: {} as Record<string, boolean>,
  isGettingQuizDetail: {} as Record<string, boolean>,
  /** The last load could not be answered. */
  hasFailedDetail: {} as Record<string, boolean>,
  data: {} as Record<string, QuizRecord>,
};

type QuizzesState = typeof initialState;
interface QuizzesStore extends QuizzesState {
  actions: ReturnType<typeof quizzesActions>;
  reset: () => void;
}

/** Nothing of it is left to show. */
const gone: unknown[] = [ResponseCode.Post.QUIZ_DELETED, ResponseCode.Post.POST_DELETED];

interface Told {
  meta?: { message?: string };
}

const reloadContent = (contentId?: string) => {
  if (contentId) void usePostsStore.getState().actions.getContentDetail(contentId);
};
const reloadOwnQuizzes = () => void useYourQuizStore.getState().actions.getQuizzesContent('unasked');

/** An answer without any data is a failure. */
async function withData<Answer extends { data?: unknown }>(asked: Promise<Answer>) {
  const answer = await asked;
  // oxlint-disable-next-line typescript/only-throw-error -- callers read the envelope
  if (!answer.data) throw answer;
  return answer as Answer & { data: NonNullable<Answer['data']> };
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

/** The quiz that a content has by now. */
async function quizAbout(contentId: string) {
  const { posts, actions } = usePostsStore.getState();
  const { type } = posts[contentId] ?? {};
  // After a reload nothing is known of it.
  for (const kind of type ? [type] : (['POST', 'ARTICLE'] as const)) {
    await actions.getContentDetail(contentId, kind, false);
  }
  const { quiz } = usePostsStore.getState().posts[contentId] ?? {};
  return quiz ? withData(streamApi.getQuizDetail(quiz.id)) : undefined;
}

const quizzesActions = (set: Set<QuizzesState>, get: Get<QuizzesState>) => {
  const put = putInto(set);
  const mark = (
    quizId: string,
    flags: Partial<Record<'isRegenerating' | 'isGettingQuizDetail' | 'hasFailedDetail', boolean>>,
    label: string,
  ) =>
    set((state) => {
      for (const [flag, isSet] of Object.entries(flags)) state[flag as keyof typeof flags][quizId] = isSet;
    }, label);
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

  const forgetQuiz = (quizId: string, contentId?: string) => {
    deleteQuizLocal(quizId);
    reloadContent(contentId);
    reloadOwnQuizzes();
  };

  /** Carries it out, and clears the flag however it ends. */
  function change<Answer extends Told>(
    label: string,
    flag: 'loading' | 'isGenerating' | undefined,
    wish: Wish<Answer>,
  ) {
    const run = (isRunning: boolean, step = '') => {
      if (flag) put({ [flag]: isRunning }, `${label}${step}`);
    };
    run(true);
    return carryOut({
      ...wish,
      take: (answer) => {
        run(false, ' success');
        return wish.take?.(answer);
      },
      fail: (failure) => {
        run(false, ' failed');
        return wish.fail?.(failure);
      },
    });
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

  /** The content that a quiz is about. Of one that was never opened only the lists know it. */
  const contentOf = (quizId: string) =>
    get().data[quizId]?.contentId ??
    Object.values(usePostsStore.getState().posts).find((post) => post?.quiz?.id === quizId)?.id;
  /** After this refusal nothing of the quiz can be changed. */
  const forgetIfGone = (quizId: string) => (failure: unknown) => {
    if (gone.includes(codeOf(failure))) forgetQuiz(quizId, contentOf(quizId));
  };

  /** Changes the questions as they are by now, and leaves the page on which that was asked for. */
  function changeQuestions<Answer extends Told>(
    label: string,
    quizId: string,
    flag: 'loading' | undefined,
    ask: () => Promise<Answer>,
    changed: (questions: QuizQuestionRecord[], answer: Answer) => QuizQuestionRecord[],
  ) {
    const finish = screenCloser();
    return change(label, flag, {
      ask,
      take: (answer) => {
        const quiz = get().data[quizId] ?? { id: quizId };
        takeNewest({ ...quiz, questions: changed(quiz.questions ?? [], answer) }, ++turn);
        reloadOwnQuizzes();
        finish();
      },
      fail: forgetIfGone(quizId),
      // The question may have been deleted elsewhere.
      reload: () => void useQuizzesStore.getState().actions.getQuizDetail({ quizId, isShowLoading: false }),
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
      return change('generateQuiz', 'isGenerating', {
        ask: async (): Promise<Told & { data: QuizRecord }> => {
          try {
            return await withData(streamApi.generateQuiz(params));
          } catch (failure) {
            // The answer to an earlier try may have been lost: a content has one quiz.
            const made = isRefusal(failure) ? await quizAbout(params.contentId) : undefined;
            if (!made) throw failure;
            return made;
          }
        },
        take: ({ data: quiz }) => {
          takeNewest(quiz, askedAt);
          reloadContent(quiz.contentId);
          onSuccess?.(quiz);
        },
        fail,
        isQuiet: true,
      });
    },
    regenerateQuiz: (quizId: string, body?: object) => {
      const askedAt = ++turn;
      mark(quizId, { isRegenerating: true }, 'regenerateQuiz');
      return change('regenerateQuiz', 'isGenerating', {
        ask: () => withData(streamApi.regenerateQuiz(quizId, body)),
        take: ({ data }) => {
          mark(quizId, { isRegenerating: false }, 'regenerateQuiz success');
          takeNewest(data, askedAt);
        },
        fail: (failure) => {
          mark(quizId, { isRegenerating: false }, 'regenerateQuiz failed');
          forgetIfGone(quizId)(failure);
        },
        isQuiet: true,
      });
    },
    editQuiz: ({ quizId, params, onSuccess }: EditQuiz) =>
      change('editQuiz', 'loading', {
        ask: () => withData(streamApi.editQuiz(quizId, params)),
        take: (answer) => {
          takeNewest(answer.data, ++turn);
          reloadContent(answer.data.contentId);
          reloadOwnQuizzes();
          onSuccess?.(answer);
        },
        fail: forgetIfGone(quizId),
        isQuiet: true,
      }),
    getQuizDetail: async ({ quizId, isShowLoading = true, onSuccess }: GetQuizDetail) => {
      const isSame = sameMember();
      const askedAt = ++turn;
      mark(quizId, { isGettingQuizDetail: isShowLoading, hasFailedDetail: false }, 'getQuizDetail');
      try {
        const { data } = await withData(streamApi.getQuizDetail(quizId));
        if (!isSame()) return;
        takeNewest(data, askedAt);
        mark(quizId, { isGettingQuizDetail: false }, 'getQuizDetail success');
        onSuccess?.();
      } catch (failure) {
        if (!isSame()) return;
        forgetIfGone(quizId)(failure);
        mark(quizId, { isGettingQuizDetail: false, hasFailedDetail: true }, 'getQuizDetail failed');
        // Nobody has asked for what is loaded quietly.
        if (isShowLoading) showFailure(failure);
      }
    },
    deleteQuiz: (quizId: string, contentId: string) =>
      change('deleteQuiz', 'loading', {
        ask: () => streamApi.deleteQuiz(quizId),
        settled: gone,
        take: () => forgetQuiz(quizId, contentId),
      }),

    createQuestionQuiz: (quizId: string, question: QuizQuestionRecord) =>
      changeQuestions(
        'createQuestionQuiz',
        quizId,
        'loading',
        () => withData(addQuestion(quizId, question)),
        (questions, { data }) => [...questions.filter(({ id }) => id !== data.id), data],
      ),
    editQuestionQuiz: (quizId: string, question: QuizQuestionRecord & { id: string }) =>
      changeQuestions(
        'editQuestionQuiz',
        quizId,
        'loading',
        () => withData(streamApi.editQuestionQuiz(quizId, question)),
        (questions, { data }) => questions.map((one) => (one.id === question.id ? data : one)),
      ),
    deleteQuestionQuiz: (quizId: string, questionId: string) =>
      changeQuestions(
        'deleteQuestionQuiz',
        quizId,
        undefined,
        () => streamApi.deleteQuestionQuiz(quizId, questionId),
        (questions) => questions.filter(({ id }) => id !== questionId),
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
