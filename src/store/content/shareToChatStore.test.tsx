import { expect, test, vi } from 'vitest';

import { startBackend } from '../../../test/backend';
import { signInAs } from '../../../test/member';
import { useModalStore } from '../modalStore';
import { useShareContentToQAVChat } from './shareToChatStore';

const text = 'Nobody may write there.';
const refusal = { status: 400, code: 'content.group_not_allow_send_to_chat', message: text } as const;

test.each([
  ['beside the groups that it names', { isOpen: true, fault: {}, toast: undefined }],
  ['in a toast when it names none', { isOpen: true, fault: refusal, toast: text }],
  ['in a toast when the sheet is closed', { isOpen: false, fault: refusal, toast: text }],
])('a chat that refuses a content is told %s', async (_, { isOpen, fault, toast }) => {
  const backend = await startBackend();
  const userId = await signInAs();
  const { id: contentId, groupIds } = [...backend.state.contents.values()].find(
    (one) => one.actorId === userId && one.type === 'POST' && one.status === 'PUBLISHED',
  )!;
  const { actions, reset } = useShareContentToQAVChat.getState();
  await actions.getGroupsPermitShareContentToQAVChat(contentId);
  const [groupId = ''] = groupIds;
  backend.state.groups.get(groupId)!.isChatClosed = true;
  let answer = () => {};
  const until = new Promise<void>((resolve) => (answer = resolve));
  backend.faults.once('POST /v1/content/contents/:id/chats', { ...fault, until });
  const sharing = actions.shareContentToQAVChat({ contentId, groupIds: [groupId] });
  await vi.waitFor(() => expect(backend.faults.list()).toEqual({}));
  if (!isOpen) reset();
  answer();
  expect(await sharing).toBe(!isOpen);
  expect(useModalStore.getState().toast?.content).toBe(toast);
  const marked = useShareContentToQAVChat.getState().groupsCanShare.filter(({ error }) => error);
  expect(marked).toHaveLength(toast ? 0 : 1);
  useModalStore.getState().actions.clearToast();
  await backend.stop();
});
