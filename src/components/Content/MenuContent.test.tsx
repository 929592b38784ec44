import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';

import { startBackend } from '../../../test/backend';
import { signInAs } from '../../../test/member';
import type { ContentMenuSettings } from '../../api/contentTypes';
import { editNotificationSettings } from '../../store/content/contentNotifications';
import { useMenuStore } from '../../store/content/menuStore';
import { usePostsStore } from '../../store/content/postsStore';
import { menuBlocks } from './contentMenu';
import { MenuContent } from './MenuContent';
import type { useMenuContent } from './useMenuContent';

let backend: Awaited<ReturnType<typeof startBackend>>;
let [mine, other] = ['', ''];
beforeAll(async () => {
  backend = await startBackend();
  const userId = await signInAs();
  const { groups, contents } = backend.state;
  const read = [...contents.values()].filter(
    (one) =>
      one.type === 'POST' &&
      one.status === 'PUBLISHED' &&
      !one.hiddenIn.length &&
      one.groupIds.every((id) => groups.get(id)!.members.has(userId)),
  );
  mine = read.find(({ actorId }) => actorId === userId)!.id;
  other = read.find(
    ({ actorId, groupIds }) =>
      actorId !== userId && !groupIds.some((id) => groups.get(id)!.admins.has(userId)),
  )!.id;
});
beforeEach(() => useMenuStore.getState().reset());
afterAll(() => backend.stop());

const press = new Proxy({}, { get: () => () => {} }) as ReturnType<typeof useMenuContent>;
const every = new Proxy({}, { get: () => true }) as ContentMenuSettings;
const all = { hasDonations: true, hasSEO: true };

test.each([
  ['nothing is allowed', { type: 'POST', settings: {}, ...all }, 'isSave isEnableNotifications'],
  [
    'it waits for its time',
    { type: 'POST', status: 'WAITING_SCHEDULE', settings: every, ...all },
    'canEdit canEditSetting canEditDonation canCreateSeoContent canEditSeoContent canPinContent canViewSeries canHideContent canDelete',
  ],
  [
    'it is a series, and the platform has switched features off',
    { type: 'SERIES', settings: every, hasDonations: false, hasSEO: false },
    'canEdit canEditSetting isSave canPinContent canViewSeries canCreateQuiz canEditQuiz canDeleteQuiz canHideContent canDelete',
  ],
] as const)('the rows of a content when %s', (_, circumstances, fields) => {
  const rows = menuBlocks(circumstances, press).flatMap((block) => block.rows.map(({ field }) => field));
  expect(rows.join(' ')).toBe(fields);
});

const openMenu = (id: string) => render(<MenuContent data={{ id }} contentType="POST" />);

test('an author may delete, another reader may report', async () => {
  const { unmount } = openMenu(mine);
  expect(await screen.findByText('Delete post')).toBeTruthy();
  expect(screen.queryByText('Report content')).toBeNull();
  unmount();
  openMenu(other);
  expect(await screen.findByText('Report content')).toBeTruthy();
  expect(screen.queryByText('Delete post')).toBeNull();
});

test('a menu that is opened again while it still leaves knows what has changed since', async () => {
  const opened = () => <MenuContent opening={{}} data={{ id: other }} contentType="POST" />;
  const { rerender } = render(opened());
  fireEvent.click(await screen.findByText('Save post'));
  expect(await screen.findByText('Unsave post')).toBeTruthy();
  backend.state.saved.clear(); // as on another device
  rerender(opened());
  expect(await screen.findByText('Save post')).toBeTruthy();
});

test('a menu that could not be loaded can be asked for again', async () => {
  backend.faults.once('GET /v1/content/contents/:id/menu-settings', { status: 500 });
  openMenu(other);
  fireEvent.click(await screen.findByText('Try again'));
  expect(await screen.findByText('Save post')).toBeTruthy();
});

test('saving shows in the menu at once, whatever an answer from before says', async () => {
  await useMenuStore.getState().actions.getMenuContent(other);
  backend.faults.once('GET /v1/content/contents/:id/menu-settings', { delay: 300 });
  openMenu(other);
  fireEvent.click(await screen.findByText('Save post'));
  expect(await screen.findByText('Unsave post')).toBeTruthy();
  await new Promise((resolve) => setTimeout(resolve, 400));
  expect(screen.getByText('Unsave post')).toBeTruthy();
});

test('notifications switched off before the menu was ever opened leave it whole', async () => {
  await editNotificationSettings(other, false, 'post');
  openMenu(other);
  expect(await screen.findByText('Turn on notification about this post')).toBeTruthy();
  expect(screen.getByText('Report content')).toBeTruthy();
});

test('a report hides the post', async () => {
  await usePostsStore.getState().actions.getPostDetail({ postId: other });
  const { ReportContent } = await import('./ReportContent');
  render(<ReportContent targetId={other} targetType="POST" />);
  fireEvent.click(screen.getByText('Spam'));
  fireEvent.click(screen.getByText('Submit'));
  await waitFor(() => expect(usePostsStore.getState().posts[other]).toMatchObject({ reported: true }));
});
