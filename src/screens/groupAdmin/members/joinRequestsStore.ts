import { groupsApi } from '../../../api/groupsApi';
import type { GroupId } from '../../../api/groupTypes';
import type { JoinRequestRecord } from '../../../api/membershipTypes';
import { AppConfig } from '../../../config/appConfig';
import { t } from '../../../locales/i18n';
import { carryOut } from '../../../store/carryOut';
import { createStore, type Get, resetStore, type Set } from '../../../store/createStore';
import { JoinRequestResultCode, MemberRequestStatus } from '../../../store/groups/joinRequestCodes';
import { emptyRecords, mergeItems, type RecordList } from '../../../store/groups/recordList';
import { type Place, reloadPlace } from '../../../store/groups/reloadPlace';
import { showToast, useModalStore } from '../../../store/modalStore';
import { ofMember } from '../../../store/ofMember';
import { pagedList, type Refresh } from '../../../store/pagedList';
import { showFailure } from '../../../store/showFailure';
import { codeOf } from '../../../utils/codeOf';
import { own } from '../../../utils/own';
import { TrackingEvent } from '../../../utils/tracking/events';
import { trackEvent } from '../../../utils/tracking/trackEvent';
import { groupSlots, type OfGroups } from '../groupSlots';

/** Milliseconds: how long a refusal of all can be taken back, and when it goes out. */
export const undoTime = 5000;
export const declineDelay = 5500;

interface Request extends JoinRequestRecord {
  /** Somebody else was faster: what the service says of it, in place of the buttons. */
  noticeMessage?: string;
}
export interface RequestList extends RecordList<Request> {
  /** All that wait, not only those on this device. */
  total: number;
}

export const emptyRequests: RequestList = { ...emptyRecords<Request>(), total: 0 };

/** Somebody else has answered it, or it was withdrawn. */
const settled: unknown[] = [
  JoinRequestResultCode.CANCELED,
  JoinRequestResultCode.APPROVED,
  JoinRequestResultCode.DECLINED,
];

/** What was answered as a whole: the list is gone from the screen, and comes back if it has to. */
interface Held {
  list: RequestList;
  timer?: ReturnType<typeof setTimeout>;
}

const joinRequestsActions = (
  set: Set<OfGroups<RequestList>>,
  get: Get<OfGroups<RequestList>>,
  away: Map<GroupId, Held>,
) => {
  const pages = pagedList();
  const { read, write } = groupSlots(set, get, emptyRequests);

  const takeAway = (groupId: GroupId) => {
    const held: Held = { list: read(groupId) };
    pages.drop(groupId);
    away.set(groupId, held);
    write(groupId, { ...emptyRequests, hasNextPage: false }, 'takeAwayRequests');
    return held;
  };
  const bringBack = (groupId: GroupId) => {
    const held = away.get(groupId);
    if (!held) return;
    clearTimeout(held.timer);
    away.delete(groupId);
    // A page that was on its way when they went will not come any more.
    write(groupId, { ...held.list, loading: false, refreshing: false }, 'bringBackRequests');
  };
  const track = ({ communityId, groupId }: Place) =>
    trackEvent({
      event: TrackingEvent.JOIN_REQUEST_APPROVED,
      properties: { com_id: communityId, group_id: groupId },
    });

  const getRequests = (groupId: GroupId, isRefresh: Refresh = false) => {
    // Those that are about to be answered would only come back.
    if (away.has(groupId)) return Promise.resolve();
    let total = 0;
    return pages.load<RequestList, JoinRequestRecord>({
      key: groupId,
      isRefresh,
      read: () => read(groupId),
      write: (changes, step) => write(groupId, changes, `getRequests${step}`),
      ask: async ({ offset }) => {
        // Those who were answered elsewhere are still shown, but wait no more.
        const { ids, items } = read(groupId);
        const waiting = ids.slice(0, offset).filter((id) => !items[id]?.noticeMessage);
        const query = {
          offset: waiting.length,
          limit: AppConfig.recordsPerPage,
          key: MemberRequestStatus.WAITING,
        };
        const { data, meta } = await groupsApi.getGroupMemberRequests(groupId, query);
        total = meta?.total ?? 0;
        return { list: data, meta };
      },
      keep: (requests, isFirst) =>
        write(groupId, { total, items: mergeItems(read(groupId).items, requests, isFirst) }, 'getRequests'),
      onFail: showFailure,
    });
  };

  const answerAll = async (
    groupId: GroupId,
    ask: typeof groupsApi.approveAllGroupMemberRequests,
    take?: () => void,
  ) => {
    const isDone = await carryOut({
      ask: () => ask(groupId),
      take,
      fail: () => {
        bringBack(groupId);
        void getRequests(groupId, 'unasked'); // only the answer may be lost
      },
    });
    if (isDone) away.delete(groupId);
  };

  return {
    getRequests,

    /** Lets somebody in, or not. */
    answerRequest: (place: Place, requestId: string, isApproved: boolean) => {
      const { groupId } = place;
      const send = isApproved
        ? groupsApi.approveSingleGroupMemberRequest
        : groupsApi.declineSingleGroupMemberRequest;
      return carryOut({
        ask: () => send(groupId, requestId),
        take: () => {
          const { ids, total } = read(groupId);
          const others = ids.filter((id) => id !== requestId);
          write(groupId, { ids: others, total: Math.max(total - 1, 0) }, 'answerRequest');
          if (!isApproved) return;
          void reloadPlace(place);
          track(place);
        },
        fail: (failure) => {
          const { items } = read(groupId);
          const request = own(items, requestId);
          if (!request || !settled.includes(codeOf(failure))) return false;
          const { message } = (failure as { meta?: { message?: string } }).meta ?? {};
          const noticeMessage = message ?? t('common:text_error_message');
          write(groupId, { items: { ...items, [requestId]: { ...request, noticeMessage } } }, 'editRequest');
          return true;
        },
      });
    },

    approveAll: (place: Place) => {
      takeAway(place.groupId);
      return answerAll(place.groupId, groupsApi.approveAllGroupMemberRequests, () => {
        void reloadPlace(place);
        track(place);
      });
    },

    /** Goes out a moment later, wherever the member is by then, unless it is taken back. */
    declineAll: ({ groupId }: Place) => {
      const held = takeAway(groupId);
      held.timer = setTimeout(
        () => void answerAll(groupId, groupsApi.declineAllGroupMemberRequests),
        declineDelay,
      );
      showToast({
        content: t('groups:text_declining_all').replace('{0}', String(held.list.total)),
        buttonText: 'common:text_undo',
        duration: undoTime,
        shouldShowCloseIcon: true,
        onButtonPress: () => {
          useModalStore.getState().actions.clearToast();
          bringBack(groupId);
        },
      });
    },
  };
};

interface JoinRequestsStore extends OfGroups<RequestList> {
  actions: ReturnType<typeof joinRequestsActions>;
  reset: () => void;
}

const joinRequestsStore = (set: Set<JoinRequestsStore>, get: Get<JoinRequestsStore>): JoinRequestsStore => {
  const away = new Map<GroupId, Held>();
  return {
    groups: {},
    actions: joinRequestsActions(set as Set<OfGroups<RequestList>>, get, away),
    reset: () => {
      // A refusal that waits goes with its member: another one may not send it.
      for (const { timer } of away.values()) clearTimeout(timer);
      away.clear();
      resetStore({ groups: {} }, set);
    },
  };
};

/** Who waits to be let into a community or group. */
export const useJoinRequestsStore = ofMember('joinRequestsStore', createStore(joinRequestsStore));
