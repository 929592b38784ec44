import { View } from 'react-native';

import type { ContentRecord } from '../../../api/contentTypes';
import { columnWidth } from '../../../baseComponents/dimension';
import { Image } from '../../../baseComponents/Image/Image';
import { imageRegistry } from '../../../baseComponents/images';
import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { ArticleReadingTime } from '../../../components/Article/ArticleBody';
import { RecordHeader } from '../../../components/Content/RecordHeader';
import { useSpoken } from '../../../locales/spoken';
import type { OnPressImage } from './ArticleImage';

export const coverHeight = 188;

interface ArticleHeaderContentProps {
  data: ContentRecord;
  onPressImage: OnPressImage;
}

/** What an article is about and who wrote it, above its text. */
export function ArticleHeaderContent({ data, onPressImage }: ArticleHeaderContentProps) {
  const { coverMedia, title, wordCount, summary } = data;
  const spoken = useSpoken();
  const cover = coverMedia?.url;
  return (
    <View>
      <ButtonV45
        aria-label={spoken('cover')}
        activeOpacity={0.8}
        disabled={!cover}
        onPress={() => cover && onPressImage(cover)}
      >
        <Image
          source={cover}
          placeholderSource={imageRegistry.img_thumbnail_default}
          style={{ width: columnWidth, minWidth: '100%', maxWidth: '100%', height: coverHeight }}
        />
      </ButtonV45>
      <RecordHeader data={data} type="ARTICLE" disabled hasMenu={false} />
      <View style={tw('px-large pt-base')}>
        <TextComponentV45
          role="heading"
          aria-level={1}
          variant="h2Bold"
          color={colorTokens.colorTextTitle}
          className="mt-large mb-tiny"
        >
          {title}
        </TextComponentV45>
        <ArticleReadingTime numberWords={wordCount} />
        {Boolean(summary) && (
          <View style={tw('mt-small rounded-sm p-base bg-colorBackgroundStateActivePurple')}>
            <TextComponentV45 variant="bodyMRegular">{summary}</TextComponentV45>
          </View>
        )}
      </View>
    </View>
  );
}
