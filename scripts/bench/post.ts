/*
 * Measures a post with a long conversation: typing a comment, sending it and scrolling through the
 * comments. Each run first takes the two tap times from `measureFeed`, then `converse` opens the
 * post directly by its address in a new context. Older comments are loaded in two steps, so that
 * typing happens with about 200 on the page and scrolling with more.
 */
import type { Page } from 'playwright-core';

import { median, openBench, rows } from './tools/open.ts';
import { measureFeed, phoneContext, savedSession, scrollOn, tap } from './tools/phone.ts';

const { backend, site, browser, report } = await openBench();
const entries = await savedSession(browser, site.url);
const { id } = [...backend.state.contents.values()].find(({ conversation }) => conversation === 'long')!;

const list = '[data-testid=post_detail]';
const field = '[data-testid=comment_input]';

/** Brings older comments until there are so many. */
async function readBack(page: Page, count: number) {
  const comments = page.locator(`${list} [data-row]`);
  const more = page.getByText('View previous comments');
  // Ends when enough rows are there or the button is gone, so a short conversation gives fewer
  // than `count`, and the last batch may bring more.
  for (let held = await comments.count(); held < count && (await more.count());) {
    // A dispatched event needs no scrolling and no clear view of the button, unlike a real click.
    await more.dispatchEvent('click');
    // Without this wait, the next turn would count the old rows and press again before the answer
    // is there.
    await page.waitForFunction(
      ({ selector, before }) => document.querySelectorAll(selector).length > before,
      { selector: `${list} [data-row]`, before: held },
    );
    held = await comments.count();
  }
  await page.waitForTimeout(1000);
}

/** Milliseconds from a key until its letter is painted. */
async function key(page: Page, letter: string) {
  // Reads the value before the key is pressed; only a change from it ends the measurement.
  const measured = page.evaluate(async (selector) => {
    const input = document.querySelector<HTMLTextAreaElement>(selector)!;
    const before = input.value;
    const from = await probe.whenPressed('keydown');
    return (await probe.when(() => input.value !== before)) - from;
  }, field);
  await page.waitForTimeout(100); // keys overtake scripts
  await page.keyboard.press(letter);
  return measured;
}

let text = 'hellother';

/** One visit: 200 comments while something is written, then all of them scrolled by. */
async function converse() {
  const { open, close } = await phoneContext(browser, entries);
  const { page } = await open(`${site.url}/posts/${id}`);
  await readBack(page, 200);
  await page.locator(field).click();
  // `text` outlives the visit: the first sends “hellothere”, the second “hellotheree”. An older
  // comment is shorter, so it can't hold the new text and be taken for it.
  text += 'e'; // the comment of the visit before is still there
  const keys: number[] = [];
  for (const letter of text) {
    keys.push(await key(page, letter));
  }
  // Waits for the text in the last row, where a comment just sent appears.
  const sent = await tap(page, '[data-testid="comment_input.send"]', `${list} [data-row]:last-child`, text);
  await page.waitForTimeout(1000);
  await readBack(page, 300);
  // Sending has left the list near its end; from the top, there is the whole conversation to
  // scroll through.
  await page.evaluate((selector) => (document.querySelector(selector)!.scrollTop = 0), list);
  await page.waitForTimeout(1000);
  // `posts` becomes `comments`, as the rows counted here are comments. The other figures keep the
  // names that `report` looks up.
  const { posts: comments, ...scroll } = await scrollOn(page, 300, {
    feed: list,
    post: `${list} [data-row]`,
  });
  await close();
  return { key: median(keys), slowestKey: Math.max(...keys), sent, comments, ...scroll };
}

async function visit() {
  // Only the taps are taken from the feed. Its frame figures have the same names as those of the
  // conversation, which are the ones reported here.
  const { freshTap, lateTap } = await measureFeed(browser, site.url, entries, rows);
  return { ...(await converse()), freshTap, lateTap };
}
await report(visit, [
  ['tap on a known post until its page shows, fresh', 'freshTap', 'ms', 200],
  [`the same after ${rows} posts`, 'lateTap', 'ms', 200],
  ['a key in the field, 200 comments on the page', 'key', 'ms', 50],
  ['the slowest key', 'slowestKey', 'ms'],
  ['“Send” until the comment shows', 'sent', 'ms', 100],
  ['comments scrolled by', 'comments', ''],
  ['frames a second', 'framesPerSecond', '', 58],
  ['frames over 50 ms', 'slowFrames', '%', 1],
  ['longest task', 'longestTask', 'ms'],
]);
