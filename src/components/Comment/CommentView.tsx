import { Pressable, View } from 'react-native';

import type { ContentActor } from '../../api/contentTypes';
import { Icon } from '../../baseComponents/Icon/Icon';
import { PlaceHolderRemoveContent } from '../../baseComponents/PlaceHolderRemoveContent/PlaceHolderRemoveContent';
import { ButtonV45 } from '../../baseComponents/v4.5/Button/ButtonV45';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { useT } from '../../locales/i18n';
import { rootNavigation } from '../../navigation/navigation';
import { spareOpened } from '../../platform/longPress';
import { useAnnounced } from '../../platform/useAnnounced';
import { useCommentInputStore } from '../../store/content/commentInputStore';
import type { PendingComment } from '../../store/content/commentsStore';
import { deleteComment } from '../../store/content/deleteComment';
import { usePostsStore } from '../../store/content/postsStore';
import { showAlert } from '../../store/modalStore';
import { useUserIdAuth } from '../../store/session/authSelectors';
import { isShowGradientUserAvatarNFT, isUserLinkedNFT } from '../../store/session/profileHelpers';
import { CollapsibleText } from '../CollapsibleText/CollapsibleText';
import { ContentAvatar } from '../Content/ContentAvatar';
import { showSheet } from '../Content/showSheet';
import { Username } from '../Content/Username';
import { TimeView } from '../Time/TimeView';
import { CommentInteraction } from './CommentInteraction';
import { CommentMediaView } from './CommentMediaView';
import { MenuComment } from './MenuComment';
import { useIsCommentHidden } from './useIsCommentHidden';

const cutLength = 200;

const openUser = ({ id, isDeactivated }: ContentActor = {}) => {
  if (id && !isDeactivated) rootNavigation.navigate('user-profile', { userId: id });
};

const askToDelete = (deletion: Parameters<typeof deleteComment>[0]) =>
  showAlert({
    useV45: true,
    title: 'post:comment:title_delete_comment',
    content: 'post:comment:text_delete_comment',
    cancelBtn: true,
    confirmLabel: 'common:btn_delete',
    confirmBtnProps: { type: 'ghost', variant: 'destructive' },
    onConfirm: () => void deleteComment(deletion),
  });

const AuthorMark = () => (
  <View style={tw('flex-row items-center gap-tiny')}>
    <Icon icon="iconAuthor" size={16} tintColor={colorTokens.colorIconBlueShade} />
    <TextComponentV45 variant="bodySRegular" useI18n color={colorTokens.colorTextSubtitle}>
      common:author
    </TextComponentV45>
  </View>
);

/** Below a comment that could not be sent. */
function Failed({ comment }: { comment: PendingComment }) {
  const t = useT();
  useAnnounced(t('common:text_failed_to_upload'));
  const isSending = useCommentInputStore((state) => state.createComment.loading);
  const { retryAddComment, cancelComment } = useCommentInputStore.getState().actions;
  const link = (label: string, press: () => void, isDisabled = false) => (
    <>
      <TextComponentV45 variant="bodySRegular" color={colorTokens.colorTextSubtitle}>
        {'  •  '}
      </TextComponentV45>
      <ButtonV45 hitSlop={{ top: 14, bottom: 14, left: 6, right: 6 }} disabled={isDisabled} onPress={press}>
        <TextComponentV45 variant="bodySMedium" useI18n color={colorTokens.colorTextSubtitle}>
          {label}
        </TextComponentV45>
      </ButtonV45>
    </>
  );
  return (
    <View role="alert" aria-live="polite" style={tw('flex-row items-center mt-small px-base')}>
      <TextComponentV45 variant="bodySRegular" useI18n color={colorTokens.colorTextBodyDestructive}>
        common:text_failed_to_upload
      </TextComponentV45>
      {link('common:text_retry', () => void retryAddComment(comment), isSending)}
      {link('common:btn_cancel', () => void cancelComment(comment))}
    </View>
  );
}

interface CommentViewProps {
  /** The content below which it is listed. */
  postId: string;
  groupIds?: string;
  /** Of a reply. */
  parentCommentId?: string;
  commentData: PendingComment;
  contentBackgroundColor?: string;
  onPressReply?: (comment: PendingComment) => void;
  onPressMarkSeenPost?: () => void;
}

/** One comment: who wrote it, what it says, and how others answered. */
export function CommentView({
  postId,
  groupIds,
  parentCommentId,
  commentData,
  contentBackgroundColor,
  onPressReply,
  onPressMarkSeenPost,
}: CommentViewProps) {
  const { id, actor, content, mentions, edited, createdAt, updatedAt, status } = commentData;
  const isActor = useUserIdAuth() === actor?.id;
  const isHidden = useIsCommentHidden(id);
  const isAuthor = usePostsStore(({ posts }) => {
    const { scope, actor: author } = posts[postId] ?? {};
    return scope === 'MEMBER' && Boolean(author?.id) && author?.id === actor?.id;
  });
  const canReact = usePostsStore((state) => state.posts[postId]?.setting?.canReact);
  if (commentData.reported) return <PlaceHolderRemoveContent label="common:text_comment_reported" />;

  const openMenu = () => {
    if (isHidden || status) return;
    spareOpened();
    const onPressDelete = () => askToDelete({ commentId: id, parentCommentId, postId });
    const place = { commentId: id, parentCommentId, groupIds, postId };
    showSheet(<MenuComment {...place} {...{ content, isActor, actor, onPressDelete }} />);
  };
  const dimmed = status && { opacity: 0.5 };
  return (
    <View testID="comment_view" aria-busy={status === 'pending'} style={tw('flex-row gap-small px-large')}>
      <ContentAvatar
        style={dimmed}
        variant="large"
        showBorder
        source={actor?.avatar}
        aria-label={actor?.fullname}
        isNFT={isUserLinkedNFT(actor?.userNft)}
        showGradient={isShowGradientUserAvatarNFT(actor?.userNft)}
        onPress={() => openUser(actor)}
      />
      <View style={tw('flex-1')}>
        <Pressable
          testID="comment_view.bubble"
          accessible={isHidden}
          tabIndex={isHidden ? 0 : -1}
          onLongPress={openMenu}
          onPress={
            isHidden
              ? () => rootNavigation.navigate('comment-detail', { postId, commentId: id, isReported: true })
              : undefined
          }
          style={[
            tw('rounded-lg bg-colorBackgroundSurface p-base'),
            contentBackgroundColor ? { backgroundColor: contentBackgroundColor } : undefined,
            dimmed,
          ]}
        >
          {isAuthor && <AuthorMark />}
          <View style={tw('flex-row items-center justify-between gap-small')}>
            <View style={tw('shrink')}>
              <Username
                actor={actor}
                isShowBadges
                isShowUserBadge={!isHidden}
                onPress={() => openUser(actor)}
              />
            </View>
            <TimeView
              type="short"
              className="shrink-0"
              time={edited ? updatedAt : createdAt}
              textProps={{ variant: 'bodySRegular', color: colorTokens.colorTextSubtitle }}
            />
          </View>
          {Boolean(content) && (
            <CollapsibleText
              key={id}
              rememberAs={id}
              useMarkdown
              limitMarkdownTypes
              content={content}
              limitLength={cutLength}
              shortLength={cutLength}
              mentions={mentions}
              onPressAudience={openUser}
              onToggleShowTextContent={onPressMarkSeenPost}
              style={tw('mt-tiny')}
            />
          )}
          <CommentMediaView comment={commentData} onLongPress={openMenu} />
        </Pressable>
        {!isHidden && !status && (
          <CommentInteraction
            comment={commentData}
            canReact={canReact}
            onPressReply={onPressReply}
            onOpenMenu={openMenu}
          />
        )}
        {status === 'failed' && <Failed comment={commentData} />}
      </View>
    </View>
  );
}
