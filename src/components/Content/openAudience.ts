import type { AudienceGroup } from '../../api/contentTypes';
import { navigateToCommunityDetail, navigateToGroupDetail } from '../../navigation/navigation';

/** Opens the page of a group, or of the community whose root it is. */
export function openAudience(group?: AudienceGroup) {
  if (!group) return;
  const { id, communityId = '', isCommunity } = group;
  if (isCommunity && communityId) navigateToCommunityDetail({ communityId });
  else navigateToGroupDetail({ groupId: id, communityId });
}
