import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';

import { startBackend } from '../../../test/backend';
import { signInAs } from '../../../test/member';
import { useModalStore } from '../modalStore';
import { resetAllStores } from '../ofMember';
import { hearOfJoining } from './reloadJoined';
import { useYourCommunities } from './yourCommunitiesStore';
import { useYourPins } from './yourPinsStore';

let backend: Awaited<ReturnType<typeof startBackend>>;
let userId = '';
const pins = () => useYourPins.getState();
const toast = () => useModalStore.getState().toast?.content;
/** Ids of the communities that Ann has joined. */
const joined = () =>
  [...backend.state.groups.values()]
    .filter(({ isCommunity, members }) => isCommunity && members.has(userId))
    .map(({ communityId }) => communityId);

beforeAll(async () => {
  backend = await startBackend();
  userId = await signInAs();
});
beforeEach(() => {
  backend.state.pinnedCommunities.clear();
  resetAllStores();
});
afterAll(() => backend.stop());

test('the first pin can come from the search, and leaves the others for the top', async () => {
  const { searchJoinedCommunity, pinCommunity, setSearchText } = pins().actions;
  setSearchText('supper');
  await searchJoinedCommunity({ key: 'supper' });
  const [communityId = ''] = pins().searchJoinedCommunity.ids;
  const shown = new Promise<void>((resolve) =>
    useYourPins.subscribe(({ yourPins }) => {
      if (yourPins.ids.length) resolve();
    }),
  );
  await pinCommunity({ communityId, isPinned: true });
  await shown;
  expect(pins().yourPins.items[communityId]?.name).toBe('Supper Club');
  expect(pins().searchJoinedCommunity.ids).toEqual([]);
  expect(useYourCommunities.getState().ids).toHaveLength(joined().length - 1);

  await pinCommunity({ communityId, isPinned: false });
  expect(pins().yourPins.ids).toEqual([]);
});

test('a sixteenth pin is refused before anything is sent', async () => {
  const ids = Array.from({ length: 15 }, (_, place) => `pin ${place}`);
  useYourPins.setState((state) => {
    state.yourPins.ids = ids;
  });
  await pins().actions.pinCommunity({ communityId: joined()[0]!, isPinned: true });
  expect(toast()).toBe('communities:your_pins:limit_your_pins');
  expect(backend.state.pinnedCommunities.get(userId)).toBeUndefined();
});

test('an order that could not be kept gives way to the one before, and says so without an answer too', async () => {
  const oldData = joined().slice(0, 3);
  backend.state.pinnedCommunities.set(userId, oldData);
  await pins().actions.getPinsCommunity();
  const newData = oldData.toReversed();
  backend.faults.once('PUT /v1/group/me/communities/pins', { status: 503 });
  const sent = pins().actions.orderPinsCommunity({ newData, oldData });
  expect(pins().yourPins.ids).toEqual(newData);
  await sent;
  expect(pins().yourPins.ids).toEqual(oldData);
  expect(toast()).toBeTruthy();

  await pins().actions.orderPinsCommunity({ newData, oldData });
  expect(backend.state.pinnedCommunities.get(userId)).toEqual(newData);
});

test('a new order stays when the pins are loaded while it is on its way', async () => {
  const oldData = joined().slice(0, 3);
  backend.state.pinnedCommunities.set(userId, oldData);
  await pins().actions.getPinsCommunity();
  const newData = oldData.toReversed();
  let answer = () => {};
  const until = new Promise<void>((resolve) => (answer = resolve));
  backend.faults.once('PUT /v1/group/me/communities/pins', { until });
  const sent = pins().actions.orderPinsCommunity({ newData, oldData });
  await pins().actions.getPinsCommunity(true);
  answer();
  await sent;
  expect(backend.state.pinnedCommunities.get(userId)).toEqual(newData);
});

test('nobody hears that pins could not be loaded for which they did not ask', async () => {
  backend.state.pinnedCommunities.set(userId, joined().slice(0, 3));
  await pins().actions.getPinsCommunity();
  useModalStore.getState().actions.clearToast();
  backend.faults.once('GET /v1/group/me/communities/pins', { status: 503 });
  hearOfJoining();
  await vi.waitFor(() => expect(pins().hasFailed).toBe(true));
  expect(toast()).toBeUndefined();
});

test('pins can be put in order again after one was added on another device', async () => {
  const oldData = joined().slice(0, 3);
  backend.state.pinnedCommunities.set(userId, oldData);
  await pins().actions.getPinsCommunity();
  const all = joined().slice(0, 4);
  backend.state.pinnedCommunities.set(userId, all);
  await pins().actions.orderPinsCommunity({ newData: oldData.toReversed(), oldData });
  await vi.waitFor(() => expect(pins().yourPins.ids).toEqual(all));
});

test('a pinned community leaves the others also while one reads on in them', async () => {
  for (const { isCommunity, members } of backend.state.groups.values()) if (isCommunity) members.add(userId);
  const { getYourCommunities } = useYourCommunities.getState().actions;
  await getYourCommunities({ isRefreshing: true });
  const communityId = useYourCommunities.getState().ids[3]!;
  backend.faults.set('GET /v1/group/me/communities', { delay: 300 });
  const pinning = pins().actions.pinCommunity({ communityId, isPinned: true });
  await vi.waitFor(() => expect(useYourCommunities.getState().refreshing).toBe(true));
  void getYourCommunities();
  await pinning;
  await vi.waitFor(() => expect(useYourCommunities.getState().ids).not.toContain(communityId));
  backend.faults.clear();
});
