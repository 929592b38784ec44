import { type ComponentType, type ReactElement, useEffect, useEffectEvent, useRef } from 'react';
import { View } from 'react-native';

import type { ContentRecord } from '../../api/contentTypes';
import { type HeaderHandle, HeaderV45 } from '../../baseComponents/v4.5/Header/HeaderV45';
import { tw } from '../../baseComponents/v4.5/tw';
import { isFromNotificationScreen, useBackPressListener } from '../../navigation/navigation';
import { deviceEvents } from '../../platform/deviceEvents';
import { useCommentsStore } from '../../store/content/commentsStore';
import type { CommentInputHandle } from '../Comment/CommentInput';
import { CommentInputView } from '../Comment/CommentInputView';
import { ContentComments } from '../Comment/ContentComments';
import { CollapsibleContentReportView } from '../Content/CollapsibleContentReportView';
import { groupIdsOf } from '../Content/contentHelpers';
import { ContentShut } from '../Content/ContentShut';
import { showContentMenu } from '../Content/showContentMenu';
import { trackContentRead } from '../Content/trackContentRead';
import { useShouldHavePermissionOnContent } from '../Content/useShouldHavePermissionOnContent';
import type { FeedListHandle } from '../FeedList/feedListProps';
import { LoadFailed } from '../List/LoadFailed';
import { useReactionBarStateChange } from '../Reaction/useReactionBarStateChange';
import { STOP_ALL_VIDEO } from '../Video/feedVideos';
import { type ContentDetail, leavePage, useContentDetail } from './useContentDetail';

export interface ShownContent {
  data: ContentRecord;
  hasReactPermission: boolean;
  onPressComment: () => void;
  /** The member has come for the comments below the content. */
  isPassedBy: boolean;
}

interface ContentPageProps extends ContentDetail {
  /** Begins with writing a comment. */
  focusComment?: boolean;
  scrollToBottom?: boolean;
  /** How far it is scrolled when its title begins to show in the header, and when it stands there. */
  titleFade: [from: number, to: number];
  placeholder: ReactElement;
  /** The content itself. It may be deleted or reported by now. */
  Content: ComponentType<ShownContent>;
  /** Stays at the lower edge. */
  Below?: ComponentType<{ data: ContentRecord }>;
  handleDeleteError?: (data: ContentRecord, groupIds: unknown[]) => void;
  navigation: Parameters<typeof isFromNotificationScreen>[0];
}

/** Milliseconds in which the keyboard comes up. */
const keyboardRise = 350;

/** One content in full, and what others say to it. One that a list has shown is there at once. */
export function ContentPage({ navigation, ...page }: ContentPageProps) {
  const track = useEffectEvent(() => {
    if (isFromNotificationScreen(navigation)) trackContentRead(page.type, 'NOTIFICATION');
  });
  useEffect(() => track(), []);
  return <Page key={page.id} {...page} />;
}

function Page({
  focusComment,
  scrollToBottom,
  titleFade,
  placeholder,
  Content,
  Below,
  handleDeleteError,
  ...detail
}: Omit<ContentPageProps, 'navigation'>) {
  const { id, type, commentId } = detail;
  const header = useRef<HeaderHandle>(null);
  const list = useRef<FeedListHandle>(null);
  const input = useRef<CommentInputHandle>(null);
  const { content, isShut, hasFailed, refreshing, onRefresh, onRetry } = useContentDetail(detail, () =>
    requestAnimationFrame(() => {
      if (commentId) list.current?.scrollToRow(commentId, type === 'POST');
      else if (focusComment || scrollToBottom) list.current?.scrollToEnd(type === 'POST');
    }),
  );
  const hasPermission = useShouldHavePermissionOnContent(id);
  const viewMore = useCommentsStore((state) => state.commentsByPostId[id]?.hasPreviousPage);
  const isReacting = useReactionBarStateChange();
  useBackPressListener(leavePage);

  const shown = isShut || content?.deleted || content?.reported ? undefined : content;
  const hasComments = Boolean(shown?.setting?.canComment && hasPermission);
  /** Comments are loaded of such a content alone. */
  const isOut = shown?.status === 'PUBLISHED' && !shown.isHidden;
  const writeComment = () => {
    input.current?.focus();
    setTimeout(() => list.current?.scrollToEnd(), keyboardRise);
  };
  const openMenu = () =>
    shown &&
    showContentMenu({
      data: shown,
      contentType: type,
      isFromDetail: true,
      handleDeletePostError: handleDeleteError && ((groups) => handleDeleteError(shown, groups)),
    });
  return (
    <View style={tw('flex-1 bg-colorBackgroundPrimary')}>
      <HeaderV45
        headerRef={header}
        disableInsetTop={false}
        headerTitle={
          shown?.title
            ? { title: { text: shown.title }, animated: true, animationOutputConfig: [0, ...titleFade] }
            : undefined
        }
        leftAction={[{ type: 'back', onPress: leavePage }]}
        rightAction={shown && !shown.isHidden && [{ type: 'menu', onPress: openMenu }]}
      />
      <ContentComments
        ref={list}
        testID={`${type.toLowerCase()}_detail`}
        postId={id}
        isShown={hasComments}
        isLoading={isOut && !hasFailed}
        scrollEnabled={!isReacting}
        refreshing={refreshing}
        onRefresh={shown && (() => void onRefresh())}
        onScrollY={(y) => {
          header.current?.setScrollY(y);
          deviceEvents.emit(STOP_ALL_VIDEO);
        }}
        header={
          isShut ? (
            <ContentShut id={id} />
          ) : content ? (
            <>
              <Content
                data={content}
                hasReactPermission={hasPermission}
                onPressComment={writeComment}
                isPassedBy={Boolean(commentId || focusComment || scrollToBottom)}
              />
              {shown && hasFailed && <LoadFailed isFooter onRetry={onRetry} />}
            </>
          ) : hasFailed ? (
            <LoadFailed onRetry={onRetry} />
          ) : (
            placeholder
          )
        }
      />
      {hasComments && isOut && (
        <CommentInputView
          commentInputRef={input}
          postId={id}
          groupIds={groupIdsOf(shown)}
          viewMore={viewMore}
          autoFocus={focusComment}
        />
      )}
      {shown && Below && <Below data={shown} />}
      {shown?.isHidden && <CollapsibleContentReportView id={id} type="CONTENT" />}
    </View>
  );
}
