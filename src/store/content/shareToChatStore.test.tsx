import { expect, test, vi } from 'vitest';

import { startBackend } from '../../../test/backend';
import { signInAs } from '../../../test/member';
import { useModalStore } from '../modalStore';
import { useShareContentToQAVChat } from './shareToChatStore';

test.each([true, false])('a chat that refuses a content is told (in its sheet: %s)', async (isOpen) => {
  const backend = await startBackend();
  const userId = await signInAs();
  const { id: contentId, groupIds } = [...backend.state.contents.values()].find(
    (one) => one.actorId === userId && one.type === 'POST' && one.status === 'PUBLISHED',
  )!;
  const { actions, reset } = useShareContentToQAVChat.getState();
  await actions.getGroupsPermitShareContentToQAVChat(contentId);
  const [groupId = ''] = groupIds;
  let answer = () => {};
  backend.faults.once('POST /v1/content/contents/:id/chats', {
    status: 400,
    code: 'content.group_not_allow_send_to_chat',
    message: 'Nobody may write there.',
    until: new Promise<void>((resolve) => (answer = resolve)),
  });
  const sharing = actions.shareContentToQAVChat({ contentId, groupIds: [groupId] });
  await vi.waitFor(() => expect(backend.faults.list()).toEqual({}));
  if (!isOpen) reset();
  answer();
  expect(await sharing).toBe(!isOpen);
  expect(useModalStore.getState().toast?.content).toBe(isOpen ? undefined : 'Nobody may write there.');
  await backend.stop();
});
