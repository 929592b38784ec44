import type { Group } from '../../backend/world/communities.ts';
import type { Content } from '../../backend/world/contents.ts';
import type { Place } from '../../src/store/groups/reloadPlace';
import type { Fresh } from './action';

export const groupCalled = ({ state }: Fresh, name: string) =>
  [...state.groups.values()].find((group) => group.name === name)!;
export const placeOf = ({ id, communityId }: Group): Place => ({
  type: 'community',
  communityId,
  groupId: id,
});

/** Ann's own community. */
export const clubOf = (backend: Fresh) => groupCalled(backend, 'Supper Club');

export const contentThat = ({ state }: Fresh, type: Content['type'], isMeant: (one: Content) => boolean) =>
  [...state.contents.values()].find(
    (one) => one.type === type && one.status === 'PUBLISHED' && isMeant(one),
  )!;
