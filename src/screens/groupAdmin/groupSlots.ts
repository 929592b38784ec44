import type { GroupId } from '../../api/groupTypes';
import type { Get, Set } from '../../store/createStore';
import { own } from '../../utils/own';

/** A store that keeps something for each group: the screen of one may lie below that of another. */
export interface OfGroups<Slot> {
  groups: Record<GroupId, Slot>;
}

/** Reads and writes what such a store keeps of one group. */
export const groupSlots = <Slot extends object>(
  set: Set<OfGroups<Slot>>,
  get: Get<OfGroups<Slot>>,
  empty: Slot,
) => {
  const read = (groupId: GroupId) => own(get().groups, groupId) ?? empty;
  const write = (groupId: GroupId, changes: Partial<Slot>, label?: string) =>
    set((state) => {
      (state as OfGroups<Slot>).groups[groupId] = { ...read(groupId), ...changes };
    }, label);
  return { read, write };
};
