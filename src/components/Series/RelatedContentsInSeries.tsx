import { useEffect } from 'react';
import { View } from 'react-native';

import type { ContentRecord } from '../../api/contentTypes';
import { Icon } from '../../baseComponents/Icon/Icon';
import { ButtonV45 } from '../../baseComponents/v4.5/Button/ButtonV45';
import { DividerV45 } from '../../baseComponents/v4.5/Divider/DividerV45';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { type Classes, tw } from '../../baseComponents/v4.5/tw';
import { usePostsStore } from '../../store/content/postsStore';
import { useRelatedContentsInSeries } from '../../store/content/relatedSeriesStore';
import { networkSelector, useNetworkStore } from '../../store/networkStore';
import { afterPaint } from '../../utils/afterPaint';
import { showSheet } from '../Content/showSheet';
import { SeriesPreview } from './SeriesPreview';

interface RelatedSeriesItemProps {
  contentId: string;
  series: ContentRecord;
  disabled: boolean;
}

function RelatedSeriesItem({ contentId, series, disabled }: RelatedSeriesItemProps) {
  const items = series.items ?? [];
  const place = items.findIndex(({ id }) => id === contentId);
  return (
    <View style={tw('rounded-base p-small gap-tiny bg-colorBackgroundSurface')}>
      <TextComponentV45 variant="bodySRegular" useI18n color={colorTokens.colorTextSubtitle}>
        series:this_content_is_in_the_following_series
      </TextComponentV45>
      <TextComponentV45 variant="bodyMMedium" numberOfLines={2}>
        {series.title}
      </TextComponentV45>
      {place >= 0 && (
        <>
          <DividerV45 className="my-tiny" />
          <View style={tw('flex-row items-center justify-between')}>
            <View style={tw('flex-row items-center gap-tiny')}>
              <Icon icon="iconFileDefault" size={16} tintColor={colorTokens.colorIconSecondary} />
              <TextComponentV45 variant="bodySMedium">{`${place + 1}/${items.length}`}</TextComponentV45>
            </View>
            <ButtonV45
              hitSlop={10}
              disabled={disabled}
              onPress={() => showSheet(<SeriesPreview contentId={contentId} series={series} />)}
              className="flex-row items-center"
            >
              <TextComponentV45 variant="bodyMMedium" useI18n color={colorTokens.colorTextLink}>
                common:btn_view
              </TextComponentV45>
              <Icon icon="iconChevronRight" size={20} tintColor={colorTokens.colorIconBlueShade} />
            </ButtonV45>
          </View>
        </>
      )}
    </View>
  );
}

/** The series that hold a content, and the way along them. */
export function RelatedContentsInSeries({
  contentId,
  className,
}: {
  contentId: string;
  className?: Classes;
}) {
  const named = usePostsStore((state) => state.posts[contentId]?.series) ?? [];
  const ids = named.map(({ id }) => id).join(',');
  const loaded = useRelatedContentsInSeries((state) => state.byContentId[contentId]);
  const isOnline = useNetworkStore(networkSelector.getIsInternetReachable);
  // Until they have come they take up their room unseen: what stands below stays where it is.
  const list = loaded ?? named.map((series) => ({ ...series, items: [{ id: contentId }] }));
  useEffect(() => {
    if (!ids) return undefined;
    return afterPaint(
      () => void useRelatedContentsInSeries.getState().actions.getContentsInSeries(contentId, ids.split(',')),
    );
  }, [contentId, ids, isOnline]); // a connection that comes back brings them
  if (!ids || !list.length) return null;
  return (
    <View aria-hidden={!loaded} style={[tw('gap-small', className), !loaded && { opacity: 0 }]}>
      <TextComponentV45 variant="bodyMMedium" useI18n role="heading">
        common:text_series
      </TextComponentV45>
      {list.map((series) => (
        <RelatedSeriesItem key={series.id} contentId={contentId} series={series} disabled={!loaded} />
      ))}
    </View>
  );
}
