import { sameMember } from '../../../api/memberSession';
import type { QuizParticipantRecord, QuizUserAnswerRecord } from '../../../api/quizTypes';
import { streamApi } from '../../../api/streamApi';
import { ResponseCode } from '../../../config/responseCode';
import { currentScreen, goHome } from '../../../navigation/navigation';
import { forgetIfGone } from '../../../store/content/carryOutOn';
import { usePostsStore } from '../../../store/content/postsStore';
import { createStore, type Get, putInto, resetStore, type Set } from '../../../store/createStore';
import { latestRequest } from '../../../store/latestRequest';
import { ofMember } from '../../../store/ofMember';
import { showFailure } from '../../../store/showFailure';
import { codeOf } from '../../../utils/codeOf';
import { isRefusal } from '../../../utils/isRefusal';

/** A try as it stands on this device. */
export interface TakingQuizRecord {
  currentQuestionIndex: number;
  userAnswers?: QuizUserAnswerRecord[];
}

interface StartQuiz {
  quizId: string;
  /** Which the quiz is about. */
  contentId: string;
  onNext?: (participantId: string) => void;
}

interface UpdateAnswers {
  quizParticipantId: string;
  answers: QuizUserAnswerRecord[];
  isFinished?: boolean;
  onSuccess?: () => void;
  /** The time is over: the service has ended the try. */
  onErrors?: () => void;
  /** The failure is told by whoever asks, or not at all. */
  onFailure?: (failure: unknown) => void;
}

const initialState = {
  isPrepareTakingQuiz: true,
  /** The last start or load went wrong. */
  hasFailed: false,
  /** The running try at each quiz; null once it has ended. */
  quizParticipants: {} as Record<string, string | null>,
  takingQuiz: {} as Record<string, TakingQuizRecord>,
  /** Tries as the service last told them. */
  participantResult: {} as Record<string, QuizParticipantRecord>,
};

type TakeQuizState = typeof initialState;
interface TakeQuizStore extends TakeQuizState {
  actions: ReturnType<typeof takeQuizActions>;
  reset: () => void;
}

export const isOver = ({ finishedAt, score }: QuizParticipantRecord = {}) =>
  Boolean(finishedAt) && typeof score === 'number';

/** Whether something was picked that the service does not know yet. */
export function isUnsaved({ takingQuiz, participantResult }: TakeQuizState, id: string) {
  const own = takingQuiz[id]?.userAnswers ?? [];
  const stored = participantResult[id]?.userAnswers ?? [];
  return (
    own.length !== stored.length ||
    own.some(
      ({ questionId, answerId }, place) =>
        questionId !== stored[place]?.questionId || answerId !== stored[place].answerId,
    )
  );
}

interface StartRefusal {
  meta?: { errors?: { quizDoing?: { id?: string } } };
}

const takeQuizActions = (set: Set<TakeQuizState>, get: Get<TakeQuizState>) => {
  const put = putInto(set);
  const loads = latestRequest();

  const initDataTakingQuiz = (id: string) =>
    set((state) => {
      state.takingQuiz[id] = { currentQuestionIndex: 0, userAnswers: [] };
    }, `initDataTakingQuiz ${id}`);
  const addToQuizParticipants = (quizId: string, participantId: string) =>
    set((state) => {
      state.quizParticipants[quizId] = participantId;
    }, 'addToQuizParticipants');
  const move = (id: string, by: 1 | -1, label: string) =>
    set((state) => {
      const taking = state.takingQuiz[id];
      if (taking) taking.currentQuestionIndex += by;
    }, `${label} ${id}`);

  /** What was picked and is not saved yet stays, unless the try has ended. Resolves with a refusal, if there was one. */
  const getQuizParticipant = async (id: string | null | undefined, isSilent = false) => {
    if (!id) return undefined;
    let refusal: unknown;
    if (!isSilent) put({ isPrepareTakingQuiz: true, hasFailed: false }, `getQuizParticipant preparing ${id}`);
    if (!get().takingQuiz[id]) initDataTakingQuiz(id);
    await loads.send({
      key: id,
      ask: async () => {
        const answer = await streamApi.getQuizParticipant(id);
        // oxlint-disable-next-line typescript/only-throw-error -- callers read the envelope
        if (!answer.data) throw answer;
        return answer.data;
      },
      take: (data) => {
        const isKept = isUnsaved(get(), id) && !isOver(data);
        set((state) => {
          state.isPrepareTakingQuiz = false;
          state.hasFailed = false;
          if (!isKept) state.takingQuiz[id]!.userAnswers = data.userAnswers;
          state.participantResult[id] = data;
        }, `getQuizParticipant prepare done ${id}`);
      },
      fail: (failure) => {
        if (isRefusal(failure)) refusal = failure;
        put({ isPrepareTakingQuiz: false, hasFailed: true }, `getQuizParticipant failed ${id}`);
        if (!isSilent) showFailure(failure);
      },
    });
    return refusal;
  };

  return {
    initDataTakingQuiz,
    addToQuizParticipants,
    onNext: (id: string) => move(id, 1, 'onNext id'),
    onPrevious: (id: string) => move(id, -1, 'onPrevious id'),
    /** A question keeps the place in which it was first answered. */
    addToUserAnswers: (id: string, answer: QuizUserAnswerRecord) => {
      if (!answer.questionId || !answer.answerId) return;
      set((state) => {
        const taking = state.takingQuiz[id];
        if (!taking) return;
        const answers = (taking.userAnswers ??= []);
        const before = answers.find(({ questionId }) => questionId === answer.questionId);
        if (before) Object.assign(before, answer);
        else answers.push(answer);
      }, `addToUserAnswers ${id}`);
    },
    resetDataTakingQuiz: (id: string) =>
      set((state) => {
        state.takingQuiz[id] = { ...state.takingQuiz[id], currentQuestionIndex: 0 };
      }, `resetDataTakingQuiz id ${id}`),
    clearQuizParticipantId: (quizId: string) =>
      set((state) => {
        state.quizParticipants[quizId] = null;
      }, 'clearQuizParticipantId'),

    /** Begins a try, or goes on with the one that has not ended. */
    startQuiz: async ({ quizId, contentId, onNext }: StartQuiz) => {
      if (!quizId) return;
      const [isSame, isInFront] = [sameMember(), currentScreen()];
      const begin = (participantId: string) => {
        addToQuizParticipants(quizId, participantId);
        onNext?.(participantId);
      };
      put({ isPrepareTakingQuiz: true, hasFailed: false }, 'startQuiz Prepare');
      try {
        const answer = await streamApi.startQuiz(quizId);
        // oxlint-disable-next-line typescript/only-throw-error -- callers read the envelope
        if (!answer.data) throw answer;
        if (isSame()) begin(answer.data);
      } catch (failure) {
        if (!isSame()) return;
        const code = codeOf(failure);
        const begun = (failure as StartRefusal).meta?.errors?.quizDoing?.id;
        if (code === ResponseCode.Post.QUIZ_PARTICIPANT_NOT_FINISH && begun) return begin(begun);
        put({ isPrepareTakingQuiz: false, hasFailed: true }, 'startQuiz failed');
        showFailure(failure);
        const isGone = code === ResponseCode.Post.QUIZ_DELETED || code === ResponseCode.Post.POST_DELETED;
        if (!isGone) return;
        if (!forgetIfGone(contentId, failure)) {
          void usePostsStore.getState().actions.getContentDetail(contentId, undefined, false);
        }
        if (isInFront()) goHome();
      }
    },
    getQuizParticipant,
    updateAnwsers: async (update: UpdateAnswers) => {
      const {
        quizParticipantId: id,
        answers,
        isFinished,
        onSuccess,
        onErrors,
        onFailure = showFailure,
      } = update;
      if (!id) return;
      const isSame = sameMember();
      try {
        await streamApi.updateAnwsers(id, { isFinished, answers });
        if (!isSame()) return;
        set((state) => {
          const stored = state.participantResult[id];
          if (stored) stored.userAnswers = answers;
        }, `updateAnwsers ${id}`);
        void getQuizParticipant(id, true);
        onSuccess?.();
      } catch (failure) {
        if (!isSame()) return;
        if (codeOf(failure) !== ResponseCode.Post.QUIZ_OVER_TIME) return onFailure(failure);
        void getQuizParticipant(id, true);
        onErrors?.();
      }
    },
  };
};

const takeQuizStore = (set: Set<TakeQuizStore>, get: Get<TakeQuizStore>): TakeQuizStore => ({
  ...initialState,
  actions: takeQuizActions(set as Set<TakeQuizState>, get),
  reset: () => resetStore(initialState, set),
});

/** The member's tries at quizzes. */
export const useTakeQuizStore = ofMember('takeQuizStore', createStore(takeQuizStore));
