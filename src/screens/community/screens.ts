import type { CommunityId, GroupId } from '../../api/groupTypes';
import type { Screens } from '../../navigation/routeParams';
import type { TimelineQuery } from './timelineFilters';

declare module '../../navigation/routeParams' {
  interface RouteParams {
    'community-detail': {
      communityId?: CommunityId;
      isShowReferralLink?: boolean;
      isFetchNFT?: boolean;
      queryTimeline?: TimelineQuery;
    };
    'group-detail': { groupId?: GroupId; communityId?: CommunityId; queryTimeline?: TimelineQuery };
  }
}

/** The pages of a community and of a group. */
export const communityScreens = {
  'community-detail': () => import('./CommunityDetailScreen').then((file) => file.CommunityDetailScreen),
  'group-detail': () => import('./GroupDetailScreen').then((file) => file.GroupDetailScreen),
} satisfies Screens;
