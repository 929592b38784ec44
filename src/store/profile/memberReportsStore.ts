import { groupsApi } from '../../api/groupsApi';
import type { ReportReasonRecord } from '../../api/userTypes';
import { carryOut } from '../carryOut';
import { createStore, putInto, resetStore, type Set } from '../createStore';
import { latestRequest } from '../latestRequest';
import { listOf } from '../listOf';
import { ofMember } from '../ofMember';

interface MemberReport {
  /** Whom it is about. */
  targetId: string;
  /** The id of one of the reasons. */
  reason: string;
}

const initialState = { memberReportReasons: { data: [] as ReportReasonRecord[], loading: false } };

type State = typeof initialState;
interface MemberReportsStore extends State {
  actions: {
    /** Says nothing when it fails: whoever shows the reasons can ask again. */
    getMemberReportReasons: () => Promise<void>;
    /** Tells a community of one of its members. These resolve with whether the report was taken. */
    reportMember: (report: MemberReport & { communityId: string }) => Promise<boolean>;
    reportMemberByUserId: (report: MemberReport) => Promise<boolean>;
  };
  reset: () => void;
}

/** Each member is reported once: after a lost answer the next try is refused. */
const report = (about: string, ask: () => ReturnType<typeof groupsApi.reportMember>) =>
  carryOut({ ask, name: `report ${about}`, settled: ['report.existed'] });

const memberReportsStore = (set: Set<MemberReportsStore>): MemberReportsStore => {
  const put = putInto(set);
  const requests = latestRequest();
  return {
    ...initialState,
    actions: {
      getMemberReportReasons: async () => {
        put({ memberReportReasons: { data: [], loading: true } }, 'getMemberReportReasons Fetching');
        const end = (data: ReportReasonRecord[], step: string) =>
          put({ memberReportReasons: { data, loading: false } }, `getMemberReportReasons ${step}`);
        await requests.send({
          hasTexts: true,
          ask: groupsApi.getMemberReportReasons,
          take: ({ data }) => end(listOf(data), 'Success'),
          fail: () => end([], 'Error'),
        });
      },
      reportMember: ({ targetId: userId, communityId, reason }) =>
        report(`${communityId} ${userId}`, () => groupsApi.reportMember(communityId, { userId, reason })),
      reportMemberByUserId: ({ targetId, reason }) =>
        report(targetId, () => groupsApi.reportMemberByUserId(targetId, { reason })),
    },
    reset: () => resetStore(initialState, set),
  };
};

/** Reports of members, to a community or to the platform. */
export const useMemberReportsStore = ofMember('memberReportsStore', createStore(memberReportsStore));
