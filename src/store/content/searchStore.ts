import type { AudienceGroup, ContentActor, ContentRecord, PostType } from '../../api/contentTypes';
import { sameMember } from '../../api/memberSession';
import { streamApi } from '../../api/streamApi';
import { AppConfig } from '../../config/appConfig';
import { isDiffBetweenTwoArrays, isDiffBetweenTwoArraysByProperty } from '../../utils/lists';
import { timeOut } from '../../utils/timeOut';
import { createStore, type Get, putInto, resetStore, type Set } from '../createStore';
import { latestRequest } from '../latestRequest';
import { showToastError } from '../modalStore';
import { ofMember } from '../ofMember';
import { emptyList, type ListSlot, pagedList } from '../pagedList';

/** The filter of a search. A field that is missing narrows nothing. */
export interface SearchFilter {
  contentType?: PostType[];
  /** A community stands here with the id of its root group. */
  group?: AudienceGroup;
  /** Also in the groups inside it. */
  isSelectAllInnerGroups?: boolean;
  /** Their names. */
  tags?: string[];
  topics?: { id: string; name: string }[];
  createdBy?: (ContentActor & { id: string })[];
  /** From the start of the first day to the end of the last, in UTC. */
  datePosted?: { startDate: string; endDate: string };
}

export interface RecentSearchRecord {
  id: string;
  keyword: string;
}

type MarkedTexts = Pick<ContentRecord, 'highlight' | 'titleHighlight' | 'summaryHighlight'>;

/** One open search screen. Several may lie on top of each other, each with its own. */
interface SearchSession {
  searchText: string;
  /** Offers what to search for, in place of results. */
  isSuggestion: boolean;
  searchResults: ListSlot;
  totalResults: number;
  /** Where the text stands in what was found. Another search marks the same content otherwise. */
  marked: Record<string, MarkedTexts>;
  filter?: SearchFilter;
  /** What the filter's page changes before it is confirmed. There only while that is open. */
  tempFilter?: SearchFilter;
}

const newSession: SearchSession = {
  searchText: '',
  isSuggestion: true,
  searchResults: emptyList,
  totalResults: 0,
  marked: {},
  filter: {},
};

const initialState = {
  /** All that any search has found. It knows them as the search shows them, which is not how they were written. */
  content: {} as Record<string, ContentRecord>,
  recentSearchKeyword: { loading: false, data: [] as RecentSearchRecord[] },
  /** By the key of the screen's route. */
  search: {} as Record<string, SearchSession>,
};

type State = typeof initialState;
interface SearchStore extends State {
  actions: ReturnType<typeof searchActions>;
  reset: () => void;
}

const recentQuery = { target: 'post', order: 'DESC', limit: 10 };

const queryOf = ({ searchText, filter = {} }: SearchSession, after: string | null) => ({
  limit: AppConfig.recordsPerPage,
  after: after ?? undefined,
  isIncludedInnerGroups: filter.isSelectAllInnerGroups === true,
  keyword: searchText || undefined,
  contentTypes: filter.contentType,
  groupId: filter.group?.id,
  tagNames: filter.tags,
  topics: filter.topics?.map(({ id }) => id),
  actors: filter.createdBy?.map(({ id }) => id),
  startTime: filter.datePosted?.startDate,
  endTime: filter.datePosted?.endDate,
});

function isFilterChanged(before: SearchFilter = {}, next: SearchFilter = {}) {
  const [from, to] = [before.datePosted, next.datePosted];
  return (
    isDiffBetweenTwoArrays(before.contentType, next.contentType) ||
    before.group?.id !== next.group?.id ||
    isDiffBetweenTwoArrays(before.tags, next.tags) ||
    isDiffBetweenTwoArraysByProperty('id', before.topics, next.topics) ||
    isDiffBetweenTwoArraysByProperty('id', before.createdBy, next.createdBy) ||
    from?.startDate !== to?.startDate ||
    from?.endDate !== to?.endDate
  );
}

const pages = pagedList();
const recent = latestRequest();

const searchActions = (set: Set<State>, get: Get<State>) => {
  const put = putInto(set);
  const sessionOf = (screenKey: string): SearchSession | undefined => get().search[screenKey];
  /** Whatever comes late for a search that is closed must not open it again. */
  const change = (screenKey: string, changes: Partial<SearchSession>, label: string) => {
    const session = sessionOf(screenKey);
    if (session) put({ search: { ...get().search, [screenKey]: { ...session, ...changes } } }, label);
  };

  const getRecentSearchKeywords = (showLoading = true) => {
    const hold = (changes: Partial<State['recentSearchKeyword']>, label: string) =>
      put({ recentSearchKeyword: { ...get().recentSearchKeyword, ...changes } }, label);
    hold({ loading: showLoading }, 'getRecentSearchKeywords');
    return recent.send({
      ask: async () => {
        await timeOut(0); // the field takes keys first
        return streamApi.getRecentSearchKeywords(recentQuery);
      },
      take: (answer) =>
        hold({ loading: false, data: answer?.recentSearches ?? [] }, 'getRecentSearchKeywords success'),
      fail: () => hold({ loading: false }, 'getRecentSearchKeywords error'),
    });
  };
  /** Changes what the service remembers. The list shows what it then has; a failure goes unsaid. */
  const changeRecent = async (ask: () => Promise<unknown>) => {
    const isSame = sameMember();
    try {
      await ask();
      if (isSame()) void getRecentSearchKeywords(false);
    } catch {
      // the list still shows what the service has
    }
  };
  const saveRecentSearchKeywords = (keyword: string) =>
    changeRecent(() => streamApi.postNewRecentSearchKeyword({ keyword, target: recentQuery.target }));

  /** Asks for the first page anew, or for the next one. */
  const searchContent = async (screenKey: string, isRefresh = true) => {
    const session = sessionOf(screenKey);
    if (!session) return;
    const { loading, refreshing, hasNextPage } = session.searchResults;
    if (!isRefresh && (loading || refreshing || !hasNextPage)) return;
    const isSame = sameMember();
    let totalResults = 0;
    await pages.load<ListSlot, ContentRecord>({
      key: screenKey,
      isRefresh,
      read: () => sessionOf(screenKey)?.searchResults ?? emptyList,
      write: (changes, step) => {
        const searchResults = { ...(sessionOf(screenKey)?.searchResults ?? emptyList), ...changes };
        change(
          screenKey,
          { searchResults, ...(step === 'Success' && { totalResults }) },
          `searchContent ${step}`,
        );
      },
      ask: async ({ after }) => {
        const page = await streamApi.searchContent(queryOf(session, after));
        totalResults = page?.meta?.total ?? 0;
        return page?.list && { list: page.list, meta: page.meta };
      },
      keep: (found) => {
        const records = Object.fromEntries(found.map((record) => [record.id, record]));
        put({ content: { ...get().content, ...records } }, 'addToContent');
        const marks = found.map(({ id, highlight, titleHighlight, summaryHighlight }) => [
          id,
          { highlight, titleHighlight, summaryHighlight },
        ]);
        const marked = { ...sessionOf(screenKey)?.marked, ...Object.fromEntries(marks) };
        change(screenKey, { marked }, 'addToContent');
      },
      onFail: showToastError,
    });
    // The results come first.
    if (isSame() && session.searchText.trim()) void saveRecentSearchKeywords(session.searchText);
  };

  return {
    initSearchDataByScreenKey: (screenKey: string, given: Partial<SearchSession> = {}) =>
      put(
        { search: { ...get().search, [screenKey]: { ...newSession, ...given } } },
        'initSearchDataByScreenKey',
      ),
    removeSearchDataByScreenKey: (screenKey: string) => {
      pages.drop(screenKey);
      set((state) => {
        delete state.search[screenKey];
      }, 'removeSearchDataByScreenKey');
    },
    /** A field that is given as undefined is taken away. */
    updateSearchDataByScreenKey: (screenKey: string, changes: Partial<SearchSession>) =>
      change(screenKey, changes, 'updateSearchDataByScreenKey'),
    /** Back to what one could search for. What was found before belongs to the last search. */
    showSuggestions: (screenKey: string) => {
      pages.drop(screenKey);
      change(screenKey, { isSuggestion: true, searchResults: emptyList, totalResults: 0 }, 'showSuggestions');
    },
    /** Searches for the text and filter that the screen has now. */
    showResults: (screenKey: string, changes: Partial<SearchSession> = {}) => {
      const fresh = { isSuggestion: false, searchResults: emptyList, totalResults: 0 };
      change(screenKey, { ...fresh, ...changes }, 'showResults');
      return searchContent(screenKey);
    },
    searchContent,
    /** What has become of a content that was found: it may have been deleted or reported from there. */
    updateContent: (id: string, changes: Partial<ContentRecord>) => {
      const { content } = get();
      if (content[id])
        put({ content: { ...content, [id]: { ...content[id], ...changes } } }, 'updateContent');
    },

    initTempFilterByScreenKey: (screenKey: string) =>
      change(screenKey, { tempFilter: { ...sessionOf(screenKey)?.filter } }, 'initTempFilterByScreenKey'),
    removeTempFilterByScreenKey: (screenKey: string) =>
      change(screenKey, { tempFilter: undefined }, 'removeTempFilterByScreenKey'),
    updateTempFilterByScreenKey: (screenKey: string, changes: SearchFilter) =>
      change(
        screenKey,
        { tempFilter: { ...sessionOf(screenKey)?.tempFilter, ...changes } },
        'updateTempFilterByScreenKey',
      ),
    /** Whether the filter's page holds other choices than the search. Groups inside the group count as no choice. */
    isFilterChangedByScreenKey: (screenKey: string) => {
      const { filter, tempFilter } = sessionOf(screenKey) ?? {};
      return isFilterChanged(filter, tempFilter);
    },

    getRecentSearchKeywords,
    saveRecentSearchKeywords,
    deleteRecentSearchById: (id: string) => changeRecent(() => streamApi.deleteRecentSearchById(id)),
    deleteRecentSearchAll: (target = recentQuery.target) =>
      changeRecent(() => streamApi.deleteCleanRecentSearch(target)),
  };
};

const searchStore = (set: Set<SearchStore>, get: Get<SearchStore>): SearchStore => ({
  ...initialState,
  actions: searchActions(set as Set<State>, get),
  reset: () => resetStore(initialState, set),
});

export const useSearchStore = ofMember('searchStore', createStore(searchStore));
