import { groupsApi } from '../../api/groupsApi';
import { userApi } from '../../api/userApi';
import type { OnboardingStepRecord } from '../../api/userTypes';
import { AppConfig } from '../../config/appConfig';
import { ResponseCode } from '../../config/responseCode';
import { rootNavigation } from '../../navigation/navigation';
import { codeOf } from '../../utils/codeOf';
import { createStore, type Get, putInto, resetStore, type Set } from '../createStore';
import { showToastError } from '../modalStore';
import { ofMember } from '../ofMember';
import { showFailure } from '../showFailure';
import { rootSwitch } from './authController';
import { useCommonController } from './commonController';

interface ListedCommunity {
  id: string;
  joinStatus?: string;
  [field: string]: unknown;
}

const done: OnboardingStepRecord = { needOnboarding: false, currentStep: null };
const emptyList = {
  ids: [] as string[],
  items: {} as Record<string, ListedCommunity>,
  loading: true,
  hasNextPage: true,
  refreshing: false,
};

export const initState = {
  communityList: emptyList,
  stepOnboarding: done,
  selectedInterestLocal: [] as string[],
  shouldShowTooltip: false,
  communityId: '',
  groupId: '',
};

type State = typeof initState;
interface OnboardingStore extends State {
  actions: ReturnType<typeof onboardingActions>;
  reset: () => void;
}

const onboardingActions = (set: Set<State>, get: Get<State>) => {
  const put = putInto(set);
  const putList = (fields: Partial<State['communityList']>, label: string) =>
    put({ communityList: { ...get().communityList, ...fields } }, `getCommunityByInterest ${label}`);
  /** The number of the latest request: an earlier one's answer is dropped. */
  let latest = 0;

  return {
    /** Chooses the interests, or takes them back when the first of them is chosen already. */
    setSelectedInterestLocal: (interests: string[]) => {
      const chosen = get().selectedInterestLocal;
      const [first] = interests;
      const isChosen = first !== undefined && chosen.includes(first);
      put(
        {
          selectedInterestLocal: isChosen ? chosen.filter((key) => key !== first) : [...chosen, ...interests],
        },
        'setSelectedInterestLocal',
      );
    },
    clearSelectedInterestLocal: () => put({ selectedInterestLocal: [] }, 'clearSelectedInterestLocal'),
    clearCommunityList: () => put({ communityList: emptyList }, 'clearCommunityList'),
    setShouldShowTooltip: (shouldShowTooltip: boolean) => put({ shouldShowTooltip }, 'setShouldShowTooltip'),
    updateCommunityList: (id: string, joinStatus: string) =>
      set((state) => {
        const community = state.communityList.items[id];
        if (community) community.joinStatus = joinStatus;
      }, 'updateCommunityList'),
    setCommunityId: (communityId: string) => put({ communityId }, 'setCommunityId'),
    setGroupId: (groupId: string) => put({ groupId }, 'setGroupId'),

    getStepOnboarding: async () => {
      try {
        const stepOnboarding = (await userApi.getStepOnboarding()).data ?? done;
        put({ stepOnboarding }, 'getStepOnboarding Success');
        return stepOnboarding;
      } catch (failure) {
        showToastError(failure);
        return undefined;
      }
    },
    updateStepOnboarding: async (record: { isDone?: boolean; step?: string }) => {
      try {
        await userApi.updateStepOnboarding(record);
        put(
          { stepOnboarding: { ...get().stepOnboarding, currentStep: record.step } },
          'updateStepOnboarding Success',
        );
        return true;
      } catch (failure) {
        showFailure(failure);
        if (codeOf(failure) === ResponseCode.Onboarding.USER_ONBOARDING_DONE) {
          setTimeout(() => {
            rootNavigation.replace(rootSwitch.mainStack);
            useOnboardingStore.getState().reset();
          }, 1000);
        }
        return false;
      }
    },

    getCommunityByInterest: async (refreshing: boolean) => {
      const { hasNextPage, ids } = get().communityList;
      if (!refreshing && !hasNextPage) {
        putList({ refreshing: false }, 'Success');
        return;
      }
      const request = ++latest;
      putList({ refreshing, loading: !refreshing }, 'Fetching');
      try {
        const interests = useCommonController.getState().myProfile.interests;
        const { data, meta } = await groupsApi.getCommunityByInterest({
          interest: interests?.length ? interests.join(',') : undefined,
          limit: AppConfig.recordsPerPage,
          offset: refreshing ? 0 : ids.length,
        });
        if (request !== latest) return;
        if (!data) throw new Error('no communities');
        const page = data as ListedCommunity[];
        const found = Object.fromEntries(page.map((community) => [community.id, community]));
        const held = get().communityList;
        putList(
          {
            ids: [...(refreshing ? [] : held.ids), ...page.map(({ id }) => id)],
            items: refreshing ? found : { ...held.items, ...found },
            loading: false,
            refreshing: false,
            hasNextPage: meta?.hasNextPage ?? false,
          },
          'Success',
        );
      } catch (failure) {
        if (request !== latest) return;
        putList({ loading: false, refreshing: false, hasNextPage: false }, 'Failed');
        showToastError(failure);
      }
    },

    /** The community or group through which the member was referred. */
    getReferrer: async (): Promise<{ communityId?: string; groupId?: string }> => {
      try {
        const group = (await userApi.getMeReferrer()).data?.group;
        return { communityId: group?.communityId ?? '', groupId: group?.isCommunity ? '' : group?.id };
      } catch {
        return {};
      }
    },
  };
};

const onboardingStore = (set: Set<OnboardingStore>, get: Get<OnboardingStore>): OnboardingStore => ({
  ...initState,
  actions: onboardingActions(set as Set<State>, get),
  reset: () => resetStore(initState, set),
});

/** How far the member has come with onboarding, and what the home tab opens after it. */
export const useOnboardingStore = ofMember(
  'onboardingStore',
  createStore(onboardingStore, {
    persist: { name: 'OnboardingStorage', partialize: ({ stepOnboarding }) => ({ stepOnboarding }) },
  }),
);
