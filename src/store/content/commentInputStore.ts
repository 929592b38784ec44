import type { CommentBody, CommentRecord } from '../../api/contentTypes';
import { sameMember } from '../../api/memberSession';
import { streamApi } from '../../api/streamApi';
import { ResponseCode } from '../../config/responseCode';
import { currentScreen } from '../../navigation/navigation';
import { painted } from '../../utils/afterPaint';
import { codeOf } from '../../utils/codeOf';
import { TrackingEvent } from '../../utils/tracking/events';
import { trackEvent } from '../../utils/tracking/trackEvent';
import { createStore, type Get, resetStore, type Set } from '../createStore';
import { showToastError } from '../modalStore';
import { ofMember } from '../ofMember';
import { getCommentDetail, getCommentsByPostId } from './commentPages';
import { isSentAs, type PendingComment, useCommentsStore } from './commentsStore';
import { deletePostLocal, getContentDetail } from './contentDetail';
import { deleteComment, forgetComment } from './deleteComment';
import { useMentionInputStore } from './mentionInputStore';
import { getMentionsFromContent } from './mentions';
import { usePostsStore } from './postsStore';

const { Post, Common, Group } = ResponseCode;
/** After these a comment can't be sent as it is, or not here: its text goes back to the member. */
const removing: unknown[] = [
  Post.POST_DELETED,
  Post.VALIDATION_ERROR,
  Post.NO_COMMENT_PERMISSION,
  Group.NOT_MEMBER,
];
/** The refusals of a reply whose comment is gone. */
const parentGone: unknown[] = [Post.COMMENT_DELETED, Post.COPIED_COMMENT_IS_DELETED];
const removingReplies: unknown[] = [...removing, ...parentGone, Common.TOO_MANY_REQUEST];

const initialState = {
  createComment: {
    /** One comment is sent, or saved, at a time. */
    loading: false,
  },
};

type State = typeof initialState;

interface Creation {
  localId?: string;
  postId?: string;
  /** For a reply. */
  parentCommentId?: string;
  commentData?: CommentBody;
  userId?: string;
  /** Shown until the service has answered. */
  preComment?: PendingComment;
  onSuccess?: () => void;
  /** The list that receives it does not reach the newest comment. */
  viewMore?: boolean;
}

/** The outcome of sending a comment; nothing for one that was not sent at all. */
export type CreationOutcome = 'sent' | 'failed' | 'removed' | undefined;

interface CommentInputStore extends State {
  actions: {
    setCreateComment: (changes: Partial<State['createComment']>) => void;
    createComment: (creation: Creation) => Promise<CreationOutcome>;
    retryAddComment: (comment: PendingComment) => Promise<CreationOutcome>;
    /** Takes one back that has failed. Only its answer may have been lost: then it is deleted. */
    cancelComment: (comment: PendingComment) => Promise<void>;
  };
  reset: () => void;
}

const hasSomething = ({ content, media, giphy }: CommentBody) =>
  Boolean(content || giphy?.id || media?.images?.length || media?.files?.length || media?.videos?.length);

const send = (postId: string, parentCommentId: string | undefined, data: CommentBody) =>
  parentCommentId
    ? streamApi.postReplyComment({ postId, parentCommentId, data })
    : streamApi.postNewComment({ postId, data });

/** Finds a comment that the service took although its answer was lost: sent again, it would stand there twice. */
async function findSent(pending: PendingComment) {
  const { postId = '', parentCommentId } = pending;
  const { data } = await streamApi.getCommentsByPostId({ postId, parentId: parentCommentId, order: 'DESC' });
  const now = useCommentsStore.getState().comments[pending.id]; // the same may have been typed meanwhile
  return data?.list?.find(isSentAs(now ?? pending));
}

const saidBy = (userId: string) =>
  Object.values(useCommentsStore.getState().comments).flatMap(({ id, actor }) =>
    actor?.id === userId ? [id] : [],
  );

/** Puts a comment that the service has taken into its place, and counts it. */
function settle(comment: CommentRecord, { localId, postId = '', parentCommentId, viewMore }: Creation) {
  const { actions: comments } = useCommentsStore.getState();
  const post = usePostsStore.getState().posts[postId];
  // A refresh may have brought it already, with its post's new count.
  const isNew = !useCommentsStore.getState().comments[comment.id];
  comments.addToComments(comment);
  if (localId) {
    const status = 'success';
    comments.updateCreatedComment({ status, localId, postId, resultComment: comment, parentCommentId });
    comments.countComments(-1, { parentId: parentCommentId, isUnsent: true });
  }
  if (isNew) comments.countComments(1, { postId, parentId: parentCommentId });
  if (!parentCommentId && post) comments.handleCommentsShowOnFeed({ ...post, latestComment: comment });
  if (viewMore) {
    void (parentCommentId
      ? getCommentDetail({ commentId: comment.id })
      : getCommentsByPostId({ params: { postId }, isGetLastComments: true }));
  }
}

function track({ media, giphy }: CommentBody, isReply: boolean) {
  trackEvent({
    event: TrackingEvent.COMMENT_ADDED,
    properties: {
      image_count: media?.images?.length ?? 0,
      gif: Boolean(giphy?.id),
      level: isReply ? 2 : 1,
      location: 'detail',
    },
  });
}

const commentInputStore = (set: Set<CommentInputStore>, get: Get<CommentInputStore>): CommentInputStore => {
  const setCreateComment = (changes: Partial<State['createComment']>) =>
    set((state) => void Object.assign(state.createComment, changes), 'setCreateComment');

  /** Shows the comment at once, as the last of its list. */
  function showPending(pending: PendingComment, postId: string, parentCommentId?: string) {
    const { actions } = useCommentsStore.getState();
    if (parentCommentId) {
      actions.addChildCommentToComment({
        commentId: parentCommentId,
        childComments: [pending],
        shouldAddChildrenCount: true,
      });
    } else {
      actions.addToComments(pending);
      actions.addToCommentsByPostIdWithComments({ id: postId, commentIds: [pending.id], isMerge: true });
    }
    usePostsStore.getState().actions.setScrollToLatestItem(true);
  }

  function fail(
    failure: unknown,
    { localId, postId = '', parentCommentId, preComment }: Creation,
  ): CreationOutcome {
    const code = codeOf(failure);
    const { actions: comments } = useCommentsStore.getState();
    const isRemoved = Boolean(preComment) && (parentCommentId ? removingReplies : removing).includes(code);
    if (localId) {
      if (!isRemoved) comments.updateCreatedComment({ status: 'failed', localId, postId });
      else if (parentCommentId) comments.removeChildComment({ localId, parentCommentId });
      else comments.cancelCommentFailed({ id: localId, localId, postId });
    }
    if (code === Post.NO_COMMENT_PERMISSION) void getContentDetail(postId);
    if (code === Post.POST_DELETED) {
      deletePostLocal(postId);
      usePostsStore.getState().actions.setCommentErrorCode(code, postId);
    }
    if (parentCommentId && parentGone.includes(code)) forgetComment({ commentId: parentCommentId, postId });
    showToastError(failure);
    return isRemoved ? 'removed' : 'failed';
  }

  async function createComment(creation: Creation): Promise<CreationOutcome> {
    const { postId, parentCommentId, commentData, userId, preComment, onSuccess } = creation;
    if (!postId || !commentData || !userId || !hasSomething(commentData)) return undefined;
    if (get().createComment.loading) return undefined;
    const isSame = sameMember();
    const isInFront = currentScreen();
    const localId = creation.localId ?? preComment?.localId;
    const content = commentData.content ?? '';
    const chosen = getMentionsFromContent(content, useMentionInputStore.getState().tempSelected);
    const data = { ...commentData, mentions: { ...commentData.mentions, ...chosen } };

    setCreateComment({ loading: true });
    if (preComment && localId) {
      showPending(
        {
          ...preComment,
          id: localId,
          mentions: data.mentions,
          commentData: data,
          saidBefore: saidBy(userId),
        },
        postId,
        parentCommentId,
      );
    } else if (localId) useCommentsStore.getState().actions.setCommentPending(localId);
    usePostsStore.getState().actions.setPostDetailReplyingComment(undefined);

    await painted(); // the comment shows before its request takes any time
    if (!isSame()) return undefined;
    let comment: CommentRecord | undefined;
    try {
      const failed = preComment || !localId ? undefined : useCommentsStore.getState().comments[localId];
      comment = failed && (await findSent(failed));
      comment ??= (await send(postId, parentCommentId, data)).data;
    } catch (failure) {
      if (!isSame()) return undefined;
      setCreateComment({ loading: false });
      return fail(failure, { ...creation, localId });
    }
    if (!isSame()) return undefined;
    // From here on it is published: whatever goes wrong now must not offer to send it again.
    try {
      if (comment) settle(comment, { ...creation, localId });
      // Another page that one has gone to meanwhile stays where it is.
      if (comment && isInFront()) usePostsStore.getState().actions.setScrollToLatestItem(true);
      onSuccess?.();
      track(data, Boolean(parentCommentId));
    } catch (error) {
      if (__DEV__) console.warn('a comment was sent, but not put into its place', error);
    } finally {
      setCreateComment({ loading: false });
    }
    return 'sent';
  }

  return {
    ...initialState,
    actions: {
      setCreateComment,
      createComment,
      retryAddComment: ({ localId, postId, parentCommentId, actor, commentData }) =>
        createComment({ localId, postId, parentCommentId, userId: actor?.id, commentData }),
      cancelComment: async (comment) => {
        const { localId, postId = '', parentCommentId } = comment;
        const isSame = sameMember();
        if (localId) useCommentsStore.getState().actions.setCommentPending(localId);
        const sent = await findSent(comment).catch(() => undefined);
        if (!isSame()) return;
        if (!sent) return useCommentsStore.getState().actions.cancelCommentFailed(comment);
        settle(sent, { localId, postId, parentCommentId });
        await deleteComment({ commentId: sent.id, parentCommentId, postId });
      },
    },
    reset: () => resetStore(initialState, set),
  };
};

/** The way of a comment from the field to the service. */
export const useCommentInputStore = ofMember('commentInputStore', createStore(commentInputStore));
