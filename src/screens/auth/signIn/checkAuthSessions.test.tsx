import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { standIn } from '../../../../test/standIns';
import { buildSettings } from '../../../config/env';
import { useAppStore } from '../../../store/appStore';
import { useModalStore } from '../../../store/modalStore';
import { useAuthController } from '../../../store/session/authController';
import {
  getGroupNavigateToSharedStorage,
  saveGroupNavigateToSharedStorage,
} from '../../../store/session/sharedStorage';
import { checkAuthSessions } from './checkAuthSessions';

interface ChatApp {
  install: (user: object, session: object) => Promise<void>;
  remove: () => Promise<void>;
}
const chatApp = () => standIn<ChatApp>('chatApp');

const user = { username: 'ann', fullname: 'Ann' };
const session = { accessToken: 'a', idToken: 'i', refreshToken: 'r', expiration: 1 };
const signIn = vi.fn<() => Promise<boolean>>();
const { actions } = useAuthController.getState();
const original = actions.handleSignInSuccess;

beforeEach(async () => {
  buildSettings.QAV_MYSTERY = 'secret';
  actions.handleSignInSuccess = signIn.mockReset().mockResolvedValue(true);
  await chatApp().install(user, session);
});
afterEach(async () => {
  delete buildSettings.QAV_MYSTERY;
  actions.handleSignInSuccess = original;
  useModalStore.getState().actions.hideModal();
  useAppStore.getState().reset();
  await chatApp().remove();
});

const isOffered = () => useModalStore.getState().modal?.isOpen === true;

test.each([
  ['https://group.talvimo.test/posts/1', true],
  ['talvimo://posts/1', true],
  ['https://group.talvimo.test.evil.example/posts/1', false],
  ['javascript:alert(1)', false],
])('signs in with the chat app’s session when asked to, and keeps %s: %s', async (redirectUrl, isKept) => {
  await saveGroupNavigateToSharedStorage({ redirectUrl, autoLoginShareSession: true });
  await checkAuthSessions();
  const { expiration: _, ...tokens } = session;
  expect(signIn).toHaveBeenCalledExactlyOnceWith(
    expect.objectContaining({ payload: { ...tokens, username: 'ann' }, shouldCreateNewToken: true }),
  );
  expect(useAppStore.getState().redirectUrl).toBe(isKept ? redirectUrl : '');
  expect((await getGroupNavigateToSharedStorage())?.autoLoginShareSession).toBe(false);
  expect(isOffered()).toBe(false);
});

test('offers the chat app’s member when nothing was asked', async () => {
  await saveGroupNavigateToSharedStorage({});
  await checkAuthSessions();
  expect(signIn).not.toHaveBeenCalled();
  expect(isOffered()).toBe(true);
});

test.each([
  ['no username', {}, session],
  ['an empty token', user, { ...session, idToken: '' }],
  ['a token that is no text', user, { ...session, refreshToken: 1 }],
])('does nothing with %s', async (_, who, tokens) => {
  await saveGroupNavigateToSharedStorage({ autoLoginShareSession: true });
  await chatApp().install(who, tokens);
  await checkAuthSessions();
  expect(signIn).not.toHaveBeenCalled();
  expect(isOffered()).toBe(false);
});
