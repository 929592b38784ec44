import { type ComponentRef, useEffect, useRef, useState } from 'react';
import { ScrollView, View } from 'react-native';

import type { ContentRecord } from '../../api/contentTypes';
import { HeaderV45 } from '../../baseComponents/v4.5/Header/HeaderV45';
import type { FieldHandle } from '../../baseComponents/v4.5/Input/TextInputV45';
import { tw } from '../../baseComponents/v4.5/tw';
import { PlaceHolderRemoveContent } from '../../baseComponents/Screen/PlaceHolderRemoveContent';
import { useContentActions } from '../../components/Content/useContentActions';
import { useShouldHavePermissionOnContent } from '../../components/Content/useShouldHavePermissionOnContent';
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
import { postsSelector } from '../../store/content/postsSelector';
import { usePostsStore } from '../../store/content/postsStore';
import { networkSelector, useNetworkStore } from '../../store/networkStore';
import { toCamelCase } from '../../utils/keyCase';
import { CommentComposer } from './CommentComposer';
import { PostComments } from './PostComments';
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
  const {
    postId = '',
    commentId,
    focusComment,
    scrollToBottom,
  } = toCamelCase(route.params ?? {}) as PostDetailParams;
  const post = usePostsStore(postsSelector.getPost(postId));
  const mayComment = useShouldHavePermissionOnContent(postId) && post?.setting?.canComment && !post.isHidden;
  const isShut = usePostsStore((state) => state.errorContents[postId]?.isError);
  const isOnline = useNetworkStore(networkSelector.getIsInternetReachable);
  const [hasEnded, setHasEnded] = useState(false);
  const [attempt, setAttempt] = useState(1);
  const isReacting = useReactionBarStateChange();
  const page = useRef<ComponentRef<typeof ScrollView>>(null);
  const input = useRef<FieldHandle>(null);
  useBackPressListener(goBack);
  const toEnd = () => requestAnimationFrame(() => page.current?.scrollToEnd({ animated: true }));

  useEffect(() => {
    if (!isOnline) return;
    void usePostsStore
      .getState()
      .actions.getPostDetail({ postId, isLoadComment: true, commentId })
      .then(() => {
        setHasEnded(true);
        if (focusComment || scrollToBottom) toEnd();
      });
  }, [postId, commentId, focusComment, scrollToBottom, isOnline, attempt]);
  const retry = () => {
    setHasEnded(false);
    setAttempt(attempt + 1);
  };

  return (
    <View style={tw('flex-1 bg-colorBackgroundPrimary')}>
      <HeaderV45 disableInsetTop={false} leftAction={[{ type: 'back', onPress: goBack }]} />
      <ScrollView
        ref={page}
        testID="post_detail"
        scrollEnabled={!isReacting}
        keyboardShouldPersistTaps="handled"
        scrollEventThrottle={64}
        onScroll={() => deviceEvents.emit(STOP_ALL_VIDEO)}
      >
        {!post && !isShut && (hasEnded ? <LoadFailed onRetry={retry} /> : <PostViewPlaceholder />)}
        {isShut && <PostUnavailable postId={postId} />}
        {post && !isShut && (
          <>
            <Post post={post} onPressComment={() => input.current?.focus()} />
            {!post.deleted && <PostComments postId={postId} />}
          </>
        )}
      </ScrollView>
      {mayComment && !post?.deleted && !isShut && (
        <CommentComposer postId={postId} inputRef={input} autoFocus={focusComment} onSent={toEnd} />
      )}
    </View>
  );
}
