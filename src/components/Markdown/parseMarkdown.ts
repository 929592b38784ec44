import type { Token } from 'markdown-it';

import type { Align, BlockNode, HeadingLevel, InlineNode, ListItem } from './nodes';
import { parser } from './parser';
import { pullOutImages } from './pullOutImages';

const marks = { strong: 'strong', em: 'emph', s: 'del', mark: 'mark' } as const;

/** Reads tokens one after the other; each `…_open` reads on until its `…_close`. */
class Reader<Node> {
  private place = 0;
  constructor(
    private readonly tokens: Token[],
    private readonly read: (token: Token, reader: Reader<Node>) => Node | undefined,
  ) {}

  next = () => this.tokens[this.place++];

  until(close?: string): Node[] {
    const nodes: Node[] = [];
    for (let token = this.next(); token && token.type !== close; token = this.next()) {
      const node = this.read(token, this);
      if (node) nodes.push(node);
    }
    return nodes;
  }
}

const plainText = (tokens: Token[] | null): string =>
  (tokens ?? []).map(({ content, children }) => (children ? plainText(children) : content)).join('');

function readInline(token: Token, reader: Reader<InlineNode>): InlineNode | undefined {
  const { type, content } = token;
  switch (type) {
    case 'strong_open':
    case 'em_open':
    case 's_open':
    case 'mark_open': {
      const mark = type.slice(0, -5) as keyof typeof marks;
      return { kind: marks[mark], children: reader.until(`${mark}_close`) };
    }
    case 'link_open':
      return {
        kind: 'link',
        href: String(token.attrGet('href') ?? ''),
        children: reader.until('link_close'),
      };
    case 'image':
      return { kind: 'image', src: String(token.attrGet('src') ?? ''), alt: plainText(token.children) };
    case 'code_inline':
      return { kind: 'code', text: content };
    case 'softbreak':
      return { kind: 'text', text: '\n\n' };
    case 'hardbreak':
      return { kind: 'text', text: '\n' };
    case 'atMention':
    case 'channelLink':
    case 'emoji':
    case 'hashtag':
      return { kind: type, name: content };
    default:
      return content ? { kind: 'text', text: content } : undefined;
  }
}

/** Neighbouring texts become one. */
function combineTextNodes(nodes: InlineNode[]): InlineNode[] {
  const combined: InlineNode[] = [];
  for (const node of nodes) {
    const last = combined.at(-1);
    if (node.kind === 'text' && last?.kind === 'text') {
      combined[combined.length - 1] = { kind: 'text', text: last.text + node.text };
    } else combined.push('children' in node ? { ...node, children: combineTextNodes(node.children) } : node);
  }
  return combined;
}

/** Marks inside marks: more of them than a phone's stack holds would end the app of whoever opens the text. */
const mostMarks = 20;

function inlineOf(token?: Token) {
  const tokens = token?.children?.filter(({ nesting, level }) => !nesting || level < mostMarks) ?? [];
  return combineTextNodes(new Reader<InlineNode>(tokens, readInline).until());
}

function readTable(reader: Reader<BlockNode>): BlockNode {
  const rows: InlineNode[][][] = [];
  const align: Align[] = [];
  for (let token = reader.next(); token && token.type !== 'table_close'; token = reader.next()) {
    if (token.type === 'tr_open') rows.push([]);
    if (token.type === 'th_open') {
      align.push((/text-align:(\w+)/.exec(String(token.attrGet('style') ?? ''))?.[1] ?? '') as Align);
    }
    if (token.type === 'inline') rows.at(-1)?.push(inlineOf(token));
  }
  return { kind: 'table', align, rows };
}

function readBlock(token: Token, reader: Reader<BlockNode>): BlockNode | undefined {
  switch (token.type) {
    case 'paragraph_open': {
      const children = inlineOf(reader.next());
      reader.next();
      return { kind: 'paragraph', isFirst: true, children };
    }
    case 'heading_open': {
      const children = inlineOf(reader.next());
      reader.next();
      return { kind: 'heading', level: Number(token.tag.slice(1)) as HeadingLevel, children };
    }
    case 'fence':
    case 'code_block':
      return {
        kind: 'codeBlock',
        text: token.content.replace(/\n$/, ''),
        language: token.info.trim().split(/\s+/)[0] ?? '',
      };
    case 'blockquote_open':
      return { kind: 'blockQuote', children: reader.until('blockquote_close') };
    case 'bullet_list_open':
    case 'ordered_list_open': {
      const isOrdered = token.type === 'ordered_list_open';
      const start = Number(token.attrGet('start') ?? 1);
      const items: ListItem[] = [];
      const close = token.type.replace('open', 'close');
      for (let item = reader.next(); item && item.type !== close; item = reader.next()) {
        items.push({ index: start + items.length, children: reader.until('list_item_close') });
      }
      return { kind: 'list', isOrdered, start, items };
    }
    case 'table_open':
      return readTable(reader);
    case 'hr':
      return { kind: 'thematicBreak' };
    default:
      return undefined;
  }
}

/** Headings, tables, rules and pictures don't belong into comments: what they hold is drawn as plain text. */
const limited = (nodes: BlockNode[]): BlockNode[] =>
  nodes.flatMap((node): BlockNode[] => {
    switch (node.kind) {
      case 'heading':
        return [{ kind: 'paragraph', isFirst: true, children: node.children }];
      case 'table':
        return node.rows.map((row) => ({
          kind: 'paragraph',
          isFirst: true,
          children: row.flatMap((cell, place) => (place ? [{ kind: 'text', text: ' ' }, ...cell] : cell)),
        }));
      case 'thematicBreak':
        return [];
      case 'image':
        return [
          {
            kind: 'paragraph',
            isFirst: true,
            children: [
              { kind: 'link', href: node.src, children: [{ kind: 'text', text: node.alt || node.src }] },
            ],
          },
        ];
      case 'blockQuote':
        return [{ ...node, children: limited(node.children) }];
      case 'list':
        return [
          { ...node, items: node.items.map((item) => ({ ...item, children: limited(item.children) })) },
        ];
      default:
        return [node];
    }
  });

/** Paragraphs that follow each other keep a small distance. */
export function markFollowing(nodes: BlockNode[]) {
  nodes.forEach((node, place) => {
    if (node.kind === 'paragraph') node.isFirst = nodes[place - 1]?.kind !== 'paragraph';
    else if (node.kind === 'blockQuote') markFollowing(node.children);
    else if (node.kind === 'list') node.items.forEach((item) => markFollowing(item.children));
  });
  return nodes;
}

/** The blocks of a text, as a parser with its own rules reads it. */
export const readMarkdown = (rules: typeof parser, text: string) =>
  pullOutImages(new Reader<BlockNode>(rules.parse(text, {}), readBlock).until());

const kept = new Map<string, BlockNode[]>();
const mostKept = 600;

/** The blocks of a text. Each text is parsed once: rows that scroll by draw what was made when their page came. */
export function parseMarkdown(text: string, isLimited = false): BlockNode[] {
  const key = isLimited ? `\0${text}` : text;
  const known = kept.get(key);
  if (known) return known;
  const blocks = readMarkdown(parser, text);
  const nodes = markFollowing(isLimited ? limited(blocks) : blocks);
  if (kept.size >= mostKept) kept.delete(kept.keys().next().value!);
  kept.set(key, nodes);
  return nodes;
}
