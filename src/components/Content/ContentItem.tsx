import type { ContentRecord } from '../../api/contentTypes';
import { postsSelector } from '../../store/content/postsSelector';
import { usePostsStore } from '../../store/content/postsStore';
import { ArticleItem } from '../Article/ArticleItem';
import { PostView, type PostViewProps } from '../Post/PostView';
import { SeriesItem } from '../Series/SeriesItem';
import { useShouldHavePermissionOnContent } from './useShouldHavePermissionOnContent';

interface ContentItemProps extends Omit<PostViewProps, 'data'> {
  id: string;
}

const empty: ContentRecord = { id: '' };

/** The card of one content. Lists key it by the id: what a card remembers belongs to its content. */
export function ContentItem({ id, hasReactPermission = false, ...rest }: ContentItemProps) {
  const data = usePostsStore(postsSelector.getPost(id, empty)) ?? empty;
  const mayReact = useShouldHavePermissionOnContent(id) || hasReactPermission;
  switch (data.type) {
    case 'ARTICLE':
      return (
        <ArticleItem
          data={data}
          shouldShowDraftQuiz={rest.shouldShowDraftQuiz}
          hasReactPermission={mayReact}
        />
      );
    case 'SERIES':
      return <SeriesItem data={data} />;
    default:
      return <PostView {...rest} data={data} hasReactPermission={mayReact} />;
  }
}
