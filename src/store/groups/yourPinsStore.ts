import { groupsApi } from '../../api/groupsApi';
import type { CommunityId, CommunityRecord } from '../../api/groupTypes';
import { sameMember } from '../../api/memberSession';
import { AppConfig } from '../../config/appConfig';
import { ToastType } from '../../config/toastType';
import { convertArrayToObject } from '../../utils/convertArrayToObject';
import { isRefusal } from '../../utils/isRefusal';
import { createStore, type Get, resetStore, type Set } from '../createStore';
import { latestRequest } from '../latestRequest';
import { showToast } from '../modalStore';
import { ofMember } from '../ofMember';
import { pagedList, pageOf, type Refresh } from '../pagedList';
import { showFailure } from '../showFailure';
import { emptyRecords, mergeItems } from './recordList';
import { useYourCommunities } from './yourCommunitiesStore';

const mostPins = 15;

const emptySearch = { ...emptyRecords<CommunityRecord>(), searchText: '' };

const initialState = {
  /** Pins are being chosen. */
  isEdit: false,
  /** Pins are being put in order. */
  isReorder: false,
  yourPins: { ids: [] as CommunityId[], items: {} as Record<CommunityId, CommunityRecord> },
  /** The pins were loaded before: an empty list means that there are none. */
  isKnown: false,
  loading: false,
  hasFailed: false,
  searchJoinedCommunity: emptySearch,
};

type State = typeof initialState;
interface YourPins extends State {
  actions: ReturnType<typeof yourPinsActions>;
  reset: () => void;
}

export const showToastWarning = (content?: string, otherwise = 'toast:warning') =>
  showToast({ content: content || otherwise, type: ToastType.WARNING });

const yourPinsActions = (set: Set<State>, get: Get<State>) => {
  const pins = latestRequest();
  const pages = pagedList();
  /** An order is on its way. */
  let isSending = false;

  const getPinsCommunity = (isRefreshing: Refresh = false) => {
    const end = (change: (state: State) => void, step: string) =>
      set((state) => {
        state.loading = false;
        state.hasFailed = step === 'Failed';
        change(state as State);
      }, `getPinsCommunity ${step}`);
    if (!isRefreshing) {
      set((state) => {
        state.loading = true;
      }, 'getPinsCommunity Fetching');
    }
    return pins.send({
      ask: groupsApi.getPinsCommunity,
      take: ({ data }) =>
        end((state) => {
          if (isSending && state.isKnown) return; // it still has the old order, which would go out next
          state.yourPins = { ids: data.map(({ id }) => id), items: convertArrayToObject(data) };
          state.isKnown = true;
        }, 'Success'),
      fail: (failure) => {
        end(() => {}, 'Failed');
        if (isRefreshing !== 'unasked') showFailure(failure);
      },
    });
  };

  const refreshOthers = () =>
    useYourCommunities.getState().actions.getYourCommunities({ isRefreshing: 'unasked' });

  async function pin(communityId: CommunityId) {
    const { yourPins, searchJoinedCommunity: search } = get();
    if (yourPins.ids.length >= mostPins) {
      showToastWarning('communities:your_pins:limit_your_pins');
      return;
    }
    const record = useYourCommunities.getState().items[communityId] ?? search.items[communityId];
    await groupsApi.pinCommunity(communityId);
    // The first one shows at once; nobody waits for a list that was empty.
    if (!yourPins.ids.length && record) {
      set((state) => {
        state.yourPins.ids.unshift(communityId);
        state.yourPins.items[communityId] = record;
      }, 'searchJoinedCommunity Success');
    }
    await refreshOthers();
    set((state) => {
      const found = state.searchJoinedCommunity;
      found.ids = found.ids.filter((id) => id !== communityId);
    }, 'searchJoinedCommunity Success');
    void getPinsCommunity(true);
  }

  async function unpin(communityId: CommunityId) {
    await groupsApi.unpinCommunity(communityId);
    const record = get().yourPins.items[communityId];
    const others = useYourCommunities.getState();
    if (!others.ids.length && record) others.actions.addYourCommunities(record);
    await getPinsCommunity(true);
    void refreshOthers();
  }

  return {
    getPinsCommunity,
    pinCommunity: async ({ communityId, isPinned }: { communityId: CommunityId; isPinned: boolean }) => {
      const isSame = sameMember();
      try {
        await (isPinned ? pin : unpin)(communityId);
      } catch (failure) {
        if (isSame()) showFailure(failure);
      }
    },
    /** Shows the new order at once, and the last one that was kept again if it could not be. */
    orderPinsCommunity: async ({ newData, oldData }: Record<'newData' | 'oldData', CommunityId[]>) => {
      const show = (ids: CommunityId[]) =>
        set((state) => {
          state.yourPins.ids = ids;
        }, 'orderPinsCommunity');
      pins.drop(); // what is on its way still has the old order
      show(newData);
      if (isSending) return; // the newest order goes out after the one that does
      isSending = true;
      const isSame = sameMember();
      const newest = () => get().yourPins.ids;
      let kept = oldData;
      try {
        while (isSame() && newest() !== kept) {
          const order = newest();
          await groupsApi.orderPinsCommunity({ data: order.map((id) => ({ id })) });
          kept = order;
        }
      } catch (failure) {
        if (!isSame()) return;
        show(kept);
        showFailure(failure);
        if (isRefusal(failure)) void getPinsCommunity(true);
      } finally {
        isSending = false;
      }
    },
    searchJoinedCommunity: (query: { key: string }) =>
      pages.load({
        read: () => get().searchJoinedCommunity,
        write: (changes, step) =>
          set(
            (state) => void Object.assign(state.searchJoinedCommunity, changes),
            `searchJoinedCommunity ${step}`,
          ),
        ask: async ({ offset }) => {
          const standard = { offset, limit: AppConfig.recordsPerPage, includePinned: false };
          return pageOf(await groupsApi.searchJoinedCommunity({ ...standard, ...query }));
        },
        keep: (communities, isFirst) =>
          set((state) => {
            const search = state.searchJoinedCommunity;
            search.items = mergeItems(search.items, communities, isFirst);
          }, 'searchJoinedCommunity'),
        onFail: showFailure,
      }),
    setIsEdit: (isEdit: boolean) =>
      set((state) => {
        state.isEdit = isEdit;
      }, 'setIsEdit'),
    setIsReorder: (isReorder: boolean) =>
      set((state) => {
        state.isReorder = isReorder;
      }, 'setIsReorder'),
    setSearchText: (searchText: string) =>
      set((state) => {
        state.searchJoinedCommunity.searchText = searchText;
      }, 'setSearchText'),
    resetSearchJoinedCommunity: () => {
      pages.drop();
      set((state) => {
        const { searchText } = state.searchJoinedCommunity;
        state.searchJoinedCommunity = { ...emptySearch, searchText };
      }, 'resetSearchJoinedCommunity');
    },
    resetAllSearchJoinedCommunity: () => {
      pages.drop();
      set((state) => {
        state.searchJoinedCommunity = emptySearch;
      }, 'resetAllSearchJoinedCommunity');
    },
  };
};

const yourPinsState = (set: Set<YourPins>, get: Get<YourPins>): YourPins => ({
  ...initialState,
  actions: yourPinsActions(set as Set<State>, get),
  reset: () => resetStore(initialState, set),
});

/** The communities that a member keeps on top, and the layers in which they are chosen and put in order. */
export const useYourPins = ofMember('yourPinsState', createStore(yourPinsState));
