import type { Locator, Page } from 'playwright-core';

import type { Backend } from '../backend/server.ts';
import { journey } from './journey.ts';
import { switchTo } from './menu.ts';
import { signIn } from './signIn.ts';

const check = (isTrue: boolean, otherwise: string) => {
  if (!isTrue) throw new Error(otherwise);
};
const memberOf = ({ state }: Backend, email: string) =>
  [...state.accounts.values()].find((account) => account.email === email)!.profiles[0]!;
const community = ({ state }: Backend, name: string) =>
  [...state.groups.values()].find((group) => group.isCommunity && group.name === name)!;

const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true });
const openHub = (page: Page) => tab(page, 'Communities').click();
const card = (page: Page, name: string) => page.getByTestId('community_group_card').filter({ hasText: name });

/** Drags with a finger that rests on the row first. */
async function drag(page: Page, row: Locator, to: Locator) {
  const [from, until] = [(await row.boundingBox())!, (await to.boundingBox())!];
  const device = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', y?: number) =>
    device.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: y === undefined ? [] : [{ x: from.x + 60, y }],
    });
  const start = from.y + from.height / 2;
  await touch('touchStart', start);
  await row.and(page.locator('[style*="box-shadow"]')).waitFor();
  for (let step = 1; step <= 8; step++) {
    await touch('touchMove', start + ((until.y - from.y) * step) / 8 - 8);
  }
  await touch('touchEnd');
}

journey('Discover a community and ask to join', async ({ page, backend, url, step }) => {
  community(backend, 'Letters by Hand').categories = ['FOOD'];
  await step('an empty newsfeed leads to Discover', async () => {
    await signIn(page, url, 'paul@example.com');
    await page.getByRole('button', { name: 'Discover', exact: true }).click();
    await card(page, 'Aberdeen Book Club').waitFor();
  });
  await step('filter', async () => {
    await page.getByTestId('discover.filter').click();
    await page.getByRole('button', { name: 'Food', exact: true }).click();
    await page.getByTestId('filter.apply').click();
    await card(page, 'Aberdeen Book Club').waitFor({ state: 'detached' });
    await card(page, 'Aberdeen Home Cooks').waitFor();
  });
  await step('answer, agree and wait', async () => {
    const wanted = card(page, 'Letters by Hand');
    while (!(await wanted.isVisible())) {
      await page.getByTestId('discover_communities').evaluate((list) => list.scrollBy(0, 700));
      await page.waitForTimeout(100);
    }
    await wanted.getByRole('button', { name: 'Join' }).click();
    await page.getByLabel('What brings you here?').fill('I write to my aunt.');
    await page.getByRole('button', { name: 'Next' }).click();
    await page.getByRole('button', { name: 'I agree' }).click();
    await wanted.getByRole('button', { name: 'Cancel request' }).waitFor();
  });
});

journey('Keep communities on top', async ({ page, backend, url, step }) => {
  const olga = memberOf(backend, 'olga@example.com');
  const joined = [...backend.state.groups.values()].filter(
    ({ isCommunity, members }) => isCommunity && members.has(olga),
  );
  const pinned = joined.slice(-13).map(({ communityId }) => communityId);
  backend.state.pinnedCommunities.set(olga, pinned);
  const pinOf = (name: string) => page.getByRole('button', { name: `Pin ${name}` });
  const rows = page.getByTestId('your_pins.reorder').getByRole('listitem');
  const order = () => backend.state.pinnedCommunities.get(olga)!;

  await step('pin from the search', async () => {
    await signIn(page, url, 'olga@example.com');
    await openHub(page);
    await page.getByRole('button', { name: 'Edit', exact: true }).click();
    await page.getByPlaceholder('Search communities').fill('cook');
    await pinOf('Bergen Home Cooks').or(pinOf('Aberdeen Home Cooks')).first().click();
    await page.getByText('Your Pins (14)').last().waitFor();
  });
  await step('a sixteenth is refused', async () => {
    await page.getByRole('button', { name: 'Clear' }).click();
    const others = page.getByTestId('your_communities.edit').getByRole('button', { name: /^Pin / });
    await others.first().click();
    await page.getByText('Your Pins (15)').last().waitFor();
    await others.first().click();
    await page.getByText('Cannot pin more than 15 communities.').waitFor();
    check(order().length === 15, 'a sixteenth community was pinned');
  });
  await step('drag, and move by keys', async () => {
    await page.getByRole('button', { name: 'Reorder' }).last().click();
    const [first, second] = order();
    await rows.nth(3).waitFor();
    const dropped = page.waitForResponse(/communities\/pins/);
    await drag(page, rows.nth(0), rows.nth(2));
    await dropped;
    const upwards = order()[5];
    const saved = page.waitForResponse(/communities\/pins/);
    await rows.nth(5).press('ArrowUp');
    await saved;
    check(order()[0] === second && order()[2] === first, 'the dragged row is not where it was dropped');
    check(order()[4] === upwards, 'the arrow key has moved nothing');
  });
  await step('back closes one layer after the other', async () => {
    await page.goBack();
    await page.getByText('Edit your pins').waitFor();
    await page.getByText('Reorder your pins').waitFor({ state: 'detached' });
    await page.goBack();
    await page.getByText('Edit your pins').waitFor({ state: 'detached' });
    await page.getByRole('button', { name: 'Edit', exact: true }).waitFor();
  });
  await step('the order stays', async () => {
    const names = order().map((id) => joined.find(({ communityId }) => communityId === id)!.name);
    await page.reload();
    await openHub(page);
    const shown = page.getByTestId('your_pins').getByTestId('community_group_card');
    await shown.nth(14).waitFor();
    check(names.join() === (await shown.allInnerTexts()).join(), 'the pins stand in another order');
  });
});

journey('Go on after a lost connection', async ({ page, backend, url, step }) => {
  const fail = (route: string) => backend.faults.once(route, { status: 503 });
  const isTold = () => page.getByText('Something went wrong').waitFor();
  await step('a join', async () => {
    await signIn(page, url, 'grace@example.com');
    await openHub(page);
    await tab(page, 'Discover').click();
    const cork = card(page, 'Aberdeen Coders');
    fail('POST /v1/group/groups/:id/join');
    await cork.getByRole('button', { name: 'Join' }).click();
    await isTold();
    await cork.getByRole('button', { name: 'Join' }).click();
    await cork.getByRole('button', { name: 'View' }).waitFor();
  });
  await step('a pin', async () => {
    await tab(page, 'Your Communities').click();
    await page.getByRole('button', { name: 'Edit', exact: true }).click();
    const pin = page.getByRole('button', { name: 'Pin Aberdeen Coders' });
    await pin.waitFor();
    fail('PUT /v1/group/me/communities/:id/pin');
    await pin.click();
    await isTold();
    await pin.click();
    await page.getByRole('button', { name: 'Unpin Aberdeen Coders' }).waitFor();
    await page.keyboard.press('Escape');
  });
  await step('a search', async () => {
    await page.getByTestId('communities.search').click();
    fail('GET /v1/group/communities/search');
    await page.getByPlaceholder('Search', { exact: true }).fill('coders');
    await page.getByTestId('load_failed.retry').click();
    await card(page, 'Bergen Coders').waitFor();
    await page.keyboard.press('Escape');
  });
  await step('another profile sees nothing of it', async () => {
    await switchTo(page, 'Okafor Ceramics');
    await page.getByText('Switched to').waitFor();
    await openHub(page);
    await page.getByText('Your Pins (0)').or(page.getByText('No communities found')).first().waitFor();
    check(
      (await card(page, 'Aberdeen Coders').count()) === 0,
      'the first profile’s communities are still there',
    );
  });
});
