import { FlatList, View } from 'react-native';

import type { ContentRecord } from '../../api/contentTypes';
import { streamApi } from '../../api/streamApi';
import { Avatar } from '../../baseComponents/Avatar/Avatar';
import { TouchableFade } from '../../baseComponents/Button/Touchables';
import { Image } from '../../baseComponents/Image/Image';
import { imageRegistry } from '../../baseComponents/images';
import { LoadingIndicator } from '../../baseComponents/Spinner/LoadingIndicator';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { useModalStore } from '../../store/modalStore';
import { LoadFailed } from '../List/LoadFailed';
import { usePages } from '../User/usePages';
import { openContent } from './openContent';

const SeriesItemModal = ({ data, onPressItem }: { data: ContentRecord; onPressItem: () => void }) => (
  <TouchableFade
    testID="series_item_modal.button"
    role="link"
    onPress={onPressItem}
    style={[{ minHeight: 56 }, tw('flex-row items-center gap-base px-large')]}
  >
    <Avatar.Small source={data.coverMedia?.url} />
    <TextComponentV45 variant="bodyMMedium" numberOfLines={1} className="flex-1">
      {data.title}
    </TextComponentV45>
  </TouchableFade>
);

const Empty = () => (
  <View testID="series_content_modal.box_empty" style={tw('items-center gap-base p-extraLarge')}>
    <Image source={imageRegistry.img_empty_box} contentFit="contain" style={{ width: 100, height: 100 }} />
    <TextComponentV45
      variant="bodyMRegular"
      useI18n
      color={colorTokens.colorTextSubtitle}
      className="text-center"
    >
      common:text_no_series_modal
    </TextComponentV45>
  </View>
);

/** The series that hold a content. */
export function SeriesContentModal({ id }: { id: string }) {
  const { list, isLoading, hasFailed, reload } = usePages<ContentRecord, never>(id, async () => {
    const { data } = await streamApi.getSeriesContent(id);
    return { list: data?.list ?? [] };
  });
  if (isLoading) return <LoadingIndicator style={{ padding: 16 }} />;
  if (hasFailed) return <LoadFailed onRetry={reload} />;
  return (
    <FlatList
      data={list}
      keyExtractor={(series) => series.id}
      showsVerticalScrollIndicator={false}
      ListEmptyComponent={Empty}
      renderItem={({ item }) => (
        <SeriesItemModal
          data={item}
          onPressItem={() => {
            useModalStore.getState().actions.hideModal();
            openContent({ id: item.id, type: 'SERIES' });
          }}
        />
      )}
    />
  );
}
