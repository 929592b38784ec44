import { expect, it } from 'vitest';

import type { InlineNode } from './nodes';
import { parseMarkdown } from './parseMarkdown';

const depthOf = (nodes: InlineNode[]): number =>
  Math.max(0, ...nodes.map((node) => ('children' in node ? 1 + depthOf(node.children) : 0)));

it('lets no text be bold in bold so often that an iPhone’s stack is full', () => {
  const stars = '**'.repeat(500);
  const [paragraph] = parseMarkdown(`${stars}x${stars} and **more**`);
  if (paragraph?.kind !== 'paragraph') throw new Error('There is no paragraph.');
  expect(depthOf(paragraph.children)).toBeLessThan(50);
  expect(JSON.stringify(paragraph)).toContain('"x"');
  expect(paragraph.children.at(-1)).toEqual({ kind: 'strong', children: [{ kind: 'text', text: 'more' }] });
});
