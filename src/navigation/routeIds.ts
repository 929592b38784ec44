interface Opened {
  params?: Partial<
    Record<
      | 'userId'
      | 'postId'
      | 'draftPostId'
      | 'post_id'
      | 'articleId'
      | 'commentId'
      | 'seriesId'
      | 'createAsGroupId'
      | 'searchScreenKey',
      string
    >
  >;
}

const ofSearch = ({ params }: Opened) => params?.searchScreenKey;

/**
 * From a profile one comes to another one, from a post that is read or written to the next, and each search has a filter of
 * its own: they lie above each other, and what was begun in one of them is still there on the way back.
 */
export const getIds: Partial<Record<string, (route: Opened) => string | undefined>> = {
  'user-profile': ({ params }) => params?.userId,
  'post-detail': ({ params }) => params?.post_id,
  'article-detail': ({ params }) => params?.articleId,
  'comment-detail': ({ params }) => params?.commentId,
  'edit-comment': ({ params }) => params?.commentId,
  'create-series': ({ params }) => params?.seriesId ?? params?.createAsGroupId ?? 'new',
  'create-post': ({ params }) => params?.postId ?? params?.draftPostId ?? 'new',
  'search-filter-main': ofSearch,
  'search-filter-group': ofSearch,
  'search-filter-tags': ofSearch,
  'search-filter-topics': ofSearch,
  'search-filter-users': ofSearch,
};
