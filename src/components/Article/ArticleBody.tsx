import { View } from 'react-native';

import { TouchableFade } from '../../baseComponents/Button/Touchables';
import { coverStyle } from '../../baseComponents/Image/displaySize';
import { Image } from '../../baseComponents/Image/Image';
import { imageRegistry } from '../../baseComponents/images';
import { type TagRecord, TagsView } from '../../baseComponents/v4.5/Hashtag/TagsView';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { useT } from '../../locales/i18n';
import { estimateReadingTimeArticle } from '../../utils/readingTime';
import { HighlightedText } from '../Highlight/HighlightedText';
import { openTag } from '../Tags/openTag';

interface ArticleBodyProps {
  onPress?: () => void;
  disabled?: boolean;
  coverUrl?: string;
  wordCount?: number;
  title?: string;
  summary?: string | null;
  tags?: TagRecord[];
}

export function ArticleReadingTime({ numberWords }: { numberWords?: number }) {
  const t = useT();
  return (
    <TextComponentV45 variant="bodySRegular" color={colorTokens.colorTextSubtitle}>
      {`${estimateReadingTimeArticle(numberWords)} ${t('article:min_read')}`}
    </TextComponentV45>
  );
}

export const ArticleTitle = ({ text }: { text?: string }) => (
  <HighlightedText
    testID="article_text.title"
    variant="h4Bold"
    color={colorTokens.colorTextTitle}
    numberOfLines={2}
    text={text}
  />
);

export const ArticleSummary = ({ text }: { text?: string | null }) => (
  <HighlightedText
    testID="article_text.summary"
    color={colorTokens.colorTextBodyPrimary}
    numberOfLines={3}
    text={text}
  />
);

/** The part of an article's card that says what the article is about. */
export const ArticleBody = ({
  onPress,
  disabled,
  coverUrl,
  wordCount,
  title,
  summary,
  tags,
}: ArticleBodyProps) => (
  <TouchableFade
    role="link"
    activeOpacity={0.85}
    disabled={disabled}
    onPress={onPress}
    style={tw('mx-large mt-large rounded-md overflow-hidden')}
  >
    <Image source={coverUrl} placeholderSource={imageRegistry.img_thumbnail_default} style={coverStyle} />
    <View style={tw('p-large gap-tiny bg-colorBackgroundStateActivePurple')}>
      {Boolean(wordCount) && <ArticleReadingTime numberWords={wordCount} />}
      <ArticleTitle text={title} />
      <ArticleSummary text={summary} />
      {Boolean(tags?.length) && <TagsView data={tags!} onPressTag={openTag} />}
    </View>
  </TouchableFade>
);
