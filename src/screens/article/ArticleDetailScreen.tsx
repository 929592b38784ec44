import { ContentPage } from '../../components/ContentPage/ContentPage';
import type { ScreenProps } from '../../navigation/routeParams';
import { ScheduleBelow } from '../compose/schedule/ScheduleBelow';
import { ArticlePlaceholder } from './ArticlePlaceholder';
import { ArticleView } from './ArticleView';

/** An article in full, with its comments. */
export function ArticleDetailScreen({ route, navigation }: ScreenProps<'article-detail'>) {
  const { articleId = '', ...params } = route.params ?? {};
  return (
    <ContentPage
      {...params}
      id={articleId}
      type="ARTICLE"
      navigation={navigation}
      titleFade={[290, 335]}
      placeholder={<ArticlePlaceholder />}
      Content={ArticleView}
      Below={ScheduleBelow}
    />
  );
}
