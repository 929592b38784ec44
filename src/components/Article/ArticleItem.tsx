import type { ContentRecord } from '../../api/contentTypes';
import { PlaceHolderRemoveContent } from '../../baseComponents/PlaceHolderRemoveContent/PlaceHolderRemoveContent';
import { DividerV45 } from '../../baseComponents/v4.5/Divider/DividerV45';
import { ViewSpacing } from '../../baseComponents/ViewSpacing';
import { isUnpublished } from '../../store/content/isScheduledContent';
import { formatReactionsCountArrayToObject, getTotalReactionsByNumber } from '../../store/content/reactions';
import { formatLargeNumber } from '../../utils/formatLargeNumber';
import { CommentOnFeed } from '../Comment/CommentOnFeed';
import { Card } from '../Content/Card';
import { ContentFooter } from '../Content/ContentFooter';
import { ContentFooterLite } from '../Content/ContentFooterLite';
import { openContent } from '../Content/openContent';
import { RecordHeader } from '../Content/RecordHeader';
import { trackContentRead } from '../Content/trackContentRead';
import { navigateToDonate, useContentActions } from '../Content/useContentActions';
import { TakePartInAQuiz } from '../Quiz/TakePartInAQuiz/TakePartInAQuiz';
import { DeletedItem } from '../Series/DeletedItem';
import { ArticleBody } from './ArticleBody';

interface ArticleItemProps {
  data: ContentRecord;
  /** A search result: shows what was found, and counts in place of buttons. */
  isLite?: boolean;
  /** In place of opening the article. */
  onPressComment?: (articleId: string) => void;
  hasReactPermission?: boolean;
  /** Shown for a quiz that is not published yet. */
  shouldShowDraftQuiz?: boolean;
}

const readComments = (id: string) => {
  openContent({ id, type: 'ARTICLE' }, { focusComment: true });
  trackContentRead('ARTICLE', 'COMMENT');
};

export function ArticleFooter({
  data,
  hasReactPermission,
  onPressComment = readComments,
}: Omit<ArticleItemProps, 'isLite' | 'shouldShowDraftQuiz'>) {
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
      onPressComment={() => onPressComment(id)}
      onPressDonation={() => void navigateToDonate(id)}
    />
  );
}

/** The counts below an article's card, where nobody can add to them. */
export function ArticleCounts({ data, isLite = false }: Pick<ArticleItemProps, 'data' | 'isLite'>) {
  const { id, reactionsCount, commentsCount, totalUsersSeen } = data;
  const reactions = getTotalReactionsByNumber(formatReactionsCountArrayToObject(reactionsCount));
  return (
    <ContentFooterLite
      id={id}
      reactionsCount={formatLargeNumber(reactions)}
      commentsCount={commentsCount}
      totalUsersSeen={totalUsersSeen}
      isShowTotalUsersSeen={isLite}
      onPressComment={isLite ? () => readComments(id) : undefined}
    />
  );
}

/** An article in a list. */
export function ArticleItem({
  data,
  isLite = false,
  onPressComment,
  hasReactPermission = true,
  shouldShowDraftQuiz = false,
}: ArticleItemProps) {
  const { id, deleted, reported, isHidden, status, coverMedia, wordCount, tags } = data;
  if (deleted) return <DeletedItem title="article:text_delete_article_success" />;
  if (reported) return <PlaceHolderRemoveContent label="common:text_article_reported" />;
  return (
    <Card>
      <RecordHeader data={data} type="ARTICLE" disabled={!hasReactPermission} hasMenu={!isHidden} />
      <ArticleBody
        coverUrl={coverMedia?.url}
        wordCount={wordCount}
        tags={tags}
        title={(isLite && data.titleHighlight) || data.title}
        summary={(isLite && data.summaryHighlight) || data.summary}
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
      {!isLite && !isHidden && !shouldShowDraftQuiz && !isUnpublished(status) && (
        <ArticleFooter data={data} hasReactPermission={hasReactPermission} onPressComment={onPressComment} />
      )}
      <CommentOnFeed contentId={id} hasReactPermission={hasReactPermission} />
      {isHidden && !isLite && <DividerV45 className="mx-large my-small" />}
      {(isHidden || isLite) && <ArticleCounts data={data} isLite={isLite} />}
    </Card>
  );
}
