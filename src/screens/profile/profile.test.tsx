import { act, fireEvent, render, screen, within } from '@testing-library/react';
import type { ReactNode } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { afterAll, afterEach, beforeAll, expect, test, vi } from 'vitest';

import { startBackend } from '../../../test/backend';
import { signInAs } from '../../../test/member';
import { userApi } from '../../api/userApi';
import { useBlockingState } from '../../store/profile/blockingState';
import { useMenuController } from '../../store/profile/menuController';
import { useUserProfileStore } from '../../store/profile/userProfileStore';
import { useAuthController } from '../../store/session/authController';
import { useCommonController } from '../../store/session/commonController';
import { usePersonalPrivacy } from '../menu/privacy/personalPrivacy';
import { UserAbout } from './about/UserAboutScreen';
import { useProfileCreationStore } from './create/profileCreationStore';
import { useReportUserStore } from './report/reportUserStore';

const page = vi.hoisted(() => ({ isInFront: true }));
vi.mock('@react-navigation/native', async (original) => ({
  ...(await original<object>()),
  useIsFocused: () => page.isInFront,
}));

let backend: Awaited<ReturnType<typeof startBackend>>;
let annId = '';
const idOf = (username: string) =>
  [...backend.state.members.values()].find((member) => member.username === username)!.id;

beforeAll(async () => {
  backend = await startBackend();
  annId = await signInAs();
  await useCommonController.getState().actions.getMyProfile({ userId: annId });
});
afterEach(() => backend.faults.clear());
afterAll(async () => {
  await useAuthController.getState().actions.signOut();
  await backend.stop();
});

test('the profile that was opened last is shown, whichever answer comes last', async () => {
  const { getUserProfile } = useUserProfileStore.getState().actions;
  backend.faults.once('GET /v1/user/users/:id/profile', { delay: 200 });
  const slow = getUserProfile({ userId: idOf('nguyen.thi.lan') });
  await getUserProfile({ userId: idOf('grace.okafor') });
  await slow;
  expect(useUserProfileStore.getState().data.username).toBe('grace.okafor');
});

test('nobody there is told apart from no answer', async () => {
  const { getUserProfile } = useUserProfileStore.getState().actions;
  await getUserProfile({ userId: 'nobody' });
  expect(useUserProfileStore.getState().error).toBe('refused');
  backend.faults.once('GET /v1/user/users/:id/profile', { status: 500 });
  await getUserProfile({ userId: 'nobody' });
  expect(useUserProfileStore.getState()).toMatchObject({ error: 'unanswered', loading: false });
});

test('a refused choice of privacy goes back to the one that holds', async () => {
  const { editPersonalInfoVisibility } = usePersonalPrivacy.getState().actions;
  await editPersonalInfoVisibility('COMMUNITY_MEMBERS');
  backend.faults.once('PUT /v1/user/me/setting', { status: 500 });
  await editPersonalInfoVisibility('ONLY_ME');
  expect(usePersonalPrivacy.getState().visibilityPrivacy).toBe('COMMUNITY_MEMBERS');
  expect((await userApi.getPersonalPrivacySettings()).data.visibilityPrivacy).toBe('COMMUNITY_MEMBERS');
});

test('a choice of privacy waits for nothing that the member before them has chosen', async () => {
  const { editPersonalInfoVisibility } = usePersonalPrivacy.getState().actions;
  backend.faults.once('PUT /v1/user/me/setting', { until: new Promise(() => {}) });
  const isAnswered = vi.fn<() => void>();
  void editPersonalInfoVisibility('ONLY_ME').then(isAnswered);
  usePersonalPrivacy.getState().reset();
  await editPersonalInfoVisibility('EVERYONE');
  expect(isAnswered).not.toHaveBeenCalled();
});

test('a name that was changed is not put back by an older reading of the profile', async () => {
  const { getMyProfile } = useCommonController.getState().actions;
  let answer = () => {};
  const until = new Promise<void>((resolve) => (answer = resolve));
  backend.faults.once('GET /v1/user/me/setting', { until }); // the language, which the reading waits for
  const older = getMyProfile({ userId: annId });
  await vi.waitFor(() => expect(backend.faults.list()).toEqual({}));
  await useMenuController.getState().actions.editMyProfile({ data: { id: annId, fullname: 'Ann Whitman' } });
  answer();
  await older;
  expect(useCommonController.getState().myProfile.fullname).toBe('Ann Whitman');
});

test('a username that is found free when the form has closed leads nobody on', async () => {
  const { setCurrentStep, goOnAs, close } = useProfileCreationStore.getState().actions;
  for (const [leave, step] of [
    [close, 'STEP_1'],
    [() => setCurrentStep('STEP_2'), 'STEP_2'],
  ] as const) {
    setCurrentStep('STEP_3');
    const late = goOnAs('Ann.Hiking');
    leave();
    await late;
    expect(useProfileCreationStore.getState().currentStep).toBe(step);
  }
  close();
});

test('a profile whose form was left is made, and changes nothing else', async () => {
  const { setUserBasicInfo, setCurrentStep, createProfile, close } =
    useProfileCreationStore.getState().actions;
  setCurrentStep('STEP_4');
  setUserBasicInfo({ username: 'Ann.Whitfield', fullName: 'Another Ann' });
  expect(await createProfile(['FOOD'])).toBeUndefined();
  expect(useProfileCreationStore.getState()).toMatchObject({ currentStep: 'STEP_3', loading: false });
  setUserBasicInfo({ username: 'Ann.Outdoors' });
  const late = createProfile(['FOOD']);
  close();
  expect(await late).toBeUndefined();
  expect(useProfileCreationStore.getState()).toMatchObject({ currentStep: 'STEP_1', loading: false });
  expect(idOf('ann.outdoors')).toBeTruthy();
});

const insets = { top: 0, right: 0, bottom: 0, left: 0 };
const initialMetrics = { insets, frame: { x: 0, y: 0, width: 390, height: 844 } };
const wrapper = ({ children }: { children: ReactNode }) => (
  <SafeAreaProvider initialMetrics={initialMetrics}>{children}</SafeAreaProvider>
);

test('the own jobs stand on the own page again once another profile was open above it', async () => {
  const workOf = (id: string, company: string) =>
    backend.state.work.set(id, [{ id: company, company, titlePosition: 'Cook' }]);
  workOf(annId, 'The Leek');
  const graceId = idOf('grace.okafor');
  workOf(graceId, 'The Onion');
  useUserProfileStore.getState().reset();
  const { rerender } = render(<UserAbout />, { wrapper });
  await screen.findByText('The Leek', { exact: false });
  page.isInFront = false;
  rerender(<UserAbout />);
  const { getUserProfile, getWorkExperience } = useUserProfileStore.getState().actions;
  await act(async () => {
    await getUserProfile({ userId: graceId });
    await getWorkExperience(graceId);
  });
  expect(useUserProfileStore.getState().userWorkExperience[0]?.company).toBe('The Onion');
  expect(screen.queryByText('The Onion', { exact: false })).toBeNull();
  page.isInFront = true;
  rerender(<UserAbout />);
  await screen.findByText('The Leek', { exact: false });
});

test('what could not be loaded of the own profile is asked for again', async () => {
  useUserProfileStore.getState().reset();
  backend.state.work.delete(annId);
  for (const path of ['user/users/:id/work-experience', 'group/languages']) {
    backend.faults.once(`GET /v1/${path}`, { status: 500 });
  }
  await useUserProfileStore.getState().actions.getLanguages();
  render(<UserAbout />, { wrapper });
  expect(await screen.findByText('English')).toBeTruthy();
  const experience = screen.getByRole('region', { name: 'Experience' });
  fireEvent.click(await within(experience).findByText('Try again'));
  expect(await within(experience).findByText('No experience to show')).toBeTruthy();
});

test('somebody who is blocked already, as after a lost answer, can be reported', async () => {
  const lanId = idOf('nguyen.thi.lan');
  await userApi.blockUser(lanId);
  const report = vi.spyOn(userApi, 'reportUser').mockResolvedValue({ code: 'api.ok', data: null });
  const { setBlockUser, submit, close } = useReportUserStore.getState().actions;
  setBlockUser();
  expect(await submit(lanId)).toBe(true);
  report.mockRestore();
  close();
  await userApi.unblockUser(lanId);
});

test('who is unblocked stays so when the list was read before and comes later', async () => {
  const { getListBlockingUsers, unblockUser } = useBlockingState.getState().actions;
  const lanId = idOf('nguyen.thi.lan');
  await userApi.blockUser(lanId);
  await getListBlockingUsers();
  const { promise, resolve } =
    Promise.withResolvers<Awaited<ReturnType<typeof userApi.getListBlockingUsers>>>();
  const before = await userApi.getListBlockingUsers();
  const read = vi.spyOn(userApi, 'getListBlockingUsers').mockReturnValueOnce(promise);
  const refreshed = getListBlockingUsers(true);
  await unblockUser(lanId);
  resolve(before);
  await refreshed;
  await vi.waitFor(() => expect(useBlockingState.getState().refreshing).toBe(false));
  expect(useBlockingState.getState().list).toEqual([]);
  read.mockRestore();
});

test('a report that is answered late closes no form about somebody else', async () => {
  const { submit, close } = useReportUserStore.getState().actions;
  let answer = () => {};
  const until = new Promise<void>((resolve) => (answer = resolve));
  const report = vi.spyOn(userApi, 'reportUser').mockImplementation(async () => {
    await until;
    return { code: 'api.ok', data: null };
  });
  const late = submit(idOf('nguyen.thi.lan'));
  close(); // as it does when the page is opened about the next one
  answer();
  expect(await late).toBe(false);
  report.mockRestore();
});

test('a profile whose answer was lost is found at the next press, not taken for somebody else’s', async () => {
  await signInAs('grace@example.com');
  const { setUserBasicInfo, createProfile, checkUsername } = useProfileCreationStore.getState().actions;
  setUserBasicInfo({ username: 'Grace.Outdoors', fullName: 'Grace Outdoors' });
  const { createProfile: send } = userApi;
  const lose = vi.spyOn(userApi, 'createProfile').mockImplementation(async (form) => {
    await send(form);
    // oxlint-disable-next-line typescript/only-throw-error -- as the request layer tells it
    throw { code: 0 };
  });
  expect(await createProfile(['FOOD'])).toBeUndefined();
  lose.mockRestore();
  expect(await checkUsername('Grace.Outdoors')).toBe(false);
  expect(await createProfile(['FOOD'])).toMatchObject({ username: 'grace.outdoors' });
});
