import type { Page } from 'playwright-core';

import { openBench } from './tools/open.ts';
import { phoneContext, savedSession, selectors, tap } from './tools/phone.ts';

const { site, browser, report } = await openBench();

const cards = '[data-testid=menu] [data-testid="menu.log_out"]';

/** Where the parts of the menu stand. */
const places = (page: Page) =>
  page.evaluate(() =>
    [...document.querySelectorAll('[data-testid=menu] [data-testid]')].map(
      (part) => `${part.getAttribute('data-testid')} ${Math.round(part.getBoundingClientRect().top)}`,
    ),
  );

async function measure() {
  // A switch ends the session that it began with.
  const entries = await savedSession(browser, site.url, 'grace@example.com');
  const { open, close } = await phoneContext(browser, entries);
  const { page } = await open(site.url);
  await page.waitForTimeout(3000); // the app fetches what it will need soon
  const menu = await tap(page, '[data-testid=tab_menus]', cards);
  const before = await places(page);
  await page.waitForTimeout(2000); // all answers have come
  const after = await places(page);
  const moved = before.filter((place) => !after.includes(place)).length;

  await page.getByTestId('menu.switch_profile').click();
  const other = '[data-testid=switch_profile] [role=radio][aria-checked=false]';
  await page.locator(other).waitFor();
  await page.waitForTimeout(1000); // the sheet stands still
  const profile = await tap(page, other, selectors.post);
  await close();
  return { menu, moved, profile };
}

await report(measure, [
  ['press on the tab until its cards show', 'menu', 'ms', 200],
  ['parts that the answers move', 'moved', '', 0],
  ['choosing a profile until its feed shows', 'profile', 'ms', 1200],
]);
