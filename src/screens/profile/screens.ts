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
export const profileScreens = {
  'user-profile': () => import('./UserProfileScreen').then((file) => file.UserProfileScreen),
  'user-about': () => import('./about/UserAboutScreen').then((file) => file.UserAboutScreen),
  'edit-basic-info': () => import('./edit/EditBasicInfoScreen').then((file) => file.EditBasicInfoScreen),
  'edit-contact': () => import('./edit/EditContactScreen').then((file) => file.EditContactScreen),
  'add-work': () => import('./edit/AddWorkScreen').then((file) => file.AddWorkScreen),
  'report-user': () => import('./report/ReportUserScreen').then((file) => file.ReportUserScreen),
  'create-profile': () => import('./create/CreateProfileScreen').then((file) => file.CreateProfileScreen),
  'user-link-nft': () => import('./link/UserLinkNFTScreen').then((file) => file.UserLinkNFTScreen),
  blocking: () => import('./blocking/BlockingScreen').then((file) => file.BlockingScreen),
} satisfies Screens;
