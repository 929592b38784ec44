import { groupsApi } from '../../api/groupsApi';
import type { GroupPrivacyType } from '../../config/groupPrivacy';
import { INTEREST } from '../../config/sharedConstants/interest';
import { TrackingEvent } from '../../utils/tracking/events';
import { trackEvent } from '../../utils/tracking/trackEvent';
import { createStore, type Get, putInto, resetStore, type Set } from '../createStore';
import { showToastError } from '../modalStore';
import { ofMember } from '../ofMember';
import { showFailure } from '../showFailure';

export interface CommunityCategoryRecord {
  /** One of `INTEREST`. */
  key: string;
  label: string;
}

export interface CommunityConfigRecord {
  categories?: CommunityCategoryRecord[];
  totalOwnedCommunities: number;
  limitOwnedCommunities: number;
}

const initialState = {
  communityName: { value: undefined, error: '' } as { value?: string; error?: string },
  selectedPrivacy: 'OPEN' as GroupPrivacyType,
  description: '',
  /** A form that was changed asks before it closes. */
  isChangedPrivacy: false,
  isChangedCategory: false,
  categories: [] as CommunityCategoryRecord[],
  selectedCategories: [] as CommunityCategoryRecord[],
};

type State = typeof initialState;
interface CreateCommunityStore extends State {
  actions: ReturnType<typeof createCommunityActions>;
  reset: () => void;
}

const createCommunityActions = (set: Set<State>, get: Get<State>) => {
  const put = putInto(set);
  return {
    setValueCommunityName: (value: string) =>
      put({ communityName: { ...get().communityName, value } }, 'setValueCommunityName'),
    setErrorCommunityName: (error?: string) =>
      put({ communityName: { ...get().communityName, error } }, 'setErrorCommunityName'),
    setSelectedPrivacy: (selectedPrivacy: GroupPrivacyType) => put({ selectedPrivacy }, 'setSelectedPrivacy'),
    setSelectedCategory: (selectedCategories: CommunityCategoryRecord[]) =>
      put({ selectedCategories }, 'setSelectedCategory'),
    removeSelectedCategory: ({ key }: CommunityCategoryRecord) => {
      const selectedCategories = get().selectedCategories.filter((category) => category.key !== key);
      put({ selectedCategories }, 'removeSelectedCategory');
    },
    setDescription: (description: string) => put({ description }, 'setDescription'),
    setIsChangedPrivacy: (isChangedPrivacy: boolean) => put({ isChangedPrivacy }, 'setIsChangedPrivacy'),
    setIsChangedCategory: (isChangedCategory: boolean) => put({ isChangedCategory }, 'setIsChangedCategory'),

    /** Resolves with the answer, whose `data` is the new community, or with nothing. */
    createCommunity: async (fromOnboarding = false) => {
      const { communityName, selectedPrivacy: privacy, description, selectedCategories } = get();
      const categories = selectedCategories.map(({ key }) => key);
      try {
        const answer = await groupsApi.createCommunity({
          name: communityName.value,
          privacy,
          description,
          categories,
        });
        const data = answer.data as { id: string } | undefined;
        trackEvent({
          event: TrackingEvent.COMMUNITY_CREATED,
          properties: {
            com_id: data?.id,
            privacy,
            category: categories,
            location: fromOnboarding ? 'onboarding' : 'communities',
          },
        });
        return { ...answer, data };
      } catch (failure) {
        showToastError(failure);
        return undefined;
      }
    },

    /** Loads what a community can be about. It takes back what was chosen, or chooses technology. */
    getCommunityConfig: async (
      selectDefaultCategory = true,
      report: (failure: unknown) => void = showToastError,
    ) => {
      try {
        const data = (await groupsApi.getCommunityConfig()).data as CommunityConfigRecord | undefined;
        const { categories } = data ?? {};
        if (selectDefaultCategory && !categories) throw new Error('no categories');
        const standard = categories?.find(({ key }) => key === INTEREST.TECHNOLOGY);
        put(
          {
            categories: categories ?? [],
            selectedCategories: selectDefaultCategory && standard ? [standard] : [],
          },
          'getCommunityConfig Success',
        );
        return data;
      } catch (failure) {
        report(failure);
        return undefined;
      }
    },

    getOwnedCommunities: async () => {
      try {
        return (await groupsApi.getOwnedCommunities({ includeAllProfiles: true })).data;
      } catch (failure) {
        showFailure(failure);
        return undefined;
      }
    },
  };
};

const createCommunityStore = (
  set: Set<CreateCommunityStore>,
  get: Get<CreateCommunityStore>,
): CreateCommunityStore => ({
  ...initialState,
  actions: createCommunityActions(set as Set<State>, get),
  reset: () => resetStore(initialState, set),
});

/** The form that founds a community. */
export const useCreateCommunity = ofMember('useCreateCommunity', createStore(createCommunityStore));
