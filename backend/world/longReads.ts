// Articles for which a reader has to be made: one with everything, one as long as they may be, and a broken one.
import type { Group } from './communities.ts';
import type { Content, Picture } from './contents.ts';
import { newContent } from './drafts.ts';
import type { Member } from './people.ts';
import { random, seedOf } from './random.ts';
import { postWriter } from './texts.ts';

/**
 * Either a leaf, with text and its marks, or an element, with a type, children and further fields.
 * Marks and fields lie directly on the node, which is why any other key is allowed.
 */
interface Node {
  type?: string;
  text?: string;
  children?: Node[];
  [field: string]: unknown;
}

/** `{url}` stands for the address of the backend. */
const picture = (shape: string, name: string) => `{url}/pictures/${shape}/food-${name}.jpg`;
const leaf = (text: string, marks = {}): Node => ({ text, ...marks });
/**
 * Plain strings among the children become leaves without marks, so callers build a leaf themselves
 * only where it needs a mark. The children come last and cannot be replaced by the fields.
 */
const of = (type: string, children: (Node | string)[], fields = {}): Node => ({
  type,
  ...fields,
  children: children.map((child) => (typeof child === 'string' ? leaf(child) : child)),
});
/**
 * The words of an entry lie in a `lic` inside the `li`. A nested list has to stand beside that
 * `lic`, so the entry with the three sauces is put together by hand.
 */
const item = (...children: (Node | string)[]) => of('li', [of('lic', children)]);
/**
 * Without a caption the field is undefined, and `JSON.stringify` then leaves it out of the body.
 */
const image = (shape: string, name: string, caption?: string) =>
  of('img', ['img'], { url: picture(shape, name), caption: caption && [leaf(caption)] });
const row = (...cells: Node[]) =>
  of(
    'tr',
    cells.map((cell) => of('td', [cell])),
  );

/** Each of the 19 elements, and each mark. */
const everything = ({ id, username, fullname }: Member): Node[] => [
  of('p', [
    'Twelve people, one table, and a stove with two working rings. ',
    leaf('Nobody went hungry', { bold: true }),
    ', ',
    leaf('somebody sang', { italic: true }),
    ', and the ',
    leaf('good', { underline: true }),
    ' ',
    leaf('cheap', { strikethrough: true }),
    ' plates survived. Thanks to ',
    of('mention', [username], { data: { id, username, fullname } }),
    ', whose ',
    of('a', ['list of what to bring'], { url: 'https://supperclub.example/list' }),
    ' we all ignored.',
  ]),
  image('1200x800', 'long-table', 'The table, before'),
  of('h1', ['The evening before']),
  of('p', [
    'Do everything that can wait in a fridge. Then write down what is left, in the order in which it burns.',
  ]),
  of('ul', [
    item('Beans in water'),
    item('Dough in the cold'),
    of('li', [
      of('lic', ['Three sauces:']),
      of('ul', [
        item('the green one'),
        item('the one with anchovies'),
        item('the one nobody admits to liking'),
      ]),
    ]),
  ]),
  of('h2', ['Two rings, six pots']),
  of('ol', [
    item('Water first, always.'),
    item('Onions go on when the first guest is late.'),
    item('Turn everything off. ', leaf('Really.', { bold: true })),
  ]),
  of('blockquote', ['A recipe is a letter from somebody who has already made the mistake.']),
  of('h3', ['What it cost']),
  of(
    'table',
    [
      row(
        of('p', [leaf('What', { bold: true })]),
        of('p', [leaf('For twelve', { bold: true })]),
        of('p', [leaf('Worth it?', { bold: true })]),
      ),
      row(of('p', ['Beans, onions, bread']), of('p', ['18.40']), of('p', ['Every time'])),
      row(of('p', ['The fish']), of('p', ['46.00']), of('p', ['Ask the cat, who had most of it'])),
    ],
    { colSizes: [140, 0, 0] },
  ),
  of('code_block', [of('code_line', ['guests = 12']), of('code_line', ['bread  = guests / 3 + 1'])]),
  of('media_embed', [''], { url: 'https://www.youtube.com/watch?v=M7lc1UVf-VE' }),
  of('p', ['For next time:'], { align: 'center' }),
  of('action_item', ['Sharpen the knives'], { checked: true }),
  of('action_item', ['Buy a third ring'], {}),
  of('hr', ['']),
  of('p', ['The leftovers: ', image('900x1200', 'leftovers'), 'gone by noon.']),
];

/** As many letters as an article may have. */
const longest = 50_000;

/**
 * Writes text after text until at most 500 letters are left, so a last text of up to 500 cannot go
 * beyond the limit. Only the written texts are counted. The loop ends because each text makes
 * `left` smaller. The same seed gives the same article.
 */
function asLongAsAllowed(seed: string): Node[] {
  const write = postWriter(random(seedOf(seed)));
  const nodes: Node[] = [];
  let left = longest;
  for (let place = 0; left > 500; place++) {
    // Turns a post into one plain paragraph: marks, link addresses, emoji codes and hashtags go,
    // and the words of a link stay. The bullets must be replaced before the white space is
    // collapsed, since they are found by their line breaks, and the first bullet before the
    // others: “Bring:\n\n- salt\n- bread” becomes “Bring: salt, bread”.
    const text = write('en', 'food')
      .replaceAll('{user}', 'Clara')
      .replaceAll(/[*[\]]|\(https[^)]*\)|:\w+:|#\w+/g, '')
      .replaceAll(':\n\n- ', ': ')
      .replaceAll('\n- ', ', ')
      .replaceAll(/\s+/g, ' ')
      .trim();
    left -= text.length;
    // Places 0, 12 and 24 open Evening 1, 2 and 3. Pictures come at places 20, 60 and 100, and
    // places 5, 14 and 23 are lists with a single entry.
    if (place % 12 === 0) nodes.push(of('h2', [`Evening ${place / 12 + 1}`]));
    if (place % 40 === 20) nodes.push(image('1200x800', `evening-${place}`));
    nodes.push(place % 9 === 5 ? of('ul', [item(text)]) : of('p', [text]));
  }
  return nodes;
}

const day = 86_400_000;

/**
 * Gives nothing unless the group, Ann and another member of the group are all there. Ann is
 * mentioned in the first article, and the author is the first member who is not her.
 */
export function longReads(now: number, groups: Map<string, Group>, members: Map<string, Member>): Content[] {
  const group = [...groups.values()].find(({ name }) => name === 'Supper Club');
  const ann = [...members.values()].find(({ username }) => username === 'ann.whitfield');
  const author = [...(group?.members ?? [])].find((id) => id !== ann?.id);
  if (!group || !ann || !author) return [];
  // The third body is written out as a string and not serialised, because it has to stop in the
  // middle of a key: `JSON.parse` throws on it.
  const bodies: [title: string, summary: string, body: string][] = [
    [
      'Supper for twelve on two rings',
      'Everything that went into one long evening, and what was left of it.',
      JSON.stringify(everything(ann)),
    ],
    [
      'A year of suppers, evening by evening',
      'Fifty-two evenings. Make tea first.',
      JSON.stringify(asLongAsAllowed(group.id)),
    ],
    [
      'The page that fell into the soup',
      'Somebody’s notes, as far as they can be read.',
      '[{"type":"p","chil',
    ],
  ];
  // The words added to the seed keep these ids apart from the draws for the long article, which
  // starts from the group's id alone.
  const r = random(seedOf(`${group.id} long reads`));
  return bodies.map(([title, summary, body], place) => {
    const id = r.uuid();
    const cover: Picture = {
      id: r.uuid(),
      url: `/pictures/1600x900/food-read-${place}.jpg`,
      width: 1600,
      height: 900,
    };
    // The fields after the draft replace its defaults, above all the status DRAFT, so they have to
    // follow the spread. The articles are 30, 31 and 32 days old. The word count is taken from the
    // serialised body, split at spaces, so the broken one counts as 1.
    return {
      ...newContent({
        id,
        type: 'ARTICLE',
        scope: 'MEMBER',
        actorId: author,
        groupIds: [group.id],
        createdAt: now - (30 + place) * day,
      }),
      status: 'PUBLISHED',
      text: summary,
      title,
      summary,
      cover,
      body,
      wordCount: body.split(' ').length,
      comments: 6,
      seen: 40,
    };
  });
}
