import { groupsApi } from '../../api/groupsApi';
import type { CommunityId, CommunityInfosRecord, GroupId, GroupRecord } from '../../api/groupTypes';
import { sameMember } from '../../api/memberSession';
import type { GroupPrivacyType } from '../../config/groupPrivacy';
import { isRefusal } from '../../utils/isRefusal';
import { own } from '../../utils/own';
import { TrackingEvent } from '../../utils/tracking/events';
import { TrackingEventLocation } from '../../utils/tracking/eventValues';
import { trackEvent } from '../../utils/tracking/trackEvent';
import { createStore, type Get, putInto, resetStore, type Set } from '../createStore';
import { showToastError } from '../modalStore';
import { ofMember } from '../ofMember';
import { formOf, openings } from '../openings';
import { showFailure } from '../showFailure';
import { previewKey, useGeneralInformation } from './generalInformationStore';
import { privacyOf } from './privacyOf';
import { bringUpToDate, isMadeBy, lookForMade, type UnansweredTries, withTry } from './unansweredTries';

const emptyForm = {
  groupName: { value: undefined, error: '' } as { value?: string; error?: string },
  /** None until the service has said which ones there can be. */
  selectedPrivacy: undefined as GroupPrivacyType | undefined,
  description: '',
  isChangedPrivacy: false,
  unanswered: undefined as UnansweredTries | undefined,
};
const initialState = {
  ...emptyForm,
  /** How many groups a community has, and how many it may have. */
  infos: {} as Record<CommunityId, CommunityInfosRecord>,
};

interface NewGroup {
  communityId: CommunityId;
  /** Of the outer group; of a community, its root group. */
  groupId: GroupId;
  type: 'community' | 'group';
  /** Of the outer group. */
  privacy?: string;
}

type State = typeof initialState;
interface CreateInnerGroupStore extends State {
  actions: ReturnType<typeof createInnerGroupActions>;
  reset: () => void;
}

async function findMade(communityId: CommunityId, parentId: GroupId, tries: UnansweredTries) {
  for (const key of new Set(tries.names)) {
    const { data } = await groupsApi.getDiscoverGroupsV2BySearch(communityId, { key, listBy: 'flat' });
    for (const { id, name } of data ?? []) {
      if (name !== key) continue;
      const { group } = (await groupsApi.getGroupDetail(id)).data; // the list may not say how old it is
      if (group.parentId === parentId && isMadeBy(tries, group)) return group;
    }
  }
  return undefined;
}

const createInnerGroupActions = (set: Set<State>, get: Get<State>) => {
  const put = putInto(set);
  const form = openings();
  /** For the next one. The limits stay: the page beneath the form shows them. */
  const clearForm = () => {
    form.close();
    put(emptyForm, 'clearForm');
  };
  return {
    setValueGroupName: (value: string) =>
      put({ groupName: { ...get().groupName, value } }, 'setValueGroupName'),
    setErrorGroupName: (error?: string) =>
      put({ groupName: { ...get().groupName, error } }, 'setErrorGroupName'),
    setSelectedPrivacy: (selectedPrivacy: GroupPrivacyType) => put({ selectedPrivacy }, 'setSelectedPrivacy'),
    setDescription: (description: string) => put({ description }, 'setDescription'),
    setIsChangedPrivacy: (isChangedPrivacy: boolean) => put({ isChangedPrivacy }, 'setIsChangedPrivacy'),

    getCommunityInfos: async (communityId: CommunityId) => {
      const isSame = sameMember();
      try {
        const { data } = await groupsApi.getCommunityInfos(communityId);
        if (!isSame()) return;
        set((state) => {
          state.infos[communityId] = data;
        }, 'getCommunityInfos success');
      } catch (failure) {
        if (isSame()) showToastError(failure);
      }
    },

    /** Asks what a group inside another can be, and proposes that it be closed. */
    getPreviewPrivacy: async (outerId: GroupId) => {
      put({ selectedPrivacy: undefined }, 'getPreviewPrivacy');
      await useGeneralInformation.getState().actions.getPreviewPrivacy(outerId, 'create');
      const { previewPrivacy } = useGeneralInformation.getState();
      const offered = own(previewPrivacy, previewKey(outerId, 'create'))?.valid ?? [];
      const privacies = offered.map(({ key }) => privacyOf(key));
      const selectedPrivacy = privacies.find((privacy) => privacy === 'CLOSED') ?? privacies[0];
      if (!get().selectedPrivacy) put({ selectedPrivacy }, 'getPreviewPrivacySuccess');
    },

    /** Resolves with the answer, whose `data` is the new group, or with nothing. Its form is empty then. */
    createInnerGroup: async ({ communityId, groupId, type, privacy: outerPrivacy }: NewGroup) => {
      const { groupName, selectedPrivacy: privacy, description, unanswered } = get();
      const group = { name: groupName.value ?? '', privacy, description };
      const tries = withTry(unanswered, group.name);
      const isSame = sameMember();
      const isOpen = form.current();
      put({ unanswered: tries }, 'createInnerGroup');
      try {
        const made = unanswered && (await findMade(communityId, groupId, unanswered));
        const answer = made
          ? { data: await bringUpToDate(made.id, made, group) }
          : await groupsApi.createInnerGroup({ communityId, parentId: groupId, ...group });
        if (!isSame()) return undefined;
        trackEvent({
          event: TrackingEvent.GROUP_CREATED,
          properties: {
            com_id: communityId,
            group_id: answer.data.id,
            group_level: answer.data.level,
            privacy,
            outer_group_privacy: outerPrivacy,
            location: TrackingEventLocation[type === 'community' ? 'COMMUNITY_PROFILE' : 'GROUP_PROFILE'],
          },
        });
        if (isOpen()) clearForm();
        return answer as { data: GroupRecord; meta?: { message?: string } };
      } catch (failure) {
        if (!isSame()) return undefined;
        if (isOpen() && isRefusal(failure)) put({ unanswered }, 'createInnerGroup Failed');
        showFailure(failure);
        return undefined;
      }
    },
    clearForm,
    quitForm: () => {
      lookForMade(get().unanswered);
      clearForm();
    },
    /** For a form about another place. What it returns takes up this one again. */
    layAside: () => {
      const held = formOf(get(), emptyForm);
      return form.layAside(() => put(held, 'takeUp'));
    },
  };
};

const createInnerGroupStore = (
  set: Set<CreateInnerGroupStore>,
  get: Get<CreateInnerGroupStore>,
): CreateInnerGroupStore => ({
  ...initialState,
  actions: createInnerGroupActions(set as Set<State>, get),
  reset: () => resetStore(initialState, set),
});

/** The form for a group inside a community or group, and how many of them there may be. */
export const useCreateInnerGroup = ofMember('useCreateInnerGroup', createStore(createInnerGroupStore));
