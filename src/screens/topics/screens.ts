import type { TagRecord } from '../../api/contentTypes';
import type { ITypeGroup } from '../../navigation/routeNames';
import type { Screens } from '../../navigation/routeParams';

declare module '../../navigation/routeParams' {
  interface RouteParams {
    'topic-detail': { topicId: string };
    tags: { type: ITypeGroup; id?: string; groupId?: string };
    'tag-detail': { tagData: TagRecord; communityId?: string };
    'edit-tag': { tag: TagRecord };
  }
}

/** Topics, and the tags of a community. */
export const topicsScreens = {
  'topic-detail': () => import('./topic/TopicDetailScreen').then((file) => file.TopicDetailScreen),
  'tag-detail': () => import('./tagDetail/TagDetailScreen').then((file) => file.TagDetailScreen),
  tags: () => import('./tags/TagsScreen').then((file) => file.TagsScreen),
  'edit-tag': () => import('./tags/EditTagScreen').then((file) => file.EditTagScreen),
} satisfies Screens;
