import type { Page } from 'playwright-core';

import { journey } from './journey.ts';
import { newestPosts, plain } from './readable.ts';
import { signIn } from './signIn.ts';

/** Presses an arrow again and again while the pictures still move, and looks which one that has brought. */
async function hurryTo(page: Page, key: string, steps: number, picture: string) {
  for (let step = 0; step < steps; step++) {
    // Heard from before the press on: keys overtake scripts.
    const moves = await page.evaluateHandle(() => ({
      promise: new Promise((resolve) => addEventListener('scroll', resolve, { capture: true, once: true })),
    }));
    await page.keyboard.press(key);
    await moves.evaluate(({ promise }) => promise.then(() => undefined));
  }
  await isInView(page, picture);
}
const isInView = (page: Page, picture: string) =>
  page.waitForFunction((name) => {
    const shown = document.querySelector(`[role=dialog] [aria-label="${name}"]`)?.getBoundingClientRect();
    return shown?.left === 0 && shown.width === innerWidth;
  }, picture);

journey('Read with mouse and keyboard in a wide window', async ({ page, backend, url, step }) => {
  const { images } = [...backend.state.contents.values()].find((content) => content.images.length > 3)!;
  Object.assign(newestPosts(backend)[0]!, plain, { text: 'The album of the week', images });
  const list = page.getByTestId('newsfeed_list');
  const hasScrolled = () =>
    page.waitForFunction(() => document.querySelector('[data-testid=newsfeed_list]')!.scrollTop > 100);
  const card = page.getByTestId('newsfeed_list.post.item').filter({ hasText: 'The album of the week' });
  await page.setViewportSize({ width: 1280, height: 800 });

  await page.addInitScript(() =>
    localStorage.setItem('standIn:flags', JSON.stringify({ 'airdrop-campaign-entry-point-floating': true })),
  );

  await step('scroll by keys', async () => {
    await signIn(page, url);
    await card.getByTestId('newsfeed_list.post.btn_react').click({ trial: true }); // the sign-in is gone
    await page.keyboard.press('PageDown');
    await hasScrolled();
    // A key that comes while the page still glides can be lost on a busy machine.
    await list.evaluate(async (element) => {
      for (let before = -1; before !== element.scrollTop;) {
        before = element.scrollTop;
        await new Promise((resolve) => setTimeout(resolve, 100));
      }
    });
    await page.keyboard.press('Home');
    await page.waitForFunction(() => document.querySelector('[data-testid=newsfeed_list]')!.scrollTop === 0);
  });
  await step('scroll beside the column', async () => {
    const { x } = (await list.boundingBox())!;
    await page.mouse.move(x / 2, 400);
    await page.mouse.wheel(0, 300);
    await hasScrolled();
    await list.evaluate((element) => element.scrollTo(0, 0));
  });
  await step('drag pictures, which opens none', async () => {
    const last = card.getByRole('button', { name: new RegExp(`^Image ${images.length}/`) });
    const before = (await last.boundingBox())!;
    const first = (await card.getByRole('button', { name: /^Image 1\// }).boundingBox())!;
    const y = first.y + first.height / 2;
    await page.mouse.move(first.x + 200, y);
    await page.mouse.down();
    await page.mouse.move(first.x + 20, y, { steps: 5 });
    await page.mouse.up();
    const moved = before.x - (await last.boundingBox())!.x;
    if (moved < 150) throw new Error(`The pictures moved by ${moved} pixels.`);
    if (await page.getByRole('dialog').count()) throw new Error('A picture opened.');
  });
  await step('turn pictures by keys', async () => {
    const name = (place: number) => `Image ${place}/${images.length}`;
    await card.getByRole('button', { name: name(1) }).click();
    await isInView(page, name(1));
    await hurryTo(page, 'ArrowRight', 3, name(4));
    await hurryTo(page, 'ArrowLeft', 2, name(2));
  });
  await step('the same picture in a smaller window', async () => {
    await page.setViewportSize({ width: 800, height: 700 });
    await isInView(page, `Image 2/${images.length}`);
    await page.setViewportSize({ width: 1280, height: 800 });
    await isInView(page, `Image 2/${images.length}`);
  });
  await step('pass it on where the browser can’t', async () => {
    await page.getByRole('dialog').getByRole('button', { name: 'Share' }).click();
    await page.getByText('Link copied to clipboard').waitFor();
    await page.keyboard.press('Escape');
  });
  await step('the lucky wheel floats in the column', async () => {
    const wheel = (await page.getByTestId('lucky_wheel').boundingBox())!;
    const column = (await list.boundingBox())!;
    if (wheel.x + wheel.width > column.x + column.width) throw new Error(`It stands at ${wheel.x}.`);
  });
  await step('comment with the enter key', async () => {
    await card.getByTestId('newsfeed_list.post.btn_comment').click();
    await page.getByTestId('comment_input').fill('Lovely colours');
    await page.keyboard.press('Enter');
    await page.getByTestId('post_detail').getByText('Lovely colours').waitFor();
  });
  await step('emoji in the column', async () => {
    await page.getByRole('button', { name: 'Emoji' }).click();
    const emoji = (await page.getByTestId('sticker_view.emoji').boundingBox())!;
    const column = (await page.getByTestId('post_detail').boundingBox())!;
    if (emoji.width > column.width) throw new Error(`They are ${emoji.width} pixels wide.`);
  });
  await step('pull them up', async () => {
    const emoji = page.getByTestId('sticker_view.emoji');
    await (await emoji.elementHandle())!.waitForElementState('stable'); // they have come up
    const { x, y, width } = (await emoji.boundingBox())!;
    await page.mouse.move(x + width / 2, y - 12);
    await page.mouse.down();
    await page.mouse.move(x + width / 2, y - 212, { steps: 5 });
    await page.mouse.up();
    await page.waitForFunction(
      () => document.querySelector('[data-testid="sticker_view.emoji"]')!.getBoundingClientRect().top < 100,
    );
    await page.keyboard.press('Escape');
    await page.goBack();
    await card.getByText('Lovely colours').waitFor();
  });
});
