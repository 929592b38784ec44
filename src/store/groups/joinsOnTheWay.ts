import type { GroupId } from '../../api/groupTypes';
import { createStore, resetStore, type Set } from '../createStore';
import { ofMember } from '../ofMember';

const initialState = { groupIds: {} as Record<GroupId, true> };

interface JoinsOnTheWay {
  groupIds: Record<GroupId, true>;
  reset: () => void;
}

const joinsOnTheWay = (set: Set<JoinsOnTheWay>): JoinsOnTheWay => ({
  ...initialState,
  reset: () => resetStore(initialState, set),
});

/** Groups whose joining or its withdrawal waits for an answer; a community's root group stands for it. */
export const useJoinsOnTheWay = ofMember('joinsOnTheWay', createStore(joinsOnTheWay));

const mark = (groupId: GroupId, isOnTheWay: boolean) =>
  useJoinsOnTheWay.setState(({ groupIds }) => {
    if (isOnTheWay) groupIds[groupId] = true;
    else delete groupIds[groupId];
  }, 'whileJoining');

/** Lets the buttons of a place say that something is going on. */
export async function whileJoining<Result>(groupId: GroupId, work: Promise<Result>) {
  mark(groupId, true);
  try {
    return await work;
  } finally {
    mark(groupId, false);
  }
}
