import type { RouteName, RouteParams } from './routeParams';

type IdOf<Params> = (route: { params?: Partial<Params> }) => string | undefined;

const ofSearch: IdOf<{ searchScreenKey: string }> = ({ params }) => params?.searchScreenKey;
const ofPlace: IdOf<Record<'groupId' | 'communityId' | 'id', string>> = ({ params }) =>
  params?.groupId ?? params?.communityId ?? params?.id;
const ofType: IdOf<{ type: string }> = ({ params }) => params?.type;
const ofContent: IdOf<{ contentId: string }> = ({ params }) => params?.contentId;

/**
 * From a profile one comes to another one, from a post that is read or written to the next, from a community's members to
 * those of another, and each search has a filter of its own: they lie above each other, and what was begun in one of them is
 * still there on the way back.
 */
const ids: { [Name in RouteName]?: IdOf<NonNullable<RouteParams[Name]>> } = {
  'user-profile': ({ params }) => params?.userId,
  'post-detail': ({ params }) => params?.post_id,
  'article-detail': ({ params }) => params?.articleId,
  'comment-detail': ({ params }) => params?.commentId,
  'series-detail': ({ params }) => params?.seriesId,
  'topic-detail': ({ params }) => params?.topicId,
  'tag-detail': ({ params }) => params?.tagData?.id,
  'score-board': ofContent,
  'preview-draft-quiz-notification': ofContent,
  'group-about': ofPlace,
  'group-history': ofPlace,
  'community-members': ofPlace,
  'group-members': ofPlace,
  'your-groups': ofPlace,
  'discover-groups': ofPlace,
  tags: ofPlace,
  'group-admin': ofPlace,
  'general-info': ofPlace,
  // A link to a community's knows nothing of its root group.
  'membership-policy-settings': ({ params }) =>
    params?.type === 'community' ? params.communityId : params?.groupId,
  'scheduled-contents-admin': ofPlace,
  'your-content-management': ofType,
  'hidden-content': ofType,
  'your-quiz': ofType,
  'create-inner-group': ofPlace,
  'accept-invite-by-link': ({ params }) => params?.refCode,
  'report-community': ofPlace,
  'report-user': ({ params }) => params?.userId,
  'edit-comment': ({ params }) => params?.commentId,
  'edit-tag': ({ params }) => params?.tag?.id,
  'seo-content': ofContent,
  'create-series': ({ params }) => params?.seriesId ?? params?.createAsGroupId ?? 'new',
  'create-post': ({ params }) => params?.postId ?? params?.draftPostId ?? 'new',
  'search-filter-main': ofSearch,
  'search-filter-group': ofSearch,
  'search-filter-tags': ofSearch,
  'search-filter-topics': ofSearch,
  'search-filter-users': ofSearch,
};

export const getIds = ids as Partial<Record<string, IdOf<object>>>;
