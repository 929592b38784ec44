import type { AudienceEntry } from '../../../api/contentTypes';
import { groupsApi } from '../../../api/groupsApi';
import { createStore, type Get, putInto, resetStore, type Set } from '../../createStore';
import { latestRequest } from '../../latestRequest';
import { listOf } from '../../listOf';
import { showToastError } from '../../modalStore';
import { ofMember } from '../../ofMember';

/** For which kind of content a member looks for places: not all allow every kind. */
export const AudienceSearchContentType = { POST: 'post', ARTICLE: 'article', SERIES: 'series' } as const;
export type AudienceSearchContentType =
  (typeof AudienceSearchContentType)[keyof typeof AudienceSearchContentType];

const pageSize = 15;

const initialState = {
  /** In the order in which they were chosen. */
  selectedAudiences: {
    groups: {} as Record<string, AudienceEntry>,
    users: {} as Record<string, AudienceEntry>,
  },
  selectedIds: { groupIds: [] as string[], userIds: [] as string[] },
  tree: { data: undefined as unknown[] | undefined, loading: true },
  search: {
    key: '',
    /** Missing until a first page has come. */
    data: undefined as AudienceEntry[] | undefined,
    loading: false,
    hasNextPage: true,
    hasFailed: false,
    contentType: undefined as AudienceSearchContentType | undefined,
  },
};
type State = typeof initialState;
type Selected = State['selectedAudiences'];
interface SelectAudienceStore extends State {
  actions: ReturnType<typeof selectAudienceActions>;
  reset: () => void;
}

export const getAllAudiences = ({ groups, users }: Selected) => [
  ...Object.values(groups),
  ...Object.values(users),
];

/** Only groups are sent as the audience of a selection. */
export const getAudienceIdsFromSelecting = ({ groups = {} }: Partial<Selected> = {}) => ({
  groupIds: Object.keys(groups).filter((id) => groups[id]),
  userIds: [] as string[],
});

const requests = latestRequest();

const selectAudienceActions = (set: Set<State>, get: Get<State>) => {
  const put = putInto(set);
  type Answer = Awaited<ReturnType<typeof groupsApi.getSearchAudiences>>;

  /** What is typed last counts: it overtakes the search that runs. A next page is asked for once. */
  async function search(
    key: string,
    isRefresh: boolean,
    contentType: State['search']['contentType'],
    ask: (page: { key: string; offset: number; limit: number }) => Promise<Answer>,
  ) {
    const held = get().search;
    if (!isRefresh && (held.loading || !held.hasNextPage)) return;
    put({ search: { ...held, key, contentType, loading: true, hasFailed: false } }, 'search audiences');
    const known = isRefresh ? [] : (held.data ?? []);
    await requests.send({
      ask: () => ask({ key, offset: known.length, limit: pageSize }),
      take: ({ data, meta }) => {
        const hasNextPage = Boolean(meta?.hasNextPage);
        const found = { data: [...known, ...listOf(data)], hasNextPage, loading: false, hasFailed: false };
        put({ search: { key, contentType, ...found } }, 'search audiences Success');
      },
      fail: (failure) => {
        const data = known.length ? known : undefined;
        put(
          { search: { key, contentType, data, loading: false, hasNextPage: true, hasFailed: true } },
          'search audiences Error',
        );
        showToastError(failure);
      },
    });
  }

  return {
    setSelectedAudiences: (audiences: Record<string, AudienceEntry | undefined>) => {
      const chosen = Object.entries(audiences).filter((entry): entry is [string, AudienceEntry] =>
        Boolean(entry[1]),
      );
      const selectedAudiences = { ...get().selectedAudiences, groups: Object.fromEntries(chosen) };
      const selectedIds = getAudienceIdsFromSelecting(selectedAudiences);
      put({ selectedAudiences, selectedIds }, 'setSelectedAudiences');
    },
    updateItemSelection: (entry: AudienceEntry, isSelected: boolean) =>
      set(({ selectedAudiences, selectedIds }) => {
        // The places that a post has are all held as groups, also members.
        const isGroup = !entry.username || Object.hasOwn(selectedAudiences.groups, entry.id);
        const [kind, list] = isGroup ? (['groups', 'groupIds'] as const) : (['users', 'userIds'] as const);
        if (isSelected === Object.hasOwn(selectedAudiences[kind], entry.id)) return;
        if (isSelected) {
          selectedAudiences[kind][entry.id] = entry;
          selectedIds[list].push(entry.id);
        } else {
          delete selectedAudiences[kind][entry.id];
          selectedIds[list] = selectedIds[list].filter((id) => id !== entry.id);
        }
      }, `updateItemSelection: ${isSelected}`),

    getAudienceSearch: async (key: string, contentType?: AudienceSearchContentType, isRefresh = true) => {
      if (!contentType) return;
      await search(key, isRefresh, contentType, (page) =>
        groupsApi.getSearchAudiences({ contentType, ...page }),
      );
    },
    getAllGroupJoinedSearch: (key: string, isRefresh = true) =>
      search(key, isRefresh, undefined, groupsApi.getAllGroupJoinedSearch),
    getAudienceTree: async () => {
      put({ tree: { ...get().tree, loading: true } });
      await requests.send({
        key: 'tree',
        ask: () => groupsApi.getAudienceTree(),
        take: ({ data }) =>
          put({ tree: { loading: false, data: (data as unknown[] | undefined) ?? [] } }, 'getAudienceTree'),
        fail: () => put({ tree: { loading: false, data: undefined } }, 'getAudienceTree'),
      });
    },
  };
};

const selectAudienceStore = (
  set: Set<SelectAudienceStore>,
  get: Get<SelectAudienceStore>,
): SelectAudienceStore => ({
  ...initialState,
  actions: selectAudienceActions(set as Set<State>, get),
  reset: () => {
    requests.drop();
    requests.drop('tree');
    resetStore(initialState, set);
  },
});

/** The places that a member is choosing for a content. One for the whole app, emptied when its list closes. */
export const useSelectAudienceStore = ofMember('selectAudienceStore', createStore(selectAudienceStore));
