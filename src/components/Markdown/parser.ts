import MarkdownIt, { type StateInline } from 'markdown-it';

import { getScheme } from '../../utils/links';

const minimumHashtagLength = 10;
const linkSchemes = ['http', 'https', 'ftp', 'mailto', 'tel'];

/** The platform's own marks beside the common ones: "@name", "~channel", ":emoji:" and "#hashtag". */
const tokens: { type: string; mark: string; pattern: RegExp }[] = [
  { type: 'atMention', mark: '@', pattern: /@([a-z0-9_]+(?:[.-]+[a-z0-9_]+)*)/iy },
  { type: 'channelLink', mark: '~', pattern: /~([a-z0-9][a-z0-9_-]*)(?!~)/iy },
  { type: 'emoji', mark: ':', pattern: /:([a-z0-9_+-]+):/iy },
  { type: 'hashtag', mark: '#', pattern: /#(\p{L}[\p{L}\p{M}\p{N}_.-]*[\p{L}\p{M}\p{N}])/uy },
];

const wordEnd = /[\p{L}\p{N}_]$/u;

function readToken(state: StateInline, silent: boolean) {
  const { src, pos } = state;
  const known = tokens.find(({ mark }) => mark === src[pos]);
  if (!known || wordEnd.test(src.slice(Math.max(0, pos - 2), pos))) return false;
  known.pattern.lastIndex = pos;
  const match = known.pattern.exec(src);
  const name = match?.[1];
  if (!name || (known.type === 'hashtag' && Array.from(name).length < minimumHashtagLength)) return false;
  if (!silent) state.push(known.type, '', 0).content = name;
  state.pos += match[0].length;
  return true;
}

export const parser = new MarkdownIt({ html: false, linkify: true });

// Before strikethrough, which begins with the same mark as a channel.
parser.inline.ruler.before('strikethrough', 'platformTokens', readToken);
parser.linkify.set({ fuzzyLink: true });
parser.linkify.add('//', null); // begins comments more often than addresses
parser.linkify.add('tel:', {
  validate: (text, place) => /^\+?[\d().-]{3,}/.exec(text.slice(place))?.[0].length ?? 0,
});

// Addresses in plain text become links only with these schemes, written in small letters.
const isLink = ({ raw }: { raw: string }) => {
  const scheme = getScheme(raw);
  return !scheme || linkSchemes.includes(scheme);
};
const { linkify } = parser;
// Its search begins with patterns that are slow to compile: texts without anything like an address do without.
const test = linkify.test.bind(linkify);
linkify.test = (text) => /\.\p{L}|:\/\/|(mailto|tel):|\S@\S/iu.test(text) && test(text);
const match = linkify.match.bind(linkify);
const matchAtStart = linkify.matchAtStart.bind(linkify);
linkify.match = (text) => match(text)?.filter(isLink) ?? null;
linkify.matchAtStart = (text) => {
  const found = matchAtStart(text);
  return found && isLink(found) ? found : null;
};
