import MarkdownIt, { type StateInline } from 'markdown-it';

import { audienceRegex } from '../../utils/regexes';
import { getEmoticonName } from '../Emoji/emojiText';

type Rule = (state: StateInline, silent: boolean) => boolean;

const push = (state: StateInline, silent: boolean, type: string, content: string, length: number) => {
  if (!silent) state.push(type, '', 0).content = content;
  state.pos += length;
  return true;
};

/** A pattern that is tried at the place where the parser stands. */
const pattern =
  (type: string, expression: RegExp, write = (found: string) => found): Rule =>
  (state, silent) => {
    expression.lastIndex = state.pos;
    const found = expression.exec(state.src);
    return found !== null && push(state, silent, type, write(found.at(-1)!), found[0].length);
  };

/** Marked text. Signs that compare two things have blanks around them, and mark nothing. */
const markPattern = /==(?=\S)[\s\S]+?(?<=\S)==/y;

/** "==found==", with marks of its own inside. */
const readMark: Rule = (state, silent) => {
  const { src, pos, posMax } = state;
  markPattern.lastIndex = pos;
  const [found] = markPattern.exec(src) ?? [];
  if (!found || pos + found.length > posMax) return false;
  const end = pos + found.length - 2;
  if (!silent) {
    state.push('mark_open', 'mark', 1);
    Object.assign(state, { pos: pos + 2, posMax: end });
    state.md.inline.tokenize(state);
    state.push('mark_close', 'mark', -1);
  }
  Object.assign(state, { pos: end + 2, posMax });
  return true;
};

/** ":)" and the like, where they stand alone. */
const readEmoticon: Rule = (state, silent) => {
  const { src, pos } = state;
  if (pos > 0 && !/\s/.test(src[pos - 1]!)) return false;
  const [word] = /^\S{2,4}(?=\s|$)/.exec(src.slice(pos, pos + 5)) ?? [];
  const name = word && getEmoticonName(word);
  return Boolean(name) && push(state, silent, 'emoji', name!, word!.length);
};

function create(without: string[]) {
  const parser = new MarkdownIt({ html: false, linkify: true, typographer: false, breaks: true });
  parser.linkify.set({ fuzzyLink: true });
  const { ruler } = parser.inline;
  const rules: [string, Rule][] = [
    ['mark', readMark],
    ['emoji', pattern('emoji', /:([a-z0-9_+-]+):/iy)],
    ['emoticon', readEmoticon],
    // "@[u:<id>:<name>]" names a member or a group.
    ['audience', pattern('text', new RegExp(audienceRegex, 'y'), (name) => `@${name}`)],
    ['linebreak', pattern('hardbreak', /<br>/y)],
  ];
  for (const [name, rule] of rules) ruler.before('escape', name, rule);
  // A line that ends is a new line here, and no empty one.
  parser.core.ruler.push('line_feed', ({ tokens }) => {
    for (const token of tokens.flatMap(({ children }) => children ?? [])) {
      if (token.type === 'softbreak') token.type = 'hardbreak';
    }
  });
  return parser.disable(without);
}

export const viewParser = create(['image']);

/** For a few lines of a found text. */
export const limitedViewParser = create([
  'table',
  'blockquote',
  'hr',
  'list',
  'heading',
  'lheading',
  'link',
  'image',
  'html_inline',
]);
