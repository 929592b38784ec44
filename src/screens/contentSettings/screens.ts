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
export const contentSettingsScreens = {} satisfies Screens;
