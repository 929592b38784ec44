import type { TagRecord } from '../../baseComponents/v4.5/Hashtag/TagsView';
import { rootNavigation } from '../../navigation/navigation';
import { groupRouteNames } from '../../navigation/routeNames';
import { useCommunitiesStore } from '../../store/groups/communitiesStore';
import { useGroupsStore } from '../../store/groups/groupsStore';
import { own } from '../../utils/own';

/** The root group of the community that the member is in. */
function findPlace() {
  const route = rootNavigation.current?.getCurrentRoute();
  const places: string[] = [groupRouteNames.communityDetail, groupRouteNames.groupDetail];
  if (!route || !places.includes(route.name)) return undefined;
  const { communityId = '', groupId = '' } = (route.params ?? {}) as Record<string, string | undefined>;
  // A group's page knows of its community only what the group tells.
  const community =
    own(useCommunitiesStore.getState().data, communityId) ??
    own(useGroupsStore.getState().groups, groupId)?.group.community;
  return community?.groupId ? { ...community, id: community.groupId } : undefined;
}

/** Searches the contents with a tag: in a community those of all its groups, elsewhere everything. */
export function openTag(tag: TagRecord) {
  const group = findPlace();
  rootNavigation.push('search-main', group ? { tag, group } : { tag });
}
