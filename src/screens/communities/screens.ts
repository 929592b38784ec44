import type { CommunityId } from '../../api/groupTypes';
import type { Screens } from '../../navigation/routeParams';
import type { ReferralInfoRecord } from '../../store/session/authenWithReferralStore';

declare module '../../navigation/routeParams' {
  interface RouteParams {
    communities: undefined;
    'discover-groups': { communityId: CommunityId };
    'your-groups': { communityId: CommunityId };
    'accept-invite-by-link': { refCode?: string; data?: ReferralInfoRecord };
    'link-invalid': undefined;
  }
}

/** The communities hub, and what a link to a place leads to. */
export const communitiesScreens = {
  communities: () => import('./CommunitiesScreen').then((file) => file.CommunitiesScreen),
  'discover-groups': () => import('./trees/DiscoverGroupsScreen').then((file) => file.DiscoverGroupsScreen),
  'your-groups': () => import('./trees/YourGroupsScreen').then((file) => file.YourGroupsScreen),
  'accept-invite-by-link': () =>
    import('./AcceptInviteByLinkScreen').then((file) => file.AcceptInviteByLinkScreen),
  'link-invalid': () => import('./LinkInvalidScreen').then((file) => file.LinkInvalidScreen),
} satisfies Screens;
