import { groupsApi } from '../../api/groupsApi';
import type { GroupId } from '../../api/groupTypes';

/**
 * A place may have been made by a try that got no answer, and its form changed since: sends what differs. Resolves with
 * those fields.
 */
export async function bringUpToDate<Fields extends object>(groupId: GroupId, sent: Fields, wanted: Fields) {
  const differs = (field: string) =>
    JSON.stringify(sent[field as keyof Fields]) !== JSON.stringify(wanted[field as keyof Fields]);
  const changes = Object.fromEntries(Object.entries(wanted).filter(([field]) => differs(field)));
  if (Object.keys(changes).length) await groupsApi.editGroupDetail(groupId, changes);
  return changes as Partial<Fields>;
}
