import { useIsFocused } from '@react-navigation/native';
import { useCallback, useEffect, useEffectEvent, useRef, useState } from 'react';
import { View } from 'react-native';

import { EmptyScreen } from '../../baseComponents/List/EmptyScreen';
import { ButtonV45 } from '../../baseComponents/v4.5/Button/ButtonV45';
import { HeaderV45 } from '../../baseComponents/v4.5/Header/HeaderV45';
import { tw } from '../../baseComponents/v4.5/tw';
import { ViewSpacing } from '../../baseComponents/ViewSpacing';
import { CommentInputView } from '../../components/Comment/CommentInputView';
import { CommentItem, MARGIN_HORIZONTAL_CHILD_COMMENT } from '../../components/Comment/CommentItem';
import { CommentPlaceholder } from '../../components/Comment/CommentPlaceholder';
import {
  commentGap,
  commentHeight,
  useScrollToLatestComment,
} from '../../components/Comment/ContentComments';
import { LoadMoreComment } from '../../components/Comment/LoadMoreComment';
import { CollapsibleContentReportView } from '../../components/Content/CollapsibleContentReportView';
import { groupIdsOf } from '../../components/Content/contentHelpers';
import { ContentShut } from '../../components/Content/ContentShut';
import { FeedList } from '../../components/FeedList/FeedList';
import type { FeedListHandle } from '../../components/FeedList/feedListProps';
import { LoadFailed } from '../../components/List/LoadFailed';
import { useReactionBarStateChange } from '../../components/Reaction/useReactionBarStateChange';
import { ResponseCode } from '../../config/responseCode';
import { ToastType } from '../../config/toastType';
import { getPreviousRoute, goHome, rootNavigation } from '../../navigation/navigation';
import type { ScreenProps } from '../../navigation/routeParams';
import { getCommentDetail } from '../../store/content/commentPages';
import { commentsSelector } from '../../store/content/commentsSelector';
import { useCommentsStore } from '../../store/content/commentsStore';
import { getContentDetail } from '../../store/content/contentDetail';
import { postsSelector } from '../../store/content/postsSelector';
import { usePostsStore } from '../../store/content/postsStore';
import { putMarkSeenPost } from '../../store/content/putMarkSeenPost';
import { showToast } from '../../store/modalStore';
import { networkSelector, useNetworkStore } from '../../store/networkStore';

type Props = ScreenProps<'comment-detail'>;

/** Milliseconds after a report. */
const beforeLeaving = 200;

/** Puts the content's own page in place of this one. */
function replacePostDetail(id: string, kind?: string) {
  if (kind === 'ARTICLE') rootNavigation.replace('article-detail', { articleId: id });
  else rootNavigation.replace('post-detail', { post_id: id });
}

/** What the service sent for a thread: a reply from a link may not name its parent. */
function useRootId(commentId: string, parentId?: string, isReported?: boolean) {
  const known = useCommentsStore((state) => state.comments[commentId]?.parentId);
  // A hidden comment comes alone.
  if (isReported) return commentId;
  return parentId || known || commentId;
}

const Restricted = () => (
  <EmptyScreen
    icon="iconLock"
    size={120}
    title="post:text_restricted_permission"
    description="post:text_restricted_permission_description"
    ButtonComponent={
      <ButtonV45.Primary
        useI18n
        testID="comment_detail.back_to_news_feed"
        onPress={goHome}
        style={{ marginTop: 24 }}
      >
        post:text_back_to_news_feed
      </ButtonV45.Primary>
    }
  />
);

/** One comment with its replies. It opens at any of them, and grows both ways. */
export function CommentDetailScreen({ route, navigation }: Props) {
  const { postId = '', commentId = '', target } = route.params ?? {};
  const type = usePostsStore(postsSelector.getType(postId));
  const [isRestricted, setRestricted] = useState(false);
  const leave = () => {
    if (rootNavigation.canGoBack) rootNavigation.goBack();
    else replacePostDetail(postId, type ?? target);
  };
  return (
    <View testID="comment_detail" style={tw('flex-1 bg-colorBackgroundPrimary')}>
      <HeaderV45
        disableInsetTop={false}
        useI18n
        headerTitle={{ title: { text: 'common:comment_details' } }}
        leftAction={[{ type: 'back', onPress: leave }]}
      />
      {isRestricted ? (
        <Restricted />
      ) : (
        <Thread
          key={[postId, commentId].join(' ')}
          {...route.params}
          navigation={navigation}
          onRestricted={() => setRestricted(true)}
          onLeave={leave}
        />
      )}
    </View>
  );
}

interface ThreadProps extends NonNullable<Props['route']['params']>, Pick<Props, 'navigation'> {
  onRestricted: () => void;
  onLeave: () => void;
}

function Thread({
  postId = '',
  commentId = '',
  parentId,
  replyItem,
  target,
  notiId,
  isReported = false,
  navigation,
  onRestricted,
  onLeave,
}: ThreadProps) {
  const rootId = useRootId(commentId, parentId, isReported);
  const list = useRef<FeedListHandle>(null);
  const head = useCommentsStore(commentsSelector.getComment(rootId));
  const isGone = useCommentsStore(
    ({ comments }) => comments[commentId]?.reported || comments[rootId]?.deleted,
  );
  const ids = useCommentsStore(commentsSelector.getCommentIdsByParentId(rootId));
  const hasNewer = useCommentsStore(commentsSelector.hasPreviousPageCommentsByParentId(rootId));
  const startCursor = useCommentsStore(commentsSelector.startCursorCommentsByParentId(rootId));
  const type = usePostsStore(postsSelector.getType(postId)) ?? target;
  const canComment = usePostsStore((state) => state.posts[postId]?.setting?.canComment ?? true);
  const groupIds = usePostsStore((state) => groupIdsOf(state.posts[postId]));
  const code = usePostsStore(postsSelector.getCommentErrorCode(postId, commentId, rootId));
  const isShut = usePostsStore((state) => state.errorContents[postId]?.isError);
  const isOnline = useNetworkStore(networkSelector.getIsInternetReachable);
  const isFocused = useIsFocused();
  const isReacting = useReactionBarStateChange();
  const [state, setState] = useState<'loading' | 'loaded' | 'failed'>('loading');
  const hasFailed = state === 'failed' || (state === 'loading' && !isOnline);
  const isLoading = state === 'loading' && isOnline;
  const isAsked = useRef(false);
  const [isRefreshing, setRefreshing] = useState(false);
  useScrollToLatestComment(list);

  const loadContent = () => {
    // It is needed for who may be mentioned; the thread doesn't wait for it.
    if (type === 'POST' || type === 'ARTICLE') void getContentDetail(postId, type);
  };
  const load = async () => {
    if (isAsked.current) return;
    isAsked.current = true;
    loadContent();
    const isThere = await getCommentDetail({ commentId, isReported });
    // Once it is there, a connection that comes back takes nobody from what they read.
    isAsked.current = isThere;
    setState(isThere ? 'loaded' : 'failed');
    // It does nothing for the head of the thread.
    if (isThere) requestAnimationFrame(() => list.current?.scrollToRow(commentId, false));
  };
  const begin = useEffectEvent(load);
  useEffect(() => {
    isAsked.current = false; // a notification may lead to the thread that is open, where somebody may be writing
  }, [notiId]);
  useEffect(() => {
    if (isOnline) void begin();
  }, [isOnline, notiId]);
  useEffect(() => {
    const { setPostDetailReplyingComment, setCommentErrorCode, addToErrorContents } =
      usePostsStore.getState().actions;
    if (replyItem) setPostDetailReplyingComment({ comment: replyItem });
    return () => {
      // What is told of a thread below this one waits until that is in front.
      const isOwn = postsSelector.getCommentErrorCode(postId, commentId)(usePostsStore.getState());
      if (isOwn) setCommentErrorCode(false);
      addToErrorContents(postId);
    };
  }, [replyItem, postId, commentId]);

  const leaveForContent = useEffectEvent(() => {
    const { name = '' } = getPreviousRoute(navigation);
    if (['post-detail', 'article-detail'].includes(name)) rootNavigation.goBack();
    else replacePostDetail(postId, type);
  });
  const hear = useEffectEvent((error: unknown) => {
    if (error === ResponseCode.Post.POST_PRIVACY) onRestricted();
    if (error !== ResponseCode.Post.COPIED_COMMENT_IS_DELETED) return;
    showToast({ content: 'post:text_comment_was_deleted', type: ToastType.ERROR });
    leaveForContent();
  });
  useEffect(() => {
    if (isFocused) hear(code);
  }, [code, isFocused]);
  useEffect(() => {
    if (!canComment && !isReported) leaveForContent();
  }, [canComment, isReported]);
  const leaveReported = useEffectEvent(onLeave);
  useEffect(() => {
    if (!isGone || !isFocused) return;
    const timer = setTimeout(() => leaveReported(), beforeLeaving);
    return () => clearTimeout(timer);
  }, [isGone, isFocused]);

  const drawReply = useCallback(
    (id: string) => (
      <CommentItem
        key={id}
        commentId={id}
        commentParentId={rootId}
        postId={postId}
        groupIds={groupIds}
        onPressMarkSeenPost={() => void putMarkSeenPost(postId)}
      />
    ),
    [rootId, postId, groupIds],
  );
  const isUnavailable =
    code === ResponseCode.Post.COMMENT_IS_REPORTED_AND_DELETED ||
    (code === ResponseCode.Post.POST_DELETED && !head);
  if (isShut || isUnavailable) return <ContentShut id={postId} />;
  // The page closes by itself, and asks nobody about a comment that can't be sent.
  const isClosing = isGone || !canComment || code === ResponseCode.Post.COPIED_COMMENT_IS_DELETED;
  const placeholders = isLoading && !ids.includes(commentId) && ids.length === 0;
  return (
    <>
      <FeedList
        ref={list}
        testID="comment_detail_content"
        data={ids}
        renderItem={drawReply}
        gap={commentGap}
        rowHeight={commentHeight}
        drawsNew
        keepsPosition
        scrollEnabled={!isReacting}
        refreshing={isRefreshing}
        onRefresh={() => {
          loadContent();
          void getCommentDetail({ commentId: rootId, isReported, callbackLoading: setRefreshing });
        }}
        empty={
          hasFailed && (head?.totalReply ?? 1) > 0 ? (
            <LoadFailed
              onRetry={() => {
                setState('loading');
                void load();
              }}
            />
          ) : undefined
        }
        header={
          <View style={tw('pt-large pb-small')}>
            {head ? (
              <CommentItem
                commentId={rootId}
                postId={postId}
                groupIds={groupIds}
                showRepliesComment={false}
                onPressMarkSeenPost={() => void putMarkSeenPost(postId)}
              />
            ) : (
              isLoading && <CommentPlaceholder />
            )}
            {placeholders && (head?.totalReply ?? 1) > 0 && (
              <>
                <CommentPlaceholder isChildComment />
                <CommentPlaceholder isChildComment />
              </>
            )}
          </View>
        }
        footer={
          hasNewer ? (
            <LoadMoreComment
              title="post:text_load_more_replies"
              postId={postId}
              commentId={rootId}
              startCursor={startCursor}
              style={{ paddingLeft: MARGIN_HORIZONTAL_CHILD_COMMENT - 8 }}
            />
          ) : (
            <ViewSpacing height={24} />
          )
        }
      />
      {isReported ? (
        <CollapsibleContentReportView id={commentId} type="COMMENT" />
      ) : (
        !isClosing && (
          <CommentInputView
            showHeader
            postId={postId}
            groupIds={groupIds}
            autoFocus={Boolean(replyItem)}
            viewMore={hasNewer}
            defaultReplyTargetId={rootId}
          />
        )
      )}
    </>
  );
}
