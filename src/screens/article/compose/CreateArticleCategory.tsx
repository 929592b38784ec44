import { ItemCheckbox } from '../../../components/Selection/ItemCheckbox';
import type { ScreenProps } from '../../../navigation/routeParams';
import {
  type Category,
  useSelectCategoriesStore,
} from '../../../store/content/pickers/selectCategoriesStore';
import { ArticlePicker } from './ArticlePicker';
import { useCreateArticleStore } from './createArticleStore';

const { change } = useCreateArticleStore.getState().actions;
const held = () => useCreateArticleStore.getState().data.categories;

/** Topics go by their names: two of one name would look like one that is chosen twice. */
const remove = ({ name }: Category) =>
  change({ categories: held().filter((category) => category.name !== name) });
const add = ({ id, name }: Category) => {
  if (!held().some((category) => category.name === name)) change({ categories: [...held(), { id, name }] });
};

/** The topics under which an article is found. */
export function CreateArticleCategory({ route }: ScreenProps<'create-article-category'>) {
  const chosen = useCreateArticleStore((state) => state.data.categories);
  const { categories, search, actions } = useSelectCategoriesStore();
  return (
    <ArticlePicker
      articleId={route.params.articleId}
      title="article:text_option_edit_category"
      type="category"
      places="all"
      chosen={chosen}
      onRemove={remove}
      list={categories}
      search={search}
      load={async (isLoadMore) => {
        // What an earlier visit has loaded shows at once.
        if (isLoadMore || !useSelectCategoriesStore.getState().categories.items.length) {
          await actions.getCategories(isLoadMore);
        }
      }}
      find={actions.getSearchCategories}
      renderItem={(category, look) => (
        <ItemCheckbox {...look} data={category} onAddItem={add} onRemoveItem={remove} />
      )}
    />
  );
}
