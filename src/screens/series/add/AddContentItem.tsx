import { View } from 'react-native';

import type { ContentRecord } from '../../../api/contentTypes';
import { Pulsing } from '../../../baseComponents/animation/Pulsing';
import { Icon } from '../../../baseComponents/Icon/Icon';
import { Image } from '../../../baseComponents/Image/Image';
import { imageRegistry } from '../../../baseComponents/images';
import { IconButtonComponent } from '../../../baseComponents/v4.5/Button/IconButton/IconButtonComponent';
import { Chip } from '../../../baseComponents/v4.5/Chip/Chip';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { ContentAuthor } from '../../../components/Content/ContentAuthor';
import { Block } from '../../../components/frame/Block';
import { getTitlePostItemInSeries } from '../../../components/Series/SeriesContentItem';
import { TimeView } from '../../../components/Time/TimeView';
import { useT } from '../../../locales/i18n';
import { isScheduledContent } from '../../../store/content/isScheduledContent';

const side = 64;

/** A small picture of what is in a content. */
function ContentThumbnail({ coverMedia, media }: ContentRecord) {
  const { images = [], videos = [], files = [] } = media ?? {};
  const url = coverMedia?.url ?? images[0]?.url ?? videos[0]?.thumbnails?.[0]?.url;
  if (files.length) {
    return (
      <View
        style={[
          { width: side, height: side },
          tw('items-center justify-center rounded-md border border-colorBorder'),
        ]}
      >
        <Icon icon="iconFileWithColor" size={24} />
      </View>
    );
  }
  if (!url && !videos.length) return null;
  return (
    <View>
      <Image
        source={url}
        placeholder={imageRegistry.img_thumbnail_default}
        className="rounded-md"
        style={{ width: side, height: side }}
      />
      {videos.length > 0 && (
        <View style={tw('absolute top-0 left-0 p-tiny')}>
          <Icon icon="iconPlay" size={20} />
        </View>
      )}
    </View>
  );
}

interface AddContentItemProps {
  data: ContentRecord;
  isAdding: boolean;
  onPressAdd: () => void;
}

/** A content that may join the series. */
export function AddContentItem({ data, isAdding, onPressAdd }: AddContentItemProps) {
  const t = useT();
  const { type, title, content, status, publishedAt, createdAt } = data;
  const isArticle = type === 'ARTICLE';
  const name =
    (isArticle ? title : getTitlePostItemInSeries(title || content)) || t('series:text_no_content');
  return (
    <View testID="add_contents.item" style={tw('px-large py-base gap-small')}>
      <View style={tw('flex-row items-center justify-between')}>
        <Chip size="small" closable={false} text={t(isArticle ? 'series:article' : 'series:post')} />
        <IconButtonComponent.Secondary
          type="ghost"
          icon="iconAdd"
          aria-label={`${t('article:text_add_content')}: ${name}`}
          loading={isAdding}
          onPress={onPressAdd}
        />
      </View>
      <ContentAuthor data={data} />
      <View style={tw('flex-row gap-base')}>
        <View style={tw('flex-1 gap-tiny')}>
          {!isScheduledContent(status) && (
            <TimeView
              time={publishedAt ?? createdAt}
              textProps={{ variant: 'bodySRegular', color: colorTokens.colorTextSubtitle }}
            />
          )}
          <TextComponentV45 variant="bodyMMedium" numberOfLines={2}>
            {name}
          </TextComponentV45>
        </View>
        <ContentThumbnail {...data} />
      </View>
    </View>
  );
}

export const AddContentItemPlaceholder = () => (
  <Pulsing speed={500} targetOpacityValue={0.5}>
    <View style={tw('px-large py-base gap-base')}>
      <View style={tw('flex-row justify-between')}>
        <Block width={56} height={24} />
        <Block width={32} height={32} borderRadius={8} />
      </View>
      <View style={tw('flex-row items-center gap-small')}>
        <Block width={24} height={24} borderRadius={12} />
        <Block width="35%" />
      </View>
      <View style={tw('flex-row gap-base')}>
        <View style={tw('flex-1 gap-small')}>
          <Block width="20%" />
          <Block width="90%" />
          <Block width="60%" />
        </View>
        <Block width={side} height={side} borderRadius={8} />
      </View>
    </View>
  </Pulsing>
);
