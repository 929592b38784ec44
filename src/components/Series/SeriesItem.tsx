import { useState } from 'react';
import { Pressable, View } from 'react-native';

import type { ContentRecord } from '../../api/contentTypes';
import { TouchableFade } from '../../baseComponents/Button/Touchables';
import { Thumbnail } from '../../baseComponents/Image/Thumbnail';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { useT } from '../../locales/i18n';
import { ButtonMarkAsRead } from '../Content/ButtonMarkAsRead';
import { Card } from '../Content/Card';
import { openContent } from '../Content/openContent';
import { RecordHeader } from '../Content/RecordHeader';
import { trackContentRead } from '../Content/trackContentRead';
import { HighlightedText } from '../Highlight/HighlightedText';
import { TimeView } from '../Time/TimeView';
import { DeletedItem } from './DeletedItem';
import { SeriesContentItem } from './SeriesContentItem';

const shownAtFirst = 3;

export function LastUpdated({ time }: { time?: string | null }) {
  const t = useT();
  const look = { variant: 'bodySRegular', color: colorTokens.colorTextSubtitle } as const;
  return (
    <View style={tw('flex-row')}>
      <TextComponentV45 {...look}>{`${t('common:last_updated')}: `}</TextComponentV45>
      <TimeView type="long" time={time ?? undefined} textProps={look} />
    </View>
  );
}

function SeriesContent({ series }: { series: ContentRecord }) {
  const t = useT();
  const { id, title, summary, coverMedia, updatedAt } = series;
  const items = series.items ?? [];
  const [isOpen, setOpen] = useState(false);
  const shown = isOpen ? items : items.slice(0, shownAtFirst);
  const hidden = items.length - shown.length;
  return (
    <View style={tw('p-large gap-base')}>
      <TouchableFade
        role="link"
        activeOpacity={0.85}
        onPress={() => {
          openContent({ id, type: 'SERIES' });
          trackContentRead('SERIES', 'BODY');
        }}
        style={tw('gap-tiny')}
      >
        <Thumbnail coverUrl={coverMedia?.url} />
        <View style={tw('mt-small')}>
          <LastUpdated time={updatedAt} />
        </View>
        <HighlightedText variant="h4Bold" color={colorTokens.colorTextTitle} numberOfLines={2} text={title} />
        <HighlightedText numberOfLines={3} text={summary} />
      </TouchableFade>
      {shown.length > 0 && (
        <View>
          {shown.map((item, place) => (
            <SeriesContentItem key={`series_content_item_${item.id}`} index={place + 1} item={item} />
          ))}
        </View>
      )}
      {hidden > 0 && (
        <Pressable
          role="button"
          hitSlop={12}
          onPress={() => {
            setOpen(true);
            trackContentRead('SERIES', 'SEE_MORE');
          }}
        >
          <TextComponentV45 variant="bodyMMedium" color={colorTokens.colorTextSubtitle}>
            {t('series:view_content_more', { count: hidden })}
          </TextComponentV45>
        </Pressable>
      )}
    </View>
  );
}

/** A series in a list. */
export function SeriesItem({ data }: { data: ContentRecord }) {
  if (data.deleted) return <DeletedItem />;
  return (
    <Card>
      <RecordHeader data={data} type="SERIES" />
      <SeriesContent series={data} />
      <View style={tw('items-end px-large')}>
        <ButtonMarkAsRead postId={data.id} isLite className="mb-base" />
      </View>
    </Card>
  );
}
