import { afterAll, afterEach, beforeAll, expect, test, vi } from 'vitest';

import { startBackend } from '../../../../test/backend';
import { signInAs } from '../../../../test/member';
import { streamApi } from '../../../api/streamApi';
import { changeTexts } from '../../../locales/i18n';
import { draftSaver } from '../../../screens/compose/draftSaver';
import { handleBack } from '../../../screens/compose/leavePost';
import { timeOut } from '../../../utils/timeOut';
import { useModalStore } from '../../modalStore';
import { useNetworkStore } from '../../networkStore';
import { resetAllStores } from '../../ofMember';
import { useUploaderStore } from '../../uploaderStore';
import { useMentionInputStore } from '../mentionInputStore';
import { usePostsStore } from '../postsStore';
import { withUploads } from './attachments';
import { useContentManagementStore } from './contentManagementStore';
import { useCreatePostStore } from './createPostStore';
import { initDataStore, isEditPostHasChange, prepareData } from './postInHand';

const backend = await startBackend();
const composer = () => useCreatePostStore.getState();
const { updateCreatePost } = composer().actions;
const saves = () => backend.requests('/posts/').filter(({ method }) => method === 'PATCH');
const stored = (id: string) => backend.state.contents.get(id)!;
const goOnline = (isReachable: boolean) =>
  useNetworkStore.setState((state) => {
    state.isInternetReachable = isReachable;
  });

beforeAll(async () => {
  await changeTexts('en');
  await signInAs();
});
afterEach(() => {
  draftSaver.end();
  composer().reset();
  backend.faults.clear();
  goOnline(true);
});
afterAll(() => backend.stop());

/** Opens a draft as the composer does. */
async function open(written = '') {
  composer().actions.openPost();
  await composer().actions.createNewPost({ audience: { groupIds: [], userIds: [] }, content: '' });
  const id = composer().createPost.id!;
  updateCreatePost({ content: written });
  await composer().actions.getPostDetail(id);
  initDataStore(usePostsStore.getState().posts[id]!);
  draftSaver.start(id);
  backend.state.requests.length = 0;
  return id;
}

test('what was written before the draft was there stays, and is saved', async () => {
  const id = await open('Too early');
  expect(composer().createPost.content).toBe('Too early');
  await vi.waitFor(() => expect(stored(id).text).toBe('Too early'));
  await vi.waitFor(() => expect(isEditPostHasChange()).toBe(false));
});

test('places and tags that were chosen before the draft was there stay, and are saved', async () => {
  const [place] = backend.state.groups.values();
  const tags = [{ id: 'soup', name: 'Soup' }];
  const chosenAudiences = [{ id: place!.id, name: place!.name }];
  composer().actions.openPost();
  await composer().actions.createNewPost({ audience: { groupIds: [], userIds: [] }, content: '' });
  const id = composer().createPost.id!;
  updateCreatePost({ chosenAudiences, tags });
  await composer().actions.getPostDetail(id);
  initDataStore(usePostsStore.getState().posts[id]!);
  expect(composer().createPost).toMatchObject({ chosenAudiences, tags });
  expect(isEditPostHasChange()).toBe(true);
});

test('a member who types is saved half a second after the last key, and once', async () => {
  const id = await open();
  for (const content of ['B', 'Br', 'Bread']) updateCreatePost({ content });
  expect(saves()).toHaveLength(0);
  await vi.waitFor(() => expect(stored(id).text).toBe('Bread'), 2000);
  expect(saves()).toHaveLength(1);
});

test('saves go out one after the other, and of those that wait only the newest', async () => {
  const id = await open();
  backend.faults.once('PATCH /v1/content/posts/:id', { delay: 200 });
  const save = (content: string) => {
    updateCreatePost({ content });
    return draftSaver.saveAll();
  };
  const first = save('one');
  await timeOut(50); // it is on its way
  expect(await Promise.all([first, save('two'), save('three')])).toEqual([true, true, true]);
  expect(stored(id).text).toBe('three');
  expect(saves()).toHaveLength(2);
});

test('no save comes after the post has gone another way', async () => {
  const id = await open();
  backend.faults.once('PATCH /v1/content/posts/:id', { delay: 200 });
  updateCreatePost({ content: 'first' });
  void draftSaver.saveAll();
  await timeOut(50);
  updateCreatePost({ content: 'second' });
  await draftSaver.stop();
  expect(stored(id).text).toBe('first');
  await timeOut(700);
  expect(saves()).toHaveLength(1);
});

test('without a connection a draft waits for it', async () => {
  const id = await open();
  goOnline(false);
  updateCreatePost({ content: 'On the train' });
  const saved = draftSaver.saveAll();
  updateCreatePost({ content: 'On the train, still' });
  void draftSaver.saveAll();
  expect(isEditPostHasChange()).toBe(true);
  goOnline(true);
  expect(await saved).toBe(true);
  expect(stored(id).text).toBe('On the train, still');
});

test('what was discarded does not go out, also when the draft is saved again', async () => {
  const id = await open('Soup');
  await vi.waitFor(() => expect(isEditPostHasChange()).toBe(false));
  goOnline(false);
  updateCreatePost({ content: 'Sou' });
  void draftSaver.saveAll();
  draftSaver.discard();
  updateCreatePost({ content: 'Soup' });
  void draftSaver.saveAll();
  goOnline(true);
  await timeOut(50);
  expect(stored(id).text).toBe('Soup');
});

test('what is discarded while its save is on its way is put back', async () => {
  const id = await open('Soup');
  await vi.waitFor(() => expect(isEditPostHasChange()).toBe(false));
  const before = saves().length;
  const answer = Promise.withResolvers<void>();
  backend.faults.once('PATCH /v1/content/posts/:id', { until: answer.promise });
  const ask = vi.spyOn(streamApi, 'putAutoSavePost');
  updateCreatePost({ content: 'Sou' });
  void draftSaver.saveAll();
  await vi.waitFor(() => expect(ask).toHaveBeenCalled());
  draftSaver.discard();
  composer().reset();
  answer.resolve();
  await vi.waitFor(() => expect(saves()).toHaveLength(before + 2));
  expect(stored(id).text).toBe('Soup');
});

test('what was saved while its member was asked is put back when they discard it', async () => {
  const id = await open('Soup');
  await vi.waitFor(() => expect(isEditPostHasChange()).toBe(false));
  goOnline(false);
  updateCreatePost({ content: 'Sou' });
  handleBack(() => composer().reset());
  await vi.waitFor(() => expect(useModalStore.getState().alert.visible).toBe(true));
  goOnline(true);
  await vi.waitFor(() => expect(stored(id).text).toBe('Sou'));
  useModalStore.getState().alert.onCancel?.();
  await vi.waitFor(() => expect(stored(id).text).toBe('Soup'));
  expect(draftSaver.hasSaved()).toBe(false); // nobody is told of a draft that was kept
  useModalStore.getState().reset();
});

test('what waits when another member comes does not go out', async () => {
  const id = await open();
  goOnline(false);
  updateCreatePost({ content: 'Mine' });
  void draftSaver.saveAll();
  resetAllStores();
  goOnline(true);
  await signInAs();
  expect(stored(id).text).toBe('');
  expect(saves()).toHaveLength(0);
});

test('of a post that was left before its draft was there nothing stays, also not in the next one', async () => {
  const drafts = () => [...backend.state.contents.values()].filter(({ deleted }) => !deleted).length;
  const before = drafts();
  backend.faults.once('POST /v1/content/posts', { delay: 150 });
  const late = composer().actions.createNewPost({ content: '' });
  await timeOut(50); // it is on its way
  composer().reset();
  await late;
  expect(composer().createPost.id).toBeUndefined();
  await vi.waitFor(() => expect(drafts()).toBe(before));
});

test('whom a stored text mentions is kept as long as it names them', () => {
  const lan = { id: 'lan', username: 'lan', fullname: 'Lan' };
  initDataStore({ id: 'post', content: 'Ask @lan', mentions: { lan } });
  updateCreatePost({ content: 'Do ask @lan!' });
  expect(Object.keys(prepareData().mentions)).toEqual(['lan']);
  updateCreatePost({ content: 'Do ask Lan!' });
  expect(prepareData().mentions).toEqual({});
  useMentionInputStore.getState().reset();
});

test('of two pictures of one name each gets its own upload', () => {
  const image = (uploadKey: string) => ({ fileName: 'a.jpg', file: { name: 'a.jpg', uploadKey } });
  useUploaderStore.setState((state) => {
    state.uploadedFiles.two = { id: 'second', url: 'https://a.test/2' } as never;
  });
  const media = withUploads({ images: [image('one'), image('two')], video: undefined, files: [] });
  expect(media?.images?.map(({ id }) => id)).toEqual([undefined, 'second']);
});

test('a member with 50 drafts can’t begin another post', async () => {
  const outcomes: string[] = [];
  const begin = () =>
    useContentManagementStore.getState().actions.validateCreatingContent(
      () => outcomes.push('begun'),
      () => outcomes.push('full'),
    );
  await begin();
  resetAllStores();
  await signInAs('grace@example.com');
  await begin();
  expect(outcomes).toEqual(['begun', 'full']);
});

test('a text that is changed after a lost answer is not taken for scheduled when only the former one is', async () => {
  const id = await open('Soup');
  const schedule = (content: string) =>
    composer().actions.schedulePost(id, { ...prepareData(), content, scheduledAt: '2100-01-01T00:00:00Z' });
  const route = 'PUT /v1/content/posts/:id/schedule';
  backend.faults.once(route, { isAnswerLost: true });
  expect(await schedule('Soup')).toBe('');
  backend.faults.once(route, { drop: true });
  expect(await schedule('Bread')).not.toBe('');
  expect(stored(id).text).toBe('Soup');
});
