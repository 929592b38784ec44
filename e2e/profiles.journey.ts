import type { Backend } from '../backend/server.ts';
import { signedInAs } from '../test/client.ts';
import { journey } from './journey.ts';
import { newestPosts, plain } from './readable.ts';
import { signIn } from './signIn.ts';

const memberNamed = (backend: Backend, username: string) =>
  [...backend.state.members.values()].find((member) => member.username === username)!;

journey('Report and block a member, and think better of it', async ({ page, backend, url, step }) => {
  const ann = memberNamed(backend, 'ann.whitfield');
  const lan = memberNamed(backend, 'nguyen.thi.lan');
  const asLan = await signedInAs(backend, 'lan@example.com');
  const seenByLan = async () => (await asLan.get(`/v1/user/users/${ann.id}/profile`)).status;
  const post = newestPosts(backend).find(({ actorId }) => actorId !== ann.id)!;
  Object.assign(post, plain, { text: 'Still here', actorId: ann.id });
  for (const id of post.groupIds) backend.state.groups.get(id)!.members.add(lan.id);

  await step('a shared link', async () => {
    await signIn(page, url);
    await page.getByTestId('tab_home').waitFor();
    await page.goto(`${url}/users/${lan.username}`);
    await page.getByTestId('user_header').getByText(lan.fullname).waitFor();
  });
  await step('blocked', async () => {
    await page.getByTestId('user_profile.menu').click();
    await page.getByTestId('profile_menu.block').click();
    await page.getByTestId('block_user_info.btn_confirm').click();
    await page.getByTestId(`blocked_user_item_${lan.id}`).waitFor();
    if ((await seenByLan()) !== 404) throw new Error('Lan still finds Ann.');
    const read = await asLan.get(`/v1/content/posts/${post.id}`);
    if (read.status !== 200) throw new Error('Lan no longer reads what Ann writes in their group.');
  });
  await step('unblocked', async () => {
    await page.getByTestId(`blocked_user_item_${lan.id}.btn_unblock`).click();
    await page.getByTestId('alert_unblock_user').waitFor();
  });
  await step('nobody is blocked', async () => {
    await page.getByRole('button', { name: 'Confirm' }).click();
    await page.getByText("You haven't blocked anyone").waitFor();
    if ((await seenByLan()) !== 200) throw new Error('Lan still doesn’t find Ann.');
  });
});
