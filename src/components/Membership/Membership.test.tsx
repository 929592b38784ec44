import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';

import { startBackend } from '../../../test/backend';
import { groupsApi } from '../../api/groupsApi';
import { apiPorts } from '../../api/ports';
import { changeTexts } from '../../locales/i18n';
import { useMemberQuestionsStore } from '../../store/groups/memberQuestionsStore';
import { useModalStore } from '../../store/modalStore';
import { currentSession, useAuthController } from '../../store/session/authController';
import { MemberQuestionsModal } from './MemberQuestionsModal';
import { TermsView } from './TermsView';

let backend: Awaited<ReturnType<typeof startBackend>>;
const findGroup = () => {
  const { userId = '' } = currentSession() ?? {};
  return [...backend.state.groups.values()].find(({ members, privacy }) => {
    return privacy === 'OPEN' && !members.has(userId);
  })!;
};
const initialMetrics = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};

beforeAll(async () => {
  await changeTexts('en');
  backend = await startBackend();
  for (const { settings } of backend.state.groups.values()) settings.isJoinApproval = false;
  apiPorts.session = currentSession;
  const form = { email: 'ann@example.com', password: 'Welcome-1', referral: {} };
  await useAuthController.getState().actions.signIn(form, () => {});
});
beforeEach(() => useModalStore.getState().reset());
afterAll(() => backend.stop());

const button = (name: string) => screen.findByRole('button', { name });
const isDisabled = async (name: string) => (await button(name)).getAttribute('aria-disabled') === 'true';

/** Opens the way into a group with one required question, and with these terms. */
async function ask(terms?: string) {
  const group = findGroup();
  Object.assign(group.settings, {
    isActiveMembershipQuestions: true,
    isActiveGroupTerms: terms !== undefined,
  });
  group.terms = terms || undefined;
  group.questions = [
    { id: 'why', question: 'Why?', isRequired: true },
    { id: 'what', question: 'What?', isRequired: false },
  ];
  render(
    <SafeAreaProvider initialMetrics={initialMetrics}>
      <MemberQuestionsModal />
      <TermsView />
    </SafeAreaProvider>,
  );
  const { setMembershipQuestionsInfo } = useMemberQuestionsStore.getState().actions;
  act(() =>
    setMembershipQuestionsInfo({
      type: 'group',
      groupId: group.id,
      rootGroupId: group.id,
      name: group.name,
      isActive: true,
      isActiveGroupTerms: terms !== undefined,
    }),
  );
  const field = await screen.findByLabelText('Why?');
  return { group, answer: (text: string) => fireEvent.change(field, { target: { value: text } }) };
}
const joined = (group: ReturnType<typeof findGroup>) => group.members.has(currentSession()?.userId ?? '');

test('joins with the answers once the required ones are there, and forgets them', async () => {
  const { group, answer } = await ask();
  expect(await isDisabled('Submit')).toBe(true);
  answer(' ');
  fireEvent.click(await button('Submit'));
  await waitFor(() => expect(joined(group)).toBe(true));
  const forgotten = { isOpen: false, answers: {}, groupId: '' };
  await waitFor(() => expect(useMemberQuestionsStore.getState()).toMatchObject(forgotten));
});

test('a join without an answer loses nothing that was typed', async () => {
  const { group, answer } = await ask();
  answer('A long story');
  backend.faults.once('POST /v1/group/groups/:id/join', { drop: true });
  fireEvent.click(await button('Submit'));
  await waitFor(() => expect(useModalStore.getState().toast).toBeTruthy());
  expect(useMemberQuestionsStore.getState().answers.why?.answer).toBe('A long story');
  fireEvent.click(await button('Submit'));
  await waitFor(() => expect(useMemberQuestionsStore.getState().isOpen).toBe(false));
  expect(joined(group)).toBe(true);
});

test('terms follow the questions, which keep their answers below', async () => {
  const { group, answer } = await ask('Be kind.');
  answer('Because');
  fireEvent.click(await button('Next'));
  await screen.findByText('Be kind.');
  expect(joined(group)).toBe(false);
  expect(await isDisabled('I agree')).toBe(true); // nothing has a height here, so nothing is read
  fireEvent.keyDown(window, { key: 'Escape' });
  await waitFor(() => expect(screen.queryByText('Be kind.')).toBeNull());
  expect(useMemberQuestionsStore.getState().answers.why?.answer).toBe('Because');
});

test('empty terms need no reading', async () => {
  vi.spyOn(groupsApi, 'getGroupTerms').mockResolvedValue({ code: 'api.ok', data: { content: '' } });
  const { group, answer } = await ask('');
  answer('Because');
  fireEvent.click(await button('Next'));
  fireEvent.click(await button('I agree'));
  await waitFor(() => expect(joined(group)).toBe(true));
  await waitFor(() => expect(useMemberQuestionsStore.getState().isOpen).toBe(false));
});

test('terms that are announced but missing end with an alert, and send nothing', async () => {
  const { group, answer } = await ask('');
  answer('Because');
  fireEvent.click(await button('Next'));
  await waitFor(() => expect(useModalStore.getState().alert.visible).toBe(true), { timeout: 3000 });
  expect(joined(group)).toBe(false);
});

test('questions that are opened again keep what is typed when the first answer comes', async () => {
  const { id } = findGroup();
  const [question] = [{ id: 'why', question: 'Why?' }];
  let answer = () => {};
  const late = new Promise<void>((resolve) => (answer = resolve)).then(() => ({
    code: 'api.ok',
    data: [question],
  }));
  vi.spyOn(groupsApi, 'getMembershipQuestions')
    .mockReturnValueOnce(late)
    .mockResolvedValueOnce({ code: 'api.ok', data: [question] });
  const { setMembershipQuestionsInfo, getQuestions, setIsOpen, setAnswer } =
    useMemberQuestionsStore.getState().actions;
  const target = { type: 'group', groupId: id, rootGroupId: id } as const;
  setMembershipQuestionsInfo({ ...target, isActive: true, isActiveGroupTerms: false });
  const first = getQuestions(id, () => {});
  setIsOpen(false);
  await getQuestions(id, () => {});
  setAnswer('why', 'Because');
  answer();
  await first;
  expect(useMemberQuestionsStore.getState().answers.why?.answer).toBe('Because');
});

test('questions that bring no answer from the service close with a word', async () => {
  const unanswered = { code: 0, data: null };
  vi.spyOn(groupsApi, 'getMembershipQuestions').mockRejectedValueOnce(unanswered);
  const { setMembershipQuestionsInfo, getQuestions } = useMemberQuestionsStore.getState().actions;
  setMembershipQuestionsInfo({
    type: 'group',
    groupId: 'g',
    rootGroupId: 'g',
    isActive: true,
    isActiveGroupTerms: false,
  });
  await getQuestions('g', () => {});
  expect(useMemberQuestionsStore.getState().isOpen).toBe(false);
  expect(useModalStore.getState().toast?.content).toBeTruthy();
});
