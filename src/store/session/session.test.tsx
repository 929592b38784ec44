import { afterAll, afterEach, beforeAll, expect, test, vi } from 'vitest';

import type { Fault } from '../../../backend/faults.ts';
import { startBackend } from '../../../test/backend';
import type { AuthTokenRecord } from '../../api/authTypes';
import { apiPorts } from '../../api/ports';
import { makePushTokenRequest, makeRemovePushTokenRequest } from '../../api/pushToken';
import { userApi } from '../../api/userApi';
import { buildSettings } from '../../config/env';
import { useAppStore } from '../appStore';
import { showToastError, useModalStore } from '../modalStore';
import { useAccountDeletionStore } from './accountDeletionStore';
import { payloadOf } from './actions/sessionTypes';
import { currentSession, useAuthController } from './authController';
import { useCommonController } from './commonController';
import { useLoginWithOtp } from './loginWithOtpStore';
import { sessionPorts } from './ports';
import { getGroupUserFromSharedStorage, loadFromSharedStorage, SharedKeys } from './sharedStorage';
import { leavePanel } from './waitingPanel';

let backend: Awaited<ReturnType<typeof startBackend>>;
const session = () => useAuthController.getState();
const { actions } = useAuthController.getState();
const onError = vi.fn<(failure: unknown) => void>();
const signIn = (email: string, password = 'Welcome-1') => actions.signIn({ email, password }, onError);
const sharedSession = () => loadFromSharedStorage(SharedKeys.group.session);

beforeAll(async () => {
  backend = await startBackend();
  apiPorts.session = currentSession;
  buildSettings.QAV_MYSTERY = 'secret';
  // The first sign-in loads modules, which takes long on a busy machine.
  await signIn('ann@example.com');
  await actions.signOut();
}, 30_000);
afterEach(async () => {
  backend.faults.clear();
  await actions.signOut();
  onError.mockClear();
});
afterAll(async () => {
  delete buildSettings.QAV_MYSTERY;
  await backend.stop();
});

test('a sign-in knows its member, also when the profile comes only at the second try', async () => {
  backend.faults.once('GET /v1/user/users/:id/profile', { status: 500 });
  await signIn('lan@example.com');
  const { authUser } = session();
  expect(authUser).toMatchObject({ username: 'nguyen.thi.lan', userId: expect.any(String), primaryId: null });
  expect(useCommonController.getState().myProfile.id).toBe(authUser?.userId);
  expect(await sharedSession()).toEqual(authUser?.session);
  expect(await getGroupUserFromSharedStorage()).toMatchObject({ username: 'nguyen.thi.lan' });
});

test('a sign-in that fails after the password was right says so', async () => {
  const { actions: app } = useAppStore.getState();
  vi.spyOn(app, 'refetchUserLanguage').mockRejectedValueOnce(new Error('Its texts could not be fetched'));
  await signIn('lan@example.com');
  expect(session().authUser).toBeUndefined();
  expect(useModalStore.getState()).toMatchObject({
    loadingModal: false,
    toast: { content: 'common:text_error_message' },
  });
});

test('the end of a session is told until it was read, whatever else has something to say', async () => {
  await signIn('ann@example.com');
  const { showAlert, hideAlert } = useModalStore.getState().actions;
  const alert = () => useModalStore.getState().alert;
  actions.announceSessionExpire();
  const { title, onConfirm } = alert();
  showAlert({ title: 'Discard the post?', cancelBtn: true, useV45: true });
  expect(alert()).toMatchObject({ title, visible: true, cancelBtn: false, useV45: false });
  hideAlert();
  expect(alert()).toMatchObject({ title, visible: true });
  onConfirm?.();
  await vi.waitFor(() => expect(session().authUser).toBeUndefined());
  expect(alert().visible).toBe(false);
  showAlert({ title: 'Welcome back' });
  expect(alert().title).toBe('Welcome back');
  hideAlert();
});

test('a profile that could not be loaded at sign-in completes the session later', async () => {
  backend.faults.set('GET /v1/user/users/:id/profile', { status: 500 });
  await signIn('ann@example.com');
  expect(session().authUser).toMatchObject({ username: 'ann.whitfield', userId: undefined });
  backend.faults.clear();
  const params = { type: 'username' };
  await useCommonController.getState().actions.getMyProfile({ userId: 'ann.whitfield', params });
  expect(session().authUser?.userId).toEqual(expect.any(String));
});

test.each([
  ['bao@example.com', 'Welcome-1', () => useLoginWithOtp.getState(), { methods: ['EMAIL'] }],
  [
    'daniel@example.com',
    'Welcome-1',
    () => session().deletionAccountInfo,
    { isDeleting: true, authData: { username: 'daniel.reid' } },
  ],
  ['ann@example.com', 'wrong', () => onError.mock.calls[0]?.[0], { code: 'auth.user_password_not_correct' }],
])('%s with %s leads on to another panel, or to an error', async (email, password, state, expected) => {
  await signIn(email, password);
  expect(state()).toMatchObject(expected);
  expect(onError).toHaveBeenCalledTimes(email.startsWith('ann') ? 1 : 0);
  expect(session().authUser).toBeUndefined();
});

test('an account that is kept too late signs nobody in', async () => {
  await signIn('daniel@example.com');
  const payload = payloadOf(session().deletionAccountInfo.authData as AuthTokenRecord);
  const asked = Promise.withResolvers<void>();
  backend.faults.once('PUT /v1/user/me/deletion-schedule/cancel', { until: asked.promise });
  const keeping = useAccountDeletionStore.getState().actions.cancelAccountDeletion(payload);
  leavePanel();
  asked.resolve();
  await keeping;
  expect(session().authUser).toBeUndefined();
  expect(useAccountDeletionStore.getState().loading).toBe(false);
});

const onSignedUp = vi.fn<() => void>();
const newcomer = { password: 'Welcome-1', userName: 'new.one', fullName: 'New One', recaptchaToken: '1' };
const signUp = () => actions.signUp({ ...newcomer, email: 'new.one@example.com' }, onError, onSignedUp);
const signUpInvited = () => {
  const { code, email } = [...backend.state.invitations.values()].find((invitation) => invitation.email)!;
  const invited = { ...newcomer, email: email!, referralCode: code, type: 'EMAIL' };
  return actions.signUp(invited, onError, onSignedUp);
};

test.each([
  ['sign-in', 'POST /v1/auth/public/login', () => signIn('lan@example.com')],
  ['refused sign-in', 'POST /v1/auth/public/login', () => signIn('bao@example.com')],
  ['sign-up', 'POST /v1/auth/public/signup', signUp],
  ['invited sign-up', 'POST /v1/auth/public/signup', signUpInvited],
])('a %s whose panel was left changes nothing', async (_, route, enter) => {
  const annIsIn = Promise.withResolvers<void>();
  backend.faults.once(route, { until: annIsIn.promise });
  const entering = enter();
  leavePanel();
  annIsIn.resolve();
  await entering;
  expect(session()).toMatchObject({
    authUser: undefined,
    signIn: { loading: false },
    signUp: { loading: false },
  });
  expect(useLoginWithOtp.getState().session).toBe('');
  expect(onSignedUp).not.toHaveBeenCalled();
});

test.each<[string, Fault, number, unknown]>([
  ['accepted', {}, 0, undefined],
  ['refused', { status: 500 }, 1, expect.any(Object)],
  ['unanswered', { drop: true }, 0, expect.any(Object)],
])('a sign-out that is %s ends the session on this device', async (_, fault, toasts, shared) => {
  const lockWallet = vi.spyOn(sessionPorts, 'lockWallet');
  const showToast = vi.spyOn(useModalStore.getState().actions, 'showToast');
  await signIn('ann@example.com');
  await makePushTokenRequest('push');
  useModalStore.getState().actions.showModal({ isOpen: true });
  const before = backend.requests('/logout').length;
  backend.faults.set('POST /v1/auth/public/logout', fault);
  await Promise.all([actions.signOut(), actions.signOut()]);
  expect(backend.requests('/logout')).toHaveLength(before + 1);
  await vi.waitFor(() => expect(backend.state.deviceTokens.size).toBe(0)); // nobody waits for that
  expect(lockWallet).toHaveBeenCalledOnce();
  expect(showToast).toHaveBeenCalledTimes(toasts);
  expect(session()).toMatchObject({ authUser: undefined, signingOut: false });
  expect(useModalStore.getState()).toMatchObject({ modal: undefined, loadingModal: false });
  expect(useCommonController.getState().myProfile).toEqual({});
  expect(await sharedSession()).toEqual(shared);
});

test.each([false, true])(
  'a sign-out waits for no answer about pushes (next member: %s)',
  async (isNextHere) => {
    const { deviceTokens } = backend.state;
    const removals = () => backend.requests('/device-tokens/').length;
    await signIn('ann@example.com');
    await makePushTokenRequest('push');
    const before = removals();
    const answer = Promise.withResolvers<void>();
    backend.faults.once('DELETE /v3/notification/device-tokens/:id', { until: answer.promise, status: 500 });
    const start = Date.now();
    await actions.signOut();
    expect(Date.now() - start).toBeLessThan(5000); // as long as the request itself would wait
    expect(deviceTokens.size).toBe(1);
    if (isNextHere) await signIn('lan@example.com');
    const registered = isNextHere && makePushTokenRequest('next');
    answer.resolve();
    await registered;
    await vi.waitFor(() => expect(removals() - before).toBe(isNextHere ? 1 : 2));
    expect([...deviceTokens.values()].map(({ token }) => token)).toEqual(isNextHere ? ['next'] : []);
  },
);

test('a late end of the last member’s pushes leaves the next one theirs', async () => {
  const answer = Promise.withResolvers<void>();
  backend.faults.set('DELETE /v3/notification/device-tokens/:id', { until: answer.promise });
  const removed = makeRemovePushTokenRequest();
  await signIn('lan@example.com');
  const registered = makePushTokenRequest('next');
  setTimeout(answer.resolve, 100); // longer than a registration takes
  await Promise.all([removed, registered]);
  expect([...backend.state.deviceTokens.values()]).toMatchObject([{ token: 'next' }]);
});

test('what went wrong in a session is not told to the next one', async () => {
  await signIn('ann@example.com');
  showToastError({ code: 'internal', meta: { message: 'Not now' } });
  await actions.signOut();
  expect(useModalStore.getState().toast).toBeUndefined();
});

test('whoever asks for new tokens at the same time gets the same ones, and none come after sign-out', async () => {
  await signIn('ann@example.com');
  const [one, other] = await Promise.all([actions.refreshToken(), actions.refreshToken()]);
  expect(one).toEqual(other);
  expect(backend.requests('/refresh-session')).toHaveLength(1);
  expect(one?.refreshToken).not.toBe(session().authUser?.session.refreshToken);
  await actions.signOut();
  actions.setRefreshedToken({ newToken: 'a', idToken: 'i', refreshToken: 'r', exp: 1 });
  expect(session().authUser).toBeUndefined();
  expect(await actions.refreshToken()).toBeUndefined();
});

test('a switch of profiles that fails closes its page, says why and keeps the profile', async () => {
  await signIn('grace@example.com');
  const before = session().authUser;
  const { data: profiles } = await userApi.getProfiles();
  const [onSuccess, doAfterSwitch] = [vi.fn<() => void>(), vi.fn<() => void>()];
  const profileId = profiles.find(({ primaryId }) => primaryId)!.id;
  backend.faults.once('POST /v1/auth/profiles/switch', { status: 400, message: 'Not now' });
  useModalStore.getState().actions.showModal({ isOpen: true });
  await actions.switchProfile({ profileId, onSuccess, doAfterSwitch });
  expect(useModalStore.getState()).toMatchObject({ modal: undefined, toast: { content: 'Not now' } });
  expect([session().authUser, onSuccess.mock.calls.length]).toEqual([before, 0]);
  await actions.switchProfile({ profileId, onSuccess, doAfterSwitch });
  expect(session().authUser).toMatchObject({ userId: profileId, primaryId: before?.userId });
  expect(onSuccess).toHaveBeenCalledOnce();
});

test('a second press while the profile is switched changes nothing', async () => {
  await signIn('grace@example.com');
  const { data: profiles } = await userApi.getProfiles();
  const profileId = profiles.find(({ primaryId }) => primaryId)!.id;
  const onSuccess = vi.fn<() => void>();
  useModalStore.getState().actions.clearToast();
  await Promise.all([1, 2].map(() => actions.switchProfile({ profileId, onSuccess })));
  expect(session().authUser?.userId).toBe(profileId);
  expect(useModalStore.getState().toast?.content).toBe('menu:switch_profile:text_switched_to');
  expect(onSuccess).toHaveBeenCalledOnce();
});

test('an account can be kept when its page has been open for longer than its first tokens hold', async () => {
  await signIn('daniel@example.com');
  const payload = payloadOf(session().deletionAccountInfo.authData as AuthTokenRecord);
  backend.state.idTokensFrom = Date.now() + 1;
  const { cancelAccountDeletion } = useAccountDeletionStore.getState().actions;
  await cancelAccountDeletion(payload);
  expect(session().authUser?.username).toBe('daniel.reid');
});
