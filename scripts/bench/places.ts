/*
 * Measures how soon the page of a community opens, first new and then known, and how smoothly its
 * posts and the list of communities to discover scroll. The backend's state is prepared before any
 * page opens, so that the newest post links to the chosen community. Each run does `measure` and
 * then `measureDiscover`, in separate contexts with the same saved session, and merges their
 * results into one record.
 */
import type { Page } from 'playwright-core';

import { newestPosts, plain } from '../../e2e/readable.ts';
import { openBench, rows } from './tools/open.ts';
import { phoneContext, press, savedSession, scrollOn, selectors } from './tools/phone.ts';

const { backend, site, browser, report } = await openBench();
const { state } = backend;
const club = [...state.groups.values()].find(({ name }) => name === 'The Daily Window')!;
const [newest] = newestPosts(backend);
// On top of the feed stands a post that leads to a community in which much is written.
club.members.add([...state.members.values()].find(({ username }) => username === 'ann.whitfield')!.id);
// The text is also how `openCommunity` finds this post, so the two have to stay the same.
Object.assign(newest!, plain, { text: 'Come and see', groupIds: [club.id] });
state.pinned.delete(club.id); // its posts begin on the first screen

const place = {
  header: '[data-testid=place_header]',
  cover: '[data-testid=place_header] img[src*="/covers/"]',
  feed: '[data-testid=page_content]',
  post: '[data-testid=page_content] [role=article]',
};

/** Milliseconds from a tap on a community's name until its page shows name and cover, and its first post. */
async function openCommunity(page: Page) {
  const link = page.locator(selectors.post).filter({ hasText: 'Come and see' }).getByText(club.name);
  // Started before the press and awaited after it, since the page must already be listening when
  // the press comes.
  const measured = page.evaluate(async ({ header, cover, post }) => {
    const from = await probe.whenPressed();
    // `complete` is also true of an image that failed to load; only a natural width above 0 shows
    // that there is a picture. The offset width leaves out images that aren't laid out.
    const isLoaded = (image: HTMLImageElement) =>
      image.offsetWidth > 0 && image.complete && image.naturalWidth > 0;
    // All three waits run side by side. One after another, a part that showed early would get the
    // time at which its turn came.
    const [named, covered, written] = await Promise.all([
      probe.whenShown(header),
      probe.when(() => [...document.querySelectorAll<HTMLImageElement>(cover)].some(isLoaded)),
      probe.whenShown(post),
    ]);
    // The later of the two counts: with the name after 180 ms and the cover after 260 ms,
    // `nameAndCover` is 260. The first post is counted from the same press, not from the cover.
    return { nameAndCover: Math.max(named, covered) - from, firstPost: written - from };
  }, place);
  await press(link);
  return measured;
}

const discover = {
  feed: '[data-testid=discover_communities]',
  post: '[data-testid=discover_communities] [role=listitem]',
};

/** Scrolls through the communities to discover. */
async function measureDiscover(entries: Record<string, string>) {
  const { open, close } = await phoneContext(browser, entries);
  const { page } = await open(site.url);
  await page.getByTestId('tab_communities').click();
  await page.getByRole('tab', { name: 'Discover' }).click();
  await page.locator(discover.post).first().waitFor();
  await page.waitForTimeout(2000);
  // Always 200 rows here, whatever `--rows` says.
  const scroll = await scrollOn(page, 200, discover);
  await close();
  // New names, because `visit` spreads this over the result of `measure`, where `framesPerSecond`
  // and `slowFrames` would otherwise be overwritten.
  return {
    discoverRows: scroll.posts,
    discoverFrames: scroll.framesPerSecond,
    discoverSlow: scroll.slowFrames,
  };
}

async function measure(entries: Record<string, string>) {
  const { open, close } = await phoneContext(browser, entries);
  const { page } = await open(site.url);
  await page.waitForTimeout(3000); // the app fetches what it will need soon
  const fresh = await openCommunity(page);
  await page.waitForTimeout(1000);
  await page.goBack();
  await page.waitForTimeout(1000);
  // The same community a second time, on the same page, so the app can use what it got on the
  // first visit. Going back was needed to reach the link in the feed again.
  const known = await openCommunity(page);
  await page.waitForTimeout(1000);
  // Scrolls the community page that the second visit has left open.
  const scroll = await scrollOn(page, rows, place);
  await close();
  return {
    ...scroll,
    freshPage: fresh.nameAndCover,
    freshPost: fresh.firstPost,
    knownPage: known.nameAndCover,
    knownPost: known.firstPost,
  };
}

const entries = await savedSession(browser, site.url);
const visit = async () => ({ ...(await measure(entries)), ...(await measureDiscover(entries)) });
await report(visit, [
  ['tap on a community until name and cover show, new', 'freshPage', 'ms', 400],
  ['until its first post, new', 'freshPost', 'ms'],
  ['tap on a community until name and cover show, known', 'knownPage', 'ms', 200],
  ['until its first post, known', 'knownPost', 'ms', 700],
  ['frames a second', 'framesPerSecond', '', 58],
  ['frames over 50 ms', 'slowFrames', '%', 1],
  ['longest task', 'longestTask', 'ms'],
  ['communities to discover scrolled by', 'discoverRows', ''],
  ['frames a second there', 'discoverFrames', '', 58],
  ['frames over 50 ms there', 'discoverSlow', '%', 1],
]);
