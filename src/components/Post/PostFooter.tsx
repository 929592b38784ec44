import type { ContentRecord } from '../../api/contentTypes';
import { postsSelector } from '../../store/content/postsSelector';
import { usePostsStore } from '../../store/content/postsStore';
import { formatReactionsCountArrayToObject, getTotalReactionsByNumber } from '../../store/content/reactions';
import { useReactionsStore } from '../../store/content/reactionsStore';
import { formatLargeNumber } from '../../utils/formatLargeNumber';
import { ContentFooter, type ContentFooterProps } from '../Content/ContentFooter';
import { ContentFooterLite } from '../Content/ContentFooterLite';
import { openContent } from '../Content/openContent';
import { trackContentRead } from '../Content/trackContentRead';
import { navigateToDonate } from '../Content/useContentActions';

interface PostFooterProps extends Pick<
  ContentFooterProps,
  'hasReactPermission' | 'onAddReaction' | 'onRemoveReaction' | 'reactTestID' | 'commentTestID'
> {
  postId: string;
  /** The post as a search found it: shows its counts alone. */
  found?: ContentRecord;
  /** In place of opening the post. */
  onPressComment?: (postId: string) => void;
}

/** A found post brings its own counts. */
function LiteFooter({ postId, found }: { postId: string; found?: ContentRecord }) {
  const isHidden = usePostsStore(postsSelector.getIsHidden(postId));
  const known = useReactionsStore((state) => state.reactionsCountByTargetId[postId]);
  const comments = usePostsStore(postsSelector.getCommentsCount(postId));
  const reactions = found ? formatReactionsCountArrayToObject(found.reactionsCount) : known;
  return (
    <ContentFooterLite
      id={postId}
      reactionsCount={formatLargeNumber(getTotalReactionsByNumber(reactions))}
      commentsCount={found ? found.commentsCount : comments}
      totalUsersSeen={found?.totalUsersSeen}
      isShowTotalUsersSeen={!isHidden}
    />
  );
}

/** How many answered a post, and the ways to do so. */
export function PostFooter({ postId, found, onPressComment, ...rest }: PostFooterProps) {
  const isHidden = usePostsStore(postsSelector.getIsHidden(postId));
  const setting = usePostsStore(postsSelector.getSetting(postId));
  if (found || isHidden) return <LiteFooter postId={postId} found={found} />;
  const comment = () => {
    if (onPressComment) return onPressComment(postId);
    openContent({ id: postId, type: 'POST' }, { focusComment: true });
    trackContentRead('POST', 'COMMENT');
  };
  return (
    <ContentFooter
      {...rest}
      targetId={postId}
      canReact={setting?.canReact}
      canComment={setting?.canComment}
      onPressDonation={() => void navigateToDonate(postId)}
      onPressComment={comment}
    />
  );
}
