import type { CommunityId } from '../../api/groupTypes';
import type { Screens } from '../../navigation/routeParams';

declare module '../../navigation/routeParams' {
  interface RouteParams {
    communities: undefined;
    'discover-groups': { communityId: CommunityId };
    'your-groups': { communityId: CommunityId };
    'accept-invite-by-link': { refCode?: string; data?: object };
    'link-invalid': undefined;
  }
}

/** The communities hub, and what a link to a place leads to. */
export const communitiesScreens = {
  communities: () => import('./CommunitiesScreen').then((file) => file.CommunitiesScreen),
  'discover-groups': () => import('./trees/DiscoverGroupsScreen').then((file) => file.DiscoverGroupsScreen),
  'your-groups': () => import('./trees/YourGroupsScreen').then((file) => file.YourGroupsScreen),
} satisfies Screens;
