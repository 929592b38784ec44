import type { ITypeGroup } from '../../navigation/routeNames';
import type { Screens } from '../../navigation/routeParams';

declare module '../../navigation/routeParams' {
  interface RouteParams {
    'topic-detail': { topicId: string };
    tags: { type: ITypeGroup; id?: string; groupId?: string };
    'tag-detail': { tagData?: object; communityId?: string };
    'edit-tag': { tag: object };
  }
}

/** Topics, and the tags of a community. */
export const topicsScreens = {
  'topic-detail': () => import('./topic/TopicDetailScreen').then((file) => file.TopicDetailScreen),
} satisfies Screens;
