import type { Page } from 'playwright-core';

import { journey } from './journey.ts';
import { openMenu, openSetting } from './menu.ts';
import { signIn } from './signIn.ts';

/** Presses by their test ids, one right after the other: faster than any step that the first one takes can end. */
const pressAtOnce = (page: Page, ...ids: string[]) =>
  page.evaluate((names) => {
    for (const name of names)
      [...document.querySelectorAll<HTMLElement>(`[data-testid="${name}"]`)].at(-1)!.click();
  }, ids);

journey('Press again before the last step is over', async ({ page, backend, url, step }) => {
  const address = (path: string) => page.waitForURL((at) => at.pathname === path);
  let isLost = true;
  await page.route(/\/Surfaces-/, (route) => (isLost ? route.abort() : route.continue()));

  await step('the app loads visibly from the press on', async () => {
    const until = page.getByTestId('loading_page').waitFor();
    backend.faults.once('GET /v1/user/users/:id/profile', { until });
    await signIn(page, url);
    await openMenu(page);
  });
  await step('a question whose code was lost at first', async () => {
    await page.getByTestId('menu.log_out').click();
    isLost = false;
    await page.getByTestId('alert_modal.cancel').click();
  });
  await step('a question asked right after going back', async () => {
    await openSetting(page, 'language');
    await page.getByTestId('header.back').waitFor();
    await pressAtOnce(page, 'header.back', 'menu.log_out');
    await address('/tab/menus');
    await page.getByTestId('alert_modal.cancel').click();
  });
  await step('what was still opening when its page was left', async () => {
    await page.reload();
    await openSetting(page, 'language');
    await page.getByTestId('menu.log_out').waitFor({ state: 'hidden' });
    await page.goBack();
    await page.getByTestId('menu.log_out').waitFor();
    await page.waitForFunction(() => {
      const place = (id: string) => document.querySelector(`[data-testid="${id}"]`)!.getBoundingClientRect();
      return place('menu.settings.privacy-and-term').bottom <= place('menu.log_out').top;
    });
  });
  await step('pages that still moved when they were left', async () => {
    await page.getByTestId('tab_notification').click();
    const unread = page.getByRole('tab', { name: 'Unread' });
    await unread.waitFor();
    await unread.evaluate((tab) => {
      (tab as HTMLElement).click();
      setTimeout(() => document.querySelector<HTMLElement>('[data-testid=tab_menus]')!.click(), 50);
    });
    await page.getByTestId('menu.log_out').waitFor();
    await unread.waitFor({ state: 'hidden' });
    await page.getByTestId('tab_notification').click();
    await page.waitForFunction(() => {
      const { left, width } = document
        .querySelector('[data-testid="notification_list.unread"]')!
        .getBoundingClientRect();
      return width > 0 && left === 0;
    });
  });
  await step('back from a result leads to the results', async () => {
    const result = page.getByTestId('search_communities.results').getByText('Supper Club');
    await page.getByTestId('tab_communities').click();
    await page.getByTestId('communities.search').click();
    await page.getByPlaceholder('Search', { exact: true }).last().fill('supper');
    await result.click();
    await page.getByTestId('place_header.invite').waitFor(); // until then the way back is that of the search
    await page.getByRole('button', { name: 'Back' }).last().click();
    await address('/tab/communities');
    await result.click({ trial: true });
  });
  await step('what lies below a sheet that leaves', async () => {
    const menu = (await page.getByTestId('tab_menus').boundingBox())!;
    await page.getByTestId('search_communities.filter').click();
    await page.getByTestId('bottom_sheet.handle').click();
    await page.mouse.click(menu.x + menu.width / 2, menu.y + menu.height / 2);
    await address('/tab/menus');
  });
  await step('a tab pressed while the back button still closes a question', async () => {
    await page.goto(url);
    await page.getByTestId('tab_menus').click();
    await page.getByTestId('menu.log_out').click();
    await page.getByTestId('alert_modal.cancel').waitFor();
    // The browser has gone back for the question, and is on its way forward again.
    await page.evaluate(() => {
      const forward = history.forward.bind(history);
      history.forward = () => {
        history.forward = forward;
        forward();
        document.querySelector<HTMLElement>('[data-testid=tab_communities]')!.click();
      };
    });
    await page.goBack();
    await address('/tab/communities');
    await page.goBack();
    await page.locator('[data-testid=tab_home][aria-selected=true]').waitFor();
  });
});
