import type { ReactNode } from 'react';
import { StyleSheet, Text, type TextStyle } from 'react-native';

import type { TextVariant } from '../../../baseComponents/typography';
import { textVariantClasses } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { rootNavigation } from '../../../navigation/navigation';
import type { ArticleNode } from '../../../utils/articleBody';
import { openArticleLink } from './openArticleLink';

const headings: Record<string, TextVariant> = { h1: 'h3Medium', h2: 'h4Medium', h3: 'h5Medium' };

/** What a text looks like in a block of this type. */
export const blockTextStyle = (type = '') => tw(textVariantClasses[headings[type] ?? 'bodyMRegular']);

/** The block that a text stands in, where that changes its look. */
export interface InlineLook {
  isQuote?: boolean;
  /** In something that is done. */
  isDone?: boolean;
}

function lines(isUnder?: boolean, isThrough?: boolean): TextStyle | false | undefined {
  if (isUnder && isThrough) return styles.both;
  return isUnder ? styles.under : isThrough && styles.through;
}

function lookOf(run: ArticleNode, { isQuote, isDone }: InlineLook): TextStyle[] {
  const parts: (TextStyle | false | undefined)[] = [
    run.bold && styles.bold,
    (run.italic || isQuote) && styles.italic,
    lines(run.underline, run.strikethrough || (run.underline && isDone)),
    isDone && styles.done,
  ];
  return parts.filter((part) => part !== undefined && part !== false);
}

/** One run of text. Without a look of its own it needs no element: an article has thousands. */
function drawRun(run: ArticleNode, key: number, look: InlineLook = {}): ReactNode {
  const style = lookOf(run, look);
  return style.length ? (
    <Text key={key} style={style}>
      {run.text}
    </Text>
  ) : (
    run.text
  );
}

/** The runs of text in an element, however deep. */
const runsOf = (node: ArticleNode): ArticleNode[] =>
  node.type === undefined ? [node] : (node.children ?? []).flatMap(runsOf);

function drawMention({ data, children = [] }: ArticleNode, key: number) {
  const { id: userId, username } = data ?? {};
  const [run = {}] = children;
  const name = username ? `@${username}` : run.text;
  return (
    <Text
      key={key}
      role={userId ? 'link' : undefined}
      style={[styles.link, lookOf(run, {})]}
      onPress={userId ? () => rootNavigation.navigate('user-profile', { userId }) : undefined}
    >
      {name}
    </Text>
  );
}

/** Texts, links and mentions. Elements that have no place in a line give what they hold. */
export const drawInline = (nodes: ArticleNode[], look?: InlineLook): ReactNode[] =>
  nodes.map((node, key) => {
    const { type, url = '' } = node;
    if (type === undefined) return drawRun(node, key, look);
    if (type === 'mention') return drawMention(node, key);
    if (type !== 'a') return drawInline(node.children ?? []);
    return (
      <Text key={key} role="link" style={styles.link} onPress={() => openArticleLink(url)}>
        {runsOf(node).map((run, place) => drawRun(run, place))}
      </Text>
    );
  });

const styles = StyleSheet.create({
  bold: { fontWeight: '700' },
  italic: { fontStyle: 'italic' },
  under: { textDecorationLine: 'underline' },
  through: { textDecorationLine: 'line-through' },
  both: { textDecorationLine: 'underline line-through' },
  done: { color: colorTokens.colorTextDisable },
  link: { color: colorTokens.colorTextLink },
});
