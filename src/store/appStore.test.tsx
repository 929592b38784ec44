import { beforeEach, expect, test, vi } from 'vitest';

import { endMemberSession } from '../api/memberSession';
import { userApi } from '../api/userApi';
import { i18n } from '../locales/i18n';
import { appStorage } from './appStorage';
import { useAppStore } from './appStore';
import { latestRequest } from './latestRequest';
import { useModalStore } from './modalStore';

const { actions } = useAppStore.getState();
const languages = () => [i18n.language, useAppStore.getState().appLanguage, appStorage.getData('language')];
const answer = (language?: string) => ({ code: 'api.ok', data: { language } as never });
const read = () => vi.spyOn(userApi, 'getPersonalPrivacySettings');

beforeEach(() => actions.initDefaultLanguage());

test('texts, requests and the next start speak the member’s language', async () => {
  read().mockResolvedValueOnce(answer('vi'));
  await actions.refetchUserLanguage();
  expect(languages()).toEqual(['vi', 'vi', 'vi']);
  read().mockRejectedValueOnce({ code: 'api.forbidden', status: 403 }).mockRejectedValueOnce({ status: 403 });
  await actions.refetchUserLanguage();
  expect(languages()).toEqual(['vi', 'vi', 'vi']);
  read().mockResolvedValueOnce(answer());
  await actions.refetchUserLanguage();
  expect(languages()).toEqual(['en', 'en', 'en']);
});

test('whoever waits for texts gets them in the language that the member turned to meanwhile', async () => {
  const answers: (() => void)[] = [];
  let taken = '';
  const loaded = latestRequest().send({
    ask: () => {
      const { appLanguage } = useAppStore.getState();
      return new Promise<string>((resolve) => answers.push(() => resolve(appLanguage)));
    },
    take: (text) => (taken = text),
    fail: () => {},
    hasTexts: true,
  });
  read().mockResolvedValueOnce(answer('vi'));
  await actions.refetchUserLanguage();
  for (const reply of answers) reply();
  await loaded;
  expect(taken).toBe('vi');
});

test('settings that got no answer are asked for again, and so are the texts of the services', async () => {
  const reasons = latestRequest();
  const texts: (string | undefined)[] = [];
  await reasons.send({
    ask: () => Promise.resolve(useAppStore.getState().appLanguage),
    take: (text) => texts.push(text),
    fail: () => {},
    hasTexts: true,
  });
  read().mockRejectedValueOnce({ code: 0 }).mockResolvedValueOnce(answer('vi'));
  await actions.refetchUserLanguage();
  await vi.waitFor(() => expect(texts).toEqual(['en', 'vi']));
  expect(languages()).toEqual(['vi', 'vi', 'vi']);
});

test.each([
  ['after the sign-out', () => Promise.resolve(endMemberSession())],
  ['while somebody signs out', () => actions.initDefaultLanguage()],
])('an answer that comes %s changes nothing', async (_, leave) => {
  let reply = (_answer: ReturnType<typeof answer>) => {};
  read().mockReturnValueOnce(new Promise((resolve) => (reply = resolve)));
  const refetched = actions.refetchUserLanguage();
  await leave();
  reply(answer('vi'));
  await refetched;
  expect(languages()).toEqual(['en', 'en', 'en']);
});

test('a reading that was asked for beside a choice doesn’t undo it', async () => {
  let saved = () => {};
  vi.spyOn(userApi, 'editPersonalInfoSettings').mockReturnValueOnce(
    new Promise((resolve) => (saved = () => resolve(answer()))),
  );
  const chosen = actions.updateUserLanguage('vi', 'languages:title_vi');
  read().mockResolvedValueOnce(answer('en'));
  await actions.refetchUserLanguage();
  let reply = (_: ReturnType<typeof answer>) => {};
  read().mockReturnValueOnce(new Promise((resolve) => (reply = resolve)));
  const late = actions.refetchUserLanguage();
  saved();
  await chosen;
  reply(answer('en'));
  await late;
  expect(languages()).toEqual(['vi', 'vi', 'vi']);
});

test('of two changes at once the later one holds for texts and requests', async () => {
  const save = vi.spyOn(userApi, 'editPersonalInfoSettings');
  let saved = () => {};
  save.mockReturnValueOnce(new Promise((resolve) => (saved = () => resolve(answer()))));
  const first = actions.updateUserLanguage('vi', 'languages:title_vi');
  save.mockResolvedValueOnce(answer());
  await actions.updateUserLanguage('en', 'languages:title_en');
  saved();
  await first;
  expect(languages()).toEqual(['en', 'en', 'en']);
});

test.each([
  ['refuses', { status: 400, code: 'x', meta: { message: 'Not now' } }, 'Not now'],
  ['does not answer', { code: 0, meta: { message: 'Something went wrong' } }, 'common:text_save_fail'],
])('a choice that the service %s is told, and taken back', async (_, failure, message) => {
  vi.spyOn(userApi, 'editPersonalInfoSettings').mockRejectedValue(failure);
  read().mockResolvedValue(answer('en'));
  await actions.updateUserLanguage('vi', 'languages:title_vi');
  expect(useModalStore.getState().toast?.content).toBe(message);
  expect(languages()).toEqual(['en', 'en', 'en']);
});

test('a choice holds when the service has it, and only its answer was lost', async () => {
  vi.spyOn(userApi, 'editPersonalInfoSettings').mockRejectedValueOnce({ code: 0 });
  read().mockResolvedValue(answer('vi'));
  await actions.updateUserLanguage('vi', 'languages:title_vi');
  await vi.waitFor(() => expect(languages()).toEqual(['vi', 'vi', 'vi']));
});
