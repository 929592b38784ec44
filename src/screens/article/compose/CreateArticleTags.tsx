import { useGroupOffer } from '../../../components/Selection/useOffer';
import type { ScreenProps } from '../../../navigation/routeParams';
import { rootGroupsOf, useSelectTags } from '../../../store/content/pickers/groupChoices';
import { ArticlePicker } from './ArticlePicker';
import { audienceGroups, useCreateArticleStore } from './createArticleStore';

const MAXIMUM_TAGS = 5;

/** The tags of an article: those of its communities. */
export function CreateArticleTags({ route }: ScreenProps<'create-article-tags'>) {
  const groups = useCreateArticleStore(audienceGroups);
  return (
    <ArticlePicker
      articleId={route.params.articleId}
      field="tags"
      title="article:text_option_edit_tags"
      info="article:tags_maximum_message_info"
      most={MAXIMUM_TAGS}
      offer={useGroupOffer(useSelectTags, rootGroupsOf(groups))}
      keep={(tag) => tag}
    />
  );
}
