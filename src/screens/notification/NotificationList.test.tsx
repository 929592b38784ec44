import { render } from '@testing-library/react';
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';

import { startBackend } from '../../../test/backend';
import { signInAs } from '../../../test/member';
import { useNotificationStore } from '../../store/notificationStore';
import { NotificationList } from './NotificationList';

let backend: Awaited<ReturnType<typeof startBackend>>;
const { actions } = useNotificationStore.getState();
const mentions = () => useNotificationStore.getState().tabMention.data;

beforeAll(async () => {
  backend = await startBackend();
  await signInAs('olga@example.com');
});
beforeEach(() => useNotificationStore.getState().reset());
afterAll(() => backend.stop());

test('a tab shows all of its notifications also when one was heard live, and what was missed while offline', async () => {
  actions.attach({ id: 'live', notificationFlag: 'MENTION' });
  render(<NotificationList isActive type="MENTION" keyValue="tabMention" />);
  await vi.waitFor(() => expect(mentions().length).toBeGreaterThan(1));
  const all = mentions();
  useNotificationStore.setState((state) => void state.tabMention.data.shift()); // one that was not heard
  await actions.getTabData(); // as when the connection is back
  await vi.waitFor(() => expect(mentions()).toEqual(all));
});
