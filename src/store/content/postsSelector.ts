import type { ContentRecord } from '../../api/contentTypes';
import type { PostsState } from './postsStore';

type State =
  | Partial<Pick<PostsState, 'posts' | 'errorContents' | 'commentErrorCode' | 'commentErrorId'>>
  | undefined;

const fieldOf =
  <Field extends keyof ContentRecord>(field: Field) =>
  (id: string) =>
  (state: State) =>
    state?.posts?.[id]?.[field];

/** Selectors of one field of one content: `usePostsStore(postsSelector.getActor(id))`. Each yields the stored value itself. */
export const postsSelector = {
  /** The fallback has to be one object for as long as the id stays, or the caller draws at every change. */
  getPost: (id: string, fallback?: ContentRecord) => (state: State) => state?.posts?.[id] || fallback,
  getErrorContent: (id: string) => (state: State) => state?.errorContents?.[id],
  /** Of a content or a thread: nothing while an error of others stands. */
  getCommentErrorCode:
    (...ids: string[]) =>
    (state: State) =>
      ids.includes(state?.commentErrorId ?? '') ? state?.commentErrorCode || undefined : undefined,
  getActor: fieldOf('actor'),
  getAudience: fieldOf('audience'),
  getCreatedAt: fieldOf('createdAt'),
  getUpdatedAt: fieldOf('updatedAt'),
  getContent: fieldOf('content'),
  getMedia: fieldOf('media'),
  getHighlight: fieldOf('highlight'),
  getSetting: fieldOf('setting'),
  getMentions: fieldOf('mentions'),
  getOwnerReaction: fieldOf('ownerReactions'),
  getReactionCounts: fieldOf('reactionsCount'),
  getCommentsCount: fieldOf('commentsCount'),
  getStatus: fieldOf('status'),
  getDeleted: fieldOf('deleted'),
  getMarkedRead: fieldOf('markedReadPost'),
  getMarkedReadSuccess: fieldOf('markedReadSuccess'),
  getTotalUsersSeen: fieldOf('totalUsersSeen'),
  getReported: fieldOf('reported'),
  getType: fieldOf('type'),
  getIsHidden: fieldOf('isHidden'),
  getReportReasonsCount: fieldOf('reportReasonsCount'),
  getScope: fieldOf('scope'),
  getIsEnableDonation: fieldOf('isEnableDonation'),
  getIsPublishedSeo: fieldOf('isPublishedSeo'),
  getDonorsCount: fieldOf('donorsCount'),
};
