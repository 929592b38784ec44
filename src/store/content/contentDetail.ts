import type {
  AudienceGroup,
  CommentRecord,
  ContentRecord,
  CursorPage,
  PostType,
} from '../../api/contentTypes';
import { sameMember } from '../../api/memberSession';
import type { ApiResponse } from '../../api/request';
import { streamApi } from '../../api/streamApi';
import { DEFAULT_LIMIT } from '../../api/streamApiConfig';
import { ResponseCode } from '../../config/responseCode';
import { ToastType } from '../../config/toastType';
import { codeOf } from '../../utils/codeOf';
import { showToast, showToastError } from '../modalStore';
import { useArticlesStore } from './articlesStore';
import { useCommentsStore } from './commentsStore';
import { usePostsStore } from './postsStore';
import { useSearchStore } from './searchStore';

interface Failure {
  code?: string | number;
  meta?: { message?: string; errors?: unknown };
}
const errorsOf = (failure: Failure) =>
  (failure.meta?.errors ?? {}) as {
    requireGroups?: AudienceGroup[];
  };

/** Deleted, or shut to this member: the content is taken off the screens. */
export const gone = new Set<unknown>([ResponseCode.Post.POST_DELETED, ResponseCode.Post.POST_PRIVACY]);
/** The comment that a link leads to was deleted. */
export const goneComments = new Set<unknown>([
  ResponseCode.Post.COPIED_COMMENT_IS_DELETED,
  ResponseCode.Post.COMMENT_IS_REPORTED_AND_DELETED,
]);
/** The page itself says what is missing. */
export const unreadable = new Set<unknown>([
  ResponseCode.Post.CONTENT_GROUP_REQUIRED,
  ResponseCode.Post.POST_NO_READ_PERMISSION,
  ResponseCode.Post.ACCESS_DENIED,
]);

/** Remembers why a content could not be read, for the page that shows it. */
export function noteError(id: string, failure: unknown) {
  const { code, meta } = (failure ?? {}) as Failure;
  usePostsStore.getState().actions.addToErrorContents(id, {
    isError: true,
    code,
    message: meta?.message ?? '',
    requireGroups: errorsOf(failure as Failure).requireGroups ?? [],
  });
}

/** Loads the comments around one, or the newest. */
async function loadComments(postId: string, commentId?: string) {
  if (commentId) {
    try {
      const around = { limit: DEFAULT_LIMIT, targetChildLimit: DEFAULT_LIMIT };
      return await streamApi.getCommentDetail(commentId, around);
    } catch (failure) {
      if (!goneComments.has(codeOf(failure))) throw failure;
      // The content itself can still be read.
      showToast({ content: 'post:text_comment_was_deleted', type: ToastType.ERROR });
    }
  }
  return streamApi.getCommentsByPostId({ postId, order: 'DESC', limit: DEFAULT_LIMIT });
}

/** Loads a content and, where it has any that may be seen, a page of its comments. */
export async function loadWithComments(
  load: () => Promise<ApiResponse<ContentRecord>>,
  { isLoadComment, commentId }: { isLoadComment: boolean; commentId?: string },
): Promise<{ content?: ContentRecord; comments?: CursorPage<CommentRecord> }> {
  const { data: content } = await load();
  const hasComments =
    isLoadComment && !content?.isHidden && content?.status === 'PUBLISHED' && content.setting?.canComment;
  if (!hasComments) return { content };
  const { data } = await loadComments(content.id, commentId);
  return { content, comments: data };
}

interface PostLoad {
  postId?: string;
  isLoadComment?: boolean;
  /** Loads the page of comments that holds this one. */
  commentId?: string;
  shouldHandleError?: boolean;
  callbackLoading?: (isLoading: boolean, hasSucceeded: boolean) => void;
  /** Sent along as they are. */
  [parameter: string]: unknown;
}

export async function getPostDetail({
  postId,
  isLoadComment = false,
  commentId,
  shouldHandleError = true,
  callbackLoading,
  ...parameters
}: PostLoad) {
  if (!postId) return;
  const posts = usePostsStore.getState().actions;
  const isSame = sameMember();
  callbackLoading?.(true, false);
  posts.setIsLoadingGetPostDetail(true);
  try {
    const post = () => streamApi.getPostDetail({ postId, ...parameters });
    const { content, comments } = await loadWithComments(post, { isLoadComment, commentId });
    if (!isSame()) return;
    posts.addToPosts({ data: content });
    if (comments) {
      useCommentsStore.getState().actions.handleCommentsByPostId({ postId, responseComments: comments });
    }
    posts.addToErrorContents(postId, { isError: false });
    callbackLoading?.(false, true);
    posts.setIsLoadingGetPostDetail(false);
  } catch (failure) {
    if (!isSame()) return;
    posts.setIsLoadingGetPostDetail(false);
    if (!shouldHandleError) return;
    const { code } = (failure ?? {}) as Failure;
    if (gone.has(code)) {
      deletePostLocal(postId);
      posts.setCommentErrorCode(code ?? '', postId);
      showToastError(failure);
      return;
    }
    if (unreadable.has(code)) noteError(postId, failure);
    else showToastError(failure);
    callbackLoading?.(false, false);
  }
}

/** Loads a content again; without a type, by the one that is known. */
export async function getContentDetail(
  id: string,
  type?: PostType,
  shouldHandleError = true,
  isLoadComment = false,
) {
  const kind = type ?? usePostsStore.getState().posts[id]?.type;
  if (kind === 'POST') await getPostDetail({ postId: id, shouldHandleError, isLoadComment });
  else if (kind === 'ARTICLE') {
    const { getArticleDetail } = useArticlesStore.getState().actions;
    await getArticleDetail({ articleId: id, isLoadComment, shouldHandleError });
  } else if (kind === 'SERIES') {
    const { useSeries } = await import('./seriesStore');
    await useSeries.getState().actions.getSeriesDetail(id, true);
  }
}

export function deletePostLocal(id: string) {
  if (!id) return;
  const { posts, actions } = usePostsStore.getState();
  actions.addToPosts({ data: { ...posts[id], id, deleted: true } });
  useSearchStore.getState().actions.updateContent(id, { deleted: true });
}
