import { createStore, resetStore, type Set } from '../createStore';
import { ofMember } from '../ofMember';

const initialState = { collapsedIds: {} as Record<string, boolean> };

interface GroupTreeStore {
  /** Of the branches that were folded or unfolded here. The others are as their records say. */
  collapsedIds: Record<string, boolean>;
  actions: { setCollapsed: (id: string, isCollapsed: boolean) => void };
  reset: () => void;
}

const groupTreeStore = (set: Set<GroupTreeStore>): GroupTreeStore => ({
  ...initialState,
  actions: {
    setCollapsed: (id, isCollapsed) =>
      set(
        (state) => {
          state.collapsedIds[id] = isCollapsed;
        },
        `${isCollapsed ? 'Collapse' : 'Expand'} item ${id}`,
      ),
  },
  reset: () => resetStore(initialState, set),
});

/** The folded branches of the trees of groups on show. */
export const useGroupTreeStore = ofMember('groupTreeStore', createStore(groupTreeStore));
