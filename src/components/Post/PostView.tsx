import type { ContentRecord } from '../../api/contentTypes';
import { ViewSpacing } from '../../baseComponents/ViewSpacing';
import { DividerV45 } from '../../baseComponents/v4.5/List/DividerV45';
import { postsSelector } from '../../store/content/postsSelector';
import { usePostsStore } from '../../store/content/postsStore';
import { CommentOnFeed } from '../Comment/CommentOnFeed';
import { Card } from '../Content/Card';
import { isEmptyPost, isScheduledContent } from '../Content/contentHelpers';
import { PlaceHolderRemoveContent } from '../../baseComponents/Screen/PlaceHolderRemoveContent';
import { useContentActions } from '../Content/useContentActions';
import { PostBody } from './PostBody';
import { PostFooter } from './PostFooter';
import { PostHeader } from './PostHeader';

export interface PostViewProps {
  data: ContentRecord;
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
  return (
    <Card testID={testID}>
      <PostHeader data={data} useDefaultMenu={!isHidden} />
      {!isEmptyPost(data) && (
        <PostBody
          data={data}
          shouldShowDraftQuiz={shouldShowDraftQuiz}
          onPressMarkSeenPost={onPressMarkSeenPost}
        />
      )}
      {!isHidden && <ViewSpacing height={16} />}
      {!isHidden && !shouldShowDraftQuiz && !isScheduledContent(status) && (
        <>
          <PostFooter
            postId={id}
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
}
