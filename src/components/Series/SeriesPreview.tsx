import { View } from 'react-native';

import type { ContentRecord } from '../../api/contentTypes';
import { Icon } from '../../baseComponents/Icon/Icon';
import { Image } from '../../baseComponents/Image/Image';
import { imageRegistry } from '../../baseComponents/images';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { useSpoken } from '../../locales/spoken';
import { rootNavigation } from '../../navigation/navigation';
import { useModalStore } from '../../store/modalStore';
import { trackContentRead } from '../Content/trackContentRead';
import { SeriesContentItem, type SeriesEntry } from './SeriesContentItem';
import { LastUpdated } from './SeriesItem';

const hideModal = () => useModalStore.getState().actions.hideModal();

/** Takes the place of the page that is open: going along a series leaves no trail to walk back. */
function open({ id, type }: SeriesEntry) {
  hideModal();
  if (type === 'ARTICLE') rootNavigation.replace('article-detail', { articleId: id });
  else rootNavigation.replace('post-detail', { post_id: id });
  trackContentRead(type === 'ARTICLE' ? 'ARTICLE' : 'POST', 'SERIES_ITEM');
}

/** Everything in a series, and where in it one is. */
export function SeriesPreview({ contentId, series }: { contentId: string; series: ContentRecord }) {
  const spoken = useSpoken();
  const { title, updatedAt, coverMedia, items = [] } = series;
  return (
    <View style={tw('px-large pb-large gap-large')}>
      <View style={tw('flex-row items-center gap-small')}>
        <TextComponentV45 variant="h5SemiBold" useI18n role="heading" className="flex-1">
          series:series_details
        </TextComponentV45>
        <Icon icon="iconCloseV45" size={24} aria-label={spoken('close')} ignoreInternet onPress={hideModal} />
      </View>
      <Image
        source={coverMedia?.url}
        placeholder={imageRegistry.img_thumbnail_default}
        className="rounded-md"
        style={{ width: '100%', height: 125 }}
      />
      <View style={tw('gap-tiny')}>
        <LastUpdated time={updatedAt} />
        <TextComponentV45 variant="h4Bold" color={colorTokens.colorTextTitle}>
          {title}
        </TextComponentV45>
      </View>
      <View style={tw('rounded-lg overflow-hidden bg-colorBackgroundPrimary')}>
        {items.map((item, place) => (
          <SeriesContentItem
            key={item.id}
            index={place + 1}
            item={item}
            isActive={item.id === contentId}
            onItemPress={open}
          />
        ))}
      </View>
    </View>
  );
}
