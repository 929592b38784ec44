import type { ScreenProps } from '../../../navigation/routeParams';
import { useSelectCategoriesStore } from '../../../store/content/pickers/selectCategoriesStore';
import { ArticlePicker } from './ArticlePicker';

/** The topics under which an article is found. */
export function CreateArticleCategory({ route }: ScreenProps<'create-article-category'>) {
  const { categories, search, actions } = useSelectCategoriesStore();
  return (
    <ArticlePicker
      articleId={route.params.articleId}
      field="categories"
      title="article:text_option_edit_category"
      offer={{
        places: 'all',
        list: categories,
        search,
        load: async (isLoadMore) => {
          // What an earlier visit has loaded shows at once.
          if (isLoadMore || !useSelectCategoriesStore.getState().categories.items.length) {
            await actions.getCategories(isLoadMore);
          }
        },
        find: actions.getSearchCategories,
      }}
      keep={({ id, name }) => ({ id, name })}
      // Two of one name would look like one that is chosen twice.
      keyOf={({ name }) => name}
    />
  );
}
