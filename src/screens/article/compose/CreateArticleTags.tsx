import { useEffect } from 'react';

import type { TagRecord } from '../../../api/contentTypes';
import { ItemCheckbox } from '../../../components/Selection/ItemCheckbox';
import type { ScreenProps } from '../../../navigation/routeParams';
import { useSelectTags } from '../../../store/content/pickers/selectTagsStore';
import { ArticlePicker } from './ArticlePicker';
import { audienceGroups, useCreateArticleStore } from './createArticleStore';

const MAXIMUM_TAGS = 5;

const { change } = useCreateArticleStore.getState().actions;
const held = () => useCreateArticleStore.getState().data.tags;
const remove = ({ id }: { id: string }) => change({ tags: held().filter((tag) => tag.id !== id) });
const add = (tag: TagRecord) => {
  if (!held().some(({ id }) => id === tag.id)) change({ tags: [...held(), tag] });
};

/** The tags of an article: those of its communities. */
export function CreateArticleTags({ route }: ScreenProps<'create-article-tags'>) {
  const chosen = useCreateArticleStore((state) => state.data.tags);
  const groups = useCreateArticleStore(audienceGroups);
  const { listTag, search, actions } = useSelectTags();
  useEffect(() => useSelectTags.getState().reset, []);
  const groupIds = [...new Set(groups.map(({ id, rootGroupId = id }) => rootGroupId))];
  return (
    <ArticlePicker
      articleId={route.params.articleId}
      title="article:text_option_edit_tags"
      type="tags"
      info="article:tags_maximum_message_info"
      most={MAXIMUM_TAGS}
      places={groupIds.join()}
      chosen={chosen}
      onRemove={remove}
      list={listTag}
      search={search}
      load={(isLoadMore) => actions.getTags(isLoadMore, { groupIds })}
      find={(name) => actions.searchTags({ groupIds, name })}
      renderItem={(tag, look) => <ItemCheckbox {...look} data={tag} onAddItem={add} onRemoveItem={remove} />}
    />
  );
}
