import { View } from 'react-native';

import type { ContentRecord } from '../../../api/contentTypes';
import { Icon } from '../../../baseComponents/Icon/Icon';
import { Chip } from '../../../baseComponents/v4.5/Chip/Chip';
import { ContentImage } from '../../../baseComponents/v4.5/ContentImage/ContentImage';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { getTitlePostItemInSeries } from '../../../components/Series/SeriesContentItem';
import { useT } from '../../../locales/i18n';
import { escapeMarkDown } from '../../../utils/escapeMarkDown';

const names = {
  POST: 'search:filter_post',
  ARTICLE: 'search:filter_article',
  SERIES: 'search:filter_series',
} as const;

const titleOf = ({ type, title, content }: ContentRecord) =>
  escapeMarkDown((type === 'POST' ? getTitlePostItemInSeries(title || content) : title) ?? '');

function Thumbnail({ content: { media, coverMedia, linkPreview } }: { content: ContentRecord }) {
  const t = useT();
  const { images = [], videos = [], files = [] } = media ?? {};
  const imageUrl = coverMedia?.url ?? images[0]?.url ?? videos[0]?.thumbnails?.[0]?.url ?? linkPreview?.image;
  if (!imageUrl && !files.length && !videos.length) return null;
  return (
    <View style={[{ width: 72, height: 72 }, tw('rounded-lg overflow-hidden bg-colorBackgroundSurface')]}>
      {files.length ? (
        <View style={tw('flex-1 items-center justify-center gap-tiny')}>
          <Icon icon="iconFileWithColor" size={28} />
          <TextComponentV45 variant="bodyXSMedium">
            {t('menu:content_management.number_of_file', { count: files.length })}
          </TextComponentV45>
        </View>
      ) : (
        <ContentImage
          imageUrl={imageUrl}
          isVideoThumbnail={videos.length > 0}
          overlayNumber={images.length + videos.length}
        />
      )}
    </View>
  );
}

/** What kind of content it is, how it begins, and its first picture. */
export function YourContentItemSummaryView({ content }: { content: ContentRecord }) {
  const t = useT();
  const { type = 'POST' } = content;
  const title = titleOf(content);
  return (
    <View style={tw('flex-row gap-base')}>
      <View style={tw('flex-1 items-start gap-small')}>
        <Chip size="small" closable={false} text={t(names[type])} />
        {title ? (
          <TextComponentV45 variant="bodyMRegular" numberOfLines={2} color={colorTokens.colorTextTitle}>
            {title}
          </TextComponentV45>
        ) : (
          <TextComponentV45
            variant="bodyMRegular"
            useI18n
            color={colorTokens.colorTextSubtitle}
            style={{ fontStyle: 'italic' }}
          >
            {type === 'ARTICLE'
              ? 'menu:content_management.this_article_has_no_text'
              : 'menu:content_management.this_post_has_no_text'}
          </TextComponentV45>
        )}
      </View>
      <Thumbnail content={content} />
    </View>
  );
}
