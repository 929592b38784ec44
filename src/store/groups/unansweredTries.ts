import { groupsApi } from '../../api/groupsApi';
import type { GroupId, PlaceRecord } from '../../api/groupTypes';
import { justBeforeNow } from '../../api/serviceClock';
import { reloadJoined, reloadManaged } from './reloadJoined';

/** Tries to make a place that got no answer: one of them may have made it all the same. */
export interface UnansweredTries {
  /** As they were typed, one a try. */
  names: string[];
  /** The first try's time by the services' clock. An older place has only the same name. */
  since: number;
}

/** For the time before a try is sent. */
export const withTry = (tries: UnansweredTries | undefined, name: string): UnansweredTries => ({
  names: [...(tries?.names ?? []), name.trim()],
  since: tries?.since ?? justBeforeNow(),
});

export const isMadeBy = ({ names, since }: UnansweredTries, { name, createdAt = '' }: PlaceRecord) =>
  names.includes(name) && Date.parse(createdAt) >= since;

/** For a form that is given up: what its tries may have made shows among the member's places, and is not made again. */
export function lookForMade(tries: UnansweredTries | undefined) {
  if (!tries) return;
  reloadJoined();
  reloadManaged();
}

/** The form may have changed since the place was made: sends what differs. Resolves with the place as it is then. */
export async function bringUpToDate<Place extends PlaceRecord>(
  groupId: GroupId,
  made: Place,
  wanted: Partial<PlaceRecord>,
) {
  const fields = { ...wanted, name: wanted.name?.trim() };
  const differs = (field: string) =>
    JSON.stringify(made[field as keyof Place] ?? '') !== JSON.stringify(fields[field as keyof typeof fields]);
  const changes = Object.fromEntries(Object.entries(fields).filter(([field]) => differs(field)));
  if (Object.keys(changes).length) await groupsApi.editGroupDetail(groupId, changes);
  return { ...made, ...changes };
}
