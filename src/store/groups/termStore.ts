import { groupsApi } from '../../api/groupsApi';
import { ResponseCode } from '../../config/responseCode';
import { codeOf } from '../../utils/codeOf';
import { timeOut } from '../../utils/timeOut';
import { createStore, type Get, putInto, resetStore, type Set } from '../createStore';
import { showToastError } from '../modalStore';
import { ofMember } from '../ofMember';
import { showFailure } from '../showFailure';
import { type JoinTargetInfo, type MembershipAnswerRecord, noTarget, targetOf } from './joinTarget';

const closingDelay = 1000;

const initialState = {
  ...noTarget,
  isOpen: false,
  loading: true,
  isActiveGroupTerms: false,
  /** In markdown. */
  termContent: '',
  errorText: '',
  /** Given to the membership questions before, and sent with the join. */
  answers: [] as MembershipAnswerRecord[],
  /** The terms that about pages show, by group id. */
  data: {} as Record<string, { content: string }>,
};

type State = typeof initialState;
interface TermStore extends State {
  actions: ReturnType<typeof termActions>;
  reset: () => void;
}

const isMissing = (failure: unknown) => codeOf(failure) === ResponseCode.Group.TERMS_NOT_FOUND;
const load = async (groupId: string) =>
  ((await groupsApi.getGroupTerms(groupId)).data as { content?: string } | undefined)?.content ?? '';

const termActions = (set: Set<State>, get: Get<State>) => {
  const put = putInto(set);
  const putData = (groupId: string, content: string, label: string) =>
    put({ data: { ...get().data, [groupId]: { content } } }, label);
  /** Loads of the layer; an answer counts for the latest only. */
  let loads = 0;

  return {
    setIsOpen: (isOpen: boolean) => put({ isOpen }, 'setIsOpen'),
    setTermInfo: (info: JoinTargetInfo & { answers?: MembershipAnswerRecord[] }) =>
      put(
        { ...targetOf(info), isActiveGroupTerms: info.isActive, answers: info.answers ?? [] },
        'setTermInfo',
      ),
    clearTerms: () => {
      loads++;
      const { icon: _, privacy: __, userCount: ___, data: ____, ...cleared } = initialState;
      put(cleared, 'clearTerms');
    },
    clearTermsByGroupId: (groupId: string) => putData(groupId, '', 'clearTermsByGroupId'),

    getTerms: async (groupId: string, onNotFound: () => void) => {
      const number = ++loads;
      put({ loading: true, isOpen: true }, 'getTerms');
      try {
        const termContent = await load(groupId);
        if (number === loads) put({ loading: false, isOpen: true, termContent }, 'getTerms Success');
      } catch (failure) {
        if (isMissing(failure)) await timeOut(closingDelay);
        if (number !== loads) return;
        put({ loading: false, termContent: '', isOpen: false }, 'getTerms Error');
        if (isMissing(failure)) onNotFound();
        else showFailure(failure);
      }
    },
    getTermsData: async (groupId: string) => {
      try {
        putData(groupId, await load(groupId), 'getTermsData Success');
      } catch (failure) {
        if (isMissing(failure)) putData(groupId, '', 'getTermsData Error');
        else showToastError(failure);
      }
    },
  };
};

const termStore = (set: Set<TermStore>, get: Get<TermStore>): TermStore => ({
  ...initialState,
  actions: termActions(set as Set<State>, get),
  reset: () => resetStore(initialState, set),
});

/** The terms that a member reads before joining. */
export const useTermStore = ofMember('termStore', createStore(termStore));
