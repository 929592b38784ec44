import { Blocks } from './Blocks';
import { MarkdownContext, type MarkdownOptions } from './context';
import type { BlockNode, InlineNode } from './nodes';
import { parseMarkdown } from './parseMarkdown';

interface MarkdownProps extends Partial<MarkdownOptions> {
  value?: string | number;
  /** For comments and previews: no headings, tables, rules and pictures. */
  limitMarkdownTypes?: boolean;
  isEdited?: boolean;
}

/** "(edited)" stands at the end of the last paragraph, or below what isn't one. */
function markEdited(nodes: BlockNode[]): BlockNode[] {
  const last = nodes.at(-1);
  const mark = (before: string): InlineNode => ({ kind: 'text', text: `${before}(edited)` });
  if (last?.kind === 'paragraph' || last?.kind === 'heading') {
    const children = [...last.children, mark(last.kind === 'paragraph' ? ' ' : '')];
    return [...nodes.slice(0, -1), { ...last, children }];
  }
  return [...nodes, { kind: 'paragraph', isFirst: true, children: [mark(' ')] }];
}

/** Draws what members write: posts, comments, terms and notices. */
export function Markdown({
  value,
  limitMarkdownTypes = false,
  isEdited = false,
  textTestID = 'markdown_text',
  mentions,
  onPressAudience,
  paragraphStyles,
}: MarkdownProps) {
  if (!value) return null;
  const nodes = parseMarkdown(String(value), limitMarkdownTypes);
  return (
    <MarkdownContext value={{ mentions, onPressAudience, paragraphStyles, textTestID }}>
      <Blocks nodes={isEdited ? markEdited(nodes) : nodes} />
    </MarkdownContext>
  );
}
