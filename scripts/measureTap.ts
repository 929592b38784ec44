import type { Page } from 'playwright-core';

/** Milliseconds from a tap until something shows. */
export async function tap(page: Page, target: string, wanted: string, text = '') {
  const { x, y, width, height } = (await page.locator(target).first().boundingBox())!;
  const measured = page.evaluate(
    async ([selector, words]) => {
      const from = await new Promise<number>((resolve) => {
        addEventListener('pointerup', ({ timeStamp }) => resolve(timeStamp), { capture: true, once: true });
      });
      return (await probe.whenShown(selector!, words)) - from;
    },
    [wanted, text],
  );
  await page.waitForTimeout(100);
  await page.touchscreen.tap(x + width / 2, y + height / 2);
  return measured;
}
