import { fireEvent, render, screen } from '@testing-library/react';
import { afterAll, beforeAll, expect, test } from 'vitest';

import { startBackend } from '../../../test/backend';
import { signInAs } from '../../../test/member';
import { useNotificationStore } from '../../store/notificationStore';
import { NotificationItem } from './NotificationItem';

let backend: Awaited<ReturnType<typeof startBackend>>;
let memberId = '';
beforeAll(async () => {
  backend = await startBackend();
  memberId = await signInAs('olga@example.com');
  await useNotificationStore.getState().actions.getTabData({ keyValue: 'tabAll' });
});
afterAll(() => backend.stop());

test.each([
  ['group_invitation_created', 'Accept', 'Invitation accepted', true],
  ['group_set_invitation_created', 'Decline', 'Invitation declined', false],
])('%s is answered from its row: %s', async (type, answer, note, isMember) => {
  const { notificationList } = useNotificationStore.getState();
  const { id, latestActivity } = Object.values(notificationList).find(
    (one) => one.notificationType === type,
  )!;
  render(<NotificationItem id={id} onPress={() => {}} onPressOption={() => {}} />);
  fireEvent.click(screen.getByText(answer));
  expect(await screen.findByText(note)).toBeTruthy();
  expect(screen.queryByText(answer)).toBeNull();
  const group = backend.state.groups.get(latestActivity!.po![0]!.id!)!;
  expect(group.members.has(memberId)).toBe(isMember);
});
