import type { QuizSummaryRecord, ScoreboardEntryRecord } from '../../../api/quizTypes';
import { streamApi } from '../../../api/streamApi';
import { createStore, type Get, putInto, resetStore, type Set } from '../../../store/createStore';
import { latestRequest } from '../../../store/latestRequest';
import { ofMember } from '../../../store/ofMember';
import { emptyList, pagedList } from '../../../store/pagedList';
import { showFailure } from '../../../store/showFailure';
import { timeOut } from '../../../utils/timeOut';

const pageSize = 15;
/** Milliseconds. */
const settlingTime = 200;

const initialState = {
  summaryDetail: {
    contentId: null,
    participants: { total: 0, pass: 0, fail: 0 },
  } as QuizSummaryRecord,
  userParticipants: { ...emptyList, data: {} as Record<string, ScoreboardEntryRecord> },
};

type ScoreboardState = typeof initialState;
interface ScoreboardStore extends ScoreboardState {
  actions: {
    getQuizSummary: (contentId: string) => Promise<void>;
    getUsersParticipants: (options: { contentId: string; isRefresh?: boolean }) => Promise<void>;
  };
  reset: () => void;
}

const scoreboardStore = (set: Set<ScoreboardStore>, get: Get<ScoreboardStore>): ScoreboardStore => {
  const put = putInto(set);
  const pages = pagedList();
  const summary = latestRequest();
  return {
    ...initialState,
    actions: {
      getQuizSummary: (contentId) =>
        summary.send({
          ask: () => streamApi.getQuizSummary(contentId),
          take: ({ data }) => {
            if (data) put({ summaryDetail: data }, 'getQuizSummarySuccess');
          },
          fail: showFailure,
        }),
      getUsersParticipants: async ({ contentId, isRefresh = true }) => {
        if (!contentId) return;
        await pages.load({
          isRefresh,
          read: () => get().userParticipants,
          write: (changes, step) =>
            set((state) => {
              Object.assign(state.userParticipants, changes);
            }, `getUsersParticipants ${step}`),
          ask: async ({ after }) => {
            const { data } = await streamApi.getUsersParticipants(contentId, {
              limit: pageSize,
              endCursor: after,
            });
            await timeOut(settlingTime);
            return data && { list: data.list ?? [], meta: data.meta };
          },
          keep: (entries) =>
            set((state) => {
              for (const entry of entries) state.userParticipants.data[entry.id] = entry;
            }, 'getUsersParticipants'),
          onFail: showFailure,
        });
      },
    },
    reset: () => {
      pages.drop();
      summary.drop();
      resetStore(initialState, set);
    },
  };
};

/** Who has taken one quiz, and how well. */
export const useScoreboardStore = ofMember('scoreboardStore', createStore(scoreboardStore));
