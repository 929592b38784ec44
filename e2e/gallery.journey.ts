import type { CDPSession } from 'playwright-core';

import { journey } from './journey.ts';
import { newestPosts, plain } from './readable.ts';
import { signIn } from './signIn.ts';
import { steer } from './standIns.ts';

type Finger = [x: number, y: number];

/** Moves fingers over the screen, from where they are put down to where they leave it. */
async function fingers(device: CDPSession, from: Finger[], to: Finger[]) {
  const send = (type: 'touchStart' | 'touchMove' | 'touchEnd', points: Finger[]) =>
    device.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: points.map(([x, y], id) => ({ x, y, id })),
    });
  await send('touchStart', from);
  const steps = 8;
  for (let step = 1; step <= steps; step++) {
    const between = (one: number, other: number) => one + ((other - one) * step) / steps;
    await send(
      'touchMove',
      from.map(([x, y], id) => [between(x, to[id]![0]), between(y, to[id]![1])]),
    );
  }
  await send('touchEnd', []);
}

journey('Look at pictures closely', async ({ page, backend, url, step }) => {
  const all = [...backend.state.contents.values()];
  const { images } = all.find((one) => one.images.length > 2)!;
  Object.assign(newestPosts(backend)[0]!, plain, { text: 'The album of the week', images });
  const device = await page.context().newCDPSession(page);
  const picture = (place: number) => page.getByRole('img', { name: `Image ${place}/${images.length}` });
  /** How many times larger than its page it is drawn. */
  const isZoomed = (place: number, scale: number) =>
    page.waitForFunction(
      ([name, wanted]) => {
        const frame = document.querySelector(`[role=dialog] [aria-label="${name}"]`);
        const drawn = frame?.querySelector('img')?.getBoundingClientRect().width ?? 0;
        return Math.abs(drawn / innerWidth - wanted) < 0.05;
      },
      [`Image ${place}/${images.length}`, scale] as const,
    );
  const isInView = (place: number) =>
    page.waitForFunction(
      (name) =>
        document.querySelector(`[role=dialog] [aria-label="${name}"]`)?.getBoundingClientRect().left === 0,
      `Image ${place}/${images.length}`,
    );

  await step('open the second', async () => {
    await signIn(page, url);
    await page
      .getByRole('button', { name: `Image 2/${images.length}` })
      .first()
      .click();
    await isInView(2);
  });
  await step('two fingers zoom it', async () => {
    const from: Finger[] = [
      [180, 400],
      [210, 400],
    ];
    await fingers(device, from, [
      [165, 400],
      [225, 400],
    ]);
    await isZoomed(2, 2);
    await fingers(device, [[300, 400]], [[200, 400]]);
    await isInView(2); // the finger moves the picture, not the page
  });
  await step('a swipe turns the page', async () => {
    await page.touchscreen.tap(200, 400);
    await page.touchscreen.tap(200, 400);
    await isZoomed(2, 1);
    await fingers(device, [[320, 400]], [[60, 400]]);
    await isInView(3);
  });
  await step('save the one in view', async () => {
    const saved = page.waitForEvent('download');
    await page.getByRole('button', { name: 'Download' }).click();
    const name = (await saved).suggestedFilename();
    if (!name.startsWith(images[2]!.id)) throw new Error(`${name} is another picture.`);
    await page.getByText('Downloaded!').waitFor();
  });
  await step('without the right to save', async () => {
    await steer(page, 'permissions.set', 'AddPhoto', 'blocked');
    await page.getByRole('button', { name: 'Download' }).click();
    await page.getByRole('button', { name: 'Go to Settings' }).waitFor();
    await page.keyboard.press('Escape');
  });
  await step('close it without a connection', async () => {
    await page.context().setOffline(true);
    await page.getByRole('dialog').getByRole('button', { name: 'Close' }).click();
    await picture(3).waitFor({ state: 'detached' });
  });
});
