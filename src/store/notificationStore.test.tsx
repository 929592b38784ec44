import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';

import { startBackend } from '../../test/backend';
import { apiPorts } from '../api/ports';
import { useAppStore } from './appStore';
import { useNotificationStore } from './notificationStore';
import { currentSession, useAuthController } from './session/authController';

let backend: Awaited<ReturnType<typeof startBackend>>;
const state = () => useNotificationStore.getState();
const { actions } = state();

beforeAll(async () => {
  backend = await startBackend();
  apiPorts.session = currentSession;
  const form = { email: 'ann@example.com', password: 'Welcome-1', referral: {} };
  await useAuthController.getState().actions.signIn(form, () => {});
});
beforeEach(async () => {
  state().reset();
  backend.faults.clear();
  await actions.getTabData();
});
afterAll(() => backend.stop());

test('what the socket tells changes tabs and counter', () => {
  const unseen = state().unseenNumber;
  const [known] = state().tabAll.data;
  const fresh = { id: 'new', notificationFlag: 'MENTION' };
  actions.attach(fresh);
  actions.attach(fresh); // as after a first page that held it already
  expect(state().tabAll.data.slice(0, 2)).toEqual(['new', known]);
  expect([state().tabUnread.data, state().tabMention.data, state().tabImportant.data]).toEqual([
    ['new'],
    ['new'],
    [],
  ]);
  expect(state().unseenNumber).toBe(unseen + 1);
  actions.update({ ...fresh, isSeen: true });
  actions.update({ ...fresh, isSeen: false });
  expect(state().unseenNumber).toBe(unseen + 2);
  for (let time = 0; time < unseen + 3; time++) actions.detach(fresh);
  expect([state().tabAll.data[0], state().unseenNumber]).toEqual([known, 0]);
});

test('reads on page by page, and renewing the list keeps the place in it', async () => {
  const first = state().tabAll.data;
  await actions.loadMore();
  const both = state().tabAll.data;
  expect(both.length).toBeGreaterThan(first.length);
  expect(new Set(both).size).toBe(both.length);
  const renewing = actions.getTabData();
  expect(state().tabAll.loading).toBe(false);
  await renewing;
  expect(state().tabAll.data).toEqual(both);
  await actions.getTabData({ keyValue: 'tabAll', isRefresh: true });
  expect(state().tabAll.data).toEqual(first);
});

test('a list of which only the newest is known says so when the rest doesn’t come', async () => {
  actions.attach({ id: 'new', notificationFlag: 'MENTION' });
  backend.faults.turnOn('failing');
  await actions.getTabData({ keyValue: 'tabMention', flag: 'MENTION' });
  expect(state().tabMention).toMatchObject({ data: ['new'], hasFailed: true });
});

test('in another language the lists begin anew, and nothing of them stays in the old one', async () => {
  const app = useAppStore.getState().actions;
  apiPorts.language = () => useAppStore.getState().appLanguage;
  const first = state().tabAll.data;
  await actions.loadMore();
  await actions.getTabData({ keyValue: 'tabUnread', flag: 'UNREAD' });
  app.setAppLanguage('vi');
  await actions.getTabData(); // as for every new language
  await vi.waitFor(() => {
    const { notificationList, tabAll, tabUnread } = state();
    expect(tabAll.data).toEqual(first);
    const titles = [...tabAll.data, ...tabUnread.data].map((id) => notificationList[id]?.title?.text);
    expect(titles.filter((title) => !title?.includes('đã'))).toEqual([]);
  });
  app.setAppLanguage('en');
});

test('a removed notification stays away, and a refused removal is tried again', async () => {
  const [id = ''] = state().tabAll.data;
  actions.deleteNotificationLocal(id);
  await actions.getTabData({ keyValue: 'tabAll', isRefresh: true });
  expect(state().notificationList[id]?.deleted).toBe(true);
  backend.faults.turnOn('failing');
  actions.deleteAllWaitingNotification();
  expect(state().waitingForDelete).toEqual([]);
  await vi.waitFor(() => expect(state().waitingForDelete).toEqual([id]));
  backend.faults.clear();
  await actions.deleteNotification(id);
  await actions.getTabData({ keyValue: 'tabAll', isRefresh: true });
  expect(state().tabAll.data).not.toContain(id);
  expect(state().waitingForDelete).toEqual([]);
});

test('a removed one stays hidden when it changes, and stays when it has come back with something new', async () => {
  const [id = ''] = state().tabAll.data;
  const notification = state().notificationList[id]!;
  actions.deleteNotificationLocal(id);
  actions.update({ ...notification, actorCount: 9 });
  expect(state().notificationList[id]).toMatchObject({ deleted: true, actorCount: 9 });
  backend.faults.turnOn('failing');
  const removal = actions.deleteNotification(id);
  actions.attach(notification);
  await removal;
  expect(state().waitingForDelete).toEqual([]);
});

test('a refused push token is sent again, an accepted one once, and sign-out forgets it', async () => {
  const sent = () => backend.requests('/device-tokens').length;
  backend.faults.turnOn('failing');
  await actions.registerPushToken({ token: 'device' });
  expect(state().pushToken).toBe('');
  backend.faults.clear();
  for (let time = 0; time < 2; time++) await actions.registerPushToken({ token: 'device' });
  expect([state().pushToken, sent()]).toEqual(['device', 2]);
  state().reset();
  expect(state().pushToken).toBe('');
});
