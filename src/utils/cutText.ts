const isBetween = (first: number, last: number) => (code: number) => code >= first && code <= last;

const isSecondHalf = isBetween(0xdc00, 0xdfff);
const isFlagHalf = isBetween(0x1f1e6, 0x1f1ff);
const joiner = 0x200d;
/** What belongs to the character before it: accents, skin tones, colours, the keys' frame, the flags of regions. */
const belongsBefore = [
  isBetween(0x300, 0x36f),
  isBetween(0x1f3fb, 0x1f3ff),
  isBetween(0xfe00, 0xfe0f),
  isBetween(0x20e3, 0x20e3),
  isBetween(0xe0020, 0xe007f),
  isBetween(joiner, joiner),
];

function isInsideCharacter(text: string, place: number) {
  const next = text.codePointAt(place);
  if (next === undefined) return false;
  if (isSecondHalf(next) || text.charCodeAt(place - 1) === joiner) return true;
  if (belongsBefore.some((isOne) => isOne(next))) return true;
  if (!isFlagHalf(next)) return false;
  let halves = 0;
  while (isFlagHalf(text.codePointAt(place - 2 * (halves + 1)) ?? 0)) halves++;
  return halves % 2 === 1;
}

/** As much of a text as a length takes, in UTF-16 units. No character and no emoji is cut in two. */
export function beginningOf(text: string, length: number) {
  let end = length;
  while (end > 0 && isInsideCharacter(text, end)) end--;
  return text.slice(0, end);
}

/** The beginning of a text that goes on. */
export const cutText = (text: string, length: number) => `${beginningOf(text, length)}...`;
