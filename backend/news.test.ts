import { afterAll, beforeAll, expect, test } from 'vitest';

import { client, signedInAs } from '../test/client.ts';
import { type Backend, start } from './server.ts';

type Ask = ReturnType<typeof client>;
let backend: Backend;
let ann: Ask;
let lan: Ask;
beforeAll(async () => {
  backend = await start();
  [ann, lan] = [await signedInAs(backend, 'ann@example.com'), await signedInAs(backend, 'lan@example.com')];
});
afterAll(() => backend.stop());

const service = '/v3/notification';
const first = async (ask: Ask) => (await ask.get(`${service}/feeds`)).data.list[0];

/** A post of Ann's in a community that is Lan's too. */
function arrange() {
  const { contents, groups, members } = backend.state;
  const club = [...groups.values()].find(({ name }) => name === 'Supper Club')!;
  const post = [...contents.values()].find(
    ({ type, groupIds, status }) => type === 'POST' && status === 'PUBLISHED' && groupIds[0] === club.id,
  )!;
  const me = [...members.values()].find(({ username }) => username === 'ann.whitfield')!;
  Object.assign(post, { actorId: me.id, groupIds: [club.id], canComment: true, text: 'Soup' });
  const say = async (content: string) =>
    (await lan.post('/v1/content/comments', { postId: post.id, content })).data.id as string;
  return { post, club, say };
}

test('what others do is told once, joined, and no more when they take it back', async () => {
  const { post, say } = arrange();
  const remove = (comment: string) => lan.remove(`/v1/content/comments/${comment}`);
  await say('Hello');
  const { id } = await first(ann);
  const again = await say('Hello again');
  const another = [...backend.state.members.values()].find(({ username }) => username === 'grace.okafor')!;
  backend.state.groups.get(post.groupIds[0]!)!.members.add(another.id);
  const grace = await signedInAs(backend, 'grace@example.com');
  await grace.post('/v1/content/comments', { postId: post.id, content: 'Me too' });
  expect(await first(ann)).toMatchObject({
    id,
    notification_type: 'feed_post_comment',
    actor_count: 2,
    title: { text: 'Grace Okafor and Nguyễn Thị Lan commented on your post' },
    body: { text: 'Me too' },
  });
  await remove(again);
  expect(await first(ann)).toMatchObject({ id, actor_count: 2 });
  const mention = await say('> **Look**, _@ann.whitfield_: a [missing](https://example.com) `await`!\n\nBye');
  expect(await first(ann)).toMatchObject({
    notification_type: 'feed_comment_mention',
    notification_flag: 'MENTION',
    body: { text: 'Look, Ann Whitfield: a missing await!' },
  });
  await remove(mention);
  expect((await first(ann)).id).toBe(id);
});

test('nothing is heard of what a member has turned off', async () => {
  const { post, club, say } = arrange();
  const settings = `${service}/settings`;
  const place = `${settings}/advanced/${club.communityId}`;
  const inApp = (in_app: boolean) => ({ channels: { in_app } });
  const switches: [name: string, turn: (enable: boolean) => Promise<unknown>][] = [
    ['everything', (enable) => ann.patch(settings, { name: 'generic', enable })],
    ['a category', (enable) => ann.patch(settings, { name: 'comment', enable })],
    ['one of its entries', (enable) => ann.patch(settings, { name: 'comment_content', ...inApp(enable) })],
    ['the post', (enable) => ann.put(`${settings}/specific/${post.id}`, { enable })],
    ['the community', (enable) => ann.patch(place, { enable })],
    ['the group', (enable) => ann.patch(`${place}/${club.id}`, { enable })],
    [
      'the group in the app',
      (enable) => ann.patch(`${place}/${club.id}`, { flag: !enable, ...inApp(enable) }),
    ],
  ];
  for (const [name, turn] of switches) {
    await turn(false);
    await say(`${name} is off`);
    expect((await first(ann)).body.text).not.toBe(`${name} is off`);
    await turn(true);
    await say(`${name} is on`);
    expect((await first(ann)).body.text).toBe(`${name} is on`);
  }
});

test('reads on behind a notification that was read; some have every kind, some none', async () => {
  const olga = await signedInAs(backend, 'olga@example.com');
  const page = (query: string) => olga.get(`${service}/feeds?flag=UNREAD&limit=5${query}`);
  const { data, meta } = await page('');
  const { id, transaction_id: latest } = data.list.at(-1);
  const behind = async () => (await page(`&id_lt=${String(meta!.next)}`)).data.list;
  const next = await behind();
  const read = (act: string) => olga.patch(`${service}/notifications/${id}/mark-read?transaction_id=${act}`);
  await read('an act before the latest');
  expect((await page('')).data.list.at(-1).id).toBe(id);
  await read(latest);
  expect((await page('')).data.list.at(-1).id).not.toBe(id);
  expect(await behind()).toEqual(next);

  const { list } = (await olga.get(`${service}/feeds?limit=100`)).data;
  for (const { title } of list) expect(title.text).toMatch(/^(?!.*([{}*]|undefined| {2})).+$/);
  const paul = await signedInAs(backend, 'paul@example.com');
  expect((await paul.get(`${service}/feeds`)).data.list).toEqual([]);
});
