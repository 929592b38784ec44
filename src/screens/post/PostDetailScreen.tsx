import { useEffect, useEffectEvent, useRef } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { type HeaderHandle, HeaderV45 } from '../../baseComponents/v4.5/Header/HeaderV45';
import { tw } from '../../baseComponents/v4.5/tw';
import { askToDiscard } from '../../components/Comment/askToDiscard';
import type { CommentInputHandle } from '../../components/Comment/CommentInput';
import { CommentInputView } from '../../components/Comment/CommentInputView';
import { ContentComments } from '../../components/Comment/ContentComments';
import { CollapsibleContentReportView } from '../../components/Content/CollapsibleContentReportView';
import { groupIdsOf } from '../../components/Content/contentHelpers';
import { ContentShut } from '../../components/Content/ContentShut';
import { showMenu } from '../../components/Content/showMenu';
import { trackContentRead } from '../../components/Content/trackContentRead';
import { useShouldHavePermissionOnContent } from '../../components/Content/useShouldHavePermissionOnContent';
import type { FeedListHandle } from '../../components/FeedList/feedListProps';
import { LoadFailed } from '../../components/List/LoadFailed';
import { PostViewPlaceholder } from '../../components/Post/PostViewPlaceholder';
import { showRefusedDeletion } from '../../components/Post/showRefusedDeletion';
import { useReactionBarStateChange } from '../../components/Reaction/useReactionBarStateChange';
import { STOP_ALL_VIDEO } from '../../components/Video/feedVideos';
import { isFromNotificationScreen, useBackPressListener } from '../../navigation/navigation';
import type { ScreenProps } from '../../navigation/routeParams';
import { deviceEvents } from '../../platform/deviceEvents';
import { useCommentsStore } from '../../store/content/commentsStore';
import { isScheduledContent } from '../../store/content/isScheduledContent';
import { toCamelCase } from '../../utils/keyCase';
import { ContentScheduleView } from '../compose/schedule/ContentScheduleView';
import { PostDetailContentHeader } from './PostDetailContentHeader';
import { leavePage, usePostDetailContent } from './usePostDetailContent';

/** As screens and as links write them. */
interface PostDetailParams {
  postId?: string;
  commentId?: string;
  focusComment?: boolean;
  scrollToBottom?: boolean;
  notiId?: string;
}

/** Milliseconds in which the keyboard comes up. */
const keyboardRise = 350;

/** One post in full, and what others say to it. A post that a list has shown is there at once. */
export function PostDetailScreen({ route, navigation }: ScreenProps<'post-detail'>) {
  const params = toCamelCase(route.params ?? {}) as PostDetailParams;
  const track = useEffectEvent(() => {
    if (isFromNotificationScreen(navigation)) trackContentRead('POST', 'NOTIFICATION');
  });
  useEffect(() => track(), []);
  return <PostPage key={params.postId} {...params} />;
}

function PostPage({ postId = '', commentId, focusComment, scrollToBottom, notiId }: PostDetailParams) {
  const { bottom } = useSafeAreaInsets();
  const header = useRef<HeaderHandle>(null);
  const list = useRef<FeedListHandle>(null);
  const input = useRef<CommentInputHandle>(null);
  const { post, isShut, hasFailed, refreshing, onRefresh, onRetry } = usePostDetailContent({
    postId,
    commentId,
    notiId,
    onLoaded: () =>
      requestAnimationFrame(() => {
        if (commentId) list.current?.scrollToRow(commentId);
        else if (focusComment || scrollToBottom) list.current?.scrollToEnd();
      }),
  });
  const hasPermission = useShouldHavePermissionOnContent(postId);
  const viewMore = useCommentsStore((state) => state.commentsByPostId[postId]?.hasPreviousPage);
  const isReacting = useReactionBarStateChange();
  const back = () => askToDiscard(input.current, leavePage);
  useBackPressListener(back);

  const shown = isShut || post?.deleted || post?.reported ? undefined : post;
  const hasComments = Boolean(shown?.setting?.canComment && hasPermission);
  const writeComment = () => {
    input.current?.focus();
    setTimeout(() => list.current?.scrollToEnd(), keyboardRise);
  };
  const openMenu = () =>
    shown &&
    showMenu({
      data: shown,
      contentType: 'POST',
      isFromDetail: true,
      handleDeletePostError: (groups) => showRefusedDeletion(shown, groups),
    });
  return (
    <View style={tw('flex-1 bg-colorBackgroundPrimary')}>
      <HeaderV45
        headerRef={header}
        disableInsetTop={false}
        headerTitle={
          shown?.title
            ? { title: { text: shown.title }, animated: true, animationOutputConfig: [0, 100, 120] }
            : undefined
        }
        leftAction={[{ type: 'back', onPress: back }]}
        rightAction={shown && !shown.isHidden && [{ type: 'menu', onPress: openMenu }]}
      />
      <ContentComments
        ref={list}
        testID="post_detail"
        postId={postId}
        isShown={hasComments}
        scrollEnabled={!isReacting}
        refreshing={refreshing}
        onRefresh={shown && (() => void onRefresh())}
        onScrollY={(y) => {
          header.current?.setScrollY(y);
          deviceEvents.emit(STOP_ALL_VIDEO);
        }}
        header={
          isShut ? (
            <ContentShut id={postId} />
          ) : post ? (
            <>
              <PostDetailContentHeader
                data={post}
                hasReactPermission={hasPermission}
                onPressComment={writeComment}
              />
              {shown && hasFailed && <LoadFailed isFooter onRetry={onRetry} />}
            </>
          ) : hasFailed ? (
            <LoadFailed onRetry={onRetry} />
          ) : (
            <PostViewPlaceholder />
          )
        }
      />
      {hasComments && shown?.status === 'PUBLISHED' && !shown.isHidden && (
        <CommentInputView
          commentInputRef={input}
          postId={postId}
          groupIds={groupIdsOf(shown)}
          viewMore={viewMore}
          autoFocus={focusComment}
        />
      )}
      {shown && isScheduledContent(shown.status) && (
        <ContentScheduleView content={shown} style={{ paddingBottom: bottom }} />
      )}
      {shown?.isHidden && <CollapsibleContentReportView id={postId} type="CONTENT" />}
    </View>
  );
}
