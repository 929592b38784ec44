import { existsSync } from 'node:fs';
import { registerHooks } from 'node:module';

import type * as Layer from '../../src/api/request';

/**
 * The number is padded to twelve digits, so that each content has an id of its own in the form of
 * a UUID: 7 ends in 000000000007.
 */
const content = (number: number) => ({
  id: `c0ffee00-0000-4000-8000-${String(number).padStart(12, '0')}`,
  type: 'POST',
  status: 'PUBLISHED',
  created_at: '2026-12-23T04:00:00.000Z',
  published_at: '2026-12-23T04:00:00.000Z',
  content: 'Three of us met at the river this morning and counted the birds. '.repeat(12),
  actor: { id: `${number}`, username: 'ann', fullname: 'Ann Whitfield', avatar: 'a.webp', is_verified: true },
  audience: {
    groups: Array.from({ length: 3 }, (_, group) => ({
      id: `${group}`,
      name: 'Bird watchers',
      community_id: `${group}`,
      is_community: group === 0,
      privacy: 'OPEN',
    })),
  },
  media: {
    files: [],
    videos: [],
    images: Array.from({ length: 4 }, (_, image) => ({ id: `${image}`, url: 'i.webp', width: 1, height: 1 })),
  },
  tags: [{ id: 't', name: 'river', slug: 'river', total_used: 3, group_id: 'g' }],
  mentions: { ann: { id: '1', username: 'ann', fullname: 'Ann Whitfield' } },
  setting: { can_comment: true, can_react: true, is_important: false, important_expired_at: null },
  reactions_count: [{ react_thumbs_up: 12 }, { react_heart: 3 }],
  owner_reactions: [{ id: 'r', reaction_name: 'react_heart', created_at: '2026-12-23T04:00:00.000Z' }],
  comments_count: 12,
  total_users_seen: 200,
  marked_read_post: false,
  is_saved: false,
  is_reported: false,
});

/**
 * Serialised once, so that this costs nothing while the clock runs. Each call puts it into a new
 * `Response`, whose body can be read only once.
 */
const body = JSON.stringify({
  code: 'api.ok',
  data: { list: Array.from({ length: 25 }, (_, number) => content(number)), meta: { has_next_page: true } },
});

// In place of the network, for both sides of the comparison.
globalThis.fetch = () =>
  Promise.resolve(new Response(body, { headers: { 'content-type': 'application/json' } }));

// Node finds the app's modules as the bundler does; the device is asked only for its name.
const device = "data:text/javascript,export const Platform = { OS: 'ios' }; export default {};";
// Relative imports between the app's modules have no ending, which Node doesn't accept. For `./x`
// the hook tries `./x.web.ts`, `./x.ts` and `./x/index.ts`, and the first that exists wins. If
// none does, or the import isn't the app's, the name goes on unchanged.
registerHooks({
  resolve(name, context, next) {
    if (/^(react-native|expo-constants)$/.test(name)) return { url: device, shortCircuit: true };
    const isOurs = name.startsWith('.') && context.parentURL?.includes('/src/');
    const endings = isOurs ? ['.web.ts', '.ts', '/index.ts'] : [''];
    const found = endings.find((ending) => !isOurs || existsSync(new URL(name + ending, context.parentURL)));
    return next(name + (found ?? ''), context);
  },
});
/**
 * Imported dynamically, because static imports are resolved before the hooks above are registered.
 */
const layer: typeof Layer = await import('../../src/api/request.ts');
const url = 'http://service/';
const provider = { name: 'OrveFeed', url };
const ways = {
  bare: async () => (await fetch(url)).json(),
  layer: () => layer.makeHttpRequest({ provider, url, params: { limit: 25, isImportant: false } }),
};

const times = { bare: [] as number[], layer: [] as number[] };
// The first 500 rounds only warm the engine up, which leaves 1000 times for each way. Both take
// their turn in every round, so a slow spell of the machine touches both.
for (let round = 0; round < 1500; round++) {
  for (const way of ['bare', 'layer'] as const) {
    const begun = performance.now();
    await ways[way]();
    if (round >= 500) times[way].push(performance.now() - begun);
  }
}
/**
 * Needs an even number of values: with 1000 it takes index 500. An odd number would give a
 * fractional index, and so 0.
 */
const median = (values: number[]) => values.toSorted((a, b) => a - b)[values.length / 2] ?? 0;
const added = median(times.layer) - median(times.bare);
console.log(`An answer with 25 contents (${Math.round(body.length / 1024)} KB)
  HTTP client alone   ${median(times.bare).toFixed(3)} ms
  request layer adds  ${added.toFixed(3)} ms (target: under 1 ms)`);
process.exit(added < 1 ? 0 : 1);
