/*
 * Measures how smoothly the member list of one community scrolls. The newest post is first
 * rewritten in the backend's state, before any page opens. Each run then opens a phone context of
 * its own, taps its way to the members, scrolls and closes the context again.
 */
import { newestPosts, plain } from '../../e2e/readable.ts';
import { openBench, rows } from './tools/open.ts';
import { memoryOf, phoneContext, savedSession, scrollOn } from './tools/phone.ts';

const { backend, site, browser, report } = await openBench();
const garden = [...backend.state.groups.values()].find(({ name }) => name === 'Castell Garden')!;
// Measuring begins on a newsfeed with something in it.
Object.assign(newestPosts(backend)[0]!, plain, { text: 'The gate is open', groupIds: [garden.id] });
/**
 * `scrollOn` takes the selectors under the names of the newsfeed, so the rows of members come back
 * as `posts`.
 */
const members = { feed: '[data-testid=member_list]', post: '[data-testid=member_row]' };

async function readThrough(entries: Record<string, string>) {
  const { open, close } = await phoneContext(browser, entries);
  const { page, session } = await open(site.url);
  await page.getByTestId('tab_communities').tap();
  await page.getByTestId('your_communities').getByText(garden.name).first().tap();
  await page.getByTestId('place_chips.members').tap();
  await page.locator(members.post).first().waitFor();
  await page.waitForTimeout(2000);
  const scroll = await scrollOn(page, rows, members);
  // Read after the scroll, so that the count includes what scrolling left in the page, and before
  // `close`, which ends the context.
  const { nodes } = await memoryOf(session);
  await close();
  return { ...scroll, nodes };
}

const uma = await savedSession(browser, site.url, 'uma@example.com');
await report(
  () => readThrough(uma),
  [
    ['members scrolled by', 'posts', ''],
    ['frames a second', 'framesPerSecond', '', 58],
    ['frames over 50 ms', 'slowFrames', '%', 1],
    ['longest task', 'longestTask', 'ms', 100],
    ['DOM nodes', 'nodes', '', 2500],
  ],
);
