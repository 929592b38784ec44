import { expect, test } from 'vitest';

import { avatarsThatFit } from './avatarsThatFit';
import { piecesOf } from './textPieces';

const bold = (offset: number, length: number) => ({ offset, length, format: 'bold' });
const nft = (offset: number, length: number) => ({ offset, length, format: 'ownership_nft' });

test.each([
  ['out of order', 'Ann and 2 others', [bold(8, 8), bold(0, 3)], '[bold Ann] and [bold 2 others]'],
  ['an NFT, named first', 'Ann did', [nft(0, 3), bold(0, 3)], '[nft Ann] did'],
  ['an emoji', 'Hi :smile: you', [], 'Hi [emoji :smile:] you'],
  [
    'an emoji that the service marks',
    'Hi :smile: you',
    [{ offset: 3, length: 7, format: 'emoji' }],
    'Hi [emoji :smile:] you',
  ],
  ['a time', 'At 10:30:45', [], 'At 10:30:45'],
  ['letters of two units', '😀 Ann', [bold(3, 3)], '😀 [bold Ann]'],
  ['past the end', 'Ann', [bold(1, 9), bold(7, 2)], 'A[bold nn]'],
  ['overlapping', 'Ann Lee did', [bold(0, 7), bold(4, 7)], '[bold Ann Lee] did'],
  ['unknown looks', 'Ann did', [{ offset: 0, length: 3, format: 'wavy' }], 'Ann did'],
  ['an emoji in a name', ':a: b', [bold(0, 5)], '[bold :a: b]'],
])('draws a text with marks %s', (_, text, decorators, drawn) => {
  const pieces = piecesOf({ text, decorators });
  expect(pieces.map(({ look, text: part }) => (look ? `[${look} ${part}]` : part)).join('')).toBe(drawn);
});

test.each([
  [360, 10, 10, { shown: 8, more: 3 }],
  [360, 8, 8, { shown: 8, more: 0 }],
  [390, 3, 10, { shown: 3, more: 0 }],
  [360, 3, 0, { shown: 0, more: 0 }],
])('in %i points, %i actors of %i have room', (width, actors, count, fit) => {
  expect(avatarsThatFit(width, actors, count)).toEqual(fit);
});
