import type { Screens } from '../../navigation/routeParams';

declare module '../../navigation/routeParams' {
  interface RouteParams {
    'community-detail': {
      communityId?: string;
      isShowReferralLink?: boolean;
      isFetchNFT?: boolean;
      queryTimeline?: object;
    };
    'group-detail': { groupId?: string; communityId?: string; queryTimeline?: object };
  }
}

/** The pages of a community and of a group. */
export const communityScreens = {} satisfies Screens;
