import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';

import { randomUUID } from '../../platform/randomId';
import { useCommentInputStore } from '../../store/content/commentInputStore';
import type { PendingComment } from '../../store/content/commentsStore';
import { type PostsState, usePostsStore } from '../../store/content/postsStore';
import { useUserIdAuth } from '../../store/session/authSelectors';
import { useCommonController } from '../../store/session/commonController';
import { CommentInput, type CommentInputHandle, type WrittenComment } from './CommentInput';
import { ReplyingView } from './ReplyingView';

interface CommentInputViewProps {
  postId: string;
  /** Whose members may be mentioned: ids, joined by commas. */
  groupIds?: string;
  autoFocus?: boolean;
  commentInputRef?: { current: CommentInputHandle | null };
  /** Names whom one answers, and follows the "Reply" of the comments above. */
  showHeader?: boolean;
  /** The comment that is answered without a press on "Reply". */
  defaultReplyTargetId?: string;
  onCommentSuccess?: () => void;
  /** The list above does not reach the newest comment. */
  viewMore?: boolean;
}

/** The comment as its list shows it until the service has answered. */
function pendingComment(
  { content, image }: WrittenComment,
  place: { postId: string; parentCommentId?: string },
): PendingComment {
  const { myProfile, ownershipNFTType: nft } = useCommonController.getState();
  const { id, username, fullname, avatar } = myProfile;
  const localId = randomUUID();
  const userNft = {
    isLinkouNft: nft === 'ounft' || nft === 'opounft',
    isLinkopNft: nft === 'opnft' || nft === 'opounft',
  };
  return {
    id: localId,
    localId,
    status: 'pending',
    actor: { id, username, fullname, avatar, userNft },
    content,
    media: { images: image ? [{ ...image, url: image.name }] : [] },
    reactionsCount: [],
    ownerReactions: [],
    createdAt: new Date().toISOString(),
    ...place,
  };
}

/** The comment below which the answer goes that is being written. */
const threadOf = ({
  replyingComment: { comment, parentComment } = {},
}: Pick<PostsState, 'replyingComment'>) => parentComment?.id ?? comment?.parentId ?? comment?.id;

/** Where members answer a content or a comment. */
export function CommentInputView({
  postId,
  groupIds,
  autoFocus,
  commentInputRef,
  showHeader = false,
  defaultReplyTargetId,
  onCommentSuccess,
  viewMore,
}: CommentInputViewProps) {
  const ownRef = useRef<CommentInputHandle>(null);
  const input = commentInputRef ?? ownRef;
  const userId = useUserIdAuth();
  const loading = useCommentInputStore((state) => state.createComment.loading);
  /** Pages of several threads can be open: each has an answer of its own. */
  const isOwn = useEffectEvent(() => threadOf(usePostsStore.getState()) === defaultReplyTargetId);
  const answered = usePostsStore((state) =>
    showHeader && threadOf(state) === defaultReplyTargetId ? state.replyingComment : undefined,
  );
  const person = answered?.comment?.actor ?? answered?.parentComment?.actor;
  const { createComment } = useCommentInputStore.getState().actions;

  const greeting = useRef('');
  const navigation = useNavigation();
  const begin = useEffectEvent(() => {
    if (!navigation.isFocused()) return; // the answer is written on a page above
    const former = greeting.current;
    greeting.current = person?.username && person.id !== userId ? `@${person.username} ` : '';
    if (!person?.username) {
      // Nobody is answered any more: the name goes, unless something was written behind it.
      if (former && input.current?.getText() === former) input.current.setText('');
      return;
    }
    input.current?.setText(greeting.current);
  });
  useEffect(() => begin(), [answered?.comment?.id, person?.id]);
  const write = useEffectEvent(() => {
    if (person?.username && navigation.isFocused()) input.current?.focus();
  });
  useEffect(() => write(), [answered]); // each press on "Reply", also one on the same comment
  useEffect(() => {
    if (!showHeader) return;
    return () => {
      if (isOwn()) usePostsStore.getState().actions.setPostDetailReplyingComment(undefined);
    };
  }, [showHeader]);

  const send = async (written: WrittenComment) => {
    const { content, image, giphy } = written;
    const outcome = await createComment({
      postId,
      parentCommentId: defaultReplyTargetId,
      userId,
      viewMore,
      commentData: { content, media: { images: image ? [image] : [] }, giphy },
      preComment: pendingComment(written, { postId, parentCommentId: defaultReplyTargetId }),
      onSuccess: onCommentSuccess,
    });
    // It was taken off its list again, so its text is nowhere else.
    if (outcome === 'removed' || outcome === undefined) input.current?.restore();
  };
  return (
    <CommentInput
      commentInputRef={input}
      groupIds={groupIds}
      autoFocus={autoFocus}
      loading={loading}
      HeaderComponent={answered && <ReplyingView replying={answered} />}
      onPressSend={(written) => void send(written)}
    />
  );
}
