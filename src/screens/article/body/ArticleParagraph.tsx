import { type StyleProp, StyleSheet, Text, type TextStyle, View } from 'react-native';

import { tw } from '../../../baseComponents/v4.5/tw';
import { ARTICLE_ELEMENT_TYPE, type ArticleNode } from '../../../utils/articleBody';
import { ArticleImage, type OnPressImage } from './ArticleImage';
import { blockTextStyle, drawInline, type InlineLook } from './ArticleInline';

const { IMG, LINK, MENTION } = ARTICLE_ELEMENT_TYPE;
const isInline = ({ type }: ArticleNode) => type === undefined || type === LINK || type === MENTION;
export const holdsImage = (node: ArticleNode): boolean =>
  node.type === IMG || (!isInline(node) && (node.children ?? []).some(holdsImage));

/** Keeps a line open, which browsers leave out when nothing stands in it. */
const blank = '\u200B';
const isBlank = (nodes: ArticleNode[]) => nodes.every(({ type, text }) => !type && !text);

/** A picture among words stands on a line of its own: what comes before and after it are texts of their own. */
function partsOf(nodes: ArticleNode[]): (ArticleNode | ArticleNode[])[] {
  const parts: (ArticleNode | ArticleNode[])[] = [];
  for (const node of nodes) {
    const last = parts.at(-1);
    if (node.type === IMG) parts.push(node);
    else if (holdsImage(node)) parts.push(...partsOf(node.children ?? []));
    else if (Array.isArray(last)) last.push(node);
    else parts.push([node]);
  }
  return parts;
}

const sides: Record<string, TextStyle> = { right: { textAlign: 'right' }, center: { textAlign: 'center' } };

interface ArticleParagraphProps extends InlineLook {
  data: ArticleNode;
  /** In front of its first words. */
  prefix?: string;
  onPressImage?: OnPressImage;
  /** Without the space below. */
  isTight?: boolean;
  style?: StyleProp<TextStyle>;
}

/** A block of text: a paragraph, a heading, or what stands in a list or a quotation. */
export function ArticleParagraph({
  data,
  prefix,
  onPressImage,
  isTight,
  style,
  ...look
}: ArticleParagraphProps) {
  const { type = '', align = '', children = [] } = data;
  const textStyle = [blockTextStyle(type), sides[align], style];
  const below = !isTight && tw('mb-small');
  if (!children.some(holdsImage)) {
    const level = /^h([123])$/.exec(type)?.[1];
    return (
      <Text
        role={level ? 'heading' : undefined}
        aria-level={level ? Number(level) + 1 : undefined}
        style={[textStyle, below]}
      >
        {prefix}
        {isBlank(children) ? blank : drawInline(children, look)}
      </Text>
    );
  }
  const parts = partsOf(children);
  if (prefix && !Array.isArray(parts[0])) parts.unshift([{ text: '' }]);
  return (
    <View style={below}>
      {parts.map((part, place) =>
        Array.isArray(part) ? (
          (part.some(({ text }) => text !== '') || (prefix && place === 0)) && (
            <Text key={place} style={[textStyle, styles.part]}>
              {place === 0 && prefix}
              {drawInline(part, look)}
            </Text>
          )
        ) : (
          <ArticleImage key={place} data={part} onPress={onPressImage} />
        ),
      )}
    </View>
  );
}

const styles = StyleSheet.create({ part: { marginBottom: 8 } });
