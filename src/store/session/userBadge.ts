import type { BadgeRecord } from '../../api/contentTypes';
import { groupsApi } from '../../api/groupsApi';
import { sameMember } from '../../api/memberSession';
import { own } from '../../utils/own';
import { searchText } from '../../utils/searchText';
import { TrackingEvent } from '../../utils/tracking/events';
import { trackEvent } from '../../utils/tracking/trackEvent';
import { createStore, type Get, putInto, resetStore, type Set } from '../createStore';
import { ofMember } from '../ofMember';
import { showFailure } from '../showFailure';
import { showToastSuccess } from '../showToastSuccess';
import { MAX_BADGES, useCommonController } from './commonController';

export interface OwnedBadge extends BadgeRecord {
  /** The member has not looked at it yet. */
  isNew?: boolean;
  community?: { id: string; name: string };
}
/** The badges that one community has given. */
interface BadgeGroup {
  id: string;
  name: string;
  badges?: OwnedBadge[];
  /** All of them are new. */
  isNew?: boolean;
}
type Slot = OwnedBadge | undefined;

interface OwnedBadges {
  ownedBadges?: BadgeGroup[];
  showingBadges?: OwnedBadge[];
  hasNew?: boolean;
}

const places = Array.from({ length: MAX_BADGES }, (_, place) => place);
const slotsOf = (badges: readonly Slot[] = []): Slot[] => places.map((place) => badges[place]);

const initialState = {
  isEditing: false,
  loading: true,
  /** The last load brought no answer. */
  hasFailed: false,
  loadingEditing: false,
  loadingSearch: false,
  hasNewBadge: false,
  ownBadges: [] as BadgeGroup[],
  /** The badges that the collection lists: all, or those that a search has found. */
  dataSearch: [] as BadgeGroup[],
  /** Beside the name; also of another member whose profile is open. */
  showingBadges: [] as Slot[],
  choosingBadges: slotsOf(),
  badges: {} as Record<string, OwnedBadge>,
  totalBadges: 0,
  /** Which slot stands at each place of the editor. */
  choosingBadgesOrder: places,
};

type State = typeof initialState;
interface UserBadge extends State {
  actions: ReturnType<typeof badgeActions>;
  reset: () => void;
}

const badgeActions = (set: Set<State>, get: Get<State>) => {
  const put = putInto(set);
  const resetChoosingBadgesOrder = () => put({ choosingBadgesOrder: places }, 'resetChoosingBadgesOrder');
  const putSlot = (slot: number, badge: Slot, label: string) =>
    put({ choosingBadges: get().choosingBadges.with(slot, badge) }, `${label}_index_${slot}`);
  const putSeen = (seen: readonly OwnedBadge[], label: string) =>
    set((state) => {
      for (const badge of seen) state.badges[badge.id] = { ...badge, isNew: false };
    }, label);

  return {
    setIsEditing: (isEditing: boolean) => put({ isEditing }, 'setIsEditing'),
    setChoosingBadges: (choosingBadges: Slot[]) => put({ choosingBadges }, 'setChoosingBadges'),
    setShowingBadges: (showingBadges: Slot[], isCurrentUser: boolean) => {
      if (!isCurrentUser) put({ showingBadges }, 'setShowingBadgesNotCurrentUser');
      else put({ showingBadges, choosingBadges: slotsOf(showingBadges) }, 'setShowingBadges');
    },
    /** Into the first empty place, as the editor shows them. */
    fillChoosingBadges: (badge: OwnedBadge) => {
      const { choosingBadges, choosingBadgesOrder } = get();
      const slot = choosingBadgesOrder.find((place) => !choosingBadges[place]);
      if (slot !== undefined) putSlot(slot, badge, 'fillChoosingBadges');
    },
    removeChoosingBadges: (slot: number) => putSlot(slot, undefined, 'removeChoosingBadges'),
    /** The spelling is one that others use. */
    cancleSaveBadges: () => {
      const { showingBadges, ownBadges } = get();
      const choosingBadges = showingBadges.length > 0 ? showingBadges : slotsOf();
      put({ choosingBadges, isEditing: false, dataSearch: ownBadges }, 'cancleSaveBadges');
    },
    reorderChoosingBadgesOrder: (slot: number, position: number) => {
      const order = get().choosingBadgesOrder;
      if (!order.includes(slot)) return;
      const choosingBadgesOrder = order.filter((other) => other !== slot).toSpliced(position, 0, slot);
      put({ choosingBadgesOrder }, 'reorderChoosingBadgesOrder');
    },
    resetChoosingBadgesOrder,

    getOwnedBadges: async () => {
      const isSame = sameMember();
      put({ loading: true, hasFailed: false }, 'getMyOwnedBadgesLoading');
      try {
        const answer = (await groupsApi.getOwnedBadges()).data as OwnedBadges | undefined;
        if (!isSame()) return;
        const { ownedBadges = [], showingBadges, hasNew = false } = answer ?? {};
        const ownBadges = ownedBadges.map((group) => ({
          ...group,
          isNew: (group.badges ?? []).every(({ isNew }) => isNew),
        }));
        const all = ownedBadges.flatMap(({ id, name, badges = [] }) =>
          badges.map((badge) => ({ ...badge, community: { id, name } })),
        );
        put(
          {
            ownBadges,
            dataSearch: ownBadges,
            showingBadges: slotsOf(showingBadges),
            choosingBadges: slotsOf(showingBadges),
            hasNewBadge: hasNew,
            loading: false,
            totalBadges: all.length,
            badges: Object.fromEntries(all.map((badge) => [badge.id, badge])),
          },
          'getMyOwnedBadgesSuccess',
        );
      } catch {
        if (!isSame()) return;
        put({ loading: false, hasFailed: true }, 'getMyOwnedBadgesError');
      }
    },

    editShowingBadges: async () => {
      const { choosingBadges, choosingBadgesOrder } = get();
      const chosen = choosingBadgesOrder.flatMap((slot) => choosingBadges[slot] ?? []);
      put({ loadingEditing: true }, 'editShowingBadgesLoading');
      try {
        const answer = await groupsApi.putShowingBadges(chosen.map(({ id }) => id));
        const showingBadges = chosen.length > 0 ? slotsOf(chosen) : [];
        trackEvent({
          event: TrackingEvent.BADGES_SAVED,
          sendWithUserId: true,
          properties: { showing_badge: chosen.map(({ name }) => name) },
        });
        put(
          {
            loadingEditing: false,
            isEditing: false,
            showingBadges,
            choosingBadges: slotsOf(chosen),
            dataSearch: get().ownBadges,
          },
          'editShowingBadgesSuccess',
        );
        const { myProfile, actions } = useCommonController.getState();
        actions.setMyProfile({ ...myProfile, showingBadges });
        showToastSuccess(answer, 'common:text_edit_success');
      } catch (failure) {
        put({ loadingEditing: false }, 'editShowingBadgesError');
        showFailure(failure);
      }
      resetChoosingBadgesOrder();
    },

    /** Among the badges that are held already. */
    searchBadges: (text: string) => {
      const key = text.trim();
      const { ownBadges } = get();
      const found = ownBadges
        .map((group) => ({
          ...group,
          badges: (group.badges ?? []).filter(({ name = '' }) => searchText(key, name)),
        }))
        .filter(({ badges }) => badges.length > 0);
      put({ dataSearch: key ? found : ownBadges }, 'searchBadgesSuccess');
    },

    markNewBadge: async (id: string) => {
      const badge = own(get().badges, id);
      if (!badge?.isNew) return;
      try {
        await groupsApi.markNewBadge([id]);
        putSeen([badge], 'markNewBadgesSuccess');
      } catch {
        // it stays new
      }
    },
    markNewBadgeInCommunity: async (badges: readonly OwnedBadge[] = []) => {
      if (badges.length === 0) return;
      try {
        await groupsApi.markNewBadge(badges.map(({ id }) => id));
        putSeen(badges, 'markNewBadgeInCommunity');
      } catch {
        // they stay new
      }
    },
  };
};

const userBadge = (set: Set<UserBadge>, get: Get<UserBadge>): UserBadge => ({
  ...initialState,
  actions: badgeActions(set as Set<State>, get),
  reset: () => resetStore(initialState, set),
});

/** The member's badges, and the choice of those that stand beside the name. */
export const useUserBadge = ofMember('userBadge', createStore(userBadge));
