import { memo } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

import type { CommentRecord } from '../../api/contentTypes';
import { tw } from '../../baseComponents/v4.5/tw';
import { commentsSelector } from '../../store/content/commentsSelector';
import { useCommentsStore } from '../../store/content/commentsStore';
import { usePostsStore } from '../../store/content/postsStore';
import { CommentView } from './CommentView';
import { LoadMoreComment } from './LoadMoreComment';
import { RepliesComment } from './RepliesComment';

/** Where a reply begins, from the left edge of the page. */
export const MARGIN_HORIZONTAL_CHILD_COMMENT = 68;
const pageEdge = 16;

export interface CommentItemProps {
  commentId: string;
  /** Of a reply. */
  commentParentId?: string;
  postId?: string;
  /** Whose members may be mentioned: ids, joined by commas. */
  groupIds?: string;
  style?: StyleProp<ViewStyle>;
  contentBackgroundColor?: string;
  /** A press on "Reply" makes it the comment that the field below answers. */
  isReplyingComment?: boolean;
  showRepliesComment?: boolean;
  showLoadPrevious?: boolean;
  onPressReply?: (comment: CommentRecord) => void;
  onPressRepliesComment?: (comment: CommentRecord) => void;
  onPressMarkSeenPost?: () => void;
}

/** A comment or reply in a list, with the way to its replies. */
export const CommentItem = memo(function CommentItem({
  commentId,
  commentParentId,
  postId = '',
  groupIds = '',
  style,
  contentBackgroundColor,
  isReplyingComment = true,
  showRepliesComment = true,
  showLoadPrevious = true,
  onPressReply,
  onPressRepliesComment,
  onPressMarkSeenPost,
}: CommentItemProps) {
  const comment = useCommentsStore(commentsSelector.getComment(commentId));
  const isChild = useCommentsStore((state) => Boolean(state.comments[commentParentId ?? '']));
  const hasMore = useCommentsStore(commentsSelector.hasNextPageCommentsByParentId(commentId));
  const endCursor = useCommentsStore(commentsSelector.endCursorCommentsByParentId(commentId));
  if (!comment) return null;
  const reply = (answered: CommentRecord) => {
    if (isReplyingComment) {
      const parentComment = useCommentsStore.getState().comments[commentParentId ?? ''];
      const replying = { comment: answered, parentComment };
      usePostsStore.getState().actions.setPostDetailReplyingComment(replying);
    }
    onPressReply?.(answered);
  };
  return (
    <View style={[isChild && { marginLeft: MARGIN_HORIZONTAL_CHILD_COMMENT - pageEdge }, style]}>
      <CommentView
        postId={postId}
        groupIds={groupIds}
        parentCommentId={commentParentId}
        commentData={comment}
        contentBackgroundColor={contentBackgroundColor}
        onPressReply={reply}
        onPressMarkSeenPost={onPressMarkSeenPost}
      />
      {showRepliesComment && <RepliesComment commentData={comment} onPress={onPressRepliesComment} />}
      {showLoadPrevious && hasMore && (
        <LoadMoreComment
          title="post:text_load_previous_replies"
          postId={postId}
          commentId={commentId}
          endCursor={endCursor}
          style={tw('px-large')}
        />
      )}
    </View>
  );
});
