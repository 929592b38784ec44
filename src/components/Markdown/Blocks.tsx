import { use } from 'react';
import { Text, View } from 'react-native';

import { MarkdownContext } from './context';
import { InlineText } from './InlineText';
import { MarkdownCodeBlock } from './MarkdownCodeBlock';
import { MarkdownImage } from './MarkdownImage';
import { MarkdownTable } from './MarkdownTable';
import type { BlockNode } from './nodes';
import { blockStyles, headingStyles, textStyles } from './styles';

type Of<Kind extends BlockNode['kind']> = Extract<BlockNode, { kind: Kind }>;

const bulletWidth = ({ isOrdered, items }: Of<'list'>) =>
  isOrdered ? 9 * String(items.at(-1)?.index).length + 7 : 15;

function MarkdownList({ list, level }: { list: Of<'list'>; level: number }) {
  const { paragraphStyles } = use(MarkdownContext);
  const bullet = level % 2 ? '•' : '◦';
  return (
    <View style={[blockStyles.block, paragraphStyles]}>
      {list.items.map(({ index, isContinued, children }, place) => (
        <View key={place} style={blockStyles.item}>
          <Text style={[textStyles.base, blockStyles.bullet, { width: bulletWidth(list) }]}>
            {isContinued ? '' : list.isOrdered ? `${index}.` : bullet}
          </Text>
          <View style={blockStyles.fill}>
            <Blocks nodes={children} listLevel={level} isInside />
          </View>
        </View>
      ))}
    </View>
  );
}

function Block({ node, listLevel, isInside }: { node: BlockNode; listLevel: number; isInside: boolean }) {
  const { paragraphStyles, textTestID } = use(MarkdownContext);
  switch (node.kind) {
    case 'paragraph':
    case 'heading':
      return (
        <Text
          testID={textTestID}
          role={node.kind === 'heading' ? 'heading' : undefined}
          style={[
            textStyles.base,
            node.kind === 'heading' && headingStyles[node.level],
            node.kind === 'paragraph' && !node.isFirst && blockStyles.following,
            (!isInside || node.kind === 'heading') && blockStyles.block,
            paragraphStyles,
          ]}
        >
          <InlineText
            nodes={node.children}
            fontSize={node.kind === 'heading' ? headingStyles[node.level].fontSize : undefined}
          />
        </Text>
      );
    case 'codeBlock':
      return <MarkdownCodeBlock content={node.text} language={node.language} />;
    case 'blockQuote':
      return (
        <View testID="markdown_block_quote" style={blockStyles.quote}>
          <View style={blockStyles.fill}>
            <Blocks nodes={node.children} listLevel={listLevel} isInside />
          </View>
        </View>
      );
    case 'list':
      return <MarkdownList list={node} level={node.level ?? listLevel + 1} />;
    case 'table':
      return <MarkdownTable table={node} />;
    case 'image':
      return <MarkdownImage {...node} />;
    case 'thematicBreak':
      return <View testID="markdown_thematic_break" style={blockStyles.rule} />;
  }
}

export const Blocks = ({
  nodes,
  listLevel = 0,
  isInside = false,
}: {
  nodes: BlockNode[];
  listLevel?: number;
  /** Inside a list or a quote paragraphs keep no distance below. */
  isInside?: boolean;
}) => nodes.map((node, place) => <Block key={place} node={node} listLevel={listLevel} isInside={isInside} />);
