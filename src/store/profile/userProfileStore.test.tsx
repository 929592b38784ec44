import { afterAll, beforeAll, expect, test, vi } from 'vitest';

import { startBackend } from '../../../test/backend';
import { signInAs } from '../../../test/member';
import { useUserProfileStore } from './userProfileStore';

let backend: Awaited<ReturnType<typeof startBackend>>;
let userId = '';
const profile = useUserProfileStore.getState;

beforeAll(async () => {
  backend = await startBackend();
  userId = await signInAs();
});
afterAll(() => backend.stop());

test('a place of work that another device has deleted leaves the list when it can’t be saved', async () => {
  const { getUserProfile, getWorkExperience, editWorkExperience } = profile().actions;
  await getUserProfile({ userId });
  await getWorkExperience(userId);
  const [gone, ...others] = profile().userWorkExperience;
  backend.state.work.set(
    userId,
    backend.state.work.get(userId)!.filter(({ id }) => id !== gone!.id),
  );
  await editWorkExperience(gone!.id, gone!);
  await vi.waitFor(() => expect(profile().userWorkExperience).toEqual(others));
});

test('whoever removes their last place of work has none, though it could not be loaded anew before', async () => {
  const { getUserProfile, getWorkExperience, deleteWorkExperience } = profile().actions;
  await getUserProfile({ userId });
  await getWorkExperience(userId);
  expect(profile().userWorkExperience.length).toBeGreaterThan(0);
  backend.faults.turnOn('failing', 1);
  await getWorkExperience(userId);
  expect(profile().hasWorkFailed).toBe(true);
  for (const { id } of profile().userWorkExperience) await deleteWorkExperience(id);
  expect(profile()).toMatchObject({ userWorkExperience: [], hasWorkFailed: false });
});
