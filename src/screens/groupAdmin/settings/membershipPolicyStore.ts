import { groupsApi } from '../../../api/groupsApi';
import type {
  GroupId,
  GroupRecord,
  MembershipPolicy,
  MembershipSettingsRecord,
} from '../../../api/groupTypes';
import type { GroupPrivacyType } from '../../../config/groupPrivacy';
import { carryOut } from '../../../store/carryOut';
import { createStore, resetStore, type Set } from '../../../store/createStore';
import { type Place, reloadPlace } from '../../../store/groups/reloadPlace';
import { latestRequest } from '../../../store/latestRequest';
import { ofMember } from '../../../store/ofMember';
import { showFailure } from '../../../store/showFailure';
import { TrackingEvent } from '../../../utils/tracking/events';
import {
  TrackingEventLocation,
  TrackingEventMembershipPolicySetting,
} from '../../../utils/tracking/eventValues';
import { trackEvent } from '../../../utils/tracking/trackEvent';

const initialState = {
  /** By group. Nothing can be changed before it is there. */
  data: {} as Record<GroupId, MembershipSettingsRecord>,
  /** Why the last load has failed. */
  failures: {} as Record<GroupId, unknown>,
};

const { ANYONE, INVITED_PEOPLE } = TrackingEventMembershipPolicySetting;

/** One event for each setting that was changed. */
export function trackingEventMembershipPolicySetting(
  { isInvitedOnly, isJoinApproval, isHiddenMembers }: Partial<MembershipPolicy>,
  privacy?: GroupPrivacyType,
) {
  const from = 'community'; // also of groups: the statistics know no other
  if (isInvitedOnly !== undefined) {
    const values = isInvitedOnly ? [ANYONE, INVITED_PEOPLE] : [INVITED_PEOPLE, ANYONE];
    trackEvent({
      event: TrackingEvent.MEMBERSHIP_POLICY_SETTING,
      properties: { from, old_value: values[0], new_value: values[1], privacy },
    });
  }
  if (isJoinApproval !== undefined) {
    trackEvent({
      event: TrackingEvent.MEMBERSHIP_APPROVAL_SETTING,
      properties: { from, state: isJoinApproval, privacy },
    });
  }
  if (isHiddenMembers !== undefined) {
    const position = TrackingEventLocation.MODERATION_TOOL;
    trackEvent({
      event: TrackingEvent.MEMBERLIST_SHOWED,
      properties: { state: !isHiddenMembers, position, privacy },
    });
  }
}

type State = typeof initialState;
interface MembershipPolicyStore extends State {
  actions: ReturnType<typeof membershipPolicyActions>;
  reset: () => void;
}

const membershipPolicyActions = (set: Set<State>) => {
  const { send, drop } = latestRequest();
  const keep = (groupId: GroupId, record: MembershipSettingsRecord, label: string) =>
    set((state) => {
      state.data[groupId] = record;
      delete state.failures[groupId];
    }, label);
  const getSettings = (groupId: GroupId, isAsked = true) =>
    send({
      key: groupId,
      hasTexts: true,
      ask: () => groupsApi.getSettings(groupId),
      take: ({ data }) => keep(groupId, data, 'getSettings success'),
      fail: (failure) => {
        set((state) => {
          state.failures[groupId] = failure;
        }, 'getSettings failed');
        if (isAsked) showFailure(failure);
      },
    });
  return {
    getSettings,

    /** Resolves with the groups inside that a change would reach too, or with nothing when that can't be known. */
    previewSettings: async (groupId: GroupId, settings: Partial<MembershipPolicy>) => {
      let reached: GroupRecord[] | undefined;
      await carryOut({
        ask: () => groupsApi.previewSettings({ groupId, settings }),
        take: ({ data }) => void (reached = data?.affectedInnerGroups ?? []),
        isQuiet: true,
      });
      return reached;
    },

    updateJoinSetting: (place: Place, settings: Partial<MembershipPolicy>, privacy?: GroupPrivacyType) =>
      carryOut({
        ask: () => groupsApi.updateGroupJoinSetting({ groupId: place.groupId, settings }),
        take: ({ data }) => {
          drop(place.groupId); // what was asked for before is older
          keep(place.groupId, data, 'updateSettings');
          trackingEventMembershipPolicySetting(settings, privacy);
          void reloadPlace(place);
        },
        fail: () => void getSettings(place.groupId, false), // only the answer may be lost
      }),

    forgetSettings: (groupId: GroupId) => {
      drop(groupId);
      set((state) => {
        delete state.data[groupId];
        delete state.failures[groupId];
      }, 'forgetSettings');
    },
  };
};

const membershipPolicyStore = (set: Set<MembershipPolicyStore>): MembershipPolicyStore => ({
  ...initialState,
  actions: membershipPolicyActions(set as Set<State>),
  reset: () => resetStore(initialState, set),
});

/** Who may join a group and who sees its members, as its administrators set it. */
export const useMembershipPolicySettings = ofMember(
  'useMembershipPolicySettings',
  createStore(membershipPolicyStore),
);
