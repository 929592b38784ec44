import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import type { ReactNode } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';

import { startBackend } from '../../../../test/backend';
import { signInAs } from '../../../../test/member';
import { useAuthController } from '../../../store/session/authController';
import { useAdvancedNotiSettings } from './advancedNotiSettingsStore';
import { AdvancedSettingsDetailScreen } from './AdvancedSettingsDetailScreen';
import { NotiSettingDetailScreen } from './NotiSettingDetailScreen';
import { useNotiSettings } from './notiSettingsStore';

let backend: Awaited<ReturnType<typeof startBackend>>;
let memberId = '';
const { actions } = useNotiSettings.getState();
beforeAll(async () => {
  backend = await startBackend();
  memberId = await signInAs();
});
beforeEach(async () => {
  backend.faults.clear();
  await actions.getConfigSettings();
});
afterAll(() => backend.stop());

const insets = { top: 0, right: 0, bottom: 0, left: 0 };
const initialMetrics = { insets, frame: { x: 0, y: 0, width: 390, height: 844 } };
const wrapper = ({ children }: { children: ReactNode }) => (
  <SafeAreaProvider initialMetrics={initialMetrics}>{children}</SafeAreaProvider>
);

const path = '/v3/notification/settings';
const held = () => [...backend.state.notificationSettings.values()][0];

test('switches of one category that follow each other are all kept, and a refused one goes back', async () => {
  const props = { route: { params: { name: 'comment' } } } as Parameters<typeof NotiSettingDetailScreen>[0];
  render(<NotiSettingDetailScreen {...props} />, { wrapper });
  const inApp = (name: string) => screen.getByTestId(`noti_setting.${name}.inApp`);
  const isOn = (name: string) => inApp(name).getAttribute('aria-checked');
  backend.faults.once(`PATCH ${path}`, { delay: 200 });
  fireEvent.click(inApp('comment_content'));
  fireEvent.click(inApp('comment_reply'));
  expect([isOn('comment_content'), isOn('comment_reply')]).toEqual(['false', 'false']);
  await waitFor(() => expect(held()?.comment_reply?.channels?.inApp).toBe(false));
  expect(held()?.comment_content?.channels?.inApp).toBe(false);
  await waitFor(() => {
    const { child } = useNotiSettings.getState().data.comment!;
    expect(child!.map(({ channels }) => channels?.inApp)).toEqual([false, false]);
  });

  backend.faults.set(`PATCH ${path}`, { status: 500 });
  fireEvent.click(inApp('comment_reply'));
  expect(isOn('comment_reply')).toBe('true');
  await waitFor(() => expect(isOn('comment_reply')).toBe('false'));
  act(() => useNotiSettings.getState().reset());
  expect(useNotiSettings.getState().data).toEqual({});
});

test('settings that are opened again show the member’s communities, and no failure', async () => {
  const { openFirstCommunity } = useAdvancedNotiSettings.getState().actions;
  const older = openFirstCommunity();
  useAdvancedNotiSettings.getState().reset(); // its page has closed
  await Promise.all([older, openFirstCommunity()]);
  const { selectedCommunity, hasFailed } = useAdvancedNotiSettings.getState();
  expect([Boolean(selectedCommunity), hasFailed]).toEqual([true, false]);
  useAdvancedNotiSettings.getState().reset();
});

test('both ways of a group that are switched off one after the other silence it', async () => {
  const { id: groupId, communityId } = [...backend.state.groups.values()].find(({ members }) =>
    members.has(memberId),
  )!;
  backend.state.placeSettings.set(`${memberId} ${groupId}`, { enable: true, flag: true });
  const props = { route: { params: { name: 'A group', groupId, communityId } } } as Parameters<
    typeof AdvancedSettingsDetailScreen
  >[0];
  render(<AdvancedSettingsDetailScreen {...props} />, { wrapper });
  const toggle = (name: string) => screen.findByTestId(`advanced_setting.${name}`);
  backend.faults.once(`PATCH ${path}/advanced/:communityId/:groupId`, { delay: 200 });
  fireEvent.click(await toggle('inApp'));
  fireEvent.click(await toggle('push'));
  await waitFor(() =>
    expect(backend.state.placeSettings.get(`${memberId} ${groupId}`)).toEqual({
      enable: false,
      flag: true,
      channels: { inApp: false, push: false },
    }),
  );
  for (const name of ['inApp', 'push', 'allow']) {
    await waitFor(async () => expect((await toggle(name)).getAttribute('aria-checked')).toBe('false'));
  }
});

test('a change that waits for its turn is never made for the member who comes next', async () => {
  const { members } = backend.state;
  const next = [...members.values()].find(({ username }) => username === 'grace.okafor')!;
  const { communityId } = [...backend.state.groups.values()].find(
    ({ members: joined }) => joined.has(memberId) && joined.has(next.id),
  )!;
  backend.faults.once(`PATCH ${path}/advanced/:communityId`, { delay: 1000 });
  const { updateCommunitySettings } = useAdvancedNotiSettings.getState().actions;
  const changes = [updateCommunitySettings(communityId, true), updateCommunitySettings(communityId, false)];
  await useAuthController.getState().actions.signOut();
  await signInAs('grace@example.com');
  await Promise.all(changes);
  expect(backend.state.placeSettings.has(`${next.id} ${communityId}`)).toBe(false);
});
