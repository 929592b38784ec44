import type { Screens } from '../../navigation/routeParams';

declare module '../../navigation/routeParams' {
  interface RouteParams {
    'article-detail': {
      articleId?: string;
      commentId?: string;
      focusComment?: boolean;
      scrollToBottom?: boolean;
      notiId?: string;
    };
    'create-article': { articleId?: string; isFromDraftScreen?: boolean } | undefined;
    'create-article-content': { articleId: string };
    'create-article-title': { articleId: string };
    'create-article-summary': { articleId: string };
    'create-article-category': { articleId: string };
    'create-article-cover': { articleId: string };
    'create-article-audience': { articleId: string };
    'create-article-series': { articleId: string };
    'create-article-tags': { articleId: string };
  }
}

/** Articles, to read and to write. */
export const articleScreens = {
  'article-detail': () => import('./ArticleDetailScreen').then((file) => file.ArticleDetailScreen),
  'create-article': () => import('./compose/CreateArticle').then((file) => file.CreateArticle),
  'create-article-content': () =>
    import('./compose/CreateArticleContent').then((file) => file.CreateArticleContent),
  'create-article-title': () =>
    import('./compose/CreateArticleTitle').then((file) => file.CreateArticleTitle),
  'create-article-summary': () =>
    import('./compose/CreateArticleSummary').then((file) => file.CreateArticleSummary),
  'create-article-category': () =>
    import('./compose/CreateArticleCategory').then((file) => file.CreateArticleCategory),
  'create-article-audience': () =>
    import('./compose/CreateArticleAudience').then((file) => file.CreateArticleAudience),
  'create-article-series': () =>
    import('./compose/CreateArticleSeries').then((file) => file.CreateArticleSeries),
  'create-article-tags': () => import('./compose/CreateArticleTags').then((file) => file.CreateArticleTags),
  'create-article-cover': () =>
    import('./compose/CreateArticleCover').then((file) => file.CreateArticleCoverPage),
} satisfies Screens;
