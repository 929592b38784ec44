import type { Backend } from '../backend/server.ts';
import { journey } from './journey.ts';
import { newestPosts, plain } from './readable.ts';
import { signIn } from './signIn.ts';

/** Puts a post of Ann's on top of her feed, into a group that keeps its posts and whose chat takes none. */
function arrange({ state }: Backend) {
  const ann = [...state.members.values()].find(({ username }) => username === 'ann.whitfield')!;
  const strict = [...state.groups.values()].find(
    ({ keepsPosts, isChatClosed }) => keepsPosts && isChatClosed,
  )!;
  const series = [...state.contents.values()].find(
    ({ type, itemIds }) => type === 'SERIES' && itemIds.length,
  )!;
  const [post] = newestPosts({ state } as Backend);
  const reader = post!.actorId;
  const open = [...state.groups.values()].find(
    ({ id, privacy, members }) => id !== strict.id && privacy === 'OPEN' && members.has(ann.id),
  )!;
  const near = [strict.id, open.id, ...series.groupIds].map((id) => state.groups.get(id)!.communityId);
  const closed = [...state.groups.values()].find(
    ({ privacy, communityId }) => privacy === 'CLOSED' && !near.includes(communityId),
  )!;
  for (const { communityId, members } of state.groups.values()) {
    if (communityId === closed.communityId) members.delete(ann.id);
  }
  strict.members.add(ann.id);
  strict.admins.delete(ann.id);
  series.itemIds.push(post!.id);
  Object.assign(post!, plain, {
    text: 'Who is in on Friday?',
    actorId: ann.id,
    groupIds: [strict.id, open.id],
    isDonationEnabled: false,
  });
  return { post: post!, ann, reader, strict, open, closed, series };
}

journey(
  'One post, to its author, an admin, a reader and an outsider',
  async ({ page, backend, url, step }) => {
    const { post, ann, reader, strict, open, closed, series } = arrange(backend);
    const card = page.getByTestId('newsfeed_list.post.item').filter({ hasText: 'Who is in on Friday?' });
    const menu = page.getByTestId('menu_content.content');
    const row = (name: string) => menu.getByRole('button', { name, exact: true });
    const openMenu = async () => {
      await card.getByRole('button', { name: 'Menu' }).click();
      // One that still leaves comes back first.
      await page.locator('[role=dialog][aria-modal=true]').filter({ has: menu }).waitFor();
    };

    await step('the author', async () => {
      await signIn(page, url);
      await openMenu();
      await row('Edit post').waitFor();
    });
    await step('its series', async () => {
      await row('View content info').click();
      await row('View series').click();
      await page.getByText(series.title!).last().waitFor();
    });
    await step('its settings', async () => {
      await page.getByRole('dialog', { name: 'View series' }).getByRole('button', { name: 'Close' }).click();
      await openMenu();
      await row('Edit settings').click();
      await page.getByRole('switch', { name: 'Mark this post as Important' }).click();
      await page.getByRole('button', { name: 'Custom' }).click();
      await page.getByText(/will be set as important until/).waitFor();
    });
    await step('saved', async () => {
      await page.getByRole('button', { name: 'Save', exact: true }).click();
      await page.getByText('The settings are saved.').waitFor();
    });
    await step('no wallet, no donations', async () => {
      await openMenu();
      await row('Enable donation').click();
      await page.getByText(/you need to activate your wallet/).waitFor();
      await page.keyboard.press('Escape');
    });
    await step('share', async () => {
      await card.getByRole('button', { name: 'Share' }).click();
      await page.getByRole('button', { name: 'QAV Chat' }).waitFor();
    });
    await step('a chat that refuses the post', async () => {
      await page.getByRole('button', { name: 'QAV Chat' }).click();
      await page.getByRole('checkbox', { name: 'Select all' }).click();
      await page.getByRole('button', { name: 'Share', exact: true }).last().click();
      await page.getByText('You can’t send to the chat of some groups.').waitFor();
    });
    await step('and one that takes it', async () => {
      await page.getByRole('checkbox', { name: strict.name }).click();
      await page.getByRole('button', { name: 'Share', exact: true }).last().click();
      await page.getByText('Sent to the chat.').waitFor();
    });
    await step('a refused deletion', async () => {
      await openMenu();
      await row('Delete post').click();
      await page.getByRole('button', { name: 'Delete', exact: true }).click();
      await page.getByText('You Cannot Delete This Post').waitFor();
    });
    await step('an admin', async () => {
      await page.getByRole('button', { name: 'Cancel', exact: true }).click();
      post.actorId = reader;
      open.admins.add(ann.id);
      await openMenu();
      await row('Hide content').waitFor();
      await row('Delete post').waitFor({ state: 'detached' });
      await page.keyboard.press('Escape');
    });
    await step('a reader', async () => {
      open.admins.delete(ann.id);
      await card.getByTestId('time_view').first().click();
      await page.getByTestId('post_detail').getByText('Who is in on Friday?').waitFor();
      await page.getByTestId('header').last().getByRole('button', { name: 'More' }).click();
      await row('Hide content').waitFor({ state: 'detached' });
      await row('Report content').click();
      await page.getByRole('radio', { name: 'Spam' }).click();
    });
    await step('reported, and its page closed', async () => {
      await page.getByRole('button', { name: 'Submit' }).click();
      await page.getByTestId('post_detail').waitFor({ state: 'detached' });
      await page.getByText('Reported post').waitFor();
    });
    await step('an outsider', async () => {
      post.groupIds = [closed.id];
      await page.goto(`${url}/posts/${post.id}`);
      await page.getByText('Restricted permission!').waitFor();
      await page.getByRole('button', { name: closed.name }).waitFor();
    });
  },
);
