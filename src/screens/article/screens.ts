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
} satisfies Screens;
