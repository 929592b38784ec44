// What it costs to read and write below a post with a long conversation, in a phone-sized page of a slowed processor.
import type { Browser, Page } from 'playwright-core';

import { phoneContext, scrollOn } from './measureFeed.ts';

const list = '[data-testid=post_detail]';
const field = '[data-testid=comment_input]';

/** Brings older comments until there are so many. */
async function readBack(page: Page, count: number) {
  const rows = page.locator(`${list} [data-row]`);
  const more = page.getByText('View previous comments');
  for (let held = await rows.count(); held < count && (await more.count());) {
    await more.dispatchEvent('click');
    await page.waitForFunction(
      ({ selector, before }) => document.querySelectorAll(selector).length > before,
      { selector: `${list} [data-row]`, before: held },
    );
    held = await rows.count();
  }
  await page.waitForTimeout(1000);
}

/** Milliseconds from a key until its letter is painted. */
const key = async (page: Page, letter: string) => {
  const measured = page.evaluate(
    (selector) =>
      new Promise<number>((resolve) => {
        const input = document.querySelector<HTMLTextAreaElement>(selector)!;
        const before = input.value;
        let pressed = 0;
        input.addEventListener('keydown', ({ timeStamp }) => (pressed = timeStamp), { once: true });
        const look = () => {
          if (!pressed || input.value === before) return requestAnimationFrame(look);
          const painted = new MessageChannel();
          painted.port1.onmessage = () => resolve(performance.now() - pressed);
          painted.port2.postMessage(0);
        };
        look();
      }),
    field,
  );
  await page.waitForTimeout(100); // keys overtake scripts
  await page.keyboard.press(letter);
  return measured;
};

/** Milliseconds from a tap on "Send" until the comment is painted. */
async function send(page: Page, text: string) {
  const measured = page.evaluate(async (wanted) => {
    const released = new Promise<number>((resolve) => {
      addEventListener('pointerup', ({ timeStamp }) => resolve(timeStamp), { capture: true, once: true });
    });
    const from = await released;
    return (await probe.whenShown('[data-testid=post_detail] [data-row]:last-child', wanted)) - from;
  }, text);
  const { x, y, width, height } = (await page.getByTestId('comment_input.send').boundingBox())!;
  await page.waitForTimeout(100);
  await page.touchscreen.tap(x + width / 2, y + height / 2);
  return measured;
}

const median = (values: number[]) => values.toSorted((one, other) => one - other)[values.length >> 1]!;

/** One visit: 200 comments while something is written, then all of them scrolled by. */
export async function measurePost(browser: Browser, url: string, entries: Record<string, string>) {
  const { open, close } = await phoneContext(browser, entries);
  const { page } = await open(url);
  await readBack(page, 200);
  await page.locator(field).click();
  const keys: number[] = [];
  for (const letter of 'hellothere') {
    keys.push(await key(page, letter));
  }
  const sent = await send(page, 'hellothere');
  await page.waitForTimeout(1000);
  await readBack(page, 300);
  await page.evaluate((selector) => (document.querySelector(selector)!.scrollTop = 0), list);
  await page.waitForTimeout(1000);
  const { posts: comments, ...scroll } = await scrollOn(page, 300, {
    feed: list,
    post: `${list} [data-row]`,
  });
  await close();
  return { key: median(keys), slowestKey: Math.max(...keys), sent, comments, ...scroll };
}
