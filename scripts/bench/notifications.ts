/*
 * Measures two things about notifications: opening and scrolling a long list, and how soon a new
 * one shows. Each run does the first as Olga and then the second as Ann, each in a phone context
 * of its own. The backend's state and the counter behind the texts last through all runs.
 */
import { lanOnAnnsPost } from '../../e2e/readable.ts';
import { openBench, rows } from './tools/open.ts';
import { phoneContext, savedSession, scrollOn, tap } from './tools/phone.ts';

const { backend, site, browser, report } = await openBench();
const { say } = await lanOnAnnsPost(backend);
const row = '[data-testid=notification_item]';
const tab = '[data-testid=tab_notification]';

async function readThrough(entries: Record<string, string>) {
  const { open, close } = await phoneContext(browser, entries);
  const { page } = await open(site.url);
  await page.waitForTimeout(3000); // the app fetches what it will need soon
  const opened = await tap(page, tab, row);
  await page.waitForTimeout(1000);
  const scroll = await scrollOn(page, rows, { feed: '[data-testid="notification_list.all"]', post: row });
  await close();
  return { opened, ...scroll };
}

/** Milliseconds from what another member does until the row tells of it. */
async function hear(entries: Record<string, string>, text: string) {
  const { open, close } = await phoneContext(browser, entries);
  const { page } = await open(site.url);
  await page.waitForTimeout(3000);
  await page.locator(tab).click();
  await page.locator(row).first().waitFor();
  await page.waitForTimeout(1000);
  // The page begins to look for the text before `say` is called, so a row that shows at once isn't
  // missed. This promise is awaited only after `say`.
  const shown = page.evaluate(([selector, words]) => probe.whenShown(selector!, words), [row, text]);
  // This clock runs in Node and not in the page, so the result also holds the way of `say` to the
  // backend and of the answer from the page.
  const from = performance.now();
  await say(text);
  await shown;
  const heard = performance.now() - from;
  await close();
  return heard;
}

const olga = await savedSession(browser, site.url, 'olga@example.com');
const ann = await savedSession(browser, site.url);
let times = 0;
/**
 * The counter gives each run words of its own, “Salt 0”, then “Salt 1”. With the same words again,
 * the row of an earlier run would end the wait at once.
 */
const visit = async () => ({ ...(await readThrough(olga)), heard: await hear(ann, `Salt ${times++}`) });
await report(visit, [
  ['press on the tab until its rows show', 'opened', 'ms', 200],
  ['from what another does until its row shows', 'heard', 'ms', 100],
  ['notifications scrolled by', 'posts', ''],
  ['frames a second', 'framesPerSecond', '', 58],
  ['frames over 50 ms', 'slowFrames', '%', 1],
  ['longest task', 'longestTask', 'ms'],
]);
