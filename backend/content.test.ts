/*
 * Drives one running backend over HTTP as two signed-in members, and checks what each of them may
 * read, write, hear and list. Most tests pick a fitting content straight out of `backend.state`,
 * send requests about it, and compare the replies with that state. Some also change the state by
 * hand, to reach a case that requests alone would reach slowly or not at all. Backend and state
 * are shared and never put back, so what one test writes is there for those after it.
 */
import { once } from 'node:events';

import { io } from 'socket.io-client';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';

import { client, signedInAs } from '../test/client.ts';
import { type Backend, start } from './server.ts';
import type { Content } from './world/contents.ts';

let backend: Backend;
let ann: ReturnType<typeof client>;
let lan: ReturnType<typeof client>;
/**
 * A username that nobody has makes this throw, so a changed world fails here and not in some later
 * comparison.
 */
const idOf = (username: string) =>
  [...backend.state.members.values()].find((member) => member.username === username)!.id;
beforeAll(async () => {
  backend = await start({ now: new Date('2026-12-23T09:00:00Z') });
  [ann, lan] = [await signedInAs(backend, 'ann@example.com'), await signedInAs(backend, 'lan@example.com')];
});
afterAll(() => backend.stop());

/** The newest content of which this is true. */
const find = (fits: (content: Content) => boolean) => [...backend.state.contents.values()].find(fits)!;
/**
 * Throws in `isIn` if a content names a group that is not in the state, as the lookup is taken to
 * succeed.
 */
const groupsOf = ({ groupIds }: Content) => groupIds.map((id) => backend.state.groups.get(id)!);
const isIn = (content: Content, id: string) => groupsOf(content).some(({ members }) => members.has(id));

test('the world is the same at every start', async () => {
  // The same moment as in `beforeAll`, since the two worlds are compared as text.
  const again = await start({ now: new Date('2026-12-23T09:00:00Z') });
  // The order of the map counts too: the same contents in another order would give another text.
  const shown = ({ state }: Backend) => JSON.stringify([...state.contents.values()].slice(0, 200));
  // Each backend has its own address, which the contents may carry, so it is cut out of both texts
  // first.
  expect(shown(again).replaceAll(again.url, '')).toBe(shown(backend).replaceAll(backend.url, ''));
  expect(again.state.contents.size).toBeGreaterThan(2000);
  await again.stop();
});

test('a feed goes on without a seam, and shows nothing of groups that are closed to the member', async () => {
  // Eight pages of 25 give 200 ids. A content repeated at the seam of two pages would leave fewer
  // than 200 in the set, and so would a short page.
  const ids: string[] = [];
  let after = '';
  for (let page = 0; page < 8; page++) {
    const { data } = await ann.get(`/v1/content/newsfeed/following?limit=25&after=${after}`);
    ids.push(...data.list.map(({ id }: { id: string }) => id));
    after = data.meta.endCursor;
  }
  expect(new Set(ids).size).toBe(200);
  const me = idOf('ann.whitfield');
  // Membership is looked up in the state and not in the reply, so the feed cannot vouch for
  // itself.
  expect(ids.every((id) => isIn(backend.state.contents.get(id)!, me))).toBe(true);
  const { data } = await ann.get(
    '/v1/content/newsfeed/following?types[]=ARTICLE&types[]=SERIES&isImportant=false',
  );
  // Equal sets ask for two things: no other type comes through, and both of the wanted ones do.
  expect(new Set(data.list.map(({ type }: Content) => type))).toEqual(new Set(['ARTICLE', 'SERIES']));
});

test('each content tells who may read it', async () => {
  const me = idOf('ann.whitfield');
  // The distinct privacies of all its groups, joined by commas. A content in an open and a private
  // group gives "OPEN,PRIVATE" or the reverse, and so does not pass for "PRIVATE".
  const privacyOf = (content: Content) =>
    [...new Set(groupsOf(content).map(({ privacy }) => privacy))].join();
  // Neither a member's nor an author's right may open this one, so both are ruled out.
  const closed = find((one) => !isIn(one, me) && one.actorId !== me && privacyOf(one) === 'PRIVATE');
  // POST becomes "posts" and ARTICLE "articles", but "series" has no other plural.
  const path = `/v1/content/${closed.type === 'SERIES' ? 'series' : `${closed.type.toLowerCase()}s`}/${closed.id}`;
  // The refusal names the group to join. An array has to match in length as well, so exactly one
  // group may be listed.
  expect(await ann.get(path)).toMatchObject({
    status: 403,
    code: 'content.group_join_required',
    meta: { errors: { requireGroups: [{ id: closed.groupIds[0] }] } },
  });
  expect(await ann.get(`/v1/content/comments?postId=${closed.id}`)).toMatchObject({ status: 403 });
  expect(await ann.post(`/v1/content/contents/${closed.id}/save`)).toMatchObject({ status: 403 });
  // For a secret group the refusal is a general one, without the code that invites the reader to
  // join.
  const secret = find((one) => !isIn(one, me) && privacyOf(one) === 'SECRET');
  expect(await ann.get(`/v1/content/posts/${secret.id}`)).toMatchObject({
    status: 403,
    code: 'api.forbidden',
  });
  expect(await client(backend.url).get('/v1/content/newsfeed/following')).toMatchObject({ status: 401 });
});

test('a reaction counts once, is heard by others, and goes with its owner only', async () => {
  const [me, other] = [idOf('ann.whitfield'), idOf('nguyen.thi.lan')];
  // Both have to be in a group of the post: one reacts, the other has to hear of it.
  const post = find((one) => one.type === 'POST' && one.canReact && isIn(one, me) && isIn(one, other));
  // The socket wants the bare token, so Lan signs in once more here to get hold of it.
  const { data: login } = await client(backend.url).post('/v1/auth/public/login', {
    email: 'lan@example.com',
    password: 'Welcome-1',
  });
  const socket = io(backend.url, {
    path: '/v3/notification/ws',
    transports: ['websocket'],
    auth: { token: login.id_token },
  });
  await once(socket as never, 'connect');
  // Listening starts before the reaction is sent. An event that came before anybody listened would
  // be lost, and the test would wait in vain.
  const heard = once(socket as never, 'internal_event');
  const reaction = { reactionName: 'react_fire', target: 'POST', targetId: post.id };
  expect(await ann.post('/v1/content/reactions', reaction)).toMatchObject({ status: 200 });
  // The event carries its message as JSON text, with names in snake case, unlike the replies over
  // HTTP.
  expect(JSON.parse((await heard)[0] as string).payload).toMatchObject({
    event: 'reaction.has.been.created',
    extra: { reaction: { reaction_name: 'react_fire', target_id: post.id, actor: { id: me } } },
  });
  socket.close();
  expect(await ann.post('/v1/content/reactions', reaction)).toMatchObject({ code: 'reaction.existed' });
  // Lan has no such reaction, so there is nothing to find. Ann's has to outlive this attempt,
  // which the count below shows.
  expect(await lan.remove('/v1/content/reactions', reaction)).toMatchObject({ status: 404 });
  const { data } = await ann.get(`/v1/content/posts/${post.id}`);
  expect(data.ownerReactions).toHaveLength(1);
  expect(await ann.remove('/v1/content/reactions', reaction)).toMatchObject({ status: 200 });
});

test('guests react and comment where a group is open to all', async () => {
  const me = idOf('ann.whitfield');
  const post = find(
    (one) =>
      one.type === 'POST' &&
      one.canReact &&
      one.canComment &&
      !isIn(one, me) &&
      groupsOf(one).every(({ privacy }) => privacy === 'OPEN'),
  );
  const reaction = { reactionName: 'react_fire', target: 'POST', targetId: post.id };
  expect(await ann.post('/v1/content/reactions', reaction)).toMatchObject({ status: 200 });
  const comment = { postId: post.id, content: 'Good to know' };
  expect(await ann.post('/v1/content/comments', comment)).toMatchObject({ status: 200 });
});

test('a member writes, edits and deletes own posts and comments only', async () => {
  const group = [...backend.state.groups.values()].find(({ name }) => name === 'Supper Club')!;
  const audience = { groupIds: [group.id] };
  const { data: draft } = await ann.post('/v1/content/posts', { audience });
  // A draft is "not found" for others, where a published post that they may read but not change
  // answers 403 further down.
  expect(await lan.get(`/v1/content/posts/${draft.id}`)).toMatchObject({ status: 404 });
  const text = { content: 'Soup at eight, @nguyen.thi.lan' };
  const published = await ann.put(`/v1/content/posts/${draft.id}/publish`, text);
  // Mentions are keyed by username, and the empty object accepts whatever is told of the member.
  expect(published.data).toMatchObject({ status: 'PUBLISHED', mentions: { 'nguyen.thi.lan': {} } });
  const { data: feed } = await lan.get('/v1/content/newsfeed/following?limit=1');
  expect(feed.list[0].id).toBe(draft.id);
  expect(await lan.put(`/v1/content/posts/${draft.id}`, text)).toMatchObject({ status: 403 });
  expect(await lan.remove(`/v1/content/posts/${draft.id}`)).toMatchObject({ status: 403 });

  const { data: comment } = await lan.post('/v1/content/comments', { postId: draft.id, content: 'Yes!' });
  const reply = await ann.post(`/v1/content/comments/${comment.id}/reply`, { content: 'Good' });
  expect(reply.data.parentId).toBe(comment.id);
  // Ann wrote the post, but that gives her no right over the words of others below it.
  expect(await ann.put(`/v1/content/comments/${comment.id}`, { content: 'No!' })).toMatchObject({
    status: 403,
  });
  // Asked for by the id of the reply, the thread still begins with the comment above it and holds
  // the reply as its child.
  const { data: thread } = await ann.get(`/v1/content/comments/${reply.data.id}`);
  expect(thread.list[0]).toMatchObject({ id: comment.id, child: { list: [{ id: reply.data.id }] } });
  expect(await ann.remove(`/v1/content/posts/${draft.id}`)).toMatchObject({ status: 200 });
  expect(await lan.get(`/v1/content/posts/${draft.id}`)).toMatchObject({ code: 'content.not_found' });
});

test('comments page both ways', async () => {
  const me = idOf('ann.whitfield');
  // More than 40 comments leave further pages after the first two of ten.
  const busy = find((one) => one.comments > 40 && isIn(one, me));
  const path = `/v1/content/comments?postId=${busy.id}&order=DESC&limit=10`;
  const { data: newest } = await ann.get(path);
  const { data: older } = await ann.get(`${path}&after=${newest.meta.endCursor}`);
  expect(newest.meta).toMatchObject({ hasNextPage: true, hasPreviousPage: false });
  expect(older.meta).toMatchObject({ hasPreviousPage: true });
  // Going back from the first comment of page two has to give page one in the same descending
  // order: from the 11th comment back to the 1st to 10th, not reversed.
  const { data: back } = await ann.get(`${path}&before=${older.meta.startCursor}`);
  expect(back.list).toEqual(newest.list);
});

test('a quiz keeps its answers from those who take it, and scores what it has asked', async () => {
  const me = idOf('ann.whitfield');
  const { id, quiz, actorId } = find(
    (one) => one.quiz?.status === 'PUBLISHED' && one.actorId !== me && isIn(one, me),
  );
  // Set in the state itself, so that an attempt asks only two questions however many the quiz has.
  quiz!.numberOfQuestionsDisplay = 2;
  expect((await ann.get(`/v1/content/quizzes/${quiz!.id}`)).data).not.toHaveProperty('questions');
  const { data: attempt } = await ann.post(`/v1/content/quiz-participant/${id}/start`);
  const shown = await ann.get(`/v1/content/quiz-participant/${attempt}`);
  // Searched as text, so that the field is noticed at whatever depth it might turn up.
  expect(JSON.stringify(shown.data)).not.toContain('isCorrect');
  expect(shown.data.questions).toHaveLength(2);
  // The attempt does not tell which answers are right, so they come from the state. This counts on
  // the attempt asking the first two questions of the quiz.
  const answers = quiz!.questions!.slice(0, 2).map((question) => ({
    questionId: question.id,
    answerId: question.answers.find(({ isCorrect }) => isCorrect)!.id,
  }));
  // What its author changes now counts for the next try.
  quiz!.questions = [];
  // By now the quiz itself has no questions left, so a score of 100 can only come from what the
  // attempt kept when it began.
  await ann.put(`/v1/content/quiz-participant/${attempt}/answers`, { answers, isFinished: true });
  expect((await ann.get(`/v1/content/quiz-participant/${attempt}`)).data.score).toBe(100);
  expect(actorId).not.toBe(me);
  expect(await lan.get(`/v1/content/quiz-participant/${attempt}`)).toMatchObject({ status: 404 });
});

test('a try whose time is over keeps the answers that were saved', async () => {
  const me = idOf('ann.whitfield');
  const { id, quiz } = find((one) => one.quiz?.title === 'Half a minute');
  const { data: attempt } = await ann.post(`/v1/content/quiz-participant/${id}/start`);
  const path = `/v1/content/quiz-participant/${attempt}`;
  const { data } = await ann.get(path);
  const answers = [{ questionId: data.questions[0].id, answerId: data.questions[0].answers[0].id }];
  await ann.put(`${path}/answers`, { answers });
  // The start is moved back 31 seconds instead of waiting, which puts the attempt just past the
  // half minute of the title.
  backend.state.attempts.get(quiz!.id)!.find(({ actorId }) => actorId === me)!.startedAt -= 31_000;
  // The late, empty list is refused and must not replace the answers saved before it.
  expect(await ann.put(`${path}/answers`, { answers: [] })).toMatchObject({ code: 'quiz.over_time' });
  // No request has said that the attempt is finished, and yet it has a score and an end.
  expect((await ann.get(path)).data).toMatchObject({
    userAnswers: answers,
    score: expect.any(Number),
    finishedAt: expect.any(String),
  });
  expect((await ann.get(`/v1/content/posts/${id}`)).data.quizDoing).toBeUndefined();
});

test('a quiz is made of the words of its content', async () => {
  const me = idOf('ann.whitfield');
  const content = find(
    (one) => one.actorId === me && one.type === 'POST' && one.status === 'PUBLISHED' && !one.quiz,
  );
  const ask = { contentId: content.id, numberOfQuestions: 3, numberOfAnswers: 4 };
  // Puts a text into the content, asks for a quiz and gives back the finished one. The first reply
  // comes while the quiz is still pending, so the state is polled until that changes, whether to
  // success or to failure.
  const make = async (text: string) => {
    content.text = text;
    const { data } = await ann.post('/v1/content/quizzes', ask);
    expect(data).toMatchObject({ status: 'DRAFT', genStatus: 'PENDING', questions: [] });
    await vi.waitFor(() => expect(content.quiz!.genStatus).not.toBe('PENDING'));
    return (await ann.get(`/v1/content/quizzes/${data.id}`)).data;
  };
  expect(await make('Too short.')).toMatchObject({ genStatus: 'FAILED', questions: [] });
  await ann.remove(`/v1/content/quizzes/${content.id}`);
  const text = 'The dough rests overnight. Warm water wakes the yeast. Salt comes last.';
  const { id, questions } = await make(text);
  const { data: news } = await ann.get('/v3/notification/feeds?limit=5');
  expect(JSON.stringify(news)).toContain(`quiz_id=${id}`);
  expect(questions).toHaveLength(3);
  for (const { content: asked, answers } of questions) {
    const right = answers.find(({ isCorrect }: { isCorrect: boolean }) => isCorrect).content;
    // With the right answer in its gap, a question has to be found word for word in the text:
    // "Salt comes _____." with "last" would give "Salt comes last."
    expect(text).toContain(asked.replace('_____', right));
    expect(new Set(answers.map((one: { content: string }) => one.content)).size).toBe(4);
  }
  const shown = { title: 'Bread', numberOfQuestionsDisplay: 2, status: 'PUBLISHED' };
  expect((await ann.put(`/v1/content/quizzes/${id}`, shown)).data).toMatchObject(shown);
  // Null clears a field, while one that is left out, like the title, stays as it was.
  const cleared = await ann.put(`/v1/content/quizzes/${id}`, { numberOfQuestionsDisplay: null });
  expect(cleared.data).toMatchObject({ title: 'Bread', numberOfQuestionsDisplay: null });
});

test('behind the counts of a quiz stand those who have taken it', async () => {
  // The number of passes serves to find one particular quiz of the generated world.
  const { id } = find((one) => one.quiz?.stats.passParticipants === 29);
  const { data } = await ann.get(`/v1/content/quizzes/${id}/summary`);
  const { total, pass, fail } = data.participants;
  expect(data).toEqual({ contentId: id, participants: { total: pass + fail, pass, fail } });
  const names: string[] = [];
  // Begins with an empty cursor, and each page sets both the next cursor and whether the loop goes
  // on.
  for (let after = '', isMore = true; isMore;) {
    const page = await ann.get(`/v1/content/quizzes/${id}/participants?limit=15&after=${after}`);
    names.push(...page.data.list.map(({ actor }: { actor: { id: string } }) => actor.id));
    ({ endCursor: after, hasNextPage: isMore } = page.data.meta);
  }
  expect(new Set(names).size).toBe(total);
  // More than 30 people at 15 a page need at least three pages, so the cursor is used more than
  // once.
  expect(total).toBeGreaterThan(30);
});

test.each([
  ['its creator, where a group lets them', 'MEMBER', true, true, 200],
  ['its creator, without the right', 'MEMBER', true, false, 403],
  ['another member who has the right', 'MEMBER', false, true, 403],
  ['who leads the group that it belongs to', 'GROUP_ADMIN', false, true, 200],
  ['a plain member, though it was their idea', 'GROUP_ADMIN', true, false, 403],
] as const)('a series is put in order by %s: %s', async (_, scope, isCreator, isLeading, status) => {
  const me = idOf('nguyen.thi.lan');
  const series = find(({ title }) => title === 'Everything we have cooked');
  const [group] = groupsOf(series);
  group!.members.add(me);
  // Set or taken away in every case, because all rows work on the same series and group, and would
  // otherwise inherit the rights of the row before.
  if (isLeading) group!.admins.add(me);
  else group!.admins.delete(me);
  Object.assign(series, { scope, actorId: isCreator ? me : idOf('ann.whitfield') });
  const path = `/v1/content/series/${series.id}`;
  // The order sent is the one it already has, so only the right to change it is tested.
  expect(await lan.put(`${path}/items/order`, { itemIds: series.itemIds })).toMatchObject({ status });
  const { data } = await lan.get(`/v1/content/contents/${series.id}/menu-settings`);
  // The menu has to offer exactly what the request above allowed.
  expect([data.canEdit, data.canDelete]).toEqual([status === 200, status === 200]);
});

test('a series tells nothing of what its reader may not read', async () => {
  const series = find(({ title }) => title === 'Everything we have cooked');
  const closed = find(
    (one) =>
      one.type === 'POST' &&
      groupsOf(one).every(({ privacy }) => privacy === 'PRIVATE') &&
      !isIn(one, idOf('ann.whitfield')),
  );
  series.itemIds = [closed.id, ...series.itemIds];
  const { data } = await ann.get(`/v1/content/series/${series.id}`);
  // An exact comparison: a title or any other field of the closed post would fail it.
  expect(data.items[0]).toEqual({ id: closed.id, type: 'POST' });
  expect(data.items[1].title).toBeTruthy();
});

test('what a member reports leaves their lists, and everybody’s after the third report', async () => {
  const club = [...backend.state.groups.values()].find(({ name }) => name === 'Supper Club')!;
  const { data: draft } = await ann.post('/v1/content/posts', { audience: { groupIds: [club.id] } });
  await ann.put(`/v1/content/posts/${draft.id}/publish`, { content: 'Reported soup' });
  const found = async (who: typeof ann) =>
    (await who.get('/v1/content/contents?keyword=reported%20soup')).data.list.length;
  const hidden = async () => (await ann.get('/v1/content/contents/reports')).data.list[0];
  const reports = `/v1/content/contents/${draft.id}/reports`;
  await lan.post(reports, { reasonType: 'SPAM', reason: 'Spam' });
  expect([await found(lan), await found(ann)]).toEqual([0, 1]);
  expect((await hidden())?.target.id).not.toBe(draft.id);

  // Two reports are written in by hand, and Lan's makes the third. SPAM still appears in the
  // counts below although it is not set here.
  backend.state.contents.get(draft.id)!.reasons = { OTHERS: 2 };
  expect(await hidden()).toMatchObject({
    target: { id: draft.id, isHidden: true },
    reasonsCount: [{ reasonType: 'OTHERS' }, { reasonType: 'SPAM' }],
  });
  expect(await ann.get('/v4/users/me/reports')).toMatchObject({ has_next_page: true });
  expect(await lan.get('/v4/users/me/reports')).toMatchObject({ reports: [] });
});

test('a community has more tags than a page holds', async () => {
  const kitchen = [...backend.state.groups.values()].find(({ name }) => name === 'Rosa’s Kitchen')!;
  const { data } = await ann.get(`/v1/content/tags?limit=25&offset=50&groupIds[]=${kitchen.id}`);
  // Of 60 tags, 50 are skipped, so 10 are left for a page that could hold 25.
  expect(data).toMatchObject({ list: { length: 10 }, meta: { total: 60 } });
});

test('a content that is gone from a group stands in the way of nothing there', async () => {
  const me = idOf('ann.whitfield');
  const { groups, contents, pinned } = backend.state;
  const club = [...groups.values()].find((one) => one.isCommunity && one.admins.has(me))!;
  const other = [...groups.values()].find(
    (one) => one.privacy === 'OPEN' && one.communityId !== club.communityId,
  )!;
  const shown = async () => {
    const { data } = await ann.get(`/v1/content/timeline/${club.id}`);
    return data.list.map(({ id }: Content) => id) as string[];
  };
  const [hidden = '', deleted = '', ...pins] = await shown();
  // It stays in both groups but is hidden in the first, whose timeline must then leave it out.
  Object.assign(contents.get(hidden)!, { groupIds: [club.id, other.id], hiddenIn: [club.id] });
  expect(await shown()).not.toContain(hidden);

  for (const id of pins) contents.get(id)!.groupIds = [club.id];
  // The deleted content remains among the pins. The new order below does not name it and has to be
  // accepted all the same.
  pinned.set(club.id, [deleted, ...pins]);
  contents.get(deleted)!.deleted = true;
  const path = `/v1/content/contents/pinned-content/groups/${club.id}`;
  expect(await ann.post(`${path}/order`, pins.toReversed())).toMatchObject({ code: 'api.ok' });
  expect((await ann.get(path)).data.map(({ id }: Content) => id)).toEqual(pins.toReversed());
});
