import { useDeferredValue, useState } from 'react';
import { View } from 'react-native';

import type { ContentRecord } from '../../../api/contentTypes';
import { HelperText } from '../../../baseComponents/v4.5/HelperText/HelperText';
import { tw } from '../../../baseComponents/v4.5/tw';
import { ImageGalleryModal } from '../../../components/Media/ImageGalleryModal';
import { useT } from '../../../locales/i18n';
import { type ArticleNode, getListImage, parseArticleBody } from '../../../utils/articleBody';
import { MediaEmbed } from '../embed/MediaEmbed';
import { ArticleFooterContent } from './ArticleFooterContent';
import { ArticleHeaderContent } from './ArticleHeaderContent';
import { ArticleNodeElement } from './ArticleNodeElement';

/** The blocks that fill the screen below cover, title and summary. */
const firstBlocks = 4;

const picturesOf = (cover: string | undefined, nodes: ArticleNode[]) =>
  [cover, ...getListImage({ type: '', children: nodes }).map(({ url }) => url)]
    .filter((url) => url !== undefined && url !== '')
    .map((uri) => ({ uri, id: uri!.slice(uri!.lastIndexOf('/') + 1) }));

interface ArticleMainContentProps {
  data: ContentRecord;
  /** Draws all of it at once, for those who want to get to what is below. */
  isWhole?: boolean;
}

/** An article from its cover to its topics. */
export function ArticleMainContent({ data, isWhole = false }: ArticleMainContentProps) {
  const t = useT();
  const { content, coverMedia } = data;
  const nodes = parseArticleBody(content);
  const isBroken = Boolean(content) && !nodes.length && content !== '[]';
  const pictures = picturesOf(coverMedia?.url, nodes);
  const [shownPicture, setShownPicture] = useState<number>();
  // The beginning shows at once; the rest is drawn in the breaks of what one does meanwhile.
  const count = useDeferredValue(nodes.length, isWhole ? nodes.length : firstBlocks);
  const openPicture = (url: string) =>
    setShownPicture(
      Math.max(
        0,
        pictures.findIndex(({ uri }) => uri === url),
      ),
    );
  return (
    <View style={tw('bg-colorBackgroundPrimary')}>
      <ArticleHeaderContent data={data} onPressImage={openPicture} />
      <View testID="article_body" style={[tw('px-large'), { marginTop: 28 }]}>
        {nodes.slice(0, count).map((node, place) => (
          <ArticleNodeElement key={place} data={node} onPressImage={openPicture} />
        ))}
      </View>
      {isBroken && (
        <HelperText
          testID="article_body.broken"
          variant="filler"
          icon="iconInfo"
          text={t('common:content_unavailable.title')}
          className="mx-large p-small"
        />
      )}
      {count >= nodes.length && <ArticleFooterContent data={data} />}
      <ImageGalleryModal
        visible={shownPicture !== undefined}
        source={pictures}
        initIndex={shownPicture}
        onPressClose={() => setShownPicture(undefined)}
      />
      <MediaEmbed />
    </View>
  );
}
