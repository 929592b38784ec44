import type { AudienceGroup, ContentRecord, ContentSetting, CommentRecord } from '../../api/contentTypes';
import { createStore, type Get, putInto, resetStore, type Set } from '../createStore';
import { ofMember } from '../ofMember';
import { putEditPost } from './compose/putEditPost';
import { deletePostLocal, getContentDetail, getPostDetail } from './contentDetail';
import { deleteContent, type Deletion } from './deleteContent';
import { contentPorts } from './ports';
import { useReactionsStore } from './reactionsStore';

interface ContentError {
  isError: boolean;
  code?: string | number;
  message?: string;
  /** The groups that one has to join to read the content. */
  requireGroups?: AudienceGroup[];
}

const initialState = {
  isLoadingGetPostDetail: false,
  posts: {} as Record<string, ContentRecord>,
  /** What the comment box of an open post answers. */
  replyingComment: {} as { comment?: CommentRecord; parentComment?: CommentRecord } | undefined,
  scrollToLatestItem: false,
  /** Why the comments of one content, or one of its threads, can no longer be read or written. */
  commentErrorCode: '' as string | number | false,
  commentErrorId: '',
  errorContents: {} as Record<string, ContentError | undefined>,
};

export type PostsState = typeof initialState;
interface PostsStore extends PostsState {
  actions: ReturnType<typeof postsActions>;
  reset: () => void;
}

const timeOf = (text: string | null | undefined) => (text ? Date.parse(text) : Number.NaN);

/** The service's newer record wins; of the same age, the one that came last. */
function isCurrent(record: ContentRecord, cached: ContentRecord | undefined) {
  if (!cached?.updatedAt) return true;
  const changed = record.updatedAt === undefined ? Date.now() : timeOf(record.updatedAt);
  return changed >= timeOf(cached.updatedAt);
}

const postsActions = (set: Set<PostsState>, get: Get<PostsState>) => {
  const put = putInto(set);
  const setPosts = (posts: PostsState['posts'] = {}) => put({ posts }, 'setPosts');

  return {
    setPosts,
    updatePostById: (id: string, changes: Partial<ContentRecord>) => {
      const { posts } = get();
      if (posts[id]) put({ posts: { ...posts, [id]: { ...posts[id], ...changes } } }, 'updatePostById');
    },
    setIsLoadingGetPostDetail: (isLoadingGetPostDetail: boolean) =>
      put({ isLoadingGetPostDetail }, 'setIsLoadingGetPostDetail'),

    /** The way in for every record of a content, from wherever it was loaded. */
    addToPosts: ({ data }: { data?: ContentRecord | ContentRecord[] }) => {
      const incoming = Array.isArray(data) ? data : data ? [data] : [];
      const { posts } = get();
      const kept = incoming.filter((record) => isCurrent(record, posts[record.id]));
      const next = { ...posts };
      for (const record of kept) {
        if (!record.id) continue;
        // Lists leave these out, and an article that is open would lose its text.
        const { series, content } = posts[record.id] ?? {};
        next[record.id] = {
          ...record,
          ...(series?.length && record.series === undefined && { series }),
          ...(content && record.type === 'ARTICLE' && record.content === undefined && { content }),
        };
      }
      // A local change carries the lists that the record was loaded with: the store knows better by now.
      const reloaded = kept.filter(
        ({ id, reactionsCount, ownerReactions }) =>
          !posts[id] ||
          posts[id].reactionsCount !== reactionsCount ||
          posts[id].ownerReactions !== ownerReactions,
      );
      useReactionsStore.getState().actions.formatAndUpdateReactions(reloaded);
      contentPorts.preloadImages(kept);
      contentPorts.preloadThumbnails(incoming);
      setPosts(next);
    },

    setPostDetailReplyingComment: (replyingComment?: PostsState['replyingComment']) =>
      put({ replyingComment }, 'setPostDetailReplyingComment'),
    setScrollToLatestItem: (scrollToLatestItem: boolean) =>
      put({ scrollToLatestItem }, 'setScrollToLatestItem'),
    setCommentErrorCode: (commentErrorCode: PostsState['commentErrorCode'], commentErrorId = '') =>
      put({ commentErrorCode, commentErrorId }, 'setCommentErrorCode'),
    addToErrorContents: (id: string, error?: ContentError) =>
      put({ errorContents: { ...get().errorContents, [id]: error } }, 'addToErrorContents'),

    /** Keeps the service's own time of change, so that its next answer is still let in. */
    updateSettingsForContent: (id: string, setting: ContentSetting) => {
      const { posts } = get();
      const record = { ...posts[id], id, setting, markedReadPost: Boolean(setting.isImportant) };
      put({ posts: { ...posts, [id]: record } }, 'updateSettingsForContent');
    },

    getPostDetail,
    getContentDetail,
    deletePost: (deletion: Deletion) => deleteContent('POST', deletion),
    deletePostLocal,
    putEditPost,
  };
};

const postsStore = (set: Set<PostsStore>, get: Get<PostsStore>): PostsStore => ({
  ...initialState,
  actions: postsActions(set as Set<PostsState>, get),
  reset: () => resetStore(initialState, set),
});

/** The one place that holds contents, by id. Lists keep ids only. */
export const usePostsStore = ofMember('postsStore', createStore(postsStore));
