import type { Backend } from '../backend/server.ts';
import { journey } from './journey.ts';
import { press } from './press.ts';
import { plain } from './readable.ts';
import { signIn } from './signIn.ts';

/** Two posts of Ann's that wait, both for the community that she looks after with Lan. */
function arrange({ state }: Backend) {
  const [ann, lan] = ['ann.whitfield', 'nguyen.thi.lan'].map((username) =>
    [...state.members.values()].find((member) => member.username === username)!,
  );
  const [club] = state.groups.values();
  club!.members.add(lan!.id).add(ann!.id);
  club!.admins.add(lan!.id);
  const own = [...state.contents.values()].filter(
    ({ actorId, type, status }) => actorId === ann!.id && type === 'POST' && status === 'PUBLISHED',
  );
  const scheduledAt = new Date(state.now() + 90_000_000).toISOString();
  const [soup, bread] = own.slice(-2).map((post, place) =>
    Object.assign(post, plain, {
      text: ['Midnight soup', 'Bread at dawn'][place],
      groupIds: [club!.id],
      status: 'WAITING_SCHEDULE',
      scheduledAt,
    }),
  );
  return { soup: soup!, bread: bread!, club: club!, lan: lan! };
}

journey('Look after posts that wait', async ({ page, backend, url, step }) => {
  const { soup, bread, club, lan } = arrange(backend);
  const banner = page.getByTestId('content_schedule');
  const due = (contentId: string, fails = false) =>
    fetch(`${backend.url}/_control/come-due`, {
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify({ contentId, fails }),
    });
  const open = (id: string) => page.goto(`${url}/app/post-detail?post_id=${id}`);

  await step('a post that waits', async () => {
    await signIn(page, url);
    await page.getByTestId('newsfeed_list.post.item').first().waitFor();
    await open(soup.id);
    await banner.getByText('Scheduled content').waitFor();
  });
  await step('another time', async () => {
    const before = soup.scheduledAt;
    await press(page, 'Reschedule');
    await page.getByTestId('schedule_modal.date').click();
    const picker = page.getByRole('dialog').last();
    await picker.getByRole('button').nth(1).click(); // the next month
    await picker.getByText('15', { exact: true }).click();
    await press(page, 'Confirm');
    await page.getByTestId('schedule_modal.schedule').click();
    await page.getByText('Successful Schedule').waitFor();
    if (soup.scheduledAt === before) throw new Error('The time is still the same.');
  });

  const browser = page.context().browser()!;
  const context = await browser.newContext({ viewport: { width: 390, height: 844 }, hasTouch: true });
  const other = await context.newPage();
  await step('another administrator sees both', async () => {
    await other.addInitScript(() => localStorage.setItem('STORE_ORVEisAlreadyLoggedIn', 'true'));
    await signIn(other, url, 'lan@example.com');
    await other.getByTestId('newsfeed_list.post.item').first().waitFor();
    await other.goto(`${url}/app/scheduled-contents-admin?groupId=${club.id}`);
    for (const { text } of [soup, bread]) await other.getByText(text).first().waitFor();
    await other.screenshot({ path: 'e2e/pictures/Look-after-posts-that-wait/of a group.png' });
  });
  await step('a member doesn’t', async () => {
    club.admins.delete(lan.id);
    await other.reload();
    await other.getByTestId('scheduled_contents').getByRole('status').waitFor();
    await context.close();
  });

  await step('one comes out', async () => {
    await due(soup.id);
    await open(soup.id);
    await page.getByTestId('post_detail').getByText(soup.text).waitFor();
    await banner.waitFor({ state: 'detached' });
  });
  await step('the other fails, and says why', async () => {
    await due(bread.id, true);
    await open(bread.id);
    await banner.getByText(`You don't have CRUD permission at group ${club.name}`).waitFor();
  });
});
