import type { Frame, Page } from 'playwright-core';

/** Takes down from now on how many milliseconds each key needs until its letter is painted. */
export const watchKeys = (page: Page | Frame, field: string) =>
  page.evaluate((wanted) => {
    const times: number[] = [];
    document.querySelector(wanted)!.addEventListener(
      'beforeinput',
      ({ timeStamp }) =>
        requestAnimationFrame(() => {
          const painted = new MessageChannel();
          painted.port1.onmessage = () => times.push(performance.now() - timeStamp);
          painted.port2.postMessage(0);
        }),
      { capture: true },
    );
    Object.assign(globalThis, { keyTimes: times });
  }, field);

export const keyTimes = (page: Page | Frame) =>
  page.evaluate(() => (globalThis as unknown as { keyTimes: number[] }).keyTimes);

/** Types as fast as people do. Some pauses are long enough for a save. */
export async function typeOn(page: Page, keys: number) {
  for (let key = 0; key < keys; key++) {
    await page.keyboard.type(key % 6 === 5 ? ' ' : 'a');
    await page.waitForTimeout(key % 10 === 9 ? 900 : 120);
  }
}
