import { beforeAll, expect, test, vi } from 'vitest';

import { streamApi } from '../../../api/streamApi';
import { changeTexts } from '../../../locales/i18n';
import { rootNavigationRef } from '../../../navigation/navigation';
import { useModalStore } from '../../modalStore';
import { useCreatePostStore } from './createPostStore';
import { putEditPost } from './putEditPost';
import { handleSeriesTagsError } from './validateSeriesTags';

beforeAll(() => changeTexts('en'));

const composer = () => useCreatePostStore.getState();
const conflict = {
  status: 400,
  code: 'tag_series_invalid',
  meta: { errors: { seriesIds: ['soups', 'unknown'], tagIds: ['hot'] } },
};

test('what no longer fits is named, and goes only if the member agrees', async () => {
  composer().actions.updateCreatePost({
    series: [
      { id: 'soups', title: 'All soups' },
      { id: 'bread', title: 'All bread' },
    ],
    tags: [{ id: 'hot', name: 'hot' }],
  });
  const onNext = vi.fn<() => void>();
  handleSeriesTagsError({ error: conflict, onNext });
  const { content, onConfirm } = useModalStore.getState().alert;
  expect(content).toContain('Series: All soups\n');
  expect(content).toContain('Tags: hot\n');
  expect(composer().createPost.series).toHaveLength(2);

  onConfirm?.();
  await vi.waitFor(() => expect(onNext).toHaveBeenCalledOnce());
  expect(composer().createPost).toMatchObject({ series: [{ id: 'bread' }], tags: [] });
});

test('a change that can’t be saved goes no further', async () => {
  const keep = vi.fn<() => Promise<boolean>>(async () => false);
  const onNext = vi.fn<() => void>();
  handleSeriesTagsError({ error: conflict, held: { series: [], tags: [] }, keep, onNext });
  useModalStore.getState().alert.onConfirm?.();
  await keep.mock.results[0]?.value;
  expect(onNext).not.toHaveBeenCalled();
});

test('whoever has gone on before a post was refused is told of it, and asked nothing', async () => {
  let inFront = 'composer';
  rootNavigationRef.current = { getCurrentRoute: () => ({ key: inFront }) } as never;
  useModalStore.getState().reset();
  vi.spyOn(streamApi, 'putPublishPost').mockRejectedValueOnce(conflict);
  const publishing = putEditPost({ id: 'post' });
  inFront = 'newsfeed';
  await publishing;
  const { alert, toast } = useModalStore.getState();
  expect([alert.visible, toast?.content]).toEqual([false, 'Failed to publish Post']);
  rootNavigationRef.current = null;
});

test('any other failure is only told', () => {
  useModalStore.getState().reset();
  handleSeriesTagsError({ error: { code: 'api.validation_error', meta: { message: 'No.' } } });
  expect(useModalStore.getState()).toMatchObject({ alert: { visible: false }, toast: { content: 'No.' } });
});
