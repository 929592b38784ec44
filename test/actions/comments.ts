import { editComment } from '../../src/screens/post/editComment';
import { useCommentInputStore } from '../../src/store/content/commentInputStore';
import { type PendingComment, useCommentsStore } from '../../src/store/content/commentsStore';
import { deleteComment } from '../../src/store/content/deleteComment';
import { usePostsStore } from '../../src/store/content/postsStore';
import { useReportContentStore } from '../../src/store/content/reportContentStore';
import type { Action, Fresh } from './action';

const shown = () => useCommentsStore.getState().comments;
async function thread({ state }: Fresh) {
  const postId = [...state.contents.values()].find(({ conversation }) => conversation === 'long')!.id;
  await usePostsStore.getState().actions.getPostDetail({ postId, isLoadComment: true });
  const ids = useCommentsStore.getState().commentsByPostId[postId]!.data;
  return { postId, said: () => state.comments.get(postId)!, first: shown()[ids[0]!]! };
}

const written = (isReply: boolean) => async (backend: Fresh, userId: string) => {
  const { postId, said, first } = await thread(backend);
  const parentCommentId = isReply ? first.id : undefined;
  const { createComment, retryAddComment } = useCommentInputStore.getState().actions;
  const content = 'More leeks!';
  const createdAt = new Date().toISOString();
  const pending = { id: 'local', localId: 'local', status: 'pending', actor: { id: userId }, createdAt };
  const preComment = { ...pending, postId, parentCommentId, content } as PendingComment;
  const comment = { postId, parentCommentId, commentData: { content }, userId, preComment };
  return {
    press: () => (shown().local ? retryAddComment(shown().local!) : createComment(comment)),
    isShown: () => {
      const ours = said().filter(({ text }) => text === content);
      return ours.length === 1 && Boolean(shown()[ours[0]!.id]);
    },
  };
};

/** A comment of the member's own. */
async function ownComment(backend: Fresh, userId: string) {
  const { said, first } = await thread(backend);
  said().find(({ id }) => id === first.id)!.actorId = userId;
  return thread(backend);
}

export const commentActions: Record<string, Action> = {
  'comment on a post': { route: 'POST /v1/content/comments', begin: written(false) },
  'answer a comment': { route: 'POST /v1/content/comments/:id/reply', begin: written(true) },
  'change a comment': {
    route: 'PUT /v1/content/comments/:id',
    begin: async (backend, userId) => {
      const { first } = await ownComment(backend, userId);
      return {
        press: () => editComment({ comment: first, data: { content: 'Fewer leeks!' } }),
        isShown: () => shown()[first.id]?.content === 'Fewer leeks!',
      };
    },
  },
  'delete a comment': {
    route: 'DELETE /v1/content/comments/:id',
    begin: async (backend, userId) => {
      const { postId, first } = await ownComment(backend, userId);
      return {
        press: () => deleteComment({ postId, commentId: first.id }),
        isShown: () => !useCommentsStore.getState().commentsByPostId[postId]!.data.includes(first.id),
      };
    },
  },
  'report a comment': {
    route: 'POST /v1/content/comments/:id/reports',
    begin: async (backend) => {
      const { first } = await thread(backend);
      const report = {
        targetId: first.id,
        targetType: 'COMMENT',
        reasonType: 'spam',
        reason: 'Spam',
      } as const;
      return {
        press: () => useReportContentStore.getState().actions.reportContent(report),
        isShown: () => Boolean(shown()[first.id]?.reported),
      };
    },
  },
};
