import { useEffect } from 'react';

import { showSheet } from '../../components/Content/showSheet';
import { useGroupOffer } from '../../components/Selection/useOffer';
import { useT } from '../../locales/i18n';
import { useCreatePostStore } from '../../store/content/compose/createPostStore';
import { rootGroupsOf, useSelectTags } from '../../store/content/pickers/groupChoices';
import { type Choice, ChoicePicker, SelectedChoices } from './ChoicePicker';

const MAXIMUM_TAGS = 5;

const toChoice = ({ id, name }: { id: string; name: string }): Choice => ({ id, label: name });

function SelectedTagsViewModal() {
  const t = useT();
  const tags = useCreatePostStore((state) => state.tempData.tags);
  const { removeTagTempData } = useCreatePostStore((state) => state.actions);
  return (
    <SelectedChoices
      title={t('common:num_of_tags_selected', { count: tags.length })}
      items={tags.map(toChoice)}
      onRemove={({ id }) => removeTagTempData({ id, name: '' })}
    />
  );
}

/** The tags of a post: those of its communities. */
export function CreatePostTagsScreen() {
  const t = useT();
  const { tags, chosenAudiences } = useCreatePostStore((state) => state.createPost);
  const chosen = useCreatePostStore((state) => state.tempData.tags);
  const { actions } = useCreatePostStore.getState();
  useEffect(() => {
    const { initTagsTempData, clearTagsTempData } = useCreatePostStore.getState().actions;
    initTagsTempData();
    return clearTagsTempData;
  }, []);
  const places = chosenAudiences.filter(({ type }) => type !== 'user');
  return (
    <ChoicePicker
      title="article:text_option_edit_tags"
      offer={useGroupOffer(useSelectTags, rootGroupsOf(places))}
      toChoice={toChoice}
      chosen={chosen}
      stored={tags}
      most={MAXIMUM_TAGS}
      onToggle={(tag, isChosen) => actions[isChosen ? 'addTagToTempData' : 'removeTagTempData'](tag)}
      onSave={() => actions.updateCreatePost({ tags: chosen })}
      summary={t('common:tags_selected', { num: chosen.length, total: MAXIMUM_TAGS })}
      onPressSummary={() => showSheet(<SelectedTagsViewModal />)}
    />
  );
}
