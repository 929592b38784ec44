import { afterAll, beforeAll, expect, test } from 'vitest';

import { startBackend } from '../../test/backend';
import { signInAs } from '../../test/member';
import { resetAllStores } from './ofMember';
import { useRewardStore } from './rewardStore';
import { useAuthController } from './session/authController';
import { useCommonController } from './session/commonController';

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
