// npm run bench:menu -- [--no-build] [--runs 5]: how soon the menu and another profile show, on a processor slowed four times.
import type { Page } from 'playwright-core';

import { openBench } from './bench.ts';
import { phoneContext, savedSession, selectors } from './measureFeed.ts';
import { tap } from './measureTap.ts';

const { runs, site, browser, end } = await openBench({ runs: '5' });

const cards = '[data-testid=menu] [data-testid="menu.log_out"]';

/** Where the parts of the menu stand. */
const places = (page: Page) =>
  page.evaluate(() =>
    [...document.querySelectorAll('[data-testid=menu] [data-testid]')].map(
      (part) => `${part.getAttribute('data-testid')} ${Math.round(part.getBoundingClientRect().top)}`,
    ),
  );

async function measure(entries: Record<string, string>) {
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

const results: Awaited<ReturnType<typeof measure>>[] = [];
while (results.length < Number(runs)) {
  // A switch ends the session that it began with.
  results.push(await measure(await savedSession(browser, site.url, 'grace@example.com')));
}
const tell = (name: string, values: number[], target: string) => {
  const sorted = values.toSorted((one, other) => one - other);
  console.log(
    `${name}: ${Math.round(sorted[sorted.length >> 1]!)} (most ${Math.round(sorted.at(-1)!)}, target ${target})`,
  );
};
tell(
  'press on the tab until its cards show, ms',
  results.map(({ menu }) => menu),
  '200',
);
tell(
  'parts that the answers move',
  results.map(({ moved }) => moved),
  '0',
);
tell(
  'choosing a profile until its feed shows, ms',
  results.map(({ profile }) => profile),
  '1200',
);
await end();
