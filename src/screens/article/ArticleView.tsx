import { useDeferredValue } from 'react';
import { View } from 'react-native';

import { PlaceHolderRemoveContent } from '../../baseComponents/PlaceHolderRemoveContent/PlaceHolderRemoveContent';
import { DividerV45 } from '../../baseComponents/v4.5/Divider/DividerV45';
import { ViewSpacing } from '../../baseComponents/ViewSpacing';
import { ArticleCounts, ArticleFooter } from '../../components/Article/ArticleItem';
import type { ShownContent } from '../../components/ContentPage/ContentPage';
import { isUnpublished } from '../../store/content/isScheduledContent';
import { ArticleMainContent } from './body/ArticleMainContent';

/** An article, and the ways to answer it. */
export function ArticleView({ data, hasReactPermission, onPressComment, isPassedBy }: ShownContent) {
  const { deleted, reported, isHidden, status } = data;
  // It stands far below what one sees first.
  const hasFooter = useDeferredValue(true, isPassedBy);
  if (deleted) return <PlaceHolderRemoveContent label="article:text_delete_article_success" />;
  if (reported) return <PlaceHolderRemoveContent label="common:text_article_reported" />;
  return (
    <View>
      <ArticleMainContent data={data} isWhole={isPassedBy} />
      <ViewSpacing height={16} />
      {isHidden && <DividerV45 className="mx-large" />}
      {isHidden && <ArticleCounts data={data} />}
      {hasFooter && !isHidden && !isUnpublished(status) && (
        <ArticleFooter data={data} hasReactPermission={hasReactPermission} onPressComment={onPressComment} />
      )}
    </View>
  );
}
