import { sameMember } from '../../api/memberSession';
import { streamApi } from '../../api/streamApi';
import { isRefusal } from '../../utils/isRefusal';
import { createStore, resetStore, type Set } from '../createStore';
import { showToastError } from '../modalStore';
import { ofMember, whenMemberGoes } from '../ofMember';
import { useCommentsStore } from './commentsStore';
import { loadWithComments, noteError } from './contentDetail';
import { usePostsStore } from './postsStore';

const initialState = { requestings: {} as Record<string, boolean> };

interface ArticleLoad {
  articleId: string;
  isLoadComment?: boolean;
  /** Loads the page of comments that holds this one. */
  commentId?: string;
  /** False leaves everything as it is when it can't be loaded. */
  shouldHandleError?: boolean;
  /** Told whether it has come. */
  onLoadDone?: (hasSucceeded: boolean) => void;
}

interface ArticlesStore {
  requestings: Record<string, boolean>;
  actions: { getArticleDetail: (load: ArticleLoad) => Promise<void> };
  reset: () => void;
}

/** The requests on their way, by article: who asks for the same waits for the same answer. */
const running = new Map<string, { load: ArticleLoad; answer: Promise<boolean> }>();
whenMemberGoes('articleLoads', () => running.clear());

const isSameLoad = (one: ArticleLoad, other: ArticleLoad) =>
  (one.shouldHandleError !== false || other.shouldHandleError === false) &&
  (!other.isLoadComment || (one.isLoadComment === true && one.commentId === other.commentId));

const articlesStore = (set: Set<ArticlesStore>): ArticlesStore => {
  const setRequesting = (id: string, isRequesting: boolean, label: string) =>
    set((state) => {
      if (isRequesting) state.requestings[id] = true;
      else delete state.requestings[id];
    }, label);
  /** Resolves with whether it has come. */
  const load = async (asked: ArticleLoad) => {
    const { articleId, isLoadComment = false, commentId, shouldHandleError = true } = asked;
    const isSame = sameMember();
    const { addToPosts, addToErrorContents } = usePostsStore.getState().actions;
    setRequesting(articleId, true, 'requestingGetArticleDetail');
    try {
      const article = () => streamApi.getArticleDetail(articleId);
      const { content, comments } = await loadWithComments(article, { isLoadComment, commentId });
      if (!isSame()) return false;
      addToPosts({ data: content });
      if (comments) {
        const answer = { postId: articleId, responseComments: comments };
        useCommentsStore.getState().actions.handleCommentsByPostId(answer);
      }
      addToErrorContents(articleId, { isError: false });
      setRequesting(articleId, false, 'getArticlesSuccess');
      return true;
    } catch (failure) {
      if (!isSame()) return false;
      setRequesting(articleId, false, 'getArticlesError');
      if (!shouldHandleError) return false;
      // Without an answer, what one reads stays.
      if (isRefusal(failure)) noteError(articleId, failure);
      else if (usePostsStore.getState().posts[articleId]) showToastError(failure);
      return false;
    }
  };
  return {
    ...initialState,
    actions: {
      getArticleDetail: async (asked) => {
        const { articleId, onLoadDone } = asked;
        const before = running.get(articleId);
        if (before && isSameLoad(before.load, asked)) {
          onLoadDone?.(await before.answer);
          return;
        }
        const answer = load(asked);
        const own = { load: asked, answer };
        running.set(articleId, own);
        const hasSucceeded = await answer;
        if (running.get(articleId) === own) running.delete(articleId);
        onLoadDone?.(hasSucceeded);
      },
    },
    reset: () => resetStore(initialState, set),
  };
};

export const useArticlesStore = ofMember('articlesStore', createStore(articlesStore));
