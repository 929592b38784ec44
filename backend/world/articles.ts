// The bodies of articles, written when somebody opens them.
import type { Group } from './communities.ts';
import type { Content } from './contents.ts';
import type { Member } from './people.ts';
import { random, type Random, seedOf } from './random.ts';
import { type Language, postWriter } from './texts.ts';

/**
 * A leaf carries `text`; an element carries `type` and `children`. Extra fields such as `bold`,
 * `url` and `data` go through the index signature.
 */
interface Node {
  type?: string;
  text?: string;
  children?: Node[];
  [field: string]: unknown;
}

/**
 * `articleBody` writes a section for each heading and relies on their places: the second also
 * captions the picture, and the third closes with a quotation.
 */
const headings: Record<Language, string[]> = {
  en: ['How it began', 'What went wrong', 'What I would keep', 'In short'],
  vi: ['Chuyện bắt đầu thế nào', 'Điều gì đã hỏng', 'Điều mình sẽ giữ lại', 'Nói ngắn gọn'],
};

/** Bold words, links and mentions of a post's text as an article holds them. */
function leaves(text: string, members: Member[]): Node[] {
  return text
    .split(/(\*\*[^*]+\*\*|\[[^\]]+\]\([^)]+\)|@[a-z0-9.]*[a-z0-9])/)
    .filter(Boolean)
    .map((part) => {
      const [, bold] = /^\*\*(.+)\*\*$/.exec(part) ?? [];
      if (bold) return { text: bold, bold: true };
      const [, label, url] = /^\[(.+)\]\((.+)\)$/.exec(part) ?? [];
      if (label) return { type: 'a', url, children: [{ text: label }] };
      const member = part.startsWith('@') && members.find(({ username }) => username === part.slice(1));
      // An unknown username ends up here too and stays as typed. Emoji codes go together with a
      // space before them: "morning. :smile:" becomes "morning.".
      if (!member) return { text: part.replaceAll(/ ?:\w+:/g, '') };
      const { id, username, fullname } = member;
      return { type: 'mention', data: { id, username, fullname }, children: [{ text: username }] };
    });
}

function blocks(text: string, members: Member[]): Node[] {
  return text.split('\n\n').map((part) => {
    if (!part.startsWith('- ')) return { type: 'p', children: leaves(part, members) };
    // Only the start of the part was tested, yet two characters are cut from each line, so every
    // line of a list must begin with "- ".
    const items = part.split('\n').map((line) => ({
      type: 'li',
      children: [{ type: 'lic', children: leaves(line.slice(2), members) }],
    }));
    return { type: 'ul', children: items };
  });
}

export function articleBody(
  { id, text }: Content,
  { language, topic }: Group,
  members: Member[],
  url: string,
) {
  // Seeded by the id, so reopening an article draws the same sections as long as its group and
  // `members` are unchanged.
  const r: Random = random(seedOf(id));
  const write = postWriter(r);
  const paragraph = () =>
    blocks(
      write(language, topic).replaceAll('{user}', () => `@${r.pick(members).username}`),
      members,
    );
  const image = {
    type: 'img',
    url: `${url}/pictures/1200x800/${topic}-${id.slice(0, 8)}.jpg`,
    caption: [{ text: headings[language][1] }],
    children: [{ text: 'img' }],
  };
  const sections = headings[language].flatMap((heading, place) => [
    { type: 'h2', children: [{ text: heading }] },
    ...paragraph(),
    ...(place === 1 ? [image] : paragraph()),
    ...(place === 2 ? [{ type: 'blockquote', children: leaves(text.split('\n')[0]!, members) }] : []),
  ]);
  return JSON.stringify([...blocks(text, members), ...sections]);
}
