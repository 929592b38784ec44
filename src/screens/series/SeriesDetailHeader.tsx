import { View } from 'react-native';

import type { ContentRecord } from '../../api/contentTypes';
import { Image } from '../../baseComponents/Image/Image';
import { imageRegistry } from '../../baseComponents/images';
import { IconButtonComponent } from '../../baseComponents/v4.5/Button/IconButton/IconButtonComponent';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { RecordHeader } from '../../components/Content/RecordHeader';
import { HighlightedText } from '../../components/Highlight/HighlightedText';
import { LastUpdated } from '../../components/Series/SeriesItem';
import { useT } from '../../locales/i18n';
import { rootNavigation } from '../../navigation/navigation';
import { openAddContents } from './add/openAddContents';
import { coverHeight } from './coverHeight';
import { useCanEditSeries } from './useCanEditSeries';

function EditButtons({ id, isEmpty }: { id: string; isEmpty: boolean }) {
  const t = useT();
  return (
    <View style={tw('flex-row gap-small')}>
      <IconButtonComponent.Tertiary
        type="subtle"
        size="large"
        icon="iconAdd"
        testID="series_detail.add"
        aria-label={t('article:text_add_content')}
        onPress={() => openAddContents(id)}
        className="border border-colorBorder"
      />
      <IconButtonComponent.Tertiary
        type="subtle"
        size="large"
        icon="iconEdit"
        testID="series_detail.reorder"
        aria-label={t('post:series_detail_item_menu:edit_content_list')}
        disabled={isEmpty}
        onPress={() => rootNavigation.navigate('reorder-items', { seriesId: id })}
        className="border border-colorBorder"
      />
    </View>
  );
}

/** What a series is about, and how much is in it. */
export function SeriesDetailHeader({ series }: { series: ContentRecord }) {
  const t = useT();
  const { id, title, summary, coverMedia, updatedAt, items = [] } = series;
  const canEdit = useCanEditSeries(series);
  return (
    <View>
      <Image
        source={coverMedia?.url}
        placeholder={imageRegistry.img_thumbnail_default}
        style={{ width: '100%', height: coverHeight }}
      />
      <RecordHeader data={series} type="SERIES" hasMenu={false} />
      <View style={tw('px-large pt-base gap-tiny')}>
        <LastUpdated time={updatedAt} />
        <TextComponentV45 role="heading" aria-level={1} variant="h4Bold" color={colorTokens.colorTextTitle}>
          {title}
        </TextComponentV45>
        <HighlightedText text={summary} />
      </View>
      <View style={[tw('flex-row items-center justify-between px-large'), { minHeight: 60 }]}>
        <TextComponentV45 variant="bodyMMedium" color={colorTokens.colorTextSubtitle}>
          {t('series:number_of_content', { count: items.length })}
        </TextComponentV45>
        {canEdit && <EditButtons id={id} isEmpty={items.length === 0} />}
      </View>
    </View>
  );
}
