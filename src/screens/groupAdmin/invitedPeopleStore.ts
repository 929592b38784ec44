import { groupsApi } from '../../api/groupsApi';
import type { GroupId } from '../../api/groupTypes';
import type { InvitationRecord } from '../../api/membershipTypes';
import { AppConfig } from '../../config/appConfig';
import { ResponseCode } from '../../config/responseCode';
import { carryOut } from '../../store/carryOut';
import { createStore, type Get, resetStore, type Set } from '../../store/createStore';
import { emptyRecords, mergeItems, type RecordList } from '../../store/groups/recordList';
import type { Place } from '../../store/groups/reloadPlace';
import { ofMember } from '../../store/ofMember';
import { pagedList } from '../../store/pagedList';
import { showFailure } from '../../store/showFailure';
import { TrackingEvent } from '../../utils/tracking/events';
import { TrackingEventRole } from '../../utils/tracking/eventValues';
import { trackEvent } from '../../utils/tracking/trackEvent';
import { groupSlots, type OfGroups } from './groupSlots';

type Invited = RecordList<InvitationRecord>;
export const emptyInvited: Invited = emptyRecords<InvitationRecord>();

const invitedPeopleActions = (set: Set<OfGroups<Invited>>, get: Get<OfGroups<Invited>>) => {
  const pages = pagedList();
  const { read, write } = groupSlots(set, get, emptyInvited);
  const getInvitations = (groupId: GroupId, isRefresh = false) =>
    pages.load<Invited, InvitationRecord>({
      key: groupId,
      isRefresh,
      read: () => read(groupId),
      write: (changes, step) => write(groupId, changes, `getInvitations${step}`),
      ask: async ({ after }) => {
        const query = { limit: AppConfig.recordsPerPage, cursor: after ?? undefined };
        const { data, meta } = await groupsApi.getInvitations(groupId, query);
        const next = meta?.cursors?.next ?? null;
        return { list: data, meta: { hasNextPage: next !== null, endCursor: next } };
      },
      keep: (invitations, isFirst) =>
        write(groupId, { items: mergeItems(read(groupId).items, invitations, isFirst) }, 'getInvitations'),
      onFail: showFailure,
    });
  return {
    getInvitations,
    cancelInvitation: ({ communityId, groupId }: Place, invitationId: string) =>
      carryOut({
        ask: () => groupsApi.cancelInvitation(invitationId),
        settled: [ResponseCode.Group.INVITATION_IS_ALREADY_CANCELLED],
        reload: () => void getInvitations(groupId, true),
        take: () => {
          const ids = read(groupId).ids.filter((id) => id !== invitationId);
          write(groupId, { ids }, 'cancelInvitation');
          const properties = {
            com_id: communityId,
            group_id: groupId,
            group_set_id: '',
            role_action: TrackingEventRole.GROUP_ADMIN,
          };
          trackEvent({ event: TrackingEvent.INVITATION_CANCELED, properties });
        },
      }),
  };
};

interface InvitedPeopleStore extends OfGroups<Invited> {
  actions: ReturnType<typeof invitedPeopleActions>;
  reset: () => void;
}

const invitedPeopleStore = (
  set: Set<InvitedPeopleStore>,
  get: Get<InvitedPeopleStore>,
): InvitedPeopleStore => ({
  groups: {},
  actions: invitedPeopleActions(set as Set<OfGroups<Invited>>, get),
  reset: () => resetStore({ groups: {} }, set),
});

/** Who was invited to a community or group and has not answered yet. */
export const useInvitedPeopleStore = ofMember('invitedPeopleStore', createStore(invitedPeopleStore));
