import type { Screens } from '../../navigation/routeParams';

declare module '../../navigation/routeParams' {
  interface RouteParams {
    'pin-content': { postId: string };
    'reordered-pin-content': { groupId: string };
    'select-group-hide-content': { contentId: string };
    'select-reason-hide-content': undefined;
    'seo-content': { contentId: string };
    'publish-seo-success': { slug?: string; contentId: string };
  }
}

/** Where a content is pinned, hidden and found. */
export const contentSettingsScreens = {
  'pin-content': () => import('./PinContentScreen').then((file) => file.PinContentScreen),
  'reordered-pin-content': () =>
    import('./ReorderedPinContentScreen').then((file) => file.ReorderedPinContentScreen),
  'select-group-hide-content': () =>
    import('./SelectGroupHideContentScreen').then((file) => file.SelectGroupHideContentScreen),
  'select-reason-hide-content': () =>
    import('./SelectReasonHideContentScreen').then((file) => file.SelectReasonHideContentScreen),
  'seo-content': () => import('./SEOContentScreen').then((file) => file.SEOContentScreen),
  'publish-seo-success': () =>
    import('./PublishSEOSuccessScreen').then((file) => file.PublishSEOSuccessScreen),
} satisfies Screens;
