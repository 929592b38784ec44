import { groupsApi } from '../../api/groupsApi';
import type { CommunityRecord } from '../../api/groupTypes';
import { sameMember } from '../../api/memberSession';
import type { GroupPrivacyType } from '../../config/groupPrivacy';
import { INTEREST } from '../../config/sharedConstants/interest';
import { isRefusal } from '../../utils/isRefusal';
import { TrackingEvent } from '../../utils/tracking/events';
import { trackEvent } from '../../utils/tracking/trackEvent';
import { onServiceLanguage } from '../appStore';
import { createStore, type Get, putInto, resetStore, type Set } from '../createStore';
import { latestRequest } from '../latestRequest';
import { showToastError } from '../modalStore';
import { ofMember } from '../ofMember';
import { openings } from '../openings';
import { showFailure } from '../showFailure';
import { bringUpToDate, isMadeBy, lookForMade, type UnansweredTries, withTry } from './unansweredTries';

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
  unanswered: undefined as UnansweredTries | undefined,
};

async function findFounded(tries: UnansweredTries) {
  const { data } = await groupsApi.getOwnedCommunities({ includeAllProfiles: false });
  for (const { id, name } of data?.owned ?? []) {
    if (!tries.names.includes(name)) continue;
    const { data: community } = await groupsApi.getCommunityDetail(id); // the list may not say how old it is
    if (community && isMadeBy(tries, community)) return community;
  }
  return undefined;
}

type State = typeof initialState;
interface CreateCommunityStore extends State {
  actions: ReturnType<typeof createCommunityActions>;
  reset: () => void;
}

const createCommunityActions = (set: Set<State>, get: Get<State>) => {
  const put = putInto(set);
  const names = latestRequest();
  const configs = latestRequest();
  const form = openings();
  /** For the next one. What can be chosen stays, since other screens show it too. */
  const clearForm = () => {
    form.close();
    put({ ...initialState, categories: get().categories }, 'clearForm');
  };
  /** In another language the categories have other names. What was chosen stays chosen. */
  const rename = () =>
    names.send({
      ask: groupsApi.getCommunityConfig,
      take: ({ data }) => {
        const { categories = [] } = data as CommunityConfigRecord;
        const selectedCategories = get().selectedCategories.map(
          (chosen) => categories.find(({ key }) => key === chosen.key) ?? chosen,
        );
        put({ categories, selectedCategories }, 'renameCategories');
      },
      fail: () => {},
    });
  onServiceLanguage(() => {
    if (get().categories.length) void rename();
  });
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

    /**
     * Resolves with the answer, whose `data` is the new community, or with nothing. Its form is empty then; onboarding
     * goes on with it.
     */
    createCommunity: async (fromOnboarding = false) => {
      const { communityName, selectedPrivacy: privacy, description, selectedCategories, unanswered } = get();
      const categories = selectedCategories.map(({ key }) => key);
      const community = { name: communityName.value ?? '', privacy, description, categories };
      const tries = withTry(unanswered, community.name);
      const isSame = sameMember();
      const isOpen = form.current();
      try {
        const founded = unanswered && (await findFounded(unanswered));
        const answer = founded
          ? { data: await bringUpToDate(founded.groupId, founded, community) }
          : await groupsApi.createCommunity(community);
        if (!isSame()) return undefined;
        trackEvent({
          event: TrackingEvent.COMMUNITY_CREATED,
          properties: {
            com_id: answer.data?.id,
            privacy,
            category: categories,
            location: fromOnboarding ? 'onboarding' : 'communities',
          },
        });
        if (answer.data && !fromOnboarding && isOpen()) clearForm();
        return answer as { data?: CommunityRecord; meta?: { message?: string } };
      } catch (failure) {
        if (!isSame()) return undefined;
        if (isOpen() && !isRefusal(failure)) put({ unanswered: tries }, 'createCommunity Failed');
        showFailure(failure);
        return undefined;
      }
    },
    clearForm,
    quitForm: () => {
      lookForMade(get().unanswered);
      clearForm();
    },

    /** Loads what a community can be about. Where nobody has chosen yet, it chooses technology, or nothing. */
    getCommunityConfig: async (
      selectDefaultCategory = true,
      report: (failure: unknown) => void = showToastError,
    ) => {
      let config: CommunityConfigRecord | undefined;
      await configs.send({
        ask: groupsApi.getCommunityConfig,
        take: ({ data }) => {
          const { categories } = (data ?? {}) as Partial<CommunityConfigRecord>;
          if (selectDefaultCategory && !categories) throw new Error('no categories');
          const standard = categories?.find(({ key }) => key === INTEREST.TECHNOLOGY);
          const selectedCategories = selectDefaultCategory && standard ? [standard] : [];
          put(
            { categories: categories ?? [], ...(!get().isChangedCategory && { selectedCategories }) },
            'getCommunityConfig Success',
          );
          config = data as CommunityConfigRecord | undefined;
        },
        fail: report,
      });
      return config;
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
