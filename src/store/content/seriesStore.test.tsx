import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';

import type { Content } from '../../../backend/world/contents.ts';
import { startBackend } from '../../../test/backend';
import { signInAs } from '../../../test/member';
import { removeItemFromSeries } from '../../screens/series/removeItemFromSeries';
import { useModalStore } from '../modalStore';
import { usePostsStore } from './postsStore';
import { removeAudiences } from './removeAudiences';
import { useSeries } from './seriesStore';

let backend: Awaited<ReturnType<typeof startBackend>>;
let series: Content;
const { actions } = useSeries.getState();
const shownOrder = () => usePostsStore.getState().posts[series.id]?.items?.map(({ id }) => id);
const toast = () => useModalStore.getState().toast;

beforeAll(async () => {
  backend = await startBackend();
  await signInAs();
  series = [...backend.state.contents.values()].find(({ title }) => title === 'Everything we have cooked')!;
});
beforeEach(async () => {
  useSeries.getState().reset();
  useModalStore.getState().actions.clearToast();
  await actions.getSeriesDetail(series.id);
});
afterAll(() => backend.stop());

test('a new order shows at once, and neither a refusal nor an older page leaves the wrong one', async () => {
  const before = shownOrder()!;
  const next = before.toReversed();
  const load = actions.getSeriesDetail(series.id);
  const save = actions.reorderItemsInSeries(series.id, next);
  expect(shownOrder()).toEqual(next);
  await Promise.all([load, save]);
  await vi.waitFor(() => expect(useSeries.getState().requestings).toEqual({}));
  expect(shownOrder()).toEqual(next);
  expect(series.itemIds).toEqual(next);

  backend.faults.once('PUT /v1/content/series/:id/items/order', { status: 503 });
  await actions.reorderItemsInSeries(series.id, before);
  expect(shownOrder()).toEqual(next);
  expect(toast()?.type).toBe('error');

  const { length } = backend.requests('/items/order');
  await actions.reorderItemsInSeries(series.id, next); // dropped where it was
  await actions.reorderItemsInSeries(series.id, before.slice(1)); // one has gone meanwhile
  expect(backend.requests('/items/order')).toHaveLength(length);
  expect(shownOrder()).toEqual(next);
});

test('an order that is refused because another editor has changed the series shows that', async () => {
  const [gone, ...left] = shownOrder()!;
  series.itemIds = left;
  await actions.reorderItemsInSeries(series.id, [...left, gone!]);
  await vi.waitFor(() => expect(shownOrder()).toEqual(left));
});

test('a content that was taken out while a new order was on its way is gone after that', async () => {
  const [gone, ...left] = shownOrder()!;
  let answer = () => {};
  const until = new Promise<void>((resolve) => (answer = resolve));
  backend.faults.once('PUT /v1/content/series/:id/items/order', { until, status: 503 });
  const save = actions.reorderItemsInSeries(series.id, [...left, gone!]);
  await removeItemFromSeries(series.id, gone!);
  answer();
  await save;
  await vi.waitFor(() => expect(shownOrder()).toEqual(left));
});

test('only the form that could not be saved tries again', async () => {
  const retry = vi.fn<() => void>();
  const edit = () => actions.editSeries(series.id, { onSaved: () => {}, onGroupsDenied: () => false, retry });
  const fail = () => backend.faults.once('PUT /v1/content/series/:id', { status: 503 });
  fail();
  await edit();
  toast()!.onButtonPress!();
  expect(retry).toHaveBeenCalledTimes(1);
  actions.closeForm();
  toast()!.onButtonPress!();
  expect(retry).toHaveBeenCalledTimes(1);

  fail();
  const late = edit();
  actions.closeForm();
  await late;
  expect(toast()).toMatchObject({ type: 'error' });
  expect(toast()?.onButtonPress).toBeUndefined();
});

test('groups that refuse are named by the form, which keeps what was written', async () => {
  const onGroupsDenied = vi.fn<(ids: string[]) => boolean>(() => true);
  actions.setTitle('Soups');
  actions.setAudience({ groupIds: ['unknown'], userIds: [] });
  await actions.editSeries(series.id, { onSaved: () => {}, onGroupsDenied, retry: () => {} });
  expect(onGroupsDenied.mock.calls[0]?.[0]).toContain('unknown');
  expect(toast()).toBeUndefined();
  expect(useSeries.getState()).toMatchObject({ data: { title: 'Soups' }, loading: false });
});

test('a refused page is told from one that got no answer', async () => {
  backend.faults.once('GET /v1/content/series/:id', { drop: true });
  await actions.getSeriesDetail(series.id);
  expect(useSeries.getState().errors[series.id]).toBe('unanswered');
  backend.faults.once('GET /v1/content/series/:id', { status: 403, code: 'content.group_join_required' });
  await actions.getSeriesDetail(series.id);
  expect(useSeries.getState().errors[series.id]).toBe('refused');
  await actions.getSeriesDetail(series.id);
  expect(useSeries.getState().errors[series.id]).toBeUndefined();
  expect(usePostsStore.getState().errorContents[series.id]?.isError).toBe(false);
});

test('a series leaves the groups that are not named any more', async () => {
  const [kept] = series.groupIds;
  await removeAudiences(series.id, [kept!]);
  expect(series.groupIds).toEqual([kept]);
  expect(series.title).toBe('Everything we have cooked');
  expect(usePostsStore.getState().posts[series.id]?.audience?.groups?.map(({ id }) => id)).toEqual([kept]);
  expect(toast()).toMatchObject({ content: 'series:text_deleted_audiences', type: 'neutral' });
});
