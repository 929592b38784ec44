import { createStore, resetStore, type Set } from '../createStore';
import { ofMember } from '../ofMember';

const initialState = { collapsedIds: {} as Record<string, true> };

interface GroupTreeStore {
  collapsedIds: Record<string, true>;
  actions: { toggle: (id: string) => void; setCollapsedIds: (id: string) => void };
  reset: () => void;
}

const groupTreeStore = (set: Set<GroupTreeStore>): GroupTreeStore => ({
  ...initialState,
  actions: {
    toggle: (id) =>
      set((state) => {
        if (state.collapsedIds[id]) delete state.collapsedIds[id];
        else state.collapsedIds[id] = true;
      }, `Toggle item ${id}`),
    setCollapsedIds: (id) =>
      set((state) => {
        state.collapsedIds[id] = true;
      }, 'setCollapsedIds'),
  },
  reset: () => resetStore(initialState, set),
});

/** The folded branches of the trees of groups on show. */
export const useGroupTreeStore = ofMember('groupTreeStore', createStore(groupTreeStore));
