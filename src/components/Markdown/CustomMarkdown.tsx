import { Blocks } from './Blocks';
import { MarkdownContext, type MarkdownOptions } from './context';
import { highlightMentions, type MentionKey } from './highlightMentions';
import { mapInline } from './mapInline';
import type { BlockNode } from './nodes';
import { parseMarkdown } from './parseMarkdown';

interface CustomMarkdownProps extends Partial<MarkdownOptions> {
  value: string;
  /** Marks where somebody with these names is meant. */
  mentionKeys?: MentionKey[];
  /** Hashtags are texts like any other. */
  disableHashtags?: boolean;
  /** Pictures are links to them. */
  disableImage?: boolean;
  /** Lists inside others have the bullets of outer ones. */
  flatList?: boolean;
}

const flat = (nodes: BlockNode[]): BlockNode[] =>
  nodes.map((node) => {
    if (node.kind === 'blockQuote') return { ...node, children: flat(node.children) };
    if (node.kind !== 'list') return node;
    const items = node.items.map((item) => ({ ...item, children: flat(item.children) }));
    return { ...node, level: 1, items };
  });

const linkTo = (src: string) => ({
  kind: 'link' as const,
  href: src,
  children: [{ kind: 'text' as const, text: src }],
});

/** `Markdown` for texts with rules of their own, which the newsfeed doesn't load. */
export function CustomMarkdown({
  value,
  mentionKeys,
  disableHashtags,
  disableImage,
  flatList,
  textTestID = 'markdown_text',
  ...options
}: CustomMarkdownProps) {
  let nodes = parseMarkdown(value);
  if (disableHashtags) {
    nodes = mapInline(nodes, (node) => [
      node.kind === 'hashtag' ? { kind: 'text', text: `#${node.name}` } : node,
    ]);
  }
  if (disableImage) {
    nodes = mapInline(nodes, (node) => [node.kind === 'image' ? linkTo(node.src) : node]).map((node) =>
      node.kind === 'image' ? { kind: 'paragraph', isFirst: true, children: [linkTo(node.src)] } : node,
    );
  }
  if (flatList) nodes = flat(nodes);
  if (mentionKeys) nodes = highlightMentions(nodes, mentionKeys);
  return (
    <MarkdownContext value={{ ...options, textTestID }}>
      <Blocks nodes={nodes} />
    </MarkdownContext>
  );
}
