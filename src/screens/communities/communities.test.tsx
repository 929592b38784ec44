import { render, screen, waitFor } from '@testing-library/react';
import type { ReactElement } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';

import type { Group } from '../../../backend/world/communities.ts';
import { startBackend } from '../../../test/backend';
import { signInAs } from '../../../test/member';
import { useYourCommunities } from '../../store/groups/yourCommunitiesStore';
import { resetAllStores } from '../../store/ofMember';
import { DiscoverGroupsScreen } from './trees/DiscoverGroupsScreen';
import { YourGroupsScreen } from './trees/YourGroupsScreen';
import { YourPins } from './YourPins';

let backend: Awaited<ReturnType<typeof startBackend>>;
let userId = '';
let root: Group;
beforeAll(async () => {
  backend = await startBackend();
  userId = await signInAs();
  root = [...backend.state.groups.values()].find(
    ({ isCommunity, members }) => isCommunity && members.has(userId),
  )!;
});
beforeEach(() => {
  resetAllStores();
  backend.faults.clear();
});
afterAll(() => backend.stop());

const insets = { top: 0, right: 0, bottom: 0, left: 0 };
const initialMetrics = { insets, frame: { x: 0, y: 0, width: 390, height: 844 } };
const show = (element: ReactElement) =>
  render(<SafeAreaProvider initialMetrics={initialMetrics}>{element}</SafeAreaProvider>);

const props = <Props,>() => ({ route: { params: { communityId: root.communityId } } }) as Props;
type Discover = Parameters<typeof DiscoverGroupsScreen>[0];
type Joined = Parameters<typeof YourGroupsScreen>[0];
test.each([
  ['discover', () => <DiscoverGroupsScreen {...props<Discover>()} />, 'discoverable-groups'],
  ['have joined', () => <YourGroupsScreen {...props<Joined>()} />, 'groups'],
])('the groups to %s can be asked for again when they could not be loaded', async (_, screenOf, path) => {
  backend.faults.set(`GET /v1/group/me/communities/:id/${path}`, { status: 503 });
  show(screenOf());
  expect(await screen.findByTestId('load_failed.retry')).toBeTruthy();
});

test('pins show though the list below them was loaded before, by joining a community', async () => {
  backend.state.pinnedCommunities.set(userId, [root.communityId]);
  await useYourCommunities.getState().actions.getYourCommunities({ isRefreshing: true });
  show(<YourPins isEdit={false} />);
  await waitFor(() => expect(screen.getByText(root.name)).toBeTruthy());
});
