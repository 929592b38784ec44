import type { Screens } from '../../navigation/routeParams';

declare module '../../navigation/routeParams' {
  interface RouteParams {
    communities: { tab?: string } | undefined;
    'discover-groups': { communityId: string };
    'your-groups': { communityId: string };
    'accept-invite-by-link': { refCode?: string; data?: object };
    'link-invalid': undefined;
  }
}

/** The communities hub, and what a link to a place leads to. */
export const communitiesScreens = {} satisfies Screens;
