import type { Screens } from '../../navigation/routeParams';

declare module '../../navigation/routeParams' {
  interface RouteParams {
    'user-profile': { userId?: string; params?: object };
    'user-about': undefined;
    'edit-basic-info': undefined;
    'edit-contact': undefined;
    'add-work': undefined;
    'create-profile': undefined;
    'report-user': { userId?: string; fullname?: string; username?: string };
    blocking: { popScreen?: number } | undefined;
    'user-link-nft': { isFetchNFT?: boolean } | undefined;
  }
}

/** Who members are. */
export const profileScreens = {} satisfies Screens;
