import { escapeRegex } from '../../utils/escapeRegex';
import { mapInline } from './mapInline';
import type { BlockNode, InlineNode } from './nodes';

export interface MentionKey {
  key: string;
  /** Otherwise capital letters make no difference. */
  caseSensitive?: boolean;
}

/** Scripts that set no blanks between words. */
const cjk = /[\u3000-\u303F\u3040-\u309F\u30A0-\u30FF\uFF00-\uFF9F\u4E00-\u9FAF\u3400-\u4DBF\uAC00-\uD7A3]/;

const flagsOf = ({ caseSensitive }: MentionKey) => (caseSensitive ? '' : 'i');

/** The key that comes first in a text; of several at one place the one named first. */
export function getFirstMention(text: string, keys: MentionKey[]): { index: number; mention?: MentionKey } {
  let first: { index: number; mention?: MentionKey } = { index: -1 };
  for (const mention of keys) {
    if (!mention.key.trim()) continue;
    const escaped = escapeRegex(mention.key);
    const pattern = cjk.test(mention.key) ? escaped : String.raw`\b${escaped}_*\b`;
    const index = text.search(new RegExp(pattern, flagsOf(mention)));
    if (index >= 0 && (first.index < 0 || index < first.index)) first = { index, mention };
  }
  return first;
}

const mentionHighlight = { backgroundColor: '#ffd470', color: '#1b1d22' };

const wrapNode = (node: InlineNode): InlineNode => ({
  kind: 'mark',
  style: mentionHighlight,
  children: [node],
});

/** A text in three parts, the middle one marked. */
function highlightTextNode(text: string, start: number, end: number): InlineNode[] {
  const before = text.slice(0, start);
  return [
    ...(before ? [{ kind: 'text' as const, text: before }] : []),
    wrapNode({ kind: 'text', text: text.slice(start, end) }),
  ];
}

function highlightText(text: string, keys: MentionKey[]): InlineNode[] {
  const { index, mention } = getFirstMention(text, keys);
  if (!mention) return text ? [{ kind: 'text', text }] : [];
  const end = index + mention.key.length;
  return [...highlightTextNode(text, index, end), ...highlightText(text.slice(end), keys)];
}

const isMentioned = (name: string, keys: MentionKey[]) =>
  keys.some((mention) => {
    const key = escapeRegex(mention.key.replace('@', ''));
    return key.trim() && new RegExp(String.raw`@${key}\.?\b`, flagsOf(mention)).test(`@${name}`);
  });

/** Marks in a text what is meant for whoever has these keys. */
export const highlightMentions = (nodes: BlockNode[], keys: MentionKey[]) =>
  mapInline(nodes, (node) => {
    if (node.kind === 'text') return highlightText(node.text, keys);
    return [node.kind === 'atMention' && isMentioned(node.name, keys) ? wrapNode(node) : node];
  });
