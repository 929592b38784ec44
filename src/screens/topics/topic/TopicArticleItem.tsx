/*
 * Draws an article of a topic from its record in the posts store, and the pulsing blocks that
 * stand in while articles load. Title, summary and cover form one link to the article. The
 * author's line lies outside it, because it is a link of its own and links shouldn't be nested.
 */
import { View } from 'react-native';

import { Pulsing } from '../../../baseComponents/animation/Pulsing';
import { TouchableFade } from '../../../baseComponents/Button/Touchables';
import { Image } from '../../../baseComponents/Image/Image';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { ContentAuthor } from '../../../components/Content/ContentAuthor';
import { Block } from '../../../components/frame/Block';
import { rootNavigation } from '../../../navigation/navigation';
import { usePostsStore } from '../../../store/content/postsStore';

/**
 * Shared by the cover and its placeholder, so both take up the same space.
 */
const picture = { width: 120, height: 80 };

/** An article of a topic: what it is about, and who wrote it. */
export function TopicArticleItem({ id }: { id: string }) {
  const article = usePostsStore((state) => state.posts[id]);
  // The topic's list may still contain the id of an article that is deleted or not in the store;
  // its row is then an empty view.
  if (!article || article.deleted) return <View />;
  const { title, summary, coverMedia } = article;
  // The article is opened with `replace`, so it takes this screen's place in the history instead
  // of going on top. Without a cover, the summary stretches over the full width.
  return (
    <View style={tw('bg-colorBackgroundPrimary p-large gap-base')}>
      <TouchableFade
        role="link"
        aria-label={title}
        onPress={() => rootNavigation.replace('article-detail', { articleId: id })}
        style={tw('gap-base')}
      >
        <TextComponentV45
          testID="topic_article.title"
          variant="h4SemiBold"
          numberOfLines={2}
          color={colorTokens.colorTextTitle}
        >
          {title}
        </TextComponentV45>
        <View style={tw('flex-row gap-base')}>
          <TextComponentV45 variant="bodyMRegular" numberOfLines={4} className="flex-1">
            {summary}
          </TextComponentV45>
          {coverMedia?.url && <Image source={coverMedia.url} className="rounded-md" style={picture} />}
        </View>
      </TouchableFade>
      <ContentAuthor data={article} variant="medium" isLink />
    </View>
  );
}

/**
 * Follows the article's layout with the same padding and gaps: a title, three lines beside the
 * picture, then the author. A side of 32 with a radius of 16 makes the avatar's block a circle.
 */
export const TopicArticlePlaceholder = () => (
  <View style={tw('bg-colorBackgroundPrimary p-large')}>
    <Pulsing speed={500} targetOpacityValue={0.5}>
      <View style={tw('gap-base')}>
        <Block width="75%" height={20} />
        <View style={tw('flex-row gap-base')}>
          <View style={tw('flex-1 gap-small')}>
            <Block width="100%" />
            <Block width="90%" />
            <Block width="60%" />
          </View>
          <Block {...picture} borderRadius={8} />
        </View>
        <View style={tw('flex-row items-center gap-small')}>
          <Block width={32} height={32} borderRadius={16} />
          <Block width="35%" />
        </View>
      </View>
    </Pulsing>
  </View>
);
