import { afterAll, beforeAll, expect, test, vi } from 'vitest';

import { startBackend } from '../../test/backend';
import { signInAs } from '../../test/member';
import { groupsApi } from '../api/groupsApi';
import type { CommunityRecord } from '../api/groupTypes';
import { rewardApi } from '../api/rewardApi';
import { buildSettings } from '../config/env';
import { MixPanelManager } from '../utils/tracking/mixPanelManager';
import { useModalStore } from './modalStore';
import { resetAllStores } from './ofMember';
import { useRewardStore } from './rewardStore';
import { useAuthController } from './session/authController';
import { useCommonController } from './session/commonController';
import { trackingReward } from './trackingReward';

let backend: Awaited<ReturnType<typeof startBackend>>;
beforeAll(async () => {
  backend = await startBackend();
  await signInAs();
});
afterAll(async () => {
  resetAllStores();
  useAuthController.getState().reset();
  await backend.stop();
});

test('a check-in counts once the service has it, and its missions stay when they can’t be read anew', async () => {
  const { dailyCheckIn } = useCommonController.getState().actions;
  const { getMissionsSummary } = useRewardStore.getState().actions;
  const isCheckedIn = () => useCommonController.getState().isCheckedIn;
  const completed = () => useRewardStore.getState().dailyMissionCompleted;

  backend.faults.once('POST /v1/mission/me/missions/daily-check-in', { status: 500 });
  await dailyCheckIn();
  await getMissionsSummary();
  const before = completed();
  expect(isCheckedIn()).toBe(false);

  await dailyCheckIn();
  await getMissionsSummary();
  expect([isCheckedIn(), completed()]).toEqual([true, before + 1]);

  backend.faults.once('GET /v1/mission/me/missions/summary', { status: 500 });
  await getMissionsSummary();
  expect(completed()).toBe(before + 1);
});

test('medals that could not be counted are counted when the missions come', async () => {
  useRewardStore.getState().reset();
  backend.faults.once('GET /v1/mission/me/missions/summary', { status: 500 });
  await useRewardStore.getState().actions.getMissionsSummary();
  expect(useRewardStore.getState().isKnown).toBe(false);
  await useRewardStore.getState().actions.getMyMissions();
  await vi.waitFor(() => expect(useRewardStore.getState().isKnown).toBe(true));
});

test.each([
  [undefined, { email: 'ann@example.com', username: 'ann.whitfield', full_name: 'Ann Whitfield' }],
  ['off', {}],
])('events about rewards name the member as the build wants it: %s', (setting, member) => {
  const send = vi.spyOn(MixPanelManager, 'trackEvent');
  buildSettings.ANALYTICS_REWARD_PROFILE = setting;
  trackingReward('Mission Claimed', { mission: 'post' });
  expect(send).toHaveBeenCalledWith('Mission Claimed', {
    ...member,
    mission: 'post',
  });
  send.mockRestore();
});

const daily = (key: string) =>
  useRewardStore.getState().dailyMissions.find((mission) => mission.key === key)!;

test('a claim whose answer was lost counts once, and is not called a failure', async () => {
  const { getMyMissions, getMissionsSummary, claimMission } = useRewardStore.getState().actions;
  await getMyMissions();
  await getMissionsSummary();
  const before = useRewardStore.getState().totalPoint;
  const checkIn = daily('daily.check_in');
  expect([checkIn.isCompleted, checkIn.isClaimed]).toEqual([true, false]);

  const send = rewardApi.claimMission;
  const lost = vi.spyOn(rewardApi, 'claimMission').mockImplementation(async (key) => {
    await send(key);
    throw Object.assign(new Error('no answer'), { code: 0 });
  });
  await Promise.all([claimMission(checkIn), claimMission(checkIn)]);
  lost.mockRestore();
  expect(useRewardStore.getState().totalPoint).toBe(before + checkIn.point!);
  expect(useModalStore.getState().toast).toBeFalsy();
  expect(daily(checkIn.key).isClaimed).toBe(true);
});

test('a lost answer is looked up anew, whatever was being loaded before', async () => {
  const { getMyMissions, claimMission } = useRewardStore.getState().actions;
  const checkIn = daily('daily.check_in');
  const old = await rewardApi.getMyMissions();
  const before = { ...old.data!, dailyMissions: [{ ...checkIn, isClaimed: false }] };
  let answer = (_: typeof old) => {};
  vi.spyOn(rewardApi, 'getMyMissions').mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
  const loading = getMyMissions(true);
  vi.spyOn(rewardApi, 'claimMission').mockRejectedValueOnce({ code: 0 });
  const claiming = claimMission(checkIn);
  answer({ ...old, data: before });
  await Promise.all([loading, claiming]);
  expect(daily(checkIn.key).isClaimed).toBe(true);
  expect(useModalStore.getState().toast).toBeFalsy();
});

test('a refused claim says so, and can be tried again', async () => {
  const { claimMission } = useRewardStore.getState().actions;
  const open = useRewardStore.getState().dailyMissions.find(({ isCompleted }) => !isCompleted)!;
  await claimMission(open);
  const { requestClammings, missionsClaimed } = useRewardStore.getState();
  expect([requestClammings[open.key], missionsClaimed[open.key]]).toEqual([false, undefined]);
  expect(useModalStore.getState().toast).toBeTruthy();
});

test('of the owned communities those come first that are set up furthest, also those of other profiles', async () => {
  const { userId = '' } = useAuthController.getState().authUser!;
  const community = (id: string, owner: string, steps: number) => ({
    id,
    owner: { id: owner },
    setups: Array.from({ length: steps }, String),
  });
  const owned = [
    community('a', userId, 2),
    community('b', 'other', 5),
    community('c', userId, 4),
    community('d', userId, 4),
    community('e', userId, 1),
  ];
  const answer = { code: 'api.ok', data: { owned: owned as unknown as CommunityRecord[] } };
  vi.spyOn(groupsApi, 'getOwnedCommunities').mockResolvedValueOnce(answer);
  await useRewardStore.getState().actions.getOwnerCom();
  const { comItems, comNeedToSetting, comProgress } = useRewardStore.getState();
  expect(comItems.map(({ id }) => id)).toEqual(['c', 'd', 'a']);
  expect([comNeedToSetting?.id, comProgress?.id]).toEqual(['c', 'b']);
});
