import { chatApi } from '../../api/chatApi';
import type { ReportedMessageRecord, ReportedMessages } from '../../api/chatApiConfig';
import type {
  CommentRecord,
  ContentRecord,
  CursorPage,
  PostType,
  ReportedTarget,
  ReportReasonCount,
} from '../../api/contentTypes';
import { sameMember } from '../../api/memberSession';
import { streamApi } from '../../api/streamApi';
import { AppConfig } from '../../config/appConfig';
import type { ReportedFeed } from '../../config/feedFilters';
import { isRefusal } from '../../utils/isRefusal';
import { createStore, type Get, resetStore, type Set } from '../createStore';
import { showToastError } from '../modalStore';
import { ofMember } from '../ofMember';
import { emptyList, type ListSlot, type Page, pagedList } from '../pagedList';
import { carryOutOn } from './carryOutOn';
import { useCommentsStore } from './commentsStore';
import { useMenuStore } from './menuStore';
import { useMessagesStore } from './messagesStore';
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
  /** What of the member's own was hidden after others had reported it. */
  reportedFeed: { CONTENT: emptyList, COMMENT: emptyList, MESSAGE: emptyList } as Record<
    ReportedFeed,
    ListSlot
  >,
  /** Why others have reported a content or comment, by its id. */
  reportReasonCountsContents: {} as Record<string, ReportReasonCount[]>,
};

/** The first page anew, in place of nothing or of what is shown until it comes, or the next one. */
type ReloadMode = 'reloading' | 'refreshing' | 'fetchingMore';

interface Report {
  targetId: string;
  targetType: ReportTargetType;
  reasonType: string;
  reason: string;
  dataComment?: { parentCommentId?: string; postId?: string };
}

type State = typeof initialState;
interface ReportContentStore extends State {
  actions: {
    /** Resolves with whether the service took the report. */
    reportContent: (report: Report) => Promise<boolean>;
    addToReportReasonCountsContents: (reported: ReportedTarget<{ id: string }>[]) => void;
    /** The kind is that of all contents in the list; without one there are all of them. */
    getReportedContents: (mode: ReloadMode, type?: PostType) => Promise<void>;
    /** Load the first page anew, or the next one. */
    getReportedComments: (isRefresh?: boolean) => Promise<void>;
    getReportedMessages: (isRefresh?: boolean) => Promise<void>;
  };
  reset: () => void;
}

/** The member does not have to see again what they have reported. */
function hide({
  targetId,
  targetType,
  dataComment,
}: Pick<Report, 'targetId' | 'targetType' | 'dataComment'>) {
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

/**
 * Nobody knows whether a report has arrived whose answer was lost. The content's menu tells: it offers no other one then,
 * so the content would stay for ever.
 */
function hideOnceReported(targetId: string) {
  const isSame = sameMember();
  const stop = useMenuStore.subscribe(({ menus }, before) => {
    const { data } = menus[targetId] ?? {};
    if (isSame() && (!data || data === before.menus[targetId]?.data)) return;
    stop();
    if (isSame() && !data?.canReportContent) hide({ targetId, targetType: 'POST' });
  });
}

const pages = pagedList();
const messagesPage = 20;

const reportContentStore = (
  set: Set<ReportContentStore>,
  get: Get<ReportContentStore>,
): ReportContentStore => {
  const load = <Item extends { id: string }>(
    feed: ReportedFeed,
    isRefresh: boolean,
    ask: (after: string | null) => Promise<Page<Item> | undefined>,
    keep: (items: Item[]) => void,
  ) =>
    pages.load<ListSlot, Item>({
      key: feed,
      isRefresh,
      read: () => get().reportedFeed[feed],
      write: (changes, step) =>
        set((state) => void Object.assign(state.reportedFeed[feed], changes), `reported ${feed} ${step}`),
      ask: ({ after }) => ask(after),
      keep,
      onFail: showToastError,
    });
  /** Notes the reasons, and unwraps what they are about. */
  const take = <Target extends { id: string }>(page?: CursorPage<ReportedTarget<Target>>) => {
    if (!page?.list) return undefined;
    get().actions.addToReportReasonCountsContents(page.list);
    return { list: page.list.map(({ target }) => target), meta: { hasNextPage: false, ...page.meta } };
  };
  return {
    ...initialState,
    actions: {
      reportContent: async (report) => {
        const { targetId, targetType, reasonType, reason } = report;
        const isContent = targetType === 'POST' || targetType === 'ARTICLE';
        const send = streamApi[isContent ? 'reportContent' : 'reportComment'];
        return carryOutOn(targetId, {
          ask: () => send({ targetId, reasonType, reason }),
          settled: ['report.existed'],
          take: () => hide(report),
          fail: (failure) => {
            if (isContent && !isRefusal(failure)) hideOnceReported(targetId);
          },
        });
      },
      addToReportReasonCountsContents: (reported) =>
        set((state) => {
          for (const { target, reasonsCount = [] } of reported)
            state.reportReasonCountsContents[target.id] = reasonsCount;
        }, 'addToReportReasonCountsContents'),
      getReportedContents: (mode, targetType) => {
        if (mode === 'reloading') {
          set((state) => {
            state.reportedFeed.CONTENT = emptyList;
          }, 'getReportedContents reloading');
        }
        return load<ContentRecord>(
          'CONTENT',
          mode !== 'fetchingMore',
          async (after) => {
            const limit = AppConfig.recordsPerPage;
            return take(
              (await streamApi.getReportedContents({ order: 'DESC', after, limit, targetType })).data,
            );
          },
          (data) => usePostsStore.getState().actions.addToPosts({ data }),
        );
      },
      getReportedComments: (isRefresh = true) =>
        load<CommentRecord>(
          'COMMENT',
          isRefresh,
          async (after) =>
            take((await streamApi.getReportedComments({ order: 'DESC', after, limit: messagesPage })).data),
          (comments) => useCommentsStore.getState().actions.addToComments(comments),
        ),
      getReportedMessages: (isRefresh = true) =>
        load<ReportedMessageRecord>(
          'MESSAGE',
          isRefresh,
          async (before) => {
            const answer = await chatApi.getReportedMessages({ before, perPage: messagesPage });
            const { reports, hasNextPage = false, before: endCursor } = answer as unknown as ReportedMessages;
            return reports && { list: reports, meta: { hasNextPage, endCursor } };
          },
          (messages) => useMessagesStore.getState().actions.addToMessages(messages),
        ),
    },
    reset: () => {
      for (const feed of Object.keys(initialState.reportedFeed)) pages.drop(feed);
      resetStore(initialState, set);
    },
  };
};

/** What is known of reports: those that the member makes, and those of what is theirs. */
export const useReportContentStore = ofMember('reportContentStore', createStore(reportContentStore));
