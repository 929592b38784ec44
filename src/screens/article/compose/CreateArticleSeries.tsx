import { View } from 'react-native';

import { Chip } from '../../../baseComponents/v4.5/Chip/Chip';
import { tw } from '../../../baseComponents/v4.5/tw';
import { useGroupOffer } from '../../../components/Selection/useOffer';
import type { ScreenProps } from '../../../navigation/routeParams';
import { useSelectSeries } from '../../../store/content/pickers/groupChoices';
import { ArticlePicker } from './ArticlePicker';
import { audienceGroups, useCreateArticleStore } from './createArticleStore';

const MAXIMUM_SERIES = 3;

/** The series that an article joins: those of its groups. */
export function CreateArticleSeries({ route }: ScreenProps<'create-article-series'>) {
  const groupIds = useCreateArticleStore(audienceGroups).map(({ id }) => id);
  return (
    <ArticlePicker
      articleId={route.params.articleId}
      field="series"
      title="article:text_option_edit_series"
      info="article:series_maximum_message_info"
      most={MAXIMUM_SERIES}
      offer={useGroupOffer(useSelectSeries, groupIds)}
      keep={({ id, title }) => ({ id, title })}
      renderDetails={({ audience }) => (
        <View style={tw('flex-row flex-wrap gap-small px-small pb-small')}>
          {audience?.groups?.map(({ id, name }) => (
            <Chip key={id} text={name} closable={false} />
          ))}
        </View>
      )}
    />
  );
}
