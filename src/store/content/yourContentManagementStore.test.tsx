import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';

import { startBackend } from '../../../test/backend';
import { signInAs } from '../../../test/member';
import { resetAllStores } from '../ofMember';
import { relistScheduled, useYourContentManagementStore } from './yourContentManagementStore';

let backend: Awaited<ReturnType<typeof startBackend>>;

beforeAll(async () => {
  backend = await startBackend();
  await signInAs();
});
beforeEach(() => resetAllStores());
afterAll(() => backend.stop());

test('a late answer does not fill the list of another type', async () => {
  const lists = () => useYourContentManagementStore.getState();
  backend.faults.once('GET /v1/content/contents/draft', { delay: 150 });
  const late = lists().actions.getYourContents('DRAFT', 'ALL');
  await lists().actions.getYourContents('SCHEDULED', 'ALL');
  await late;
  const { ids } = lists().contents.ALL;
  expect(ids.map((id) => backend.state.contents.get(id)!.status).toSorted()).toEqual([
    'SCHEDULE_FAILED',
    'WAITING_SCHEDULE',
  ]);

  lists().actions.removeContent(ids[0]!, ['DRAFT']);
  expect(lists().contents.ALL.ids).toHaveLength(2);
  lists().actions.removeContent(ids[0]!, ['SCHEDULED', 'DRAFT']);
  expect(lists().contents.ALL.ids).toEqual([ids[1]]);
});

test('a post that was given another time is still among those that wait', async () => {
  const lists = () => useYourContentManagementStore.getState();
  await lists().actions.getYourContents('SCHEDULED', 'ALL');
  const { ids } = lists().contents.ALL;
  relistScheduled(ids[0]!);
  await vi.waitFor(() => expect(lists().contents.ALL.ids.toSorted()).toEqual(ids.toSorted()));
});
