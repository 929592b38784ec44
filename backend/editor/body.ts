// The body of an article as the app stores it, and as the editor wants it.
import type { Descendant, TElement, TText } from 'platejs';

/** As stored: an element has a type, a run of text has none. Any other field is kept. */
export interface StoredNode {
  type?: string;
  children?: StoredNode[];
  text?: string;
  [field: string]: unknown;
}

/** The editor has to know without looking around whether a picture stands within a line. */
export const inlineImage = 'img_in_line';

const blocksOnly = new Set(['td', 'th', 'li', 'ul', 'ol', 'tr', 'table']);
const isRecord = (value: unknown): value is StoredNode =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/**
 * Takes a body apart and puts it together again. Every node that the author leaves alone comes out as it went in, however
 * the editor likes to hold it.
 */
export function createBody(stored: unknown) {
  const originals = new WeakMap<Descendant, StoredNode>();

  const remember = <Node extends Descendant>(node: Node, original: StoredNode) => {
    originals.set(node, original);
    return node;
  };
  function take(node: StoredNode, isInLine: boolean): Descendant {
    if (typeof node.type !== 'string' && !Array.isArray(node.children)) {
      return remember({ ...node, text: typeof node.text === 'string' ? node.text : '' } as TText, node);
    }
    const type = typeof node.type === 'string' ? node.type : 'p';
    const given = Array.isArray(node.children) ? node.children.filter(isRecord) : [];
    const children = given.map((child) => take(child, !blocksOnly.has(type)));
    const element: TElement = {
      ...node,
      type: isInLine && type === 'img' ? inlineImage : type,
      children: children.length ? children : [{ text: '' }],
    };
    return remember(element, node);
  }

  function give(node: Descendant): StoredNode {
    const known = originals.get(node);
    if (known) return known;
    const { children, ...fields } = node as StoredNode;
    const given: StoredNode = children
      ? {
          ...fields,
          type: fields.type === inlineImage ? 'img' : fields.type,
          children: (children as Descendant[]).map(give),
        }
      : fields;
    originals.set(node, given);
    return given;
  }

  const nodes = Array.isArray(stored) ? stored.filter(isRecord) : [];
  const value = nodes.map((node) => take(node, false));
  return {
    value: value.length ? value : [{ type: 'p', children: [{ text: '' }] }],
    give: (children: Descendant[]) => children.map(give),
  };
}

const textOf = ({ text, children }: StoredNode): string => text ?? children?.map(textOf).join('') ?? '';

const written = new WeakMap<StoredNode, { json: string; text: string }>();
function writeNode(node: StoredNode) {
  const known = written.get(node);
  if (known) return known;
  const now = { json: JSON.stringify(node), text: textOf(node) };
  written.set(node, now);
  return now;
}

/** A body as JSON, and what one reads of it, a line for each block. Only blocks that have changed are written anew. */
export function write(nodes: StoredNode[]) {
  const blocks = nodes.map(writeNode);
  return {
    json: `[${blocks.map(({ json }) => json).join()}]`,
    text: blocks.map(({ text }) => text).join('\n'),
  };
}
