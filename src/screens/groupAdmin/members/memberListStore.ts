import { groupsApi } from '../../../api/groupsApi';
import type { GroupId } from '../../../api/groupTypes';
import type {
  MemberListStanding,
  MemberRecord,
  MemberSectionRecord,
  MemberSectionsRecord,
} from '../../../api/membershipTypes';
import { AppConfig } from '../../../config/appConfig';
import { ResponseCode } from '../../../config/responseCode';
import { carryOut } from '../../../store/carryOut';
import { createStore, type Get, resetStore, type Set } from '../../../store/createStore';
import { mergeItems } from '../../../store/groups/recordList';
import { type Place, reloadPlace } from '../../../store/groups/reloadPlace';
import { useMyPermissionsStore } from '../../../store/myPermissionsStore';
import { ofMember } from '../../../store/ofMember';
import { emptyList, type ListSlot, pagedList, type Refresh } from '../../../store/pagedList';
import { currentSession } from '../../../store/session/authController';
import { showFailure } from '../../../store/showFailure';
import { own } from '../../../utils/own';
import { TrackingEvent } from '../../../utils/tracking/events';
import { TrackingEventLocation, TrackingEventRole } from '../../../utils/tracking/eventValues';
import { trackEvent } from '../../../utils/tracking/trackEvent';
import { groupSlots, type OfGroups } from '../groupSlots';

export interface MemberSection {
  /** As the service calls it: "Group Admin" or "Member". */
  name: string;
  /** How many there are, not only those on this device. */
  userCount: number;
  ids: string[];
}

export interface MemberList extends ListSlot, MemberListStanding {
  sections: MemberSection[];
  items: Record<string, MemberRecord>;
  /** What was looked for last, and who was found. */
  search: ListSlot & { key: string };
}

export const emptyMembers: MemberList = {
  ...emptyList,
  sections: [],
  items: {},
  search: { ...emptyList, key: '' },
};

const isSection = (value: unknown): value is MemberSectionRecord =>
  Array.isArray((value as Partial<MemberSectionRecord> | undefined)?.data);
const sectionsOf = (answer: MemberSectionsRecord) => Object.values(answer).filter(isSection);

/** Administrators may be all there is to see: the others are counted, but hidden. */
function areOthersHidden({ groupAdmin, groupMember }: MemberSectionsRecord) {
  const hasAllAdmins = (groupAdmin?.data.length ?? 0) === (groupAdmin?.userCount ?? 0);
  return hasAllAdmins && groupMember?.data.length === 0 && groupMember.userCount > 0;
}

const merged = (held: MemberSection[], answer: MemberSectionsRecord) =>
  sectionsOf(answer).map(({ name, userCount, data }) => {
    const before = held.find((section) => section.name === name)?.ids ?? [];
    return { name, userCount, ids: [...new Set([...before, ...data.map(({ id }) => id)])] };
  });

const memberListActions = (set: Set<OfGroups<MemberList>>, get: Get<OfGroups<MemberList>>) => {
  const pages = pagedList();
  const { read, write } = groupSlots(set, get, emptyMembers);
  const change = (groupId: GroupId, userId: string, changes: Partial<MemberRecord>) => {
    const { items } = read(groupId);
    const member = own(items, userId);
    if (member) write(groupId, { items: { ...items, [userId]: { ...member, ...changes } } }, 'editMember');
  };

  const getMembers = (groupId: GroupId, isRefresh: Refresh = false) => {
    const answers: MemberSectionsRecord[] = [];
    return pages.load<MemberList, MemberRecord>({
      key: groupId,
      isRefresh,
      keepsLength: true,
      read: () => read(groupId),
      write: (changes, step) => write(groupId, changes, `getMembers${step}`),
      ask: async ({ offset }) => {
        const { data, meta } = await groupsApi.getGroupMembers(groupId, {
          limit: AppConfig.recordsPerPage,
          offset,
        });
        const sections = sectionsOf(data);
        if (!sections.length && !data.privacy) return undefined; // it tells neither who they are nor who may see them
        const hasNextPage = Boolean(meta?.hasNextPage) && !areOthersHidden(data);
        answers.push(data);
        return { list: sections.flatMap((section) => section.data), meta: { hasNextPage } };
      },
      keep: (members, isFirst) => {
        const { sections, items } = read(groupId);
        const { isHiddenMembers, isCommunityMember, isGroupMember, privacy } = answers.at(-1)!;
        write(
          groupId,
          {
            sections: answers.reduce(merged, isFirst ? [] : sections),
            items: mergeItems(items, members, false), // the search shows some of them too
            isHiddenMembers,
            isCommunityMember,
            isGroupMember,
            privacy,
          },
          'getMembers',
        );
      },
      onFail: showFailure,
    });
  };

  /** Looks for members, or asks for more of those found. */
  const searchMembers = (groupId: GroupId, key: string, isNext = false) => {
    const searched = `search ${groupId}`;
    const writeSearch = (changes: Partial<MemberList['search']>, label: string) =>
      write(groupId, { search: { ...read(groupId).search, ...changes } }, label);
    if (!isNext) writeSearch({ ...emptyList, key }, 'searchMembers');
    if (!key.trim()) {
      pages.drop(searched);
      return Promise.resolve();
    }
    return pages.load<MemberList['search'], MemberRecord>({
      key: searched,
      isRefresh: !isNext,
      read: () => read(groupId).search,
      write: (changes, step) => writeSearch(changes, `searchMembers${step}`),
      ask: async ({ offset }) => {
        const query = { key, offset, limit: AppConfig.recordsPerPage };
        const { data, meta } = await groupsApi.getGroupMembers(groupId, query);
        return { list: sectionsOf(data).flatMap((section) => section.data), meta };
      },
      keep: (members) =>
        write(groupId, { items: mergeItems(read(groupId).items, members, false) }, 'searchMembers'),
      onFail: showFailure,
    });
  };

  const removeMember = (place: Place, userId: string) =>
    carryOut({
      ask: () => groupsApi.removeGroupMembers(place.groupId, [userId]),
      settled: [ResponseCode.Group.NOT_MEMBER],
      take: () => {
        const { ids, sections, search } = read(place.groupId);
        const others = (list: string[]) => list.filter((id) => id !== userId);
        write(
          place.groupId,
          {
            ids: others(ids),
            sections: sections.map((section) =>
              section.ids.includes(userId)
                ? { ...section, userCount: section.userCount - 1, ids: others(section.ids) }
                : section,
            ),
            search: { ...search, ids: others(search.ids) },
          },
          'removeMember',
        );
        void reloadPlace(place);
        const location =
          place.type === 'community'
            ? TrackingEventLocation.COMMUNITY_PROFILE
            : TrackingEventLocation.GROUP_PROFILE;
        trackEvent({
          event: TrackingEvent.MEMBER_REMOVED,
          properties: { com_id: place.communityId, location },
        });
      },
    });

  /** Makes a member an administrator, or takes the role back. */
  const setAdmin = ({ type, communityId, groupId }: Place, userId: string, isAdmin: boolean) =>
    carryOut({
      ask: () => (isAdmin ? groupsApi.setGroupAdmin : groupsApi.removeGroupAdmin)(groupId, userId),
      fail: () => void getMembers(groupId, 'unasked'), // only the answer may be lost
      take: () => {
        change(groupId, userId, { isAdmin });
        void getMembers(groupId, 'unasked');
        // Who gives up the own role may do less from now on.
        if (userId === currentSession()?.userId) {
          void useMyPermissionsStore.getState().actions.getMyPermissions();
        }
        if (!isAdmin) return;
        trackEvent({
          event: TrackingEvent.ROLE_ASSIGNED,
          properties: { com_id: communityId, role_assigned: TrackingEventRole.GROUP_ADMIN, from: type },
        });
      },
    });

  return { getMembers, searchMembers, removeMember, setAdmin };
};

interface MemberListStore extends OfGroups<MemberList> {
  actions: ReturnType<typeof memberListActions>;
  reset: () => void;
}

const memberListStore = (set: Set<MemberListStore>, get: Get<MemberListStore>): MemberListStore => ({
  groups: {},
  actions: memberListActions(set as Set<OfGroups<MemberList>>, get),
  reset: () => resetStore({ groups: {} }, set),
});

/** Who is in a community or group, in sections, and who was found among them. */
export const useMemberListStore = ofMember('memberListStore', createStore(memberListStore));
