import type { Page } from 'playwright-core';
import sharp from 'sharp';

import { keyTimes, typeOn, watchKeys } from './tools/keys.ts';
import { median, openBench } from './tools/open.ts';
import { phoneContext, savedSession, tapToType } from './tools/phone.ts';

const { site, browser, report } = await openBench();
const keys = 40;
const field = '[data-testid="create_post.text"]';

/** Milliseconds from the press on "Next" until the field is painted and takes keys. */
async function openComposer(page: Page) {
  await page.getByTestId('tab_createContentButton').tap();
  await page.getByTestId('create_content_options').getByRole('button', { name: 'Write Post' }).tap();
  await page.getByRole('checkbox').first().tap();
  await page.waitForTimeout(1000);
  return tapToType(page.getByTestId('selection_footer.next'), field);
}

/** As long as a post may be, with what members write in it. */
async function fill(page: Page) {
  const words = 'The **harbour** was quiet, and @nobody had brought an umbrella.\n\n';
  await page.keyboard.insertText(words.repeat(200).slice(0, 10_000 - keys));
  const buffer = await sharp({ create: { width: 1600, height: 1200, channels: 3, background: '#8043cc' } })
    .jpeg()
    .toBuffer();
  const chooser = page.waitForEvent('filechooser');
  await page.getByTestId('post_toolbar.add_photo').tap();
  const pictures = Array.from({ length: 10 }, () => ({ name: 'IMG_1.jpg', mimeType: 'image/jpeg', buffer }));
  await (await chooser).setFiles(pictures);
  await page.waitForFunction(
    () => !document.querySelector('[data-testid="create_post.publish"]')!.ariaDisabled,
  );
  await page.waitForTimeout(2000);
}

/** Milliseconds from each key until its letter is painted, and the longest task meanwhile. */
async function type(page: Page) {
  await page.locator(field).focus();
  await watchKeys(page, field);
  const typedFrom = await page.evaluate(() => performance.now());
  await page.keyboard.press('ControlOrMeta+End');
  await typeOn(page, keys);
  const longestTask = await page.evaluate((from) => {
    const tasks = probe.longTasks.filter((task) => task.start > from);
    return Math.max(0, ...tasks.map(({ duration }) => duration));
  }, typedFrom);
  return { times: await keyTimes(page), longestTask };
}

const entries = await savedSession(browser, site.url);

async function write() {
  const { open, close } = await phoneContext(browser, entries);
  const { page } = await open(site.url);
  await page.waitForTimeout(2000);
  const opened = await openComposer(page);
  await fill(page);
  const { times, longestTask } = await type(page);
  await close();
  return { opened, key: median(times), slowestKey: Math.max(...times), longestTask };
}

await report(write, [
  ['from “Next” until one can type', 'opened', 'ms', 300],
  ['a key until it shows', 'key', 'ms', 50],
  ['the slowest key', 'slowestKey', 'ms', 50],
  ['longest task', 'longestTask', 'ms', 100],
]);
