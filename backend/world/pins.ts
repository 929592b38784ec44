import type { Group } from './communities.ts';
import type { Content } from './contents.ts';

/** On top of each community's page: one content of every kind, and one more post. */
export function pins(contents: Iterable<Content>, groups: Map<string, Group>) {
  const pinned = new Map<string, string[]>();
  const kinds = new Map<string, string>();
  for (const { id, type, status, groupIds } of contents) {
    if (status !== 'PUBLISHED') continue;
    for (const groupId of groupIds) {
      const held = kinds.get(groupId) ?? '';
      const most = type === 'POST' ? 2 : 1;
      if (!groups.get(groupId)?.isCommunity || held.split(type).length > most) continue;
      kinds.set(groupId, held + type);
      pinned.set(groupId, [...(pinned.get(groupId) ?? []), id]);
    }
  }
  return pinned;
}
