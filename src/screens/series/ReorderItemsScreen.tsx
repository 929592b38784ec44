import { useEffect } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Icon } from '../../baseComponents/Icon/Icon';
import { IconButtonComponent } from '../../baseComponents/v4.5/Button/IconButton/IconButtonComponent';
import { DividerV45 } from '../../baseComponents/v4.5/Divider/DividerV45';
import { HeaderV45 } from '../../baseComponents/v4.5/Header/HeaderV45';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens, spacingV45 } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { Grip } from '../../components/ReorderList/Grip';
import { ReorderList } from '../../components/ReorderList/ReorderList';
import { getTitlePostItemInSeries, type SeriesEntry } from '../../components/Series/SeriesContentItem';
import { t as translate, useT } from '../../locales/i18n';
import type { ScreenProps } from '../../navigation/routeParams';
import { usePostsStore } from '../../store/content/postsStore';
import { useSeries } from '../../store/content/seriesStore';
import { showAlert } from '../../store/modalStore';
import { formatNumberWithZeroPrefix } from '../../utils/formatNumberWithZeroPrefix';
import { EmptySeries } from './EmptySeries';
import { removeItemFromSeries } from './removeItemFromSeries';

const titleOf = ({ type, title }: SeriesEntry) =>
  (type === 'ARTICLE' ? title : getTitlePostItemInSeries(title)) || translate('series:text_no_content');

const askToRemove = (seriesId: string, { id, type }: SeriesEntry) =>
  showAlert({
    useV45: true,
    title:
      type === 'ARTICLE'
        ? 'post:series_detail_item_menu:delete_article'
        : 'post:series_detail_item_menu:delete_post',
    content: type === 'ARTICLE' ? 'series:text_remove_article' : 'series:text_remove_post',
    cancelBtn: true,
    confirmLabel: 'common:text_remove',
    confirmBtnProps: { type: 'ghost', variant: 'destructive' },
    onConfirm: () => void removeItemFromSeries(seriesId, id),
  });

function ItemReorder({ index, item, onRemove }: { index: number; item: SeriesEntry; onRemove: () => void }) {
  const t = useT();
  const title = titleOf(item);
  return (
    <View
      style={[
        tw('flex-row items-center gap-small pr-large bg-colorBackgroundPrimary'),
        { minHeight: 74, borderBottomWidth: 1, borderStyle: 'dashed', borderColor: colorTokens.colorBorder },
      ]}
    >
      <Grip style={tw('flex-1 self-stretch flex-row items-center gap-small pl-large')}>
        <Icon icon="iconDraggableVertical" size={20} tintColor={colorTokens.colorIconDefault} />
        <TextComponentV45
          variant="bodyMBold"
          color={colorTokens.colorTextBodyPurple}
          style={{ minWidth: 30 }}
        >
          {`${formatNumberWithZeroPrefix(index + 1)} /`}
        </TextComponentV45>
        <TextComponentV45 variant="bodyMRegular" numberOfLines={2} className="flex-1">
          {title}
        </TextComponentV45>
      </Grip>
      <IconButtonComponent.Tertiary
        icon="iconMinus"
        aria-label={`${t('common:text_remove')} ${title}`}
        onPress={onRemove}
      />
    </View>
  );
}

/** Puts the contents of a series in order, each move at once, and takes some out. */
export function ReorderItemsScreen({ route }: ScreenProps<'reorder-items'>) {
  const { seriesId } = route.params;
  const t = useT();
  const { top, bottom } = useSafeAreaInsets();
  const isKnown = usePostsStore((state) => Boolean(state.posts[seriesId]));
  const items = usePostsStore((state) => state.posts[seriesId]?.items) ?? [];
  const isSaving = useSeries((state) => state.loading);
  const { getSeriesDetail, reorderItemsInSeries } = useSeries((state) => state.actions);
  useEffect(() => {
    if (!isKnown) void getSeriesDetail(seriesId); // opened by its address
  }, [isKnown, seriesId, getSeriesDetail]);
  const byId = new Map(items.map((item) => [item.id, item]));
  return (
    <View style={tw('flex-1 bg-colorBackgroundPrimary')}>
      <HeaderV45
        disableInsetTop={false}
        headerTitle={{ title: { text: t('post:series_detail_item_menu:edit_content_list') } }}
      />
      <TextComponentV45 variant="bodySMedium" useI18n className="px-large py-base">
        series:text_info_reorder
      </TextComponentV45>
      <DividerV45 />
      {isKnown && !items.length && <EmptySeries />}
      <ReorderList
        testID="reorder_items"
        data={items.map(({ id }) => id)}
        hasGrips
        disabled={isSaving}
        labelOf={(id) => titleOf(byId.get(id)!)}
        renderItem={(id) => (
          <ItemReorder
            index={items.findIndex((item) => item.id === id)}
            item={byId.get(id)!}
            onRemove={() => askToRemove(seriesId, byId.get(id)!)}
          />
        )}
        onRemove={(id) => askToRemove(seriesId, byId.get(id)!)}
        onReorder={(ids) => void reorderItemsInSeries(seriesId, ids)}
        // The last rows can be dragged clear of the lower edge.
        footer={<View style={{ height: 2 * spacingV45.big4 + top + bottom }} />}
      />
    </View>
  );
}
