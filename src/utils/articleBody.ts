/** The elements that an article's body is made of. Any other is read as a paragraph. */
export const ARTICLE_ELEMENT_TYPE = {
  IMG: 'img',
  PARAGRAPH: 'p',
  HEADING1: 'h1',
  HEADING2: 'h2',
  HEADING3: 'h3',
  BLOCKQUOTE: 'blockquote',
  MENTION: 'mention',
  TABLE: 'table',
  TABLE_ROW: 'tr',
  TABLE_DATA: 'td',
  CODE_BLOCK: 'code_block',
  MEDIA_EMBEBED: 'media_embed',
  LINK: 'a',
  TODO_LIST: 'action_item',
  DIVIDER: 'hr',
  LIST: 'ul',
  NUMBER_LIST: 'ol',
  CHILDREN_LIST: 'li',
  SUB_CHILDREN_LIST: 'lic',
} as const;

type Side = 'top' | 'right' | 'bottom' | 'left';

/** An element, which has a type, or a run of text. */
export interface ArticleNode {
  type?: string;
  children?: ArticleNode[];
  text?: string;
  bold?: boolean;
  italic?: boolean;
  underline?: boolean;
  strikethrough?: boolean;
  align?: string;
  url?: string;
  /** Below a picture; only its first part is shown. */
  caption?: ArticleNode[];
  /** Who is mentioned. */
  data?: { id?: string; username?: string };
  checked?: boolean;
  /** Of a table's columns, in points; 0 is as wide as the widest cell. */
  colSizes?: number[];
  /** Of a cell. A size of 0 takes the line away. */
  borders?: Partial<Record<Side, { size?: number }>>;
}

export const EMPTY_ARTICLE_CONTENT: ArticleNode[] = [{ type: 'p', children: [{ text: '' }] }];

/** Lists in lists in tables: no author comes near it, and no screen could show it. */
const maxDepth = 40;

type Fields = Record<string, unknown>;
const isRecord = (value: unknown): value is Fields =>
  typeof value === 'object' && value !== null && !Array.isArray(value);
const textOf = (value: unknown) => (typeof value === 'string' ? value : undefined);
const sizeOf = (value: unknown) => (typeof value === 'number' && value > 0 ? value : 0);

const nodesOf = (value: unknown, depth: number): ArticleNode[] | undefined =>
  Array.isArray(value) && depth < maxDepth
    ? value.filter(isRecord).map((node) => nodeOf(node, depth))
    : undefined;

function bordersOf(value: unknown): ArticleNode['borders'] {
  if (!isRecord(value)) return undefined;
  const sides = Object.entries(value).filter(([, line]) => isRecord(line));
  return Object.fromEntries(sides) as ArticleNode['borders'];
}

function nodeOf(node: Fields, depth: number): ArticleNode {
  const { data, colSizes } = node;
  const type = textOf(node.type);
  const children = nodesOf(node.children, depth + 1);
  if (type === undefined && !children) {
    return {
      text: textOf(node.text) ?? '',
      bold: node.bold === true,
      italic: node.italic === true,
      underline: node.underline === true,
      strikethrough: node.strikethrough === true,
    };
  }
  return {
    type: type ?? '',
    children,
    align: textOf(node.align),
    url: textOf(node.url),
    caption: nodesOf(node.caption, maxDepth - 1),
    data: isRecord(data) ? { id: textOf(data.id), username: textOf(data.username) } : undefined,
    checked: node.checked === true,
    colSizes: Array.isArray(colSizes) ? colSizes.map(sizeOf) : undefined,
    borders: bordersOf(node.borders),
  };
}

/** Others wrote it: what is not of the right kind is left out, so that nothing that draws it has to look again. */
export function parseArticleBody(content?: string): ArticleNode[] {
  if (!content) return [];
  try {
    return nodesOf(JSON.parse(content), 0) ?? [];
  } catch {
    return [];
  }
}

const collect = (type: string, node?: ArticleNode): ArticleNode[] => {
  if (!node) return [];
  return node.type === type ? [node] : (node.children ?? []).flatMap((child) => collect(type, child));
};

/** The lines of a list. Those of the lists within it follow as further ones. */
export const getListItems = (node?: ArticleNode) => collect(ARTICLE_ELEMENT_TYPE.SUB_CHILDREN_LIST, node);

/** All pictures, as one comes upon them. */
export const getListImage = (node?: ArticleNode) => collect(ARTICLE_ELEMENT_TYPE.IMG, node);

const wordsOf = ({ text, children = [] }: ArticleNode): string => text ?? children.map(wordsOf).join('');

/** What one reads of a body, a line for each block. */
export const getRawTextArticle = (content?: string) => parseArticleBody(content).map(wordsOf).join('\n');

export const countWordsFromContent = (content?: string) =>
  getRawTextArticle(content).split(/\s+/).filter(Boolean).length;

/** Longer than any paragraph without a letter. */
const emptyBody = 500;

export function isEmptyContent(content?: string) {
  if (!content) return true;
  if (content.length > emptyBody) return false;
  const [node, ...others] = parseArticleBody(content);
  return (
    node?.type === ARTICLE_ELEMENT_TYPE.PARAGRAPH &&
    !others.length &&
    node.children?.length === 1 &&
    node.children[0]!.text === ''
  );
}

/** Whom a body mentions. */
export const getMentionedMembers = (content?: string) =>
  parseArticleBody(content)
    .flatMap((node) => collect(ARTICLE_ELEMENT_TYPE.MENTION, node))
    .flatMap(({ data }) => (data?.id && data.username ? [{ id: data.id, username: data.username }] : []));
