import type { ReportReasonCount } from '../../api/contentTypes';
import { sameMember } from '../../api/memberSession';
import { streamApi } from '../../api/streamApi';
import { createStore, resetStore, type Set } from '../createStore';
import { ofMember } from '../ofMember';
import { showFailure } from '../showFailure';
import { showToastSuccess } from '../showToastSuccess';
import { useCommentsStore } from './commentsStore';
import { usePostsStore } from './postsStore';
import { useSearchStore } from './searchStore';

/** What a report is about. */
export const ReportTargetType = {
  POST: 'POST',
  ARTICLE: 'ARTICLE',
  COMMENT: 'COMMENT',
  CHILD_COMMENT: 'CHILD_COMMENT',
  MEMBER: 'MEMBER',
} as const;
export type ReportTargetType = keyof typeof ReportTargetType;

const initialState = {
  /** Why others have reported a content or comment, by its id. */
  reportReasonCountsContents: {} as Record<string, ReportReasonCount[]>,
};

interface Report {
  targetId: string;
  targetType: ReportTargetType;
  reasonType: string;
  reason: string;
  dataComment?: { parentCommentId?: string; postId?: string };
}

interface ReportedTarget {
  target: { id: string };
  reasonsCount?: ReportReasonCount[];
}

type State = typeof initialState;
interface ReportContentStore extends State {
  actions: {
    /** Resolves with whether the service took the report. */
    reportContent: (report: Report) => Promise<boolean>;
    addToReportReasonCountsContents: (reported: ReportedTarget[]) => void;
  };
  reset: () => void;
}

/** The member does not have to see again what they have reported. */
function hide({ targetId, targetType, dataComment }: Report) {
  if (targetType === 'POST' || targetType === 'ARTICLE') {
    usePostsStore.getState().actions.updatePostById(targetId, { reported: true });
    useSearchStore.getState().actions.updateContent(targetId, { reported: true });
    return;
  }
  const { comments, actions } = useCommentsStore.getState();
  const comment = comments[targetId];
  if (!comment) return;
  const withoutReplies = dataComment?.parentCommentId ? {} : { totalReply: 0, child: { list: [], meta: {} } };
  actions.addToComments({ ...comment, reported: true, ...withoutReplies });
}

const reportContentStore = (set: Set<ReportContentStore>): ReportContentStore => ({
  ...initialState,
  actions: {
    reportContent: async (report) => {
      const { targetId, targetType, reasonType, reason } = report;
      const isContent = targetType === 'POST' || targetType === 'ARTICLE';
      const isSame = sameMember();
      try {
        const answer = await streamApi[isContent ? 'reportContent' : 'reportComment']({
          targetId,
          reasonType,
          reason,
        });
        if (!isSame()) return false;
        hide(report);
        showToastSuccess(answer);
        return true;
      } catch (failure) {
        if (isSame()) showFailure(failure);
        return false;
      }
    },
    addToReportReasonCountsContents: (reported) =>
      set((state) => {
        for (const { target, reasonsCount = [] } of reported)
          state.reportReasonCountsContents[target.id] = reasonsCount;
      }, 'addToReportReasonCountsContents'),
  },
  reset: () => resetStore(initialState, set),
});

/** What is known of reports: those that the member makes, and those of what is theirs. */
export const useReportContentStore = ofMember('reportContentStore', createStore(reportContentStore));
