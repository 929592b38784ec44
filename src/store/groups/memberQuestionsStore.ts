import { groupsApi } from '../../api/groupsApi';
import { timeOut } from '../../utils/timeOut';
import { createStore, type Get, putInto, resetStore, type Set } from '../createStore';
import { ofMember } from '../ofMember';
import { showFailure } from '../showFailure';
import { type JoinTargetInfo, type MembershipAnswerRecord, noTarget, targetOf } from './joinTarget';

const closingDelay = 1000;

export interface MembershipQuestionRecord {
  id: string;
  question: string;
  isRequired?: boolean;
}

const initialState = {
  ...noTarget,
  isOpen: false,
  loading: true,
  /** A target was handed over, and its questions are to be loaded. */
  isActive: false,
  /** Terms follow the questions. */
  isActiveGroupTerms: false,
  ids: [] as string[],
  questions: {} as Record<string, MembershipQuestionRecord>,
  answers: {} as Record<string, MembershipAnswerRecord>,
};

type MemberQuestionsState = typeof initialState;
interface MemberQuestionsStore extends MemberQuestionsState {
  actions: ReturnType<typeof memberQuestionsActions>;
  reset: () => void;
}

const memberQuestionsActions = (set: Set<MemberQuestionsState>, get: Get<MemberQuestionsState>) => {
  const put = putInto(set);
  const none = { loading: false, questions: {}, ids: [], isOpen: false };

  return {
    setMembershipQuestionsInfo: (info: JoinTargetInfo & { isActiveGroupTerms: boolean }) => {
      const { isActive, isActiveGroupTerms } = info;
      put({ ...targetOf(info), isActive, isActiveGroupTerms }, 'setMembershipQuestionsInfo');
    },

    getQuestions: async (rootGroupId: string, onEmpty: () => void) => {
      put({ loading: true, isOpen: true }, 'getQuestions');
      // Whoever goes back meanwhile, or to another group, wants no answer any more.
      const isWanted = () => get().isOpen && get().rootGroupId === rootGroupId;
      try {
        const { data } = await groupsApi.getMembershipQuestions(rootGroupId);
        const list = (data ?? []) as MembershipQuestionRecord[];
        if (!list.length) await timeOut(closingDelay);
        if (!isWanted()) return;
        if (!list.length) {
          put(none, 'getMembershipQuestionsErrorNotFound');
          onEmpty();
          return;
        }
        put(
          {
            loading: false,
            ids: list.map(({ id }) => id),
            questions: Object.fromEntries(list.map((question) => [question.id, question])),
            answers: Object.fromEntries(list.map(({ id }) => [id, { questionId: id, answer: null }])),
          },
          'getQuestionsSuccess',
        );
      } catch (failure) {
        if (!isWanted()) return;
        put(none, 'getMembershipQuestionsError');
        showFailure(failure);
      }
    },

    setAnswer: (questionId: string, answer: string) =>
      put({ answers: { ...get().answers, [questionId]: { questionId, answer } } }, 'setAnswer'),
    setIsOpen: (isOpen: boolean) => put({ isOpen }, 'setIsOpen'),
  };
};

const memberQuestionsStore = (
  set: Set<MemberQuestionsStore>,
  get: Get<MemberQuestionsStore>,
): MemberQuestionsStore => ({
  ...initialState,
  actions: memberQuestionsActions(set as Set<MemberQuestionsState>, get),
  reset: () => resetStore(initialState, set),
});

/** What a community asks those who want to join, and what they answer. */
export const useMemberQuestionsStore = ofMember('memberQuestionsStore', createStore(memberQuestionsStore));
