import { afterAll, afterEach, beforeAll, expect, test, vi } from 'vitest';

import { startBackend } from '../../../../test/backend';
import { signInAs } from '../../../../test/member';
import { streamApi } from '../../../api/streamApi';
import { changeTexts } from '../../../locales/i18n';
import { rootNavigationRef } from '../../../navigation/navigation';
import { usePostsStore } from '../../../store/content/postsStore';
import { useModalStore } from '../../../store/modalStore';
import { useNetworkStore } from '../../../store/networkStore';
import { EMPTY_ARTICLE_CONTENT } from '../../../utils/articleBody';
import { timeOut } from '../../../utils/timeOut';
import { articleSaver } from './articleSaver';
import {
  type ComposedArticle,
  hasFieldChanges,
  mayBePublished,
  mayBeSaved,
  useCreateArticleStore,
} from './createArticleStore';
import { beginAgain, publishInHand, saveArticle } from './saveArticle';

const backend = await startBackend();
const held = () => useCreateArticleStore.getState();
const { change } = held().actions;
const stored = (id: string) => backend.state.contents.get(id)!;
const bodyOf = (text: string) => JSON.stringify([{ type: 'p', children: [{ text }] }]);
const saves = () => backend.requests('/articles/').filter(({ method }) => method === 'PATCH');

beforeAll(async () => {
  await changeTexts('en');
  await signInAs();
});
afterEach(() => {
  articleSaver.end();
  held().reset();
  backend.faults.clear();
  useModalStore.getState().actions.hideAlert();
});
afterAll(() => backend.stop());

async function begin() {
  await held().actions.createArticle();
  const { id } = held();
  articleSaver.start(id);
  backend.state.requests.length = 0;
  return id;
}

test('what is typed while a save is on its way stays, and is saved next', async () => {
  const id = await begin();
  backend.faults.once('PATCH /v1/content/articles/:id', { delay: 300 });
  change({ content: bodyOf('One') });
  await vi.waitFor(() => expect(saves()).toHaveLength(1), 2000);
  change({ content: bodyOf('One, two'), title: 'Half a ti' });
  await vi.waitFor(() => expect(stored(id).body).toBe(bodyOf('One')));
  await vi.waitFor(() => expect(stored(id).body).toBe(bodyOf('One, two')), 3000);
  expect(held().data).toMatchObject({ content: bodyOf('One, two'), title: 'Half a ti' });
  expect(stored(id).title).toBeFalsy(); // its own page saves it
  expect(saves()).toHaveLength(2);
});

test('what was discarded without a connection does not go out later', async () => {
  const id = await begin();
  const goOnline = (isReachable: boolean) =>
    useNetworkStore.setState((state) => void (state.isInternetReachable = isReachable));
  goOnline(false);
  change({ content: bodyOf('Spoilt') });
  await timeOut(600); // its save waits
  articleSaver.discard();
  goOnline(true);
  change({ content: bodyOf('Better') });
  await vi.waitFor(() => expect(stored(id).body).toBe(bodyOf('Better')), 2000);
  expect(saves()).toHaveLength(1);
});

test('what is discarded while its save is on its way is put back', async () => {
  const id = await begin();
  change({ content: bodyOf('Good') });
  await vi.waitFor(() => expect(held().saved.content).toBe(bodyOf('Good')), 2000);
  const answer = Promise.withResolvers<void>();
  backend.faults.once('PATCH /v1/content/articles/:id', { until: answer.promise });
  const ask = vi.spyOn(streamApi, 'putAutoSaveArticle');
  change({ content: bodyOf('Spoilt') });
  await vi.waitFor(() => expect(ask).toHaveBeenCalled(), 2000);
  articleSaver.discard();
  answer.resolve();
  await vi.waitFor(() => expect(saves()).toHaveLength(3), 2000);
  expect(stored(id).body).toBe(bodyOf('Good'));
  expect(held().data.content).toBe(bodyOf('Good'));
});

test('what is saved while its author is asked is put back when they discard it', async () => {
  const id = await begin();
  change({ content: bodyOf('Good') });
  await vi.waitFor(() => expect(held().saved.content).toBe(bodyOf('Good')), 2000);
  const before = held().saved;
  change({ content: bodyOf('Spoilt') });
  await vi.waitFor(() => expect(stored(id).body).toBe(bodyOf('Spoilt')), 2000);
  articleSaver.discard(before);
  await vi.waitFor(() => expect(stored(id).body).toBe(bodyOf('Good')), 2000);
  expect(held().data.content).toBe(bodyOf('Good'));
});

test('a save that waits takes nothing along of the article that is opened next', async () => {
  const id = await begin();
  await saveArticle({ changes: { title: 'Soup' } });
  const goOnline = (isReachable: boolean) =>
    useNetworkStore.setState((state) => void (state.isInternetReachable = isReachable));
  goOnline(false);
  change({ content: bodyOf('Boil it.') });
  await timeOut(600); // its save waits
  const other = [...backend.state.contents.values()].find(({ type, title }) => type === 'ARTICLE' && title)!;
  await held().actions.openArticle(other.id);
  goOnline(true);
  await vi.waitFor(() => expect(stored(id).body).toBe(bodyOf('Boil it.')), 2000);
  expect(stored(id).title).toBe('Soup');
});

test('a draft that another device has deleted goes on in a new one', async () => {
  const gone = await begin();
  await saveArticle({ changes: { title: 'Soup' } });
  stored(gone).deleted = true;
  change({ content: bodyOf('Boil it.'), title: 'Soup for' });
  await vi.waitFor(() => expect(usePostsStore.getState().posts[gone]?.deleted).toBe(true), 2000);
  await beginAgain();
  const { id, data } = held();
  expect(stored(id)).toMatchObject({ title: 'Soup', body: bodyOf('Boil it.'), status: 'DRAFT' });
  expect(data.title).toBe('Soup for');
});

test('no save follows a composer that was closed', async () => {
  await begin();
  change({ content: bodyOf('Gone') });
  articleSaver.end();
  held().reset();
  await timeOut(700);
  expect(saves()).toHaveLength(0);
});

test('an article that could not be loaded is not saved over with blanks', async () => {
  const article = [...backend.state.contents.values()].find(({ type }) => type === 'ARTICLE')!;
  backend.faults.once('GET /v1/content/articles/:id', { status: 500 });
  await held().actions.openArticle(article.id);
  expect(held()).toMatchObject({ isLoaded: false, hasFailed: true });
  const before = { ...article };
  await saveArticle({ changes: { title: '' } });
  expect(article).toEqual(before);
});

test('what is saved alone takes along nothing that is half typed', async () => {
  const id = await begin();
  change({ title: 'Soup' });
  await saveArticle();
  change({ title: 'St' });
  await saveArticle({ changes: { summary: 'Of beans' }, isAlone: true });
  expect(stored(id)).toMatchObject({ title: 'Soup', summary: 'Of beans' });
  expect(held().data).toMatchObject({ title: 'St', summary: 'Of beans' });
  expect(hasFieldChanges(held())).toBe(true);
});

test('what is thrown away comes back as the service holds it', async () => {
  await begin();
  change({ title: 'Soup' });
  await saveArticle();
  change({ title: 'Stew', summary: 'Of beans' });
  expect(hasFieldChanges(held())).toBe(true);
  held().actions.discard();
  expect(held().data).toMatchObject({ title: 'Soup', summary: '' });
  expect(hasFieldChanges(held())).toBe(false);
});

test('series and tags that don’t fit the places go before it is published', async () => {
  const id = await begin();
  const one = [...backend.state.groups.values()].find(({ members }) => members.has(stored(id).actorId));
  const other = { id: 'kites', name: 'Kites', communityId: 'elsewhere' };
  backend.state.tags.push(other as (typeof backend.state.tags)[number]);
  const tags = [{ id: other.id, name: other.name }];
  await saveArticle({ changes: { title: 'Soup', tags } });
  const onSaved = vi.fn<() => void>();
  const audience = { groups: [{ id: one!.id, name: one!.name }] };
  await saveArticle({ changes: { audience }, shouldValidate: true, onSaved });
  expect(stored(id).groupIds).toEqual([]);
  const { alert } = useModalStore.getState();
  expect(alert?.content).toContain(other.name);
  alert?.onConfirm?.();
  await vi.waitFor(() => expect(onSaved).toHaveBeenCalled());
  expect(stored(id)).toMatchObject({ groupIds: [one!.id], tags: [] });
  await publishInHand(() => {}); // it has neither cover nor topic
  expect(stored(id).status).toBe('DRAFT');
});

test('whoever has gone on before a conflict is told of it, and asked nothing', async () => {
  await begin();
  let inFront = 'composer';
  rootNavigationRef.current = { getCurrentRoute: () => ({ key: inFront }) } as never;
  backend.faults.once('PATCH /v1/content/articles/:id', {
    status: 400,
    code: 'tag_series_invalid',
    delay: 50,
  });
  const saving = saveArticle({ changes: { title: 'Soup' } });
  inFront = 'newsfeed';
  await saving;
  const { alert, toast } = useModalStore.getState();
  expect([alert.visible, toast?.type]).toEqual([false, 'error']);
  rootNavigationRef.current = null;
});

const whole: ComposedArticle = {
  title: 'Soup',
  summary: '',
  content: bodyOf('Boil it.'),
  coverMedia: { id: 'cover', url: 'https://pictures.example/cover.jpg' },
  categories: [{ id: 'food', name: 'Food' }],
  series: [],
  tags: [],
  audience: { groups: [{ id: 'club' }] },
};

test.each<[name: string, changes: Partial<ComposedArticle>, canSave: boolean, canPublish: boolean]>([
  ['nothing', {}, false, true],
  ['a title of blanks', { title: '  ' }, false, true],
  ['no title', { title: '' }, false, false],
  ['another title', { title: 'Stew' }, true, true],
  ['a blank title and a summary', { title: ' ', summary: 'Hot' }, true, true],
  ['no topic', { categories: [] }, false, false],
  ['no cover', { coverMedia: null }, false, false],
  ['no place', { audience: { groups: [] } }, false, false],
  ['an empty body', { content: JSON.stringify(EMPTY_ARTICLE_CONTENT) }, false, false],
  ['a tag', { tags: [{ id: 'beans', name: 'Beans' }] }, true, true],
])('with %s', (_, changes, canSave, canPublish) => {
  const data = { ...whole, ...changes };
  expect(mayBeSaved({ data, saved: whole })).toBe(canSave);
  expect(mayBePublished({ isLoaded: true, data })).toBe(canPublish);
});
