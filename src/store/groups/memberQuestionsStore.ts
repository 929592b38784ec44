import { groupsApi } from '../../api/groupsApi';
import { timeOut } from '../../utils/timeOut';
import { createStore, type Get, putInto, resetStore, type Set } from '../createStore';
import { latestRequest } from '../latestRequest';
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
  const requests = latestRequest();
  const none = { loading: false, questions: {}, ids: [], isOpen: false };

  return {
    setMembershipQuestionsInfo: (info: JoinTargetInfo & { isActiveGroupTerms: boolean }) => {
      const { isActive, isActiveGroupTerms } = info;
      put({ ...targetOf(info), isActive, isActiveGroupTerms }, 'setMembershipQuestionsInfo');
    },

    getQuestions: (rootGroupId: string, onEmpty: () => void) => {
      put({ loading: true, isOpen: true }, 'getQuestions');
      return requests.send({
        ask: async () => {
          const { data } = await groupsApi.getMembershipQuestions(rootGroupId);
          const list = (data ?? []) as MembershipQuestionRecord[];
          if (!list.length) await timeOut(closingDelay);
          return list;
        },
        take: (list) => {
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
        },
        fail: (failure) => {
          put(none, 'getMembershipQuestionsError');
          showFailure(failure);
        },
      });
    },

    setAnswer: (questionId: string, answer: string) =>
      put({ answers: { ...get().answers, [questionId]: { questionId, answer } } }, 'setAnswer'),
    setIsOpen: (isOpen: boolean) => {
      if (!isOpen) requests.drop(); // whoever goes back meanwhile wants no answer any more
      put({ isOpen }, 'setIsOpen');
    },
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
