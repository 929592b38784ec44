// Stands in for the GIF service, whose answers the platform passes on.
import { answer, type Call, number, query, routes } from '../../http.ts';
import { gifUrl } from './records.ts';

export const gifs = routes();

const pageSize = 20;
// oxfmt-ignore
const words: [mood: string, names: string[]][] = [
  ['happy', ['smile', 'grin', 'laugh', 'giggle', 'sunshine', 'yay', 'dance', 'wink']],
  ['thanks', ['bow', 'hug', 'cheers', 'flowers', 'highfive', 'heart']],
  ['yes', ['nod', 'thumbs', 'sure', 'deal', 'clap']],
  ['no', ['shake', 'nope', 'facepalm', 'later', 'shrug']],
  ['wow', ['gasp', 'fireworks', 'mindblown', 'jaw', 'sparkle']],
  ['party', ['confetti', 'balloons', 'cake', 'disco', 'toast', 'band']],
  ['sleepy', ['yawn', 'pillow', 'snore', 'coffee', 'monday']],
  ['food', ['soup', 'pizza', 'noodles', 'pancakes', 'dumplings', 'chef']],
];
const all = words.flatMap(([mood, names]) => names.map((name) => `${mood}-${name}`));

const gifRecord = (c: Call, id: string) => {
  const image = { url: gifUrl(c, id), width: 240, height: 180 };
  return { id, title: id.replace('-', ' '), url: image.url, images: { original: image, fixedWidth: image } };
};
const page = (c: Call, found: string[]) => {
  const from = number(c, 'offset', 0);
  return answer(
    c,
    found.slice(from, from + pageSize).map((id) => gifRecord(c, id)),
  );
};

/** One of each mood first. */
gifs.get('/giphy/trending', (c) =>
  page(c, [
    ...new Set([...words.map(([mood, [name]]) => `${mood}-${name}`), ...all.filter((_, at) => at % 3 === 0)]),
  ]),
);
gifs.get('/giphy/search', (c) => {
  const key = (query(c, 'q') ?? '').trim().toLowerCase();
  // Every search finds something, as with the real service: what fits first.
  const fits = all.filter((id) => id.includes(key));
  return page(c, fits.length ? [...fits, ...all.filter((id) => !id.includes(key))] : []);
});
gifs.get('/authorization/giphy-key', (c) => answer(c, 'local'));
