// npm run bench:article -- [--no-build] [--runs 3] [--keys 30]: what it costs to read and to write an article of 50,000
// characters, on a processor slowed four times.
import { openBench, tellMedians } from './bench.ts';
import { phoneContext, savedSession, scrollOn, selectors } from './measureFeed.ts';
import { keyTimes, typeOn, watchKeys } from './measureKeys.ts';

/**
 * Options come as strings, hence the Number() where they are used.
 */
const { runs, keys, backend, site, browser, end } = await openBench({ runs: '3', keys: '30' });
const { contents, members } = backend.state;
const article = [...contents.values()].find(({ title }) => title?.startsWith('A year of suppers'))!;
const ann = [...members.values()].find(({ username }) => username === 'ann.whitfield')!;
// The first thing that Ann sees, and hers to change.
Object.assign(article, { actorId: ann.id, createdAt: backend.state.now() });
const entries = await savedSession(browser, site.url);

async function visit() {
  const { open, close } = await phoneContext(browser, entries);
  const { page, session } = await open(site.url);
  await page.waitForTimeout(3000); // the app fetches what it will need soon
  const title = page.locator(selectors.post).getByText(article.title!).first();
  // Read before the measurement starts, because the tap goes to bare coordinates. Nothing scrolls
  // there, so the article has to stand near the top of the feed, which its new date is for.
  const { x, y, width, height } = (await title.boundingBox())!;
  const body = '[data-testid=article_body]';
  // Not awaited yet: it can't resolve before the tap below. The short pause gives the listener
  // time to be in place.
  const shown = page.evaluate(async (wanted) => {
    const released = new Promise<number>((resolve) => {
      addEventListener('pointerup', ({ timeStamp }) => resolve(timeStamp), { capture: true, once: true });
    });
    // Both waits start at once, so the watch for the article is running before the finger lifts.
    // Both times are on the clock of the page and can be subtracted.
    const [from, until] = await Promise.all([released, probe.whenShown(wanted)]);
    return until - from;
  }, '[data-testid=article_detail]');
  await page.waitForTimeout(100);
  await page.touchscreen.tap(x + width / 2, y + height / 2);
  const tap = await shown;
  await page.waitForTimeout(1500);
  // The rows here are the direct children of the article's body, so the count is renamed to what
  // it holds.
  const { posts: blocks, ...scroll } = await scrollOn(page, 300, {
    feed: '[data-testid=article_detail]',
    post: `${body} > *`,
  });

  await page.goto(`${site.url}/app/create-article-content?articleId=${article.id}`);
  // Sent again after the navigation, so that the editor is measured on a slowed processor too.
  await session.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  const field = '[data-slate-editor]';
  // The editor lives in a frame, which selectors of the page don't reach into. Its paragraphs are
  // waited for because the frame can be there before its text is.
  const editor = await (await page.waitForSelector('iframe')).contentFrame();
  await editor!.waitForSelector(`${field} p`);
  await page.waitForTimeout(2000);
  // Puts the caret into the third paragraph, as nth counts from zero. The keys go wherever the
  // focus is.
  await editor!.locator(`${field} p`).nth(2).click();
  await watchKeys(editor!, field);
  await typeOn(page, Number(keys));
  // The comparison is needed because sorting without one compares as text, with 100 before 20. Of
  // 30 times, the median taken is the one at index 15, and the last is the slowest.
  const times = (await keyTimes(editor!)).toSorted((one, other) => one - other);
  await close();
  return { tap, blocks, ...scroll, key: times[times.length >> 1]!, slowestKey: times.at(-1)! };
}
type Result = Awaited<ReturnType<typeof visit>>;
const results: Result[] = [];
// One after another, so that visits don't compete for the processor.
while (results.length < Number(runs)) results.push(await visit());

tellMedians(results, [
  ['tap on an article until its page shows', 'tap', 'ms', 200],
  ['blocks scrolled by', 'blocks', ''],
  ['frames a second', 'framesPerSecond', '', 58],
  ['frames over 50 ms', 'slowFrames', '%', 1],
  ['longest task', 'longestTask', 'ms', 100],
  ['a key in its text until it shows', 'key', 'ms', 100],
  ['the slowest key', 'slowestKey', 'ms'],
]);
await end();
