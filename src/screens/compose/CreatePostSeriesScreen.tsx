import { useEffect } from 'react';

import type { MediaImage } from '../../api/contentTypes';
import { showSheet } from '../../components/Content/showSheet';
import { useGroupOffer } from '../../components/Selection/useOffer';
import { useT } from '../../locales/i18n';
import { useCreatePostStore } from '../../store/content/compose/createPostStore';
import { useSelectSeries } from '../../store/content/pickers/groupChoices';
import { type Choice, ChoicePicker, SelectedChoices } from './ChoicePicker';

const MAXIMUM_SERIES = 3;

interface Series {
  id: string;
  title?: string;
  coverMedia?: MediaImage | null;
}
const toChoice = ({ id, title, coverMedia }: Series): Choice => ({
  id,
  label: title,
  picture: coverMedia?.url ?? null,
});

function SelectedSeriesViewModal() {
  const t = useT();
  const series = useCreatePostStore((state) => state.tempData.series);
  const { removeSeriesTempData } = useCreatePostStore((state) => state.actions);
  return (
    <SelectedChoices
      title={t('common:series_selected', { amount: series.length })}
      items={series.map(toChoice)}
      onRemove={({ id }) => removeSeriesTempData({ id })}
    />
  );
}

/** The series that a post joins: those of its groups. */
export function CreatePostSeriesScreen() {
  const t = useT();
  const { series, chosenAudiences } = useCreatePostStore((state) => state.createPost);
  const chosen = useCreatePostStore((state) => state.tempData.series);
  const { actions } = useCreatePostStore.getState();
  useEffect(() => {
    const { initSeriesTempData, clearSeriesTempData } = useCreatePostStore.getState().actions;
    initSeriesTempData();
    return clearSeriesTempData;
  }, []);
  const groupIds = chosenAudiences.filter(({ type }) => type !== 'user').map(({ id }) => id);
  return (
    <ChoicePicker<Series>
      title="article:text_option_edit_series"
      offer={useGroupOffer(useSelectSeries, groupIds)}
      toChoice={toChoice}
      chosen={chosen}
      stored={series}
      most={MAXIMUM_SERIES}
      onToggle={({ id, title, coverMedia }, isChosen) =>
        actions[isChosen ? 'addSeriesToTempData' : 'removeSeriesTempData']({ id, title, coverMedia })
      }
      onSave={() => actions.updateCreatePost({ series: chosen })}
      summary={t('common:series_selected', { amount: `${chosen.length}/${MAXIMUM_SERIES}` })}
      onPressSummary={() => showSheet(<SelectedSeriesViewModal />)}
    />
  );
}
