import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';

import type { ContentRecord } from '../../api/contentTypes';
import { HeaderV45 } from '../../baseComponents/v4.5/Header/HeaderV45';
import { tw } from '../../baseComponents/v4.5/tw';
import { PlaceHolderRemoveContent } from '../../baseComponents/Screen/PlaceHolderRemoveContent';
import { askToDiscard } from '../../components/Comment/askToDiscard';
import type { CommentInputHandle } from '../../components/Comment/CommentInput';
import { CommentInputView } from '../../components/Comment/CommentInputView';
import { ContentComments } from '../../components/Comment/ContentComments';
import { groupIdsOf } from '../../components/Content/contentHelpers';
import { useContentActions } from '../../components/Content/useContentActions';
import { useShouldHavePermissionOnContent } from '../../components/Content/useShouldHavePermissionOnContent';
import type { FeedListHandle } from '../../components/FeedList/feedListProps';
import { LoadFailed } from '../../components/List/LoadFailed';
import { PostBody } from '../../components/Post/PostBody';
import { PostFooter } from '../../components/Post/PostFooter';
import { PostHeader } from '../../components/Post/PostHeader';
import { PostViewPlaceholder } from '../../components/Post/PostViewPlaceholder';
import { useReactionBarStateChange } from '../../components/Reaction/useReactionBarStateChange';
import { STOP_ALL_VIDEO } from '../../components/Video/feedVideos';
import { goHome, rootNavigation, useBackPressListener } from '../../navigation/navigation';
import type { ScreenProps } from '../../navigation/routeParams';
import { deviceEvents } from '../../platform/deviceEvents';
import { useCommentsStore } from '../../store/content/commentsStore';
import { postsSelector } from '../../store/content/postsSelector';
import { usePostsStore } from '../../store/content/postsStore';
import { networkSelector, useNetworkStore } from '../../store/networkStore';
import { toCamelCase } from '../../utils/keyCase';
import { PostUnavailable } from './PostUnavailable';

/** As screens and as links write them. */
interface PostDetailParams {
  postId?: string;
  commentId?: string;
  focusComment?: boolean;
  scrollToBottom?: boolean;
}

const goBack = () => {
  if (rootNavigation.canGoBack) rootNavigation.goBack();
  else goHome();
};

function Post({ post, onPressComment }: { post: ContentRecord; onPressComment: () => void }) {
  const { id, isHidden } = post;
  const mayReact = useShouldHavePermissionOnContent(id);
  const { onAddReaction, onRemoveReaction, onPressMarkSeenPost } = useContentActions(id, 'POST');
  if (post.deleted) return <PlaceHolderRemoveContent label="post:label_post_deleted" />;
  return (
    <View style={tw('bg-colorBackgroundPrimary gap-large')}>
      <View>
        <PostHeader data={post} useDefaultMenu={!isHidden} />
        <PostBody data={post} isPostDetail onPressMarkSeenPost={onPressMarkSeenPost} />
      </View>
      <PostFooter
        postId={id}
        hasReactPermission={mayReact}
        onAddReaction={onAddReaction}
        onRemoveReaction={onRemoveReaction}
        onPressComment={onPressComment}
      />
    </View>
  );
}

/** One post in full, and what others say to it. A post that a list has shown is there at once. */
export function PostDetailScreen({ route }: ScreenProps<'post-detail'>) {
  const params = toCamelCase(route.params ?? {}) as PostDetailParams;
  return <PostPage key={params.postId} {...params} />;
}

function PostPage({ postId = '', commentId, focusComment, scrollToBottom }: PostDetailParams) {
  const post = usePostsStore(postsSelector.getPost(postId));
  const mayComment = useShouldHavePermissionOnContent(postId) && post?.setting?.canComment && !post.isHidden;
  const isShut = usePostsStore((state) => state.errorContents[postId]?.isError);
  const viewMore = useCommentsStore((state) => state.commentsByPostId[postId]?.hasPreviousPage);
  const groupIds = usePostsStore((state) => groupIdsOf(state.posts[postId]));
  const isOnline = useNetworkStore(networkSelector.getIsInternetReachable);
  const [hasEnded, setHasEnded] = useState(false);
  const [attempt, setAttempt] = useState(1);
  const [isRefreshing, setRefreshing] = useState(false);
  const isReacting = useReactionBarStateChange();
  const list = useRef<FeedListHandle>(null);
  const input = useRef<CommentInputHandle>(null);
  const back = () => askToDiscard(input.current, goBack);
  useBackPressListener(back);

  useEffect(() => {
    if (!isOnline) return;
    void usePostsStore
      .getState()
      .actions.getPostDetail({ postId, isLoadComment: true, commentId })
      .then(() => {
        setHasEnded(true);
        requestAnimationFrame(() => {
          if (commentId) list.current?.scrollToRow(commentId);
          else if (focusComment || scrollToBottom) list.current?.scrollToEnd();
        });
      });
  }, [postId, commentId, focusComment, scrollToBottom, isOnline, attempt]);
  const retry = () => {
    setHasEnded(false);
    setAttempt(attempt + 1);
  };
  const refresh = () =>
    void usePostsStore
      .getState()
      .actions.getPostDetail({ postId, isLoadComment: true, callbackLoading: setRefreshing });

  const isThere = post && !isShut;
  return (
    <View style={tw('flex-1 bg-colorBackgroundPrimary')}>
      <HeaderV45 disableInsetTop={false} leftAction={[{ type: 'back', onPress: back }]} />
      <ContentComments
        ref={list}
        testID="post_detail"
        postId={postId}
        isShown={Boolean(isThere && post.setting?.canComment && !post.deleted)}
        scrollEnabled={!isReacting}
        refreshing={isRefreshing}
        onRefresh={isThere ? refresh : undefined}
        onScrollY={() => deviceEvents.emit(STOP_ALL_VIDEO)}
        header={
          isShut ? (
            <PostUnavailable postId={postId} />
          ) : post ? (
            <Post post={post} onPressComment={() => input.current?.focus()} />
          ) : hasEnded ? (
            <LoadFailed onRetry={retry} />
          ) : (
            <PostViewPlaceholder />
          )
        }
      />
      {mayComment && isThere && !post.deleted && (
        <CommentInputView
          commentInputRef={input}
          postId={postId}
          groupIds={groupIds}
          viewMore={viewMore}
          autoFocus={focusComment}
        />
      )}
    </View>
  );
}
