import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';

import type { Content } from '../../../backend/world/contents.ts';
import type { Member } from '../../../backend/world/people.ts';
import { startBackend } from '../../../test/backend';
import { signedInAs } from '../../../test/client';
import { signInAs } from '../../../test/member';
import { useCommentsStore } from '../../store/content/commentsStore';
import { usePostsStore } from '../../store/content/postsStore';
import { useModalStore } from '../../store/modalStore';
import { timeOut } from '../../utils/timeOut';
import { DonationContentHistory } from '../Content/DonationContentHistory';
import { EditDonation } from '../Content/EditDonation';
import { ContentSettingsModal } from './ContentSettingsModal';

let backend: Awaited<ReturnType<typeof startBackend>>;
let post: Content;
let ann: Member;
const setting = () => usePostsStore.getState().posts[post.id]?.setting;

beforeAll(async () => {
  backend = await startBackend();
  ann = backend.state.members.get(await signInAs())!;
  post = [...backend.state.contents.values()].find(
    ({ actorId, type, status }) => actorId === ann.id && type === 'POST' && status === 'PUBLISHED',
  )!;
  Object.assign(post, { importantUntil: undefined, canComment: true, isDonationEnabled: false });
});
beforeEach(() => useModalStore.getState().reset());
afterAll(() => backend.stop());

test('a group that refuses is named, and what was chosen stays to be saved', async () => {
  const left = [...backend.state.groups.values()].find(({ members }) => !members.has(ann.id))!;
  post.groupIds = [...post.groupIds, left.id];
  const { unmount } = render(<ContentSettingsModal contentId={post.id} contentType="POST" />);
  fireEvent.click(await screen.findByRole('switch', { name: 'People can comment this content' }));
  fireEvent.click(screen.getByText('Save'));
  await waitFor(() => expect(useModalStore.getState().alert.visible).toBe(true));
  render(<>{useModalStore.getState().alert.children}</>);
  expect(screen.getByText(left.name)).toBeTruthy();
  expect(setting()).toMatchObject({ canComment: true });

  post.groupIds = post.groupIds.slice(0, -1);
  fireEvent.click(screen.getByText('Save'));
  await waitFor(() => expect(setting()).toMatchObject({ canComment: false, isImportant: false }));
  unmount();
});

test('only what was touched here is changed, whatever another administrator has set meanwhile', async () => {
  Object.assign(post, { canComment: true, canReact: true });
  await usePostsStore.getState().actions.getPostDetail({ postId: post.id });
  const { unmount } = render(<ContentSettingsModal contentId={post.id} contentType="POST" />);
  fireEvent.click(await screen.findByRole('switch', { name: 'People can react this content' }));
  post.canComment = false;
  await usePostsStore.getState().actions.getPostDetail({ postId: post.id });
  fireEvent.click(screen.getByText('Save'));
  await waitFor(() => expect(post.canReact).toBe(false));
  expect(post.canComment).toBe(false);
  unmount();
});

test('what was said before comments were switched off is back with them', async () => {
  const said = { postId: post.id, content: 'I bring bread.' };
  post.canComment = true;
  await (await signedInAs(backend, 'ann@example.com')).post('/v1/content/comments', said);
  post.canComment = false;
  await usePostsStore.getState().actions.getPostDetail({ postId: post.id });
  const { unmount } = render(<ContentSettingsModal contentId={post.id} contentType="POST" />);
  fireEvent.click(await screen.findByRole('switch', { name: 'People can comment this content' }));
  fireEvent.click(screen.getByText('Save'));
  const comments = () => Object.values(useCommentsStore.getState().comments).map(({ content }) => content);
  await waitFor(() => expect(comments()).toContain(said.content));
  unmount();
});

test('settings that are saved late leave the sheet alone that is open by then', async () => {
  const { showModal } = useModalStore.getState().actions;
  showModal({ isOpen: true });
  const { unmount } = render(<ContentSettingsModal contentId={post.id} contentType="POST" />);
  fireEvent.click(await screen.findByRole('switch', { name: 'People can react this content' }));
  backend.faults.once('PUT /v1/content/contents/:id/setting', { delay: 50 });
  fireEvent.click(screen.getByText('Save'));
  const other = { isOpen: true };
  showModal(other);
  await waitFor(() => expect(useModalStore.getState().toast).toBeDefined());
  await timeOut(20);
  expect(useModalStore.getState().modal).toMatchObject(other);
  unmount();
});

test('donations wait for a wallet, and can be switched on with one', async () => {
  const { unmount } = render(<EditDonation contentId={post.id} />);
  await screen.findByText(/you need to activate your wallet/);
  unmount();
  ann.hasWallet = true;
  await backend.chain.open();
  render(<EditDonation contentId={post.id} />);
  fireEvent.click(await screen.findByRole('switch', { name: 'Enable donation' }));
  await waitFor(() =>
    expect(usePostsStore.getState().posts[post.id]).toMatchObject({ isEnableDonation: true }),
  );
  expect(post.isDonationEnabled).toBe(true);
});

test('gifts that could not be loaded can be asked for again', async () => {
  backend.faults.set('GET /v1/content/contents/:id/donation/history', { status: 500 });
  const { accounts, members, gifts } = backend.state;
  const { to, gift } = gifts.find((one) => !members.get(one.to)!.primaryId)!;
  await signInAs(accounts.get(members.get(to)!.accountId)!.email);
  render(<DonationContentHistory contentId={gift!.objectId} />);
  const retry = await screen.findByText('Try again');
  backend.faults.clear();
  fireEvent.click(retry);
  expect(await screen.findByText('Contributors')).toBeTruthy();
});
