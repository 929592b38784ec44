import { afterEach, beforeEach, expect, test } from 'vitest';

import { standIn } from '../../../../test/standIns';
import { buildSettings } from '../../../config/env';
import { useModalStore } from '../../../store/modalStore';
import {
  getGroupNavigateToSharedStorage,
  saveGroupNavigateToSharedStorage,
  saveGroupUserToSharedStorage,
} from '../../../store/session/sharedStorage';
import { checkShowSwitchAccountModal } from './checkShowSwitchAccountModal';
import '../../../platform/chatApp';

interface ChatApp {
  install: (user: object, session: object) => Promise<void>;
  remove: () => Promise<void>;
}
const chatApp = () => standIn<ChatApp>('chatApp');
const { actions } = useModalStore.getState();

beforeEach(async () => {
  buildSettings.QAV_MYSTERY = 'secret';
  await chatApp().install({ username: 'ann' }, { accessToken: 'a', idToken: 'i', refreshToken: 'r' });
});
afterEach(async () => {
  actions.hideModal();
  await chatApp().remove();
  delete buildSettings.QAV_MYSTERY;
});

test.each([
  ['offers another member once', true, 'bao', true, false],
  ['offers a member when nobody is signed in here', true, undefined, true, false],
  ['leaves the wish standing while both apps have the same member', true, 'ann', false, true],
  ['offers nothing unasked', false, 'bao', false, false],
])('%s', async (_, showSwitchAccountSheet, username, isOffered, isLeft) => {
  await saveGroupUserToSharedStorage(username ? { username } : undefined);
  await saveGroupNavigateToSharedStorage({ redirectUrl: '/posts/1', showSwitchAccountSheet });
  await checkShowSwitchAccountModal();
  const { modal } = useModalStore.getState();
  expect([modal?.isOpen ?? false, modal?.closeOutSide]).toEqual([isOffered, isOffered ? false : undefined]);
  expect(await getGroupNavigateToSharedStorage()).toEqual({
    redirectUrl: '/posts/1',
    showSwitchAccountSheet: isLeft,
  });
  actions.hideModal();
  await checkShowSwitchAccountModal();
  expect(useModalStore.getState().modal).toBeUndefined();
});
