import { useIsFocused } from '@react-navigation/native';
import { type ReactElement, type Ref, type RefObject, useCallback, useDeferredValue, useEffect } from 'react';
import { View } from 'react-native';

import type { CommentRecord } from '../../api/contentTypes';
import { tw } from '../../baseComponents/v4.5/tw';
import { ViewSpacing } from '../../baseComponents/ViewSpacing';
import { rootNavigation } from '../../navigation/navigation';
import { commentsSelector } from '../../store/content/commentsSelector';
import { useCommentsStore } from '../../store/content/commentsStore';
import { usePostsStore } from '../../store/content/postsStore';
import { putMarkSeenPost } from '../../store/content/putMarkSeenPost';
import { groupIdsOf } from '../Content/contentHelpers';
import { FeedList } from '../FeedList/FeedList';
import type { FeedListHandle, FeedListProps } from '../FeedList/feedListProps';
import { CommentItem } from './CommentItem';
import { CommentPlaceholder } from './CommentPlaceholder';
import { LoadMoreComment } from './LoadMoreComment';

/** Points: a comment of two lines. */
export const commentHeight = 110;
export const commentGap = 12;

/** Goes to the newest comment whenever one was sent. */
export function useScrollToLatestComment(list: RefObject<FeedListHandle | null>) {
  const isWanted = usePostsStore((state) => state.scrollToLatestItem);
  const isFocused = useIsFocused();
  // One that was sent from a page that has been left moves nothing here.
  useEffect(() => {
    if (isFocused) usePostsStore.getState().actions.setScrollToLatestItem(false);
  }, [isFocused]);
  useEffect(() => {
    const { scrollToLatestItem, actions } = usePostsStore.getState();
    if (!isWanted || !isFocused || !scrollToLatestItem) return;
    actions.setScrollToLatestItem(false);
    requestAnimationFrame(() => list.current?.scrollToEnd(false));
  }, [isWanted, isFocused, list]);
}

export const openThread = (comment: CommentRecord, replyItem?: CommentRecord) =>
  rootNavigation.navigate('comment-detail', { postId: comment.postId, commentId: comment.id, replyItem });
const answer = (comment: CommentRecord) => openThread(comment, comment);
const showReplies = (comment: CommentRecord) => openThread(comment);

interface ContentCommentsProps extends Pick<
  FeedListProps,
  'refreshing' | 'onRefresh' | 'scrollEnabled' | 'onScrollY' | 'testID'
> {
  ref: RefObject<FeedListHandle | null>;
  postId: string;
  /** False shows the content alone. */
  isShown: boolean;
  /** The comments are on their way. */
  isLoading: boolean;
  /** The content itself. */
  header: ReactElement;
}

/** Grey where the comments will be. The content comes first: this follows it. */
function CommentsToCome({ count }: { count: number }) {
  const isDrawn = useDeferredValue(true, false);
  return (
    <View aria-busy style={tw('gap-base pb-large')}>
      {isDrawn &&
        Array.from({ length: Math.min(count, 3) }, (_, place) => <CommentPlaceholder key={place} />)}
    </View>
  );
}

/** A content with what was said about it: older comments come above those that are there, newer ones below. */
export function ContentComments({ ref, postId, isShown, isLoading, header, ...list }: ContentCommentsProps) {
  const ids = useCommentsStore(commentsSelector.getCommentIdsByPostId(postId));
  const slot = useCommentsStore((state) => state.commentsByPostId[postId]);
  const groupIds = usePostsStore((state) => groupIdsOf(state.posts[postId]));
  const count = usePostsStore((state) => state.posts[postId]?.commentsCount ?? 0);
  useScrollToLatestComment(ref);
  const drawComment = useCallback(
    (id: string) => (
      <CommentItem
        key={id}
        commentId={id}
        postId={postId}
        groupIds={groupIds}
        isReplyingComment={false}
        showLoadPrevious={false}
        onPressReply={answer}
        onPressRepliesComment={showReplies}
        onPressMarkSeenPost={() => void putMarkSeenPost(postId)}
      />
    ),
    [postId, groupIds],
  );
  return (
    <FeedList
      {...list}
      ref={ref as Ref<FeedListHandle>}
      data={isShown ? ids : none}
      renderItem={drawComment}
      gap={commentGap}
      rowHeight={commentHeight}
      drawsNew
      keepsPosition
      header={
        <View>
          {header}
          {isShown && slot?.hasNextPage ? (
            <LoadMoreComment
              title="post:text_load_more_comments"
              postId={postId}
              endCursor={slot.endCursor}
              style={tw('px-large pt-small')}
            />
          ) : (
            <ViewSpacing height={16} />
          )}
        </View>
      }
      footer={
        isShown && isLoading && !slot ? (
          <CommentsToCome count={count} />
        ) : isShown && slot?.hasPreviousPage ? (
          <LoadMoreComment
            title="post:text_load_more_replies"
            postId={postId}
            startCursor={slot.startCursor}
            style={tw('px-large pb-small')}
          />
        ) : (
          <ViewSpacing height={16} />
        )
      }
    />
  );
}

const none: string[] = [];
