import { getStandardEmoji } from './standardEmoji';

/** An emoji as it stands in a text: the characters of a standard one, else its name between colons. */
export const getEmojiCode = (name: string) => getStandardEmoji(name) ?? `:${name}:`;

/** Puts an emoji into a text, with a blank on each side. */
export function formatTextWithEmoji(text: string, name: string, position?: number) {
  const code = getEmojiCode(name);
  if (position === 0) return `${code} ${text}`;
  const [before, after] = [text.slice(0, position), text.slice(position ?? text.length)];
  return `${before.endsWith(' ') ? before : `${before} `}${code}${after.startsWith(' ') ? after : ` ${after}`}`;
}

type Named = string | { short_name?: string; name?: string } | undefined;

/** Kept: phones make a new one for each `localeCompare`, which takes Android seconds in a long list. */
let collator: Intl.Collator | undefined;

const thumbs = ['thumbsup', '+1', 'thumbsdown', '-1'];
const byName = (a: string, b: string) => {
  const [one, other] = [thumbs.indexOf(a), thumbs.indexOf(b)];
  if (one >= 0 && other >= 0 && one < 2 !== other < 2) return one < 2 ? -1 : 1;
  return (collator ??= new Intl.Collator()).compare(a, b);
};

/** Names that begin with what is searched come first, then those that hold it. */
export function compareEmojis(a: Named, b: Named, term?: string) {
  if (!a) return 1;
  if (!b) return -1;
  const nameOf = (emoji: NonNullable<Named>) =>
    typeof emoji === 'string' ? emoji : emoji.short_name || emoji.name || '';
  const [one, other] = [nameOf(a), nameOf(b)];
  if (!term) return byName(one, other);
  for (const fits of [(name: string) => name.startsWith(term), (name: string) => name.includes(term)]) {
    if (fits(one) !== fits(other)) return fits(one) ? -1 : 1;
    if (fits(one)) break;
  }
  return byName(one, other);
}

const emoticons: [name: string, pattern: RegExp][] = [
  ['slightly_smiling_face', /(^|\s)(:-?\))(?=$|\s)/],
  ['wink', /(^|\s)(;-?\))(?=$|\s)/],
  ['open_mouth', /(^|\s)(:o)(?=$|\s)/i],
  ['scream', /(^|\s)(:-o)(?=$|\s)/i],
  ['smirk', /(^|\s)(:-?])(?=$|\s)/],
  ['smile', /(^|\s)(:-?d)(?=$|\s)/i],
  ['stuck_out_tongue_closed_eyes', /(^|\s)(x-d)(?=$|\s)/i],
  ['stuck_out_tongue', /(^|\s)(:-?p)(?=$|\s)/i],
  ['rage', /(^|\s)(:-?[[@])(?=$|\s)/],
  ['slightly_frowning_face', /(^|\s)(:-?\()(?=$|\s)/],
  ['cry', /(^|\s)(:[`'’]-?\(|:&#x27;\(|:&#39;\()(?=$|\s)/],
  ['confused', /(^|\s)(:-?\/)(?=$|\s)/],
  ['confounded', /(^|\s)(:-?s)(?=$|\s)/i],
  ['neutral_face', /(^|\s)(:-?\|)(?=$|\s)/],
  ['flushed', /(^|\s)(:-?\$)(?=$|\s)/],
  ['mask', /(^|\s)(:-x)(?=$|\s)/i],
  ['heart', /(^|\s)(<3|&lt;3)(?=$|\s)/],
  ['broken_heart', /(^|\s)(<\/3|&lt;&#x2F;3)(?=$|\s)/],
];

/** The first emoticon of the table that stands in a text. */
export const getEmoticonName = (text: string) => emoticons.find(([, pattern]) => pattern.test(text))?.[0];
