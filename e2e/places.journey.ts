import type { Page } from 'playwright-core';

import type { Backend } from '../backend/server.ts';
import { signedInAs } from '../test/client.ts';
import { journey } from './journey.ts';
import { newestPosts, plain } from './readable.ts';
import { signIn } from './signIn.ts';
import { steer } from './standIns.ts';

const groupNamed = (backend: Backend, name: string) =>
  [...backend.state.groups.values()].find((group) => group.name === name)!;
/** Takes a member out of every community, as if they had just come. */
function leaveAll({ state }: Backend, email: string) {
  const { profiles } = [...state.accounts.values()].find((account) => account.email === email)!;
  for (const { members, admins } of state.groups.values()) {
    for (const id of profiles) {
      members.delete(id);
      admins.delete(id);
    }
  }
  return profiles[0]!;
}
const isUncovered = (page: Page) =>
  page.waitForFunction(() => document.getElementById('splash')?.style.opacity !== '');
/** Whatever shows the name of a community or group at the head of its page. */
const head = (page: Page, name: string) =>
  page.getByTestId('place_header').filter({ visible: true }).getByRole('heading', { name, exact: true });
const button = (page: Page, name: string) =>
  page.getByTestId('place_header').filter({ visible: true }).getByRole('button', { name, exact: true });

journey('Join a community, and a group deep inside it', async ({ page, backend, url, step }) => {
  const email = 'grace@example.com';
  const grace = leaveAll(backend, email);
  const club = groupNamed(backend, 'Supper Club');
  const deep = groupNamed(backend, 'Broth Nerds');
  const ann = await signedInAs(backend, 'ann@example.com');
  const preview = page.getByTestId('preview_joinable_group');
  const post = page.getByTestId('page_content.post.item').filter({ visible: true }).first();

  await step('a community', async () => {
    await signIn(page, url, email);
    await page.getByTestId('tab_home').waitFor();
    await page.goto(`${url}/communities/${club.communityId}`);
    await head(page, 'Supper Club').waitFor();
    await post.waitFor();
  });
  await step('its questions', async () => {
    await button(page, 'Join').click();
    await page.getByRole('textbox').first().fill('Soup.');
  });
  await step('its terms', async () => {
    await page.getByRole('button', { name: 'Next' }).click();
    await page.getByText('Be kind.').waitFor();
  });
  await step('waiting', async () => {
    await page.getByRole('button', { name: 'I agree' }).click();
    await button(page, 'Cancel request').waitFor();
  });
  await step('an administrator was faster', async () => {
    await ann.put(`/v1/group/groups/${club.id}/joining-requests/approve`);
    await button(page, 'Cancel request').click();
    await page.getByTestId('place_chips.your_groups').waitFor();
  });
  await step('a group three levels down, and those around it', async () => {
    await page.goto(`${url}/communities/${club.communityId}/groups/${deep.id}`);
    await button(page, 'Join').click();
    await page.getByText('Join all outer groups?').waitFor();
    await preview.getByText('Soup Season').waitFor();
  });
  await step('the outer one, and back to the place where one was', async () => {
    await preview.getByRole('button', { name: 'Weeknight Dinners' }).last().click();
    await head(page, 'Weeknight Dinners').waitFor();
    await page.getByTestId('header.back').filter({ visible: true }).click();
    await head(page, 'Broth Nerds').waitFor();
  });
  await step('asked to join', async () => {
    await button(page, 'Join').click();
    await preview.getByRole('button', { name: 'Join', exact: true }).click();
    await button(page, 'Cancel request').waitFor();
    await ann.put(`/v1/group/groups/${deep.id}/joining-requests/approve`);
    await page.reload();
    await post.waitFor();
  });
  await step('somebody reacts there', async () => {
    const shown = newestPosts(backend).find(({ groupIds }) => groupIds.includes(deep.id))!;
    Object.assign(shown, plain, { text: 'Stock day', counts: { react_fire: 2 } });
    await page.reload();
    await post.waitFor();
    for (let wait = 0; !backend.live.connected().notifications.length && wait < 100; wait++) {
      await page.waitForTimeout(100);
    }
    const actorId = [...deep.members].find((id) => id !== grace)!;
    backend.react({ reactionName: 'react_fire', targetId: shown.id, actorId });
    const card = page.getByTestId('page_content.post.item').filter({ hasText: 'Stock day' });
    await card.getByRole('button', { name: '3 Reactions', exact: true }).waitFor();
  });
  await step('a link to its posts alone', async () => {
    const { requests } = backend.state;
    requests.length = 0;
    const link = `${url}/communities/${club.communityId}/groups/${deep.id}?type=POST`;
    await page.goto(link);
    await post.waitFor();
    const asked = requests.filter(({ path }) => path.includes('/timeline/')).map(({ query }) => query);
    if (!asked.every((query) => query.includes('type=POST')))
      throw new Error(`Asked for ${asked.join(', ')}.`);
  });
  await step('the outer group is left, and its inner ones with it', async () => {
    const outer = groupNamed(backend, 'Weeknight Dinners');
    await page.goto(`${url}/communities/${club.communityId}/groups/${outer.id}`);
    await page.getByTestId('place_bar.menu').click();
    await page.getByTestId('header_menu.leave_group').click();
    await page.getByText('You will also leave: Soup Season, Broth Nerds.').waitFor();
  });
  await step('outside again', async () => {
    await page.getByRole('alertdialog').getByRole('button', { name: 'Leave Group' }).click();
    await button(page, 'Join').waitFor();
    if (deep.members.has(grace)) throw new Error('The inner group has kept its member.');
  });
});

journey(
  'Follow links to places that are shut, gone or open to who is invited',
  async ({ page, backend, url, step }) => {
    const email = 'lan@example.com';
    const lan = leaveAll(backend, email);
    const secret = groupNamed(backend, 'On Call');
    const gone = groupNamed(backend, 'Old Market Traders');
    const neighbours = groupNamed(backend, 'Harbour Street Neighbours');
    const runners = groupNamed(backend, 'Slow Runners');
    const community = (group: typeof gone) => page.goto(`${url}/communities/${group.communityId}`);
    const asked = () =>
      backend.state.requests.filter(({ path }) => /\/(timeline|pinned-content)\//.test(path)).length;

    await step('a private community says what it is', async () => {
      await signIn(page, url, email);
      await page.getByTestId('tab_home').waitFor();
      await community(neighbours);
      await head(page, 'Harbour Street Neighbours').waitFor();
      await page.getByTestId('about_content').waitFor();
      if (asked()) throw new Error('Its contents were asked for.');
    });
    await step('a secret group', async () => {
      await page.goto(`${url}/communities/${secret.communityId}/groups/${secret.id}`);
      await page.getByTestId('no_group_found').waitFor();
    });
    await step('a deactivated community', async () => {
      await community(gone);
      await page.getByText('vi phạm tiêu chuẩn').waitFor();
    });
    await step('the same for its owner', async () => {
      gone.ownerId = lan;
      await community(gone);
      await page.getByRole('link', { name: 'Tiêu chuẩn cộng đồng' }).waitFor();
    });
    await step('a dead invitation', async () => {
      await page.goto(`${url}/ref/nothing`);
      await page.getByText('Liên kết không hợp lệ').waitFor();
      await isUncovered(page);
    });
    await step('an invitation', async () => {
      await page.goto(`${url}/ref/${runners.referralCode}`);
      await page.getByTestId('invitation_card').getByText('Slow Runners').waitFor();
      await isUncovered(page);
    });
    await step('accepted, while she follows another one', async () => {
      const club = groupNamed(backend, 'Supper Club');
      let arrive = () => {};
      const until = new Promise<void>((resolve) => (arrive = resolve));
      backend.faults.once('POST /v1/group/referrals/:code/join', { until });
      await page.getByRole('button', { name: 'Chấp nhận lời mời' }).click();
      const deepLink = `https://group.talvimo.test/ref/${club.referralCode}`;
      await steer(page, 'push.tap', { data: { link: JSON.stringify({ deepLink }) } });
      const other = page.getByTestId('invitation_card').getByText('Supper Club');
      await other.waitFor();
      const answered = page.waitForResponse(/referrals.*join/);
      arrive();
      await answered;
      await page.waitForTimeout(500); // the answer would close it
      await other.waitFor();
      await page.goBack();
      await head(page, 'Slow Runners').waitFor();
      await page.getByTestId('place_chips.your_groups').waitFor();
    });
    await step('the same invitation once more', async () => {
      await page.goto(`${url}/ref/${runners.referralCode}`);
      await page.getByRole('button', { name: 'Chấp nhận lời mời' }).click();
      await head(page, 'Slow Runners').waitFor();
    });
    await step('without a connection the page stays, and the way back works', async () => {
      await page.context().setOffline(true);
      await page.getByText('Bạn đang mất kết nối mạng').waitFor();
      await head(page, 'Slow Runners').waitFor();
      await page.getByTestId('header.back').filter({ visible: true }).click();
      await page.getByTestId('tab_home').waitFor();
    });
  },
);

journey('Stay at the tabs of a timeline when another one is chosen', async ({ page, backend, url, step }) => {
  const club = groupNamed(backend, 'Supper Club');
  const posts = newestPosts(backend).slice(0, 8);
  for (const post of posts) Object.assign(post, plain, { groupIds: [club.id] });
  posts[5]!.importantUntil = Infinity;
  const list = page.getByTestId('page_content').filter({ visible: true });
  const tab = (name: string) => list.getByRole('tab', { name, exact: true });
  await step('the timeline', async () => {
    await signIn(page, url);
    await page.getByTestId('tab_home').waitFor();
    await page.goto(`${url}/communities/${club.communityId}`);
    await list.getByTestId('page_content.post.item').first().waitFor();
    await page.waitForTimeout(500);
    await list.evaluate((box) => box.scrollBy(0, 500)); // to the tabs
  });
  for (const name of ['Important', 'All']) {
    await step(name, async () => {
      const { y: before } = (await tab(name).boundingBox())!;
      const answer = page.waitForResponse(/\/timeline\//);
      await tab(name).click();
      await answer;
      await page.waitForTimeout(700);
      const { y } = (await tab(name).boundingBox())!;
      if (Math.abs(y - before) > 300) throw new Error(`The page jumps by ${Math.round(before - y)} pixels.`);
    });
  }
});
