// npm run bench:composer -- [--no-build] [--keys 40]: what writing costs in a post of 10,000 characters and ten pictures, on a
// processor slowed four times.
import type { Page } from 'playwright-core';
import sharp from 'sharp';

import { openBench } from './bench.ts';
import { phoneContext, savedSession } from './measureFeed.ts';
import { keyTimes, typeOn, watchKeys } from './measureKeys.ts';

const { keys, site, browser, end } = await openBench({ keys: '40' });
const field = '[data-testid="create_post.text"]';

/** Milliseconds from the press on "Next" until the field is painted and takes keys. */
async function openComposer(page: Page) {
  await page.getByTestId('tab_createContentButton').tap();
  await page.getByTestId('create_content_options').getByRole('button', { name: 'Write Post' }).tap();
  await page.getByRole('checkbox').first().tap();
  const next = page.getByTestId('selection_footer.next');
  await page.waitForTimeout(1000);
  // Read after the pause, when the button should have stopped moving, since the tap goes to these
  // coordinates.
  const { x, y, width, height } = (await next.boundingBox())!;
  const measured = page.evaluate(
    (wanted) =>
      new Promise<number>((resolve) => {
        // Zero stands for "not pressed yet".
        let pressed = 0;
        const press = ({ timeStamp }: Event) => (pressed = timeStamp);
        addEventListener('pointerup', press, { capture: true, once: true });
        const look = () => {
          // Both must hold, so a field that had the focus before the press can't end the wait.
          if (!pressed || !document.activeElement?.matches(wanted)) return requestAnimationFrame(look);
          // A message posted from a frame callback arrives as a task of its own, after that
          // frame's rendering as a rule. Resolving right here would leave the painting out. The
          // first look runs outside a frame, but can't get this far, as nothing has been pressed
          // by then.
          const painted = new MessageChannel();
          painted.port1.onmessage = () => resolve(performance.now() - pressed);
          painted.port2.postMessage(0);
        };
        look();
      }),
    field,
  );
  await page.touchscreen.tap(x + width / 2, y + height / 2);
  // Awaited after the tap, because it would never resolve without one.
  return measured;
}

/** As long as a post may be, with what members write in it. */
async function fill(page: Page) {
  const words = 'The **harbour** was quiet, and @nobody had brought an umbrella.\n\n';
  // Goes to whatever has the focus, so the composer must have been opened first. The sentence has
  // 65 characters, and 200 of them make 13,000. With 40 keys it is cut to 9,960, which leaves room
  // to type the rest up to 10,000.
  await page.keyboard.insertText(words.repeat(200).slice(0, 10_000 - Number(keys)));
  const buffer = await sharp({ create: { width: 1600, height: 1200, channels: 3, background: '#8043cc' } })
    .jpeg()
    .toBuffer();
  // The wait has to begin before the tap, or the event could be missed.
  const chooser = page.waitForEvent('filechooser');
  await page.getByTestId('post_toolbar.add_photo').tap();
  const pictures = Array.from({ length: 10 }, () => ({ name: 'IMG_1.jpg', mimeType: 'image/jpeg', buffer }));
  await (await chooser).setFiles(pictures);
  // The property is a string or null, so this holds once the attribute is gone. The text "false"
  // would still count as disabled.
  await page.waitForFunction(
    () => !document.querySelector('[data-testid="create_post.publish"]')!.ariaDisabled,
  );
  await page.waitForTimeout(2000);
}

/** Milliseconds from each key until its letter is painted, and the longest task meanwhile. */
async function type(page: Page) {
  await page.locator(field).focus();
  await watchKeys(page, field);
  // Taken after the text and the pictures are in, so that their long tasks aren't counted as
  // typing.
  const typedFrom = await page.evaluate(() => performance.now());
  // To the end of the text, so that the letters follow what was filled in.
  await page.keyboard.press('ControlOrMeta+End');
  await typeOn(page, Number(keys));
  const longestTask = await page.evaluate((from) => {
    const tasks = probe.longTasks.filter((task) => task.start > from);
    return Math.max(0, ...tasks.map(({ duration }) => duration));
  }, typedFrom);
  return { times: await keyTimes(page), longestTask };
}

/**
 * One page goes through all the steps, and their order matters: opening leaves the focus in the
 * field, filling relies on that, and typing needs the full post.
 */
const { open, close } = await phoneContext(browser, await savedSession(browser, site.url));
const { page } = await open(site.url);
await page.waitForTimeout(2000);
const opened = await openComposer(page);
await fill(page);
const { times, longestTask } = await type(page);
/**
 * Sorted as numbers. Of 40 keys, the median is the one at index 20.
 */
const sorted = times.toSorted((one, other) => one - other);
/**
 * The target is printed beside the value and not enforced.
 */
const say = (name: string, value: number, target: number) =>
  console.log(`  ${name}: ${Math.round(value)} ms (target ${target})`);
console.log(`${sorted.length} keys:`);
say('from “Next” until one can type', opened, 300);
say('a key until it shows, median', sorted[sorted.length >> 1]!, 50);
say('a key until it shows, most', sorted.at(-1)!, 50);
say('longest task', longestTask, 100);
await close();
await end();
