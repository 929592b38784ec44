import type { ContentRecord } from '../../api/contentTypes';
import { ViewSpacing } from '../../baseComponents/ViewSpacing';
import { DividerV45 } from '../../baseComponents/v4.5/List/DividerV45';
import { formatReactionsCountArrayToObject, getTotalReactionsByNumber } from '../../store/content/reactions';
import { formatLargeNumber } from '../../utils/formatLargeNumber';
import { CommentOnFeed } from '../Comment/CommentOnFeed';
import { Card } from '../Content/Card';
import { ContentFooter } from '../Content/ContentFooter';
import { ContentFooterLite } from '../Content/ContentFooterLite';
import { isScheduledContent } from '../Content/contentHelpers';
import { openContent } from '../Content/openContent';
import { PlaceHolderRemoveContent } from '../../baseComponents/Screen/PlaceHolderRemoveContent';
import { RecordHeader } from '../Content/RecordHeader';
import { trackContentRead } from '../Content/trackContentRead';
import { navigateToDonate, useContentActions } from '../Content/useContentActions';
import { TakePartInAQuiz } from '../Quiz/TakePartInAQuiz';
import { DeletedItem } from '../Series/DeletedItem';
import { ArticleBody } from './ArticleBody';

interface ArticleItemProps {
  data: ContentRecord;
  hasReactPermission?: boolean;
  /** Shown for a quiz that is not published yet. */
  shouldShowDraftQuiz?: boolean;
}

function ArticleFooter({ data, hasReactPermission }: ArticleItemProps) {
  const { id, setting } = data;
  const { onAddReaction, onRemoveReaction } = useContentActions(id, 'ARTICLE');
  return (
    <ContentFooter
      targetId={id}
      canReact={setting?.canReact}
      canComment={setting?.canComment}
      hasReactPermission={hasReactPermission}
      onAddReaction={onAddReaction}
      onRemoveReaction={onRemoveReaction}
      onPressComment={() => {
        openContent({ id, type: 'ARTICLE' }, { focusComment: true });
        trackContentRead('ARTICLE', 'COMMENT');
      }}
      onPressDonation={() => navigateToDonate(id)}
    />
  );
}

/** An article in a list. */
export function ArticleItem({
  data,
  hasReactPermission = true,
  shouldShowDraftQuiz = false,
}: ArticleItemProps) {
  const { id, deleted, reported, isHidden, status, title, summary, coverMedia, wordCount, tags } = data;
  if (deleted) return <DeletedItem title="article:text_delete_article_success" />;
  if (reported) return <PlaceHolderRemoveContent label="common:text_article_reported" />;
  return (
    <Card>
      <RecordHeader data={data} type="ARTICLE" disabled={!hasReactPermission} hasMenu={!isHidden} />
      <ArticleBody
        coverUrl={coverMedia?.url}
        wordCount={wordCount}
        tags={tags}
        title={title}
        summary={summary}
        onPress={() => {
          openContent({ id, type: 'ARTICLE' });
          trackContentRead('ARTICLE', 'BODY');
        }}
      />
      {!isHidden && (
        <TakePartInAQuiz
          quiz={data.quiz}
          contentId={id}
          quizHighestScore={data.quizHighestScore}
          draftQuizShown={shouldShowDraftQuiz}
          className="mx-large my-base"
        />
      )}
      {!isHidden && <ViewSpacing height={16} />}
      {!isHidden && !shouldShowDraftQuiz && !isScheduledContent(status) && (
        <ArticleFooter data={data} hasReactPermission={hasReactPermission} />
      )}
      <CommentOnFeed contentId={id} hasReactPermission={hasReactPermission} />
      {isHidden && (
        <>
          <DividerV45 className="mx-large my-small" />
          <ContentFooterLite
            reactionsCount={formatLargeNumber(
              getTotalReactionsByNumber(formatReactionsCountArrayToObject(data.reactionsCount)),
            )}
            commentsCount={data.commentsCount}
            isShowTotalUsersSeen={false}
          />
        </>
      )}
    </Card>
  );
}
