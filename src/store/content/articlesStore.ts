import { sameMember } from '../../api/memberSession';
import { streamApi } from '../../api/streamApi';
import { createStore, type Get, resetStore, type Set } from '../createStore';
import { ofMember } from '../ofMember';
import { loadWithComments, noteError } from './contentDetail';
import { useCommentsStore } from './commentsStore';
import { usePostsStore } from './postsStore';

const initialState = { requestings: {} as Record<string, boolean> };

interface ArticleLoad {
  articleId: string;
  isLoadComment?: boolean;
  /** Loads the page of comments that holds this one. */
  commentId?: string;
  onLoadDone?: () => void;
}

interface ArticlesStore {
  requestings: Record<string, boolean>;
  actions: { getArticleDetail: (load: ArticleLoad) => Promise<void> };
  reset: () => void;
}

const articlesStore = (set: Set<ArticlesStore>, get: Get<ArticlesStore>): ArticlesStore => {
  const setRequesting = (id: string, isRequesting: boolean, label: string) =>
    set((state) => {
      if (isRequesting) state.requestings[id] = true;
      else delete state.requestings[id];
    }, label);
  return {
    ...initialState,
    actions: {
      getArticleDetail: async ({ articleId, isLoadComment = false, commentId, onLoadDone }) => {
        if (get().requestings[articleId]) return;
        setRequesting(articleId, true, 'requestingGetArticleDetail');
        const isSame = sameMember();
        const { addToPosts, addToErrorContents } = usePostsStore.getState().actions;
        try {
          const article = () => streamApi.getArticleDetail(articleId);
          const { content, comments } = await loadWithComments(article, { isLoadComment, commentId });
          addToPosts({ data: content });
          if (comments) {
            useCommentsStore
              .getState()
              .actions.handleCommentsByPostId({ postId: articleId, responseComments: comments });
          }
          addToErrorContents(articleId, { isError: false });
          setRequesting(articleId, false, 'getArticlesSuccess');
        } catch (failure) {
          if (!isSame()) return;
          noteError(articleId, failure);
          setRequesting(articleId, false, 'getArticlesError');
        }
        onLoadDone?.();
      },
    },
    reset: () => resetStore(initialState, set),
  };
};

export const useArticlesStore = ofMember('articlesStore', createStore(articlesStore));
