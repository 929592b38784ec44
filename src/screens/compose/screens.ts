import type { Screens } from '../../navigation/routeParams';

declare module '../../navigation/routeParams' {
  interface RouteParams {
    'create-post':
      | {
          postId?: string;
          draftPostId?: string;
          replaceWithDetail?: boolean;
          createAsGroupId?: string;
          communityId?: string;
        }
      | undefined;
    'post-select-audience':
      | { isFirstStep?: boolean; createFromGroupId?: string; initAudience?: object }
      | undefined;
    'create-post-tags': undefined;
    'create-post-series': undefined;
    'scheduled-contents-admin': { groupId: string };
  }
}

/** Writing a post, and who reads it. */
export const composeScreens = {
  'create-post': () => import('./CreatePostScreen').then((file) => file.CreatePostScreen),
  'post-select-audience': () =>
    import('./PostSelectAudienceScreen').then((file) => file.PostSelectAudienceScreen),
  'create-post-tags': () => import('./CreatePostTagsScreen').then((file) => file.CreatePostTagsScreen),
  'create-post-series': () => import('./CreatePostSeriesScreen').then((file) => file.CreatePostSeriesScreen),
  'scheduled-contents-admin': () =>
    import('./ScheduledContentsAdminScreen').then((file) => file.ScheduledContentsAdminScreen),
} satisfies Screens;
