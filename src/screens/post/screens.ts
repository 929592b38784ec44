import type { CommentRecord } from '../../api/contentTypes';
import type { Screens } from '../../navigation/routeParams';

declare module '../../navigation/routeParams' {
  interface RouteParams {
    'post-detail': {
      post_id?: string;
      commentId?: string;
      focus_comment?: boolean;
      focusComment?: boolean;
      scroll_to_bottom?: boolean;
      scrollToBottom?: boolean;
      notiId?: string;
    };
    'comment-detail': {
      postId?: string;
      commentId?: string;
      parentId?: string;
      replyItem?: CommentRecord;
      target?: string;
      notiId?: string;
      isReported?: boolean;
    };
    'edit-comment': { commentId: string; groupIds?: string };
  }
}

/** A post or a comment in full. */
export const postScreens = {
  'post-detail': () => import('./PostDetailScreen').then((file) => file.PostDetailScreen),
  'comment-detail': () => import('./CommentDetailScreen').then((file) => file.CommentDetailScreen),
  'edit-comment': () => import('./EditCommentScreen').then((file) => file.EditCommentScreen),
} satisfies Screens;
