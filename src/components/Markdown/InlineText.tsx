import { Fragment } from 'react';
import { Text } from 'react-native';

import { Emoji } from '../Emoji/Emoji';
import { AtMention } from './AtMention';
import { MarkdownLink } from './MarkdownLink';
import type { InlineNode } from './nodes';
import { textStyles } from './styles';

function draw(node: InlineNode, fontSize: number) {
  switch (node.kind) {
    case 'text':
      return node.text;
    case 'strong':
    case 'emph':
    case 'del':
    case 'mark':
      return (
        <Text style={node.style ?? textStyles[node.kind]}>
          <InlineText nodes={node.children} fontSize={fontSize} />
        </Text>
      );
    case 'code':
      return <Text style={textStyles.code}>{node.text}</Text>;
    case 'link':
      return (
        <MarkdownLink href={node.href}>
          <InlineText nodes={node.children} fontSize={fontSize} />
        </MarkdownLink>
      );
    case 'image': // only in tables: elsewhere pictures are blocks
      return <MarkdownLink href={node.src}>{node.alt || node.src}</MarkdownLink>;
    case 'atMention':
      return <AtMention mentionName={node.name} />;
    case 'channelLink':
      return `~${node.name}`;
    case 'emoji':
      return (
        <Emoji emojiName={node.name} literal={`:${node.name}:`} size={fontSize} testID="markdown_emoji" />
      );
    case 'hashtag':
      return node.name;
  }
}

/** Plain runs stay texts of their surrounding element: a row costs no more elements than it shows. */
export const InlineText = ({ nodes, fontSize = 14 }: { nodes: InlineNode[]; fontSize?: number }) =>
  nodes.map((node, place) => <Fragment key={place}>{draw(node, fontSize)}</Fragment>);
