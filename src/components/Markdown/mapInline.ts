import type { BlockNode, InlineNode } from './nodes';

type Change = (node: InlineNode) => InlineNode[];

const mapNodes = (nodes: InlineNode[], change: Change): InlineNode[] =>
  nodes.flatMap((node) =>
    'children' in node ? [{ ...node, children: mapNodes(node.children, change) }] : change(node),
  );

/** Puts others in place of the texts, names and pictures that stand in a line, wherever in a text it is. */
export const mapInline = (nodes: BlockNode[], change: Change): BlockNode[] =>
  nodes.map((node) => {
    switch (node.kind) {
      case 'paragraph':
      case 'heading':
        return { ...node, children: mapNodes(node.children, change) };
      case 'blockQuote':
        return { ...node, children: mapInline(node.children, change) };
      case 'list':
        return {
          ...node,
          items: node.items.map((item) => ({ ...item, children: mapInline(item.children, change) })),
        };
      case 'table':
        return { ...node, rows: node.rows.map((row) => row.map((cell) => mapNodes(cell, change))) };
      default:
        return node;
    }
  });
