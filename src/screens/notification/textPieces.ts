import type { DecoratedTextRecord } from '../../api/notificationTypes';

export interface TextPiece {
  text: string;
  /** None for what stands as it is. */
  look?: 'bold' | 'nft' | 'emoji';
}

type Decorator = NonNullable<DecoratedTextRecord['decorators']>[number];

/** Decorators of the same words become one. */
export function mergeElements(decorators: Decorator[]) {
  const spans = new Map<string, { offset: number; length: number; formats: (string | undefined)[] }>();
  for (const { offset, length, format } of decorators) {
    const key = `${offset} ${length}`;
    const span = spans.get(key) ?? { offset, length, formats: [] };
    span.formats.push(format);
    spans.set(key, span);
  }
  return [...spans.values()];
}

function lookOf(formats: (string | undefined)[]): TextPiece['look'] {
  if (formats.includes('bold')) return formats.includes('ownership_nft') ? 'nft' : 'bold';
  return formats.every((format) => format === 'emoji') ? 'emoji' : undefined; // the service may mark it, too
}

/** Times such as 10:30:45 are no emoji. */
const emojiTokens = /:(?!\d+:)([a-zA-Z0-9_]+):/g;

/** Cuts a text where its look changes. No character is lost or said twice, whatever the service has marked. */
export function piecesOf({ text, decorators }: DecoratedTextRecord): TextPiece[] {
  const tokens = [...text.matchAll(emojiTokens)].map(({ index, 0: { length } }) => ({
    offset: index,
    length,
    format: 'emoji',
  }));
  const inOrder = [...(decorators ?? []), ...tokens].toSorted((one, other) => one.offset - other.offset);
  const pieces: TextPiece[] = [];
  let done = 0;
  for (const { offset, length, formats } of mergeElements(inOrder)) {
    const end = Math.min(offset + length, text.length);
    const look = lookOf(formats);
    if (offset < done || end <= offset || !look) continue; // it overlaps, holds nothing, or is unknown here
    if (offset > done) pieces.push({ text: text.slice(done, offset) });
    pieces.push({ text: text.slice(offset, end), look });
    done = end;
  }
  if (done < text.length) pieces.push({ text: text.slice(done) });
  return pieces;
}
