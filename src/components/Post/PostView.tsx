import type { ContentRecord } from '../../api/contentTypes';
import { TouchableFade } from '../../baseComponents/Button/Touchables';
import { PlaceHolderRemoveContent } from '../../baseComponents/PlaceHolderRemoveContent/PlaceHolderRemoveContent';
import { DividerV45 } from '../../baseComponents/v4.5/Divider/DividerV45';
import { ViewSpacing } from '../../baseComponents/ViewSpacing';
import { isUnpublished } from '../../store/content/isScheduledContent';
import { postsSelector } from '../../store/content/postsSelector';
import { usePostsStore } from '../../store/content/postsStore';
import { CommentOnFeed } from '../Comment/CommentOnFeed';
import { Card } from '../Content/Card';
import { isEmptyPost } from '../Content/contentHelpers';
import { openContent } from '../Content/openContent';
import { useContentActions } from '../Content/useContentActions';
import { PostBody } from './PostBody';
import { PostFooter } from './PostFooter';
import { PostHeader } from './PostHeader';

export interface PostViewProps {
  data: ContentRecord;
  /** A search result: shows what was found, and counts in place of buttons. */
  isLite?: boolean;
  /** The whole card opens the post. */
  pressNavigateToDetail?: boolean;
  /** Whether the member may react and comment at all. */
  hasReactPermission?: boolean;
  /** Shown for a quiz that is not published yet. */
  shouldShowDraftQuiz?: boolean;
  testID?: string;
  btnReactTestID?: string;
  btnCommentTestID?: string;
}

/** A post in a list. */
export function PostView({
  data,
  isLite = false,
  pressNavigateToDetail = false,
  hasReactPermission = true,
  shouldShowDraftQuiz = false,
  testID,
  btnReactTestID,
  btnCommentTestID,
}: PostViewProps) {
  const { id, deleted, reported, status } = data;
  const isHidden = usePostsStore(postsSelector.getIsHidden(id));
  const { onAddReaction, onRemoveReaction, onPressMarkSeenPost } = useContentActions(id, 'POST');
  if (deleted) return <PlaceHolderRemoveContent label="post:label_post_deleted" />;
  if (reported) return <PlaceHolderRemoveContent label="common:text_post_reported" />;
  const card = (
    <Card testID={testID}>
      <PostHeader data={data} useDefaultMenu={!isHidden} />
      {!isEmptyPost(data) && (
        <PostBody
          data={data}
          isLite={isLite}
          shouldShowDraftQuiz={shouldShowDraftQuiz}
          onPressMarkSeenPost={onPressMarkSeenPost}
        />
      )}
      {!isHidden && !isLite && <ViewSpacing height={16} />}
      {!isHidden && !shouldShowDraftQuiz && !isUnpublished(status) && (
        <>
          <PostFooter
            postId={id}
            found={isLite ? data : undefined}
            hasReactPermission={hasReactPermission}
            onAddReaction={onAddReaction}
            onRemoveReaction={onRemoveReaction}
            reactTestID={btnReactTestID}
            commentTestID={btnCommentTestID}
          />
          <CommentOnFeed contentId={id} hasReactPermission={hasReactPermission} />
        </>
      )}
      {isHidden && (
        <>
          <DividerV45 className="mx-large my-small" />
          <PostFooter postId={id} />
        </>
      )}
    </Card>
  );
  if (!pressNavigateToDetail) return card;
  return (
    <TouchableFade
      role="none"
      accessible={false}
      activeOpacity={0.8}
      onPress={() => openContent({ id, type: 'POST' })}
    >
      {card}
    </TouchableFade>
  );
}
