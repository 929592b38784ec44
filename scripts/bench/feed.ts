/*
 * Measures the newsfeed of the built app. A press on a reaction comes first and is printed on a
 * line of its own; then `report` repeats `measureFeed` and prints medians. Both use one saved
 * session, and `report` has to come last, because it closes the browser and stops the servers.
 */
import { median, openBench, rows } from './tools/open.ts';
import { measureFeed, phoneContext, press, savedSession } from './tools/phone.ts';

const { site, browser, report } = await openBench();

/** Milliseconds from the press on a reaction until the card shows it. */
async function reaction(entries: Record<string, string>) {
  const { open, close } = await phoneContext(browser, entries);
  const { page } = await open(site.url);
  const buttons = page.getByTestId('newsfeed_list.post.btn_react');
  await page.waitForTimeout(2000);
  const times: number[] = [];
  for (const place of [0, 1, 2]) {
    const button = buttons.nth(place);
    // A button that already holds an image is passed over, so fewer than three times may be taken.
    // With none, `median` gives NaN.
    if (await button.getByRole('img').count()) continue;
    await button.scrollIntoViewIfNeeded();
    // Not awaited here: the press comes only later, so waiting now would never end. The markup is
    // read before the press, to have something to compare with.
    const measured = button.evaluate(async (element) => {
      const before = element.innerHTML;
      const from = await probe.whenPressed();
      return (await probe.when(() => element.innerHTML !== before)) - from;
    });
    await press(button);
    times.push(await measured);
    await page.waitForTimeout(500);
  }
  await close();
  return median(times);
}

const entries = await savedSession(browser, site.url);
console.log(`a press on a reaction until it shows: ${Math.round(await reaction(entries))} ms`);

await report(
  () => measureFeed(browser, site.url, entries, rows),
  [
    ['first post visible, empty cache', 'firstPost', 'ms', 1100],
    ['JavaScript until then', 'scriptsKB', 'kB'],
    ['frames a second', 'framesPerSecond', '', 58],
    ['frames over 50 ms', 'slowFrames', '%', 1],
    ['longest task', 'longestTask', 'ms', 100],
    ['heap after the scroll', 'heapMB', 'MB', 40],
    ['DOM nodes after the scroll', 'nodes', '', 2500],
    ['tap until the post shows, fresh', 'freshTap', 'ms', 200],
    ['tap until the post shows, after the scroll', 'lateTap', 'ms', 200],
  ],
);
