import { rootNavigation } from '../../navigation/navigation';
import { postsSelector } from '../../store/content/postsSelector';
import { usePostsStore } from '../../store/content/postsStore';
import { getTotalReactionsByNumber } from '../../store/content/reactions';
import { useReactionsStore } from '../../store/content/reactionsStore';
import { formatLargeNumber } from '../../utils/formatLargeNumber';
import { ContentFooter, type ContentFooterProps } from '../Content/ContentFooter';
import { ContentFooterLite } from '../Content/ContentFooterLite';
import { trackContentRead } from '../Content/trackContentRead';
import { navigateToDonate } from '../Content/useContentActions';

interface PostFooterProps extends Pick<
  ContentFooterProps,
  'hasReactPermission' | 'onAddReaction' | 'onRemoveReaction' | 'reactTestID' | 'commentTestID'
> {
  postId: string;
  /** In place of opening the post. */
  onPressComment?: (postId: string) => void;
}

function HiddenPostFooter({ postId }: { postId: string }) {
  const reactions = useReactionsStore((state) =>
    getTotalReactionsByNumber(state.reactionsCountByTargetId[postId]),
  );
  const commentsCount = usePostsStore(postsSelector.getCommentsCount(postId));
  return (
    <ContentFooterLite
      reactionsCount={formatLargeNumber(reactions)}
      commentsCount={commentsCount}
      isShowTotalUsersSeen={false}
    />
  );
}

/** How many answered a post, and the ways to do so. */
export function PostFooter({ postId, onPressComment, ...rest }: PostFooterProps) {
  const isHidden = usePostsStore(postsSelector.getIsHidden(postId));
  const setting = usePostsStore(postsSelector.getSetting(postId));
  if (isHidden) return <HiddenPostFooter postId={postId} />;
  const comment = () => {
    if (onPressComment) return onPressComment(postId);
    rootNavigation.navigate('post-detail', { post_id: postId, focus_comment: true });
    trackContentRead('POST', 'COMMENT');
  };
  return (
    <ContentFooter
      {...rest}
      targetId={postId}
      canReact={setting?.canReact}
      canComment={setting?.canComment}
      onPressDonation={() => navigateToDonate(postId)}
      onPressComment={comment}
    />
  );
}
