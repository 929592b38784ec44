import type { BlockNode, InlineNode, ListItem } from './nodes';

type Image = Extract<InlineNode, { kind: 'image' }>;

/** Cuts a run of text at its images. What comes after one loses the blank that it begins with. */
function splitInline(nodes: InlineNode[]): (InlineNode[] | Image)[] {
  const parts: (InlineNode[] | Image)[] = [[]];
  const add = (node: InlineNode) => {
    const last = parts.at(-1);
    if (Array.isArray(last)) last.push(node);
  };
  for (const node of nodes) {
    if (node.kind === 'image') parts.push(node, []);
    else if ('children' in node) {
      for (const part of splitInline(node.children)) {
        if (!Array.isArray(part)) {
          const linkDestination = node.kind === 'link' ? node.href : part.linkDestination;
          parts.push({ ...part, linkDestination }, []);
        } else if (part.length) add({ ...node, children: part });
      }
    } else if (node.kind === 'text' && !Array.isArray(parts.at(-2)) && parts.length > 1) {
      const isNext = (parts.at(-1) as InlineNode[]).length === 0;
      const text = isNext ? node.text.replace(/^ /, '') : node.text;
      if (text) add({ ...node, text });
    } else add(node);
  }
  return parts;
}

const isImage = (part: unknown): part is Image => !Array.isArray(part);

/** Cuts a block at its images: they stand between its halves, at the top of the text. */
function split(node: BlockNode): BlockNode[] {
  switch (node.kind) {
    case 'paragraph':
    case 'heading':
      return splitInline(node.children).flatMap((part): BlockNode[] =>
        isImage(part) ? [part] : part.length ? [{ ...node, children: part }] : [],
      );
    case 'blockQuote':
      return regroup(node.children.flatMap(split), (children) => ({ ...node, children }));
    case 'list': {
      const blocks: BlockNode[] = [];
      let items: ListItem[] = [];
      const close = () => {
        if (items.length) blocks.push({ ...node, items });
        items = [];
      };
      for (const item of node.items) {
        let isContinued = false;
        for (const part of regroup(item.children.flatMap(split), (children) => ({
          kind: 'blockQuote',
          children,
        }))) {
          if (part.kind === 'image') {
            if (!isContinued) items.push({ ...item, children: [] });
            close();
            blocks.push(part);
          } else if (part.kind === 'blockQuote')
            items.push({ ...item, isContinued, children: part.children });
          isContinued = true;
        }
      }
      close();
      return blocks;
    }
    default:
      return [node]; // in tables pictures stay where they are
  }
}

/** Wraps what stands between the images. */
function regroup(nodes: BlockNode[], wrap: (children: BlockNode[]) => BlockNode): BlockNode[] {
  const groups: BlockNode[] = [];
  let open: BlockNode[] = [];
  const close = () => {
    if (open.length) groups.push(wrap(open));
    open = [];
  };
  for (const node of nodes) {
    if (node.kind === 'image') {
      close();
      groups.push(node);
    } else open.push(node);
  }
  close();
  return groups;
}

const hasImage = (nodes: InlineNode[]): boolean =>
  nodes.some((node) => node.kind === 'image' || ('children' in node && hasImage(node.children)));
const holdsImage = (node: BlockNode): boolean => {
  if (node.kind === 'paragraph' || node.kind === 'heading') return hasImage(node.children);
  if (node.kind === 'blockQuote') return node.children.some(holdsImage);
  return node.kind === 'list' && node.items.some((item) => item.children.some(holdsImage));
};

export const pullOutImages = (nodes: BlockNode[]): BlockNode[] =>
  nodes.flatMap((node) => (holdsImage(node) ? split(node) : [node]));
