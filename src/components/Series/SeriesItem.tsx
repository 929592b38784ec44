import { useState } from 'react';
import { Pressable, View } from 'react-native';

import type { ContentRecord } from '../../api/contentTypes';
import { TouchableFade } from '../../baseComponents/Button/Touchables';
import { Thumbnail } from '../../baseComponents/Image/Thumbnail';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { useT } from '../../locales/i18n';
import { usePostsStore } from '../../store/content/postsStore';
import { useShallow } from '../../store/createStore';
import { whenMemberGoes } from '../../store/ofMember';
import { ButtonMarkAsRead } from '../Content/ButtonMarkAsRead';
import { Card } from '../Content/Card';
import { openContent } from '../Content/openContent';
import { RecordHeader } from '../Content/RecordHeader';
import { trackContentRead } from '../Content/trackContentRead';
import { HighlightedText } from '../Highlight/HighlightedText';
import { TimeView } from '../Time/TimeView';
import { DeletedItem } from './DeletedItem';
import { ListItem } from './SeriesContentItem';

const shownAtFirst = 3;

/** The series whose contents a member has asked for: a list draws its far rows anew. */
const opened = new Set<string>();
whenMemberGoes('openedSeries', () => opened.clear());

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

function SeriesContent({ series, isLite }: { series: ContentRecord; isLite: boolean }) {
  const t = useT();
  const { id, coverMedia, updatedAt } = series;
  const title = (isLite && series.titleHighlight) || series.title;
  const summary = (isLite && series.summaryHighlight) || series.summary;
  const items = usePostsStore(
    ({ posts }) => (series.items ?? []).filter((item) => !posts[item.id]?.deleted),
    useShallow,
  );
  const [isOpen, setOpen] = useState(opened.has(id));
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
      <ListItem listItem={shown} />
      {hidden > 0 && (
        <Pressable
          role="button"
          hitSlop={12}
          onPress={() => {
            setOpen(true);
            opened.add(id);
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

interface SeriesItemProps {
  data: ContentRecord;
  /** A search result: shows what was found. */
  isLite?: boolean;
}

/** A series in a list. */
export function SeriesItem({ data, isLite = false }: SeriesItemProps) {
  if (data.deleted) return <DeletedItem />;
  return (
    <Card>
      <RecordHeader data={data} type="SERIES" />
      <SeriesContent series={data} isLite={isLite} />
      {!isLite && (
        <View style={tw('items-end px-large')}>
          <ButtonMarkAsRead postId={data.id} isLite className="mb-base" />
        </View>
      )}
    </Card>
  );
}
