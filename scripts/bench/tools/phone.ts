// What one reader's visit to the newsfeed costs, in a phone-sized page of a slowed processor.
import type { Browser, CDPSession, Locator, Page } from 'playwright-core';

import { signIn } from '../../../e2e/signIn.ts';

/** Times that the browser itself takes down. */
interface Probe {
  longTasks: { start: number; duration: number }[];
  /** Resolves when a finger is lifted next, or something else happens. */
  whenPressed: (event?: string) => Promise<number>;
  /** Resolves when the first frame is painted in which this is so. */
  when: (isSo: () => unknown) => Promise<number>;
  /** The same for one of these elements that can be seen, and holds the text. */
  whenShown: (selector: string, text?: string) => Promise<number>;
  firstPost: Promise<number>;
}
declare global {
  /** In the pages that are measured. */
  var probe: Probe;
}

export const selectors = {
  feed: '[data-testid=newsfeed_list]',
  post: '[role=feed] [role=article]',
  /** A press on it opens the post. Articles and series have pages of their own. */
  header:
    '[role=article]:not(:has([data-testid^=article], [data-testid*=series])) [data-testid=content_header]',
  detail: '[data-testid=post_detail]',
};
const slowdown = 4;
/** Pixels a second. */
const speed = 2000;

/** Runs in the page before its first script. */
function installProbe({ entries, post }: { entries: Record<string, string>; post: string }) {
  for (const [name, value] of Object.entries(entries)) {
    if (localStorage.getItem(name) === null) localStorage.setItem(name, value);
  }
  const longTasks: Probe['longTasks'] = [];
  new PerformanceObserver((list) => {
    for (const { startTime: start, duration } of list.getEntries()) longTasks.push({ start, duration });
  }).observe({ type: 'longtask', buffered: true });

  const isShown = (element: Element) => {
    const { width, height, top, bottom } = element.getBoundingClientRect();
    const isInWindow = width > 0 && height > 0 && bottom > 0 && top < innerHeight;
    const isVisible = element.checkVisibility({ opacityProperty: true, visibilityProperty: true });
    return isInWindow && isVisible && element.textContent.trim() !== '';
  };
  const whenPressed = (event = 'pointerup') =>
    new Promise<number>((resolve) => {
      addEventListener(event, ({ timeStamp }) => resolve(timeStamp), { capture: true, once: true });
    });
  const when = (isSo: () => unknown) =>
    new Promise<number>((resolve) => {
      const look = () => {
        if (!isSo()) return requestAnimationFrame(look);
        const painted = new MessageChannel();
        painted.port1.onmessage = () => resolve(performance.now());
        painted.port2.postMessage(0);
      };
      requestAnimationFrame(look);
    });
  const whenShown = (selector: string, text = '') =>
    when(() =>
      [...document.querySelectorAll(selector)].some(
        (element) => isShown(element) && element.textContent.includes(text),
      ),
    );
  const probe: Probe = { longTasks, whenPressed, when, whenShown, firstPost: whenShown(post) };
  Object.assign(globalThis, { probe });
}

/** What the app keeps of a session, for browsers that start signed in. */
export async function savedSession(browser: Browser, url: string, email?: string) {
  const page = await browser.newPage();
  // A new device would open with signing up.
  await page.addInitScript(() => localStorage.setItem('STORE_ORVEisAlreadyLoggedIn', 'true'));
  await signIn(page, url, email);
  await page.locator(selectors.post).first().waitFor();
  const entries = await page.evaluate(() => Object.fromEntries(Object.entries(localStorage)));
  await page.close();
  return entries as Record<string, string>;
}

/** A page for a member who is signed in already. Pages of one context share what they have loaded. */
export async function phoneContext(browser: Browser, entries: Record<string, string>) {
  const context = await browser.newContext({
    viewport: { width: 390, height: 844 },
    deviceScaleFactor: 2,
    isMobile: true,
    hasTouch: true,
  });
  await context.addInitScript(installProbe, { entries, post: selectors.post });
  const open = async (url: string) => {
    const page = await context.newPage();
    const session = await context.newCDPSession(page);
    await session.send('Emulation.setCPUThrottlingRate', { rate: slowdown });
    await page.goto(url, { waitUntil: 'commit' });
    // Not a locator: what that brings into the page would be measured too.
    await page.evaluate(() => probe.firstPost);
    return { page, session };
  };
  return { open, close: () => context.close() };
}

/** Milliseconds until the first post is painted, and the scripts that had come by then. */
const startOf = (page: Page) =>
  page.evaluate(async () => {
    const firstPost = await probe.firstPost;
    const files = performance.getEntriesByType('resource') as PerformanceResourceTiming[];
    const scripts = files.filter(({ name, responseEnd }) => name.endsWith('.js') && responseEnd <= firstPost);
    const bytes = scripts.reduce((sum, { encodedBodySize }) => sum + encodedBodySize, 0);
    return { firstPost, scriptsKB: bytes / 1000 };
  });

/** Taps in the middle. Playwright's own tap would ask the page where that is in the time that is measured. */
export async function press(target: Locator) {
  const { x, y, width, height } = (await target.first().boundingBox())!;
  await target.page().waitForTimeout(100); // what waits for it in the page has begun
  await target.page().touchscreen.tap(x + width / 2, y + height / 2);
}

/** Milliseconds from a tap until something shows. */
export async function tap(page: Page, target: string | Locator, wanted: string, text = '') {
  const measured = page.evaluate(
    async ([selector, words]) => {
      const from = await probe.whenPressed();
      return (await probe.whenShown(selector!, words)) - from;
    },
    [wanted, text],
  );
  await press(typeof target === 'string' ? page.locator(target) : target);
  return measured;
}

/** Milliseconds from a tap until a field takes keys. */
export async function tapToType(target: Locator, field: string) {
  const measured = target.page().evaluate(async (selector) => {
    const from = await probe.whenPressed();
    return (await probe.when(() => document.activeElement?.matches(selector))) - from;
  }, field);
  await press(target);
  return measured;
}

/** Milliseconds from a tap on a post until its page is painted. */
async function openPost(page: Page) {
  const point = await page.evaluate(async ({ feed, header }) => {
    for (let step = 0; step < 50; step++) {
      const places = [...document.querySelectorAll(header)].map((element) => element.getBoundingClientRect());
      const place = places.find(({ top }) => top > innerHeight * 0.12 && top < innerHeight * 0.8);
      if (place) return { x: place.left + place.width * 0.75, y: place.top + 34 }; // beside the names, which are links
      document.querySelector(feed)!.scrollTop += 200;
      await new Promise((resolve) => setTimeout(resolve, 200));
    }
  }, selectors);
  if (!point) throw new Error('There is no post to tap on.');
  const measured = page.evaluate(async (detail) => {
    const from = await probe.whenPressed();
    return (await probe.whenShown(detail)) - from;
  }, selectors.detail);
  await page.waitForTimeout(100);
  await page.touchscreen.tap(point.x, point.y);
  return measured;
}

interface ScrolledList {
  feed: string;
  /** One of its rows. */
  post: string;
}

/** Scrolls at a steady speed until so many rows have passed the middle of the window, or no more come. */
export const scrollOn = (page: Page, rows: number, { feed, post }: ScrolledList = selectors) =>
  page.evaluate(
    async ({ feed, post, wanted, pace }) => {
      const list = document.querySelector(feed)!;
      // The list itself has one of React Native's own.
      const { scrollTo } = Element.prototype as { scrollTo: (options: ScrollToOptions) => void };
      const middle = innerHeight / 2;
      const passed = new Set<Element>();
      const look = () => {
        for (const row of document.querySelectorAll(post)) {
          if (!passed.has(row) && row.getBoundingClientRect().top < middle) passed.add(row);
        }
      };
      const frames: number[] = [];
      const begun = performance.now();
      let [last, movedAt, owed] = [begun, begun, 0];
      while (passed.size < wanted && last - movedAt < 8000) {
        const now = await new Promise<number>((resolve) => requestAnimationFrame(resolve));
        const time = now - last;
        last = now;
        frames.push(time);
        // Not in each frame: looking takes time, too, and rows stay for longer than this.
        if (frames.length % 15 === 0) look();
        // After a long frame it catches up over the next ones, so that no post is skipped.
        owed += (pace * time) / 1000;
        const step = Math.floor(Math.min(owed, middle - 60));
        owed -= step;
        const before = list.scrollTop;
        scrollTo.call(list, { top: before + step, behavior: 'instant' });
        if (list.scrollTop > before) movedAt = now;
      }
      const tasks = probe.longTasks.filter(({ start }) => start > begun).map(({ duration }) => duration);
      return {
        posts: passed.size,
        framesPerSecond: (frames.length * 1000) / (last - begun),
        slowFrames: (100 * frames.filter((time) => time > 50.5).length) / frames.length,
        longestTask: Math.max(0, ...tasks),
      };
    },
    { feed, post, wanted: rows, pace: speed },
  );

/** What a page holds once it has cleaned up. */
export async function memoryOf(session: CDPSession) {
  for (let time = 0; time < 3; time++) await session.send('HeapProfiler.collectGarbage');
  const heapMB = (await session.send('Runtime.getHeapUsage')).usedSize / 1e6;
  const { nodes } = await session.send('Memory.getDOMCounters');
  return { heapMB, nodes };
}

/** One visit with an empty cache, and a second one that reads on for long. */
export async function measureFeed(
  browser: Browser,
  url: string,
  entries: Record<string, string>,
  posts: number,
) {
  const { open, close } = await phoneContext(browser, entries);
  const first = await open(url);
  const start = await startOf(first.page);
  await first.page.waitForTimeout(2000);
  const freshTap = await openPost(first.page);
  await first.page.close();

  const { page, session } = await open(url);
  await page.waitForTimeout(2000);
  const scroll = await scrollOn(page, posts);
  const memory = await memoryOf(session);
  await page.waitForTimeout(500);
  const lateTap = await openPost(page);
  await close();
  return { ...start, ...scroll, ...memory, freshTap, lateTap };
}
