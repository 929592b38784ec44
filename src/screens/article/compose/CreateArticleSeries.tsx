import { useEffect } from 'react';
import { View } from 'react-native';

import type { ContentRecord } from '../../../api/contentTypes';
import { Chip } from '../../../baseComponents/v4.5/Chip/Chip';
import { tw } from '../../../baseComponents/v4.5/tw';
import { ItemCheckbox } from '../../../components/Selection/ItemCheckbox';
import type { ScreenProps } from '../../../navigation/routeParams';
import { useSelectSeries } from '../../../store/content/pickers/selectSeriesStore';
import { ArticlePicker } from './ArticlePicker';
import { audienceGroups, useCreateArticleStore } from './createArticleStore';

const MAXIMUM_SERIES = 3;

const { change } = useCreateArticleStore.getState().actions;
const held = () => useCreateArticleStore.getState().data.series;
const remove = ({ id }: { id: string }) => change({ series: held().filter((one) => one.id !== id) });
const add = ({ id, title }: ContentRecord) => {
  if (!held().some((one) => one.id === id)) change({ series: [...held(), { id, title }] });
};

/** The series that an article joins: those of its groups. */
export function CreateArticleSeries({ route }: ScreenProps<'create-article-series'>) {
  const chosen = useCreateArticleStore((state) => state.data.series);
  const groups = useCreateArticleStore(audienceGroups);
  const { listSeries, search, actions } = useSelectSeries();
  useEffect(() => useSelectSeries.getState().reset, []);
  const groupIds = groups.map(({ id }) => id);
  return (
    <ArticlePicker
      articleId={route.params.articleId}
      title="article:text_option_edit_series"
      type="series"
      info="article:series_maximum_message_info"
      most={MAXIMUM_SERIES}
      places={groupIds.join()}
      chosen={chosen}
      onRemove={remove}
      list={listSeries}
      search={search}
      load={(isLoadMore) => actions.getSeries(isLoadMore, { groupIds })}
      find={(contentSearch) => actions.searchSeries({ groupIds, contentSearch })}
      renderItem={(series, look) => (
        <View>
          <ItemCheckbox
            {...look}
            data={{ ...series, name: series.title }}
            onAddItem={add}
            onRemoveItem={remove}
          />
          <View style={tw('flex-row flex-wrap gap-small px-small pb-small')}>
            {series.audience?.groups?.map(({ id, name }) => (
              <Chip key={id} text={name} closable={false} />
            ))}
          </View>
        </View>
      )}
    />
  );
}
