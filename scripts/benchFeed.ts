// npm run bench:feed -- [--no-build] [--runs 3] [--posts 500]: what the newsfeed costs, on a processor slowed four times.
import { median, openBench, tellMedians } from './bench.ts';
import { measureFeed, phoneContext, savedSession } from './measureFeed.ts';

const { runs, posts, site, browser, end } = await openBench({ runs: '3', posts: '500' });

/** Milliseconds from the press on a reaction until the card shows it. */
async function reaction(entries: Record<string, string>) {
  // A context of its own, closed before the feed is measured, so the reactions don't weigh on
  // those visits.
  const { open, close } = await phoneContext(browser, entries);
  const { page } = await open(site.url);
  const buttons = page.getByTestId('newsfeed_list.post.btn_react');
  await page.waitForTimeout(2000);
  const times: number[] = [];
  for (const place of [0, 1, 2]) {
    const button = buttons.nth(place);
    // A button that already holds an image is passed over, so between none and three presses are
    // timed.
    if (await button.getByRole('img').count()) continue;
    // A tap on coordinates hits what is inside the window, so the button is brought there first.
    // Its box is read afterwards, because scrolling moves it.
    await button.scrollIntoViewIfNeeded();
    const measured = button.evaluate(
      (element) =>
        new Promise<number>((resolve) => {
          let pressed = 0;
          // The markup before the press. After the press, any difference from it counts as the
          // reaction showing.
          const before = element.innerHTML;
          const press = ({ timeStamp }: Event) => (pressed = timeStamp);
          // On the button itself, so a press elsewhere doesn't start the clock.
          element.addEventListener('pointerup', press, { capture: true, once: true });
          const look = () => {
            if (!pressed || element.innerHTML === before) return requestAnimationFrame(look);
            // The message arrives after the frame that holds the change, so painting is part of
            // the time.
            const painted = new MessageChannel();
            painted.port1.onmessage = () => resolve(performance.now() - pressed);
            painted.port2.postMessage(0);
          };
          look();
        }),
    );
    // Not `tap()`: that asks the page where it would hit, in the time that is measured.
    const { x, y, width, height } = (await button.boundingBox())!;
    await page.touchscreen.tap(x + width / 2, y + height / 2);
    times.push(await measured);
    // Lets the work of one reaction settle before the next is timed.
    await page.waitForTimeout(500);
  }
  await close();
  return median(times);
}

/**
 * Signing in happens once. The reactions and all the visits start from the same entries.
 */
const entries = await savedSession(browser, site.url);
console.log(`a press on a reaction until it shows: ${Math.round(await reaction(entries))} ms`);

type Result = Awaited<ReturnType<typeof measureFeed>>;
const results: Result[] = [];
// Each visit ends before the next begins, so they don't slow each other down.
while (results.length < Number(runs)) {
  results.push(await measureFeed(browser, site.url, entries, Number(posts)));
}
// The second item of a row names a field of the result, the third its unit and the fourth, where
// given, its target.
tellMedians(results, [
  ['first post visible, empty cache', 'firstPost', 'ms', 1100],
  ['JavaScript until then', 'scriptsKB', 'kB'],
  ['frames a second', 'framesPerSecond', '', 58],
  ['frames over 50 ms', 'slowFrames', '%', 1],
  ['longest task', 'longestTask', 'ms', 100],
  ['heap after the scroll', 'heapMB', 'MB', 40],
  ['DOM nodes after the scroll', 'nodes', '', 2500],
  ['tap until the post shows, fresh', 'freshTap', 'ms', 200],
  ['tap until the post shows, after the scroll', 'lateTap', 'ms', 200],
]);
await end();
