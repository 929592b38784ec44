import { addAccount } from '../backend/services/auth/people.ts';
import { journey } from './journey.ts';
import { openMenu } from './menu.ts';
import { signIn } from './signIn.ts';

journey('Earn medals, and look at one’s badges', async ({ page, backend, url, step }) => {
  const { state } = backend;
  const ann = [...state.members.values()].find(({ username }) => username === 'ann.whitfield')!;
  const total = page.getByTestId('reward.total');
  const milestone = page.getByTestId('reward.weekly.personal_ref.1');

  await signIn(page, url);
  await page.getByRole('article').first().waitFor();
  addAccount(state, {
    email: 'friend@example.com',
    isVerified: true,
    names: { username: 'a.friend', fullname: 'A Friend' },
    locale: 'en',
    referral: { code: ann.referralCode, type: 'PERSONAL' },
  });
  await step('a friend has come', async () => {
    await openMenu(page);
    await page.getByTestId('menu.missions').getByText('Weekly (1/5)').waitFor();
  });
  let before = 0;
  await step('missions', async () => {
    await page.getByTestId('menu.missions').click();
    await milestone.getByRole('button', { name: 'Claim' }).waitFor();
    before = Number(await total.textContent());
  });
  await step('a claim whose answer is lost', async () => {
    backend.faults.once('POST /v1/mission/me/missions/:key/claim', { isAnswerLost: true });
    await milestone.getByRole('button', { name: 'Claim' }).dblclick();
    await milestone.getByRole('button').waitFor({ state: 'detached' });
    await total.getByText(String(before + 10), { exact: true }).waitFor();
  });
  await step('an achievement', async () => {
    const card = page.getByTestId('reward.achievement.personal_ref.10');
    await card.scrollIntoViewIfNeeded();
    await card.getByRole('button', { name: 'Detail' }).click();
    await page.getByRole('button', { name: /^Go: / }).waitFor();
  });
  await step('an achievement of who leads a community', async () => {
    const cooks = [...state.groups.values()].find(({ name }) => name === 'Aberdeen Home Cooks')!;
    cooks.ownerId = ann.id;
    await page.goto(`${url}/users/reward`);
    const card = page.getByTestId('reward.achievement.community_trailblazer');
    await card.scrollIntoViewIfNeeded();
    await card.getByRole('button', { name: 'Detail' }).click();
    await page.getByRole('button', { name: 'Go: Aberdeen Home Cooks' }).click();
    await page.getByText('Link copied to clipboard').waitFor();
  });
  await step('nobody says how many badges', async () => {
    backend.faults.once('GET /v1/group/me/owned-badges', { status: 500 });
    await page.goto(`${url}/users/badge-collection`);
    await page.getByTestId('load_failed.retry').waitFor();
    await page.getByRole('heading', { name: 'Badges List', exact: true }).waitFor();
  });
  await step('badges', async () => {
    await page.getByTestId('load_failed.retry').click();
    await page.getByTestId('badge_collection.badge_item').first().waitFor();
  });
  await step('a search among them', async () => {
    await page.getByRole('searchbox').fill('no such badge');
    await page.getByRole('searchbox').press('Enter');
    await page.getByTestId('badge_collection.badge_item').first().waitFor({ state: 'detached' });
  });
});
