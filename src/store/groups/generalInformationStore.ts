import { groupsApi } from '../../api/groupsApi';
import type {
  CommunityLanguageRecord,
  GroupId,
  PrivacyImpactRecord,
  PrivacyPreviewRecord,
} from '../../api/groupTypes';
import type { GroupPrivacyType } from '../../config/groupPrivacy';
import { TrackingEvent } from '../../utils/tracking/events';
import { TrackingEventLocation } from '../../utils/tracking/eventValues';
import { trackEvent } from '../../utils/tracking/trackEvent';
import { carryOut } from '../carryOut';
import { createStore, type Get, putInto, resetStore, type Set } from '../createStore';
import { latestRequest } from '../latestRequest';
import { listOf } from '../listOf';
import { showToastError } from '../modalStore';
import { ofMember } from '../ofMember';
import { useCommunitiesStore } from './communitiesStore';
import { useGroupDetailStore } from './groupDetailStore';
import { reloadJoined, reloadManaged } from './reloadJoined';
import { type Place, reloadPlace } from './reloadPlace';
import { useYourPins } from './yourPinsStore';

const initialState = {
  /** By `previewKey`: the privacies that a group may have, and what each means. */
  previewPrivacy: {} as Record<string, PrivacyPreviewRecord>,
  /** By `previewKey`: those whose last load has failed. */
  failedPreviews: {} as Record<string, true>,
  /** Pictures that are being changed, by `pictureKey`. */
  savingPictures: {} as Record<string, boolean>,
  /** In which communities may write. */
  languages: undefined as CommunityLanguageRecord[] | undefined,
};

/** Whose privacy is asked for: a group's own, or that of a new one inside it. */
export type PrivacyOf = 'itself' | 'create';
export const previewKey = (groupId: GroupId, of: PrivacyOf = 'itself') =>
  of === 'create' ? `create ${groupId}` : groupId;
/** A group's avatar or cover. */
export const pictureKey = (groupId: GroupId, fieldName: string) => `${groupId} ${fieldName}`;

/** What administrators change of a community or group. */
export interface GroupInfoChanges {
  name?: string;
  /** None clears it. */
  description?: string | null;
  categories?: string[];
  privacy?: GroupPrivacyType;
  oldPrivacy?: GroupPrivacyType;
  [picture: string]: unknown;
}

type State = typeof initialState;
interface GeneralInformationStore extends State {
  actions: ReturnType<typeof generalInformationActions>;
  reset: () => void;
}

const generalInformationActions = (set: Set<State>, get: Get<State>) => {
  const put = putInto(set);
  const { send, drop } = latestRequest();
  return {
    getPreviewPrivacy: async (groupId: GroupId, of?: PrivacyOf) => {
      const key = previewKey(groupId, of);
      set((state) => {
        delete state.failedPreviews[key];
      }, 'getPreviewPrivacy');
      await send({
        key,
        hasTexts: true,
        ask: () => groupsApi.getPreviewPrivacy(groupId, of && { type: of }),
        take: ({ data }) =>
          set((state) => {
            state.previewPrivacy[key] = data ?? {};
          }, 'getPreviewPrivacySuccess'),
        fail: (failure) => {
          set((state) => {
            state.failedPreviews[key] = true;
          }, 'getPreviewPrivacyFailed');
          showToastError(failure);
        },
      });
    },
    clearPreviewPrivacy: (groupId: GroupId, of?: PrivacyOf) => {
      const key = previewKey(groupId, of);
      drop(key);
      set((state) => {
        delete state.previewPrivacy[key];
        delete state.failedPreviews[key];
      }, 'clearPreviewPrivacy');
    },

    /** Asks what a new privacy would do beside itself. Resolves with nothing when that can't be known. */
    previewPrivacyBeforeSave: async (groupId: GroupId, privacy: GroupPrivacyType) => {
      let impact: PrivacyImpactRecord | undefined;
      if (privacy === 'OPEN') return {};
      await carryOut({
        ask: () => groupsApi.previewPrivacyBeforeSave({ groupId, data: { privacy } }),
        take: ({ data }) => void (impact = data ?? {}),
        isQuiet: true,
      });
      return impact;
    },

    /** Saves what an administrator has changed. Resolves with whether the service has taken it. */
    editGroupDetail: (place: Place, changes: GroupInfoChanges) =>
      carryOut({
        ask: () => groupsApi.editGroupDetail(place.groupId, changes),
        take: async ({ data }) => {
          if (place.type === 'community') {
            await useCommunitiesStore.getState().actions.getCommunity(place.communityId);
          } else if (data?.group) {
            useGroupDetailStore.getState().actions.setGroupDetail(data);
          }
          reloadJoined(); // these lists show names and pictures of their own
          reloadManaged();
          const { yourPins, actions } = useYourPins.getState();
          if (yourPins.ids.includes(place.communityId)) void actions.getPinsCommunity(true);
          const { oldPrivacy = '', privacy = '' } = changes;
          trackEvent({
            event: TrackingEvent.GROUP_PROFILE_UPDATED,
            properties: {
              from: place.type,
              location: TrackingEventLocation.MODERATION_TOOL,
              old_privacy: oldPrivacy,
              new_privacy: privacy,
            },
          });
        },
        fail: () => void reloadPlace(place), // only the answer may be lost
      }),
    setSavingPicture: (key: string, isSaving: boolean) =>
      set((state) => {
        state.savingPictures[key] = isSaving;
      }, 'setSavingPicture'),

    /** Loads them once. */
    getCommunityLanguages: () =>
      get().languages
        ? Promise.resolve()
        : send({
            key: 'languages',
            ask: groupsApi.getCommunityLanguages,
            take: ({ data }) => put({ languages: listOf(data) }, 'getCommunityLanguages Success'),
            fail: showToastError,
          }),
  };
};

const generalInformationStore = (
  set: Set<GeneralInformationStore>,
  get: Get<GeneralInformationStore>,
): GeneralInformationStore => ({
  ...initialState,
  actions: generalInformationActions(set as Set<State>, get),
  reset: () => resetStore(initialState, set),
});

/** What a community or group says of itself. */
export const useGeneralInformation = ofMember(
  'generalInformationStore',
  createStore(generalInformationStore),
);
