import { sameMember } from '../../api/memberSession';
import { streamApi } from '../../api/streamApi';
import { AppConfig } from '../../config/appConfig';
import { codeOf } from '../../utils/codeOf';
import { showFailure } from '../showFailure';
import { forgetIfGone } from './carryOutOn';
import { sortComments, useCommentsStore } from './commentsStore';
import { gone, goneComments, unreadable } from './contentDetail';
import { usePostsStore } from './postsStore';

type OnLoading = (isLoading: boolean) => void;

interface ThreadLoad {
  commentId: string;
  /** A comment of the member's own that was hidden, with the reasons. */
  isReported?: boolean;
  callbackLoading?: OnLoading;
}

/**
 * Loads a comment with a page of its replies; a reply brings its parent, and the replies around itself. Resolves with
 * whether they came.
 */
export async function getCommentDetail({ commentId, isReported, callbackLoading }: ThreadLoad) {
  const isSame = sameMember();
  const { addToComments, addChildCommentToComment } = useCommentsStore.getState().actions;
  let isThere = false;
  callbackLoading?.(true);
  try {
    if (isReported) {
      const { data } = await streamApi.getCommentDetailWithReport(commentId);
      if (!isSame()) return false;
      isThere = Boolean(data);
      if (data) addToComments(data);
    } else {
      const { data } = await streamApi.getCommentDetail(commentId);
      if (!isSame()) return false;
      const [thread] = data?.list ?? [];
      isThere = Boolean(thread);
      if (thread) {
        addToComments(thread);
        addChildCommentToComment({
          commentId: thread.id,
          childComments: sortComments(thread.child?.list),
          meta: thread.child?.meta,
          isRefresh: true,
        });
      }
    }
  } catch (failure) {
    if (!isSame()) return false;
    const code = codeOf(failure);
    forgetIfGone(commentId, failure);
    if (gone.has(code) || goneComments.has(code))
      usePostsStore.getState().actions.setCommentErrorCode(code ?? '', commentId);
    else if (!unreadable.has(code)) showFailure(failure);
  }
  callbackLoading?.(false);
  return isThere;
}

interface PageLoad {
  params?: {
    postId: string;
    /** The comment whose replies are asked for, in place of the content's comments. */
    parentId?: string;
    /** Towards older ones. */
    endCursor?: string | null;
    /** Towards newer ones. */
    startCursor?: string | null;
    limit?: number;
  };
  /** The newest page, in place of what is there. */
  isGetLastComments?: boolean;
  callbackLoading?: OnLoading;
}

/** Adds a page at one end of a list. Pages come newest first, and lists stand oldest first. */
export async function getCommentsByPostId({ params, isGetLastComments, callbackLoading }: PageLoad) {
  if (!params) return;
  const { postId, parentId, startCursor, endCursor } = params;
  const isSame = sameMember();
  callbackLoading?.(true);
  try {
    const { data } = await streamApi.getCommentsByPostId({
      limit: AppConfig.commentLimit,
      ...params,
      order: 'DESC',
    });
    if (!isSame()) return;
    const { list = [], meta = {} } = data ?? {};
    const { actions, commentsByParentId, commentsByPostId } = useCommentsStore.getState();
    const slot = parentId ? commentsByParentId[parentId] : commentsByPostId[postId];
    // A list that was loaded anew meanwhile ends elsewhere: the page would leave a gap.
    const hasMoved = startCursor ? slot?.startCursor !== startCursor : slot?.endCursor !== endCursor;
    if (list.length && (isGetLastComments || !hasMoved)) {
      const page = list.toReversed();
      const moved = startCursor
        ? { hasPreviousPage: meta.hasPreviousPage, startCursor: meta.startCursor }
        : { hasNextPage: meta.hasNextPage, endCursor: meta.endCursor };
      if (parentId) {
        actions.addChildCommentToComment({
          commentId: parentId,
          childComments: page,
          isAddFirst: !startCursor,
          meta: moved,
        });
      } else if (isGetLastComments) {
        actions.handleCommentsByPostId({ postId, responseComments: { list, meta } });
      } else {
        actions.addToComments(page);
        const ids = page.map(({ id }) => id);
        const held = (useCommentsStore.getState().commentsByPostId[postId]?.data ?? []).filter(
          (id) => !ids.includes(id),
        );
        const commentIds = startCursor ? [...held, ...ids] : [...ids, ...held];
        actions.addToCommentsByPostIdWithComments({ id: postId, commentIds, meta: moved });
      }
    }
  } catch (failure) {
    if (!isSame()) return;
    showFailure(failure);
  }
  callbackLoading?.(false);
}
