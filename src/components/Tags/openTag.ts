import { rootNavigation } from '../../navigation/navigation';
import { groupRouteNames } from '../../navigation/routeNames';
import { useCommunitiesStore } from '../../store/groups/communitiesStore';
import type { TagRecord } from './TagsView';

/** The root group of the community that the member is in. */
function findPlace() {
  const route = rootNavigation.current?.getCurrentRoute();
  const places: string[] = [groupRouteNames.communityDetail, groupRouteNames.groupDetail];
  if (!route || !places.includes(route.name)) return undefined;
  const { communityId = '' } = (route.params ?? {}) as { communityId?: string };
  const community = useCommunitiesStore.getState().data[communityId];
  return community && { ...community, id: community.groupId };
}

/** Searches the contents with a tag: in a community those of all its groups, elsewhere everything. */
export function openTag(tag: TagRecord) {
  const group = findPlace();
  rootNavigation.push('search-main', group ? { tag, group } : { tag });
}
