import type { Locator, Page } from 'playwright-core';

import type { Backend } from '../backend/server.ts';
import { journey } from './journey.ts';
import { newestPosts, plain } from './readable.ts';
import { signIn } from './signIn.ts';

const check = (isTrue: boolean, otherwise: string) => {
  if (!isTrue) throw new Error(otherwise);
};

/** Gives the newest posts that Ann reads what this journey looks for. */
function arrange(backend: Backend) {
  const { state } = backend;
  const all = [...state.contents.values()];
  const pictures = all.find(({ images }) => images.length > 2)!.images;
  const film = all.find(({ video }) => video?.thumbnails.length)!.video;
  const words = 'One more lap around the harbour. '.repeat(20);
  const [long, album, video] = newestPosts(backend);
  Object.assign(long!, plain, { text: `${words}And home.`, counts: { react_fire: 2 } });
  Object.assign(album!, plain, { text: 'The album of the week', images: pictures });
  Object.assign(video!, plain, { text: 'The film of the week', video: film });
  const reader = [...state.groups.get(long!.groupIds[0]!)!.members].find(
    (id) => state.members.get(id)!.username !== 'ann.whitfield',
  )!;
  return { postId: long!.id, reader };
}

/** Scrolls on until there is no more, and finds every row on screen drawn wherever it stops. */
async function readOn(page: Page, steps = Infinity) {
  const list = page.getByTestId('newsfeed_list');
  const scroll = () =>
    list.evaluate((element) => {
      const before = element.scrollTop;
      element.scrollBy(0, element.clientHeight * 3);
      return element.scrollTop > before;
    });
  for (let step = 0; step < steps && (await scroll()); step++) {
    await page.waitForFunction(() => {
      const rows = [...document.querySelectorAll<HTMLElement>('[role=feed] > [style*=flow-root]')].filter(
        (row) => {
          const { top, bottom, height } = row.getBoundingClientRect();
          return height > 0 && bottom > 0 && top < innerHeight;
        },
      );
      return rows.length > 0 && rows.every(({ innerText }) => innerText.length > 10);
    });
  }
}

/** Puts a finger on something, and returns how to lift it. */
async function hold(page: Page, target: Locator) {
  const { x, y, width, height } = (await target.boundingBox())!;
  const device = await page.context().newCDPSession(page);
  const touchPoints = [{ x: x + width / 2, y: y + height / 2 }];
  await device.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints });
  return () => device.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
}

journey('Read the newsfeed', async ({ page, backend, url, step }) => {
  const { postId, reader } = arrange(backend);
  const card = (text: string) => page.getByTestId('newsfeed_list.post.item').filter({ hasText: text });
  const first = card('One more lap');
  const like = first.getByTestId('newsfeed_list.post.btn_react');
  const reactions = (count: number) => first.getByRole('button', { name: `${count} Reactions`, exact: true });

  await step('read', async () => {
    await signIn(page, url);
    await first.getByRole('button', { name: '...see more' }).click();
    await first.getByText('And home.').waitFor();
  });
  await step('react', async () => {
    await like.click();
    await like.getByRole('img', { name: 'thumbs up' }).waitFor();
    await reactions(3).waitFor();
    const lift = await hold(page, like);
    await page.getByRole('toolbar').waitFor();
    await lift();
    await page.getByRole('toolbar').getByRole('button', { name: 'Love' }).click();
    await reactions(4).waitFor();
    await page.keyboard.press('Escape');
    await page.getByRole('toolbar').waitFor({ state: 'detached' });
  });
  await step('somebody else reacts', async () => {
    backend.react({ reactionName: 'react_clapping_hands', targetId: postId, actorId: reader });
    await reactions(5).waitFor();
  });
  await step('who was it?', async () => {
    await reactions(5).click();
    await page.getByRole('tab', { name: 'Appreciate' }).click();
    await page.getByText(backend.state.members.get(reader)!.fullname).last().waitFor();
    await page.keyboard.press('Escape');
    await page.getByRole('tab', { name: 'Appreciate' }).waitFor({ state: 'detached' });
    const ring = () => page.evaluate(() => getComputedStyle(document.activeElement!).outlineStyle);
    check((await ring()) === 'none', 'A frame shows after a touch.');
    await page.keyboard.press('Tab');
    check((await ring()) === 'solid', 'Keys show no frame.');
  });
  await step('open a picture', async () => {
    await card('The album of the week')
      .getByRole('button', { name: /^Image 2\// })
      .click();
    const gallery = page.getByRole('dialog');
    await gallery.waitFor();
    await page.waitForFunction(() =>
      [...document.querySelectorAll<HTMLImageElement>('[role=dialog] img')].some(
        ({ naturalWidth, offsetWidth }) => naturalWidth > 0 && offsetWidth === innerWidth,
      ),
    );
    await gallery.getByRole('button', { name: 'Close' }).click();
    await gallery.waitFor({ state: 'detached' });
  });
  await step('play a video', async () => {
    await card('The film of the week').getByRole('button', { name: 'Play' }).click();
    await page.waitForFunction(() =>
      [...document.querySelectorAll('video')].some((film) => film.currentTime > 0.3),
    );
  });
  await step('read on: the video stops', async () => {
    await readOn(page, 2);
    await page.waitForFunction(() => [...document.querySelectorAll('video')].every((film) => film.paused));
  });
  await step('hundreds of posts', async () => {
    const count = () => page.locator('[role=feed] > [style*=flow-root]').count();
    while ((await count()) <= 200) await readOn(page, 10);
    const [rows, nodes] = [await count(), await page.locator('*').count()];
    check(nodes < 4000, `${nodes} elements are too many for ${rows} posts.`);
  });
  await step('without a connection', async () => {
    await page.context().setOffline(true);
    await readOn(page);
    await page.getByText('You are offline').waitFor();
  });
  await step('connected again: it goes on', async () => {
    const count = () => page.locator('[role=feed] > [style*=flow-root]').count();
    const before = await count();
    await page.context().setOffline(false);
    await page.waitForFunction(
      (rows) => document.querySelectorAll('[role=feed] > [style*=flow-root]').length > rows + 20,
      before,
    );
  });
  await step('back to the top', async () => {
    // Reading on has taken the bars away; going back a little brings them.
    await page.waitForFunction(
      () => {
        document.querySelector('[data-testid=newsfeed_list]')!.scrollBy(0, -60);
        const tab = document.querySelector('[data-testid=tab_home]')!;
        return tab.checkVisibility({ visibilityProperty: true });
      },
      undefined,
      { polling: 100 },
    );
    await page.getByTestId('tab_home').click();
    await first.waitFor();
  });
  await step('only articles', async () => {
    await page.getByRole('button', { name: 'Filter' }).click();
    await page.getByRole('checkbox', { name: 'Articles' }).click();
    await page.getByRole('button', { name: 'Apply' }).click();
    await page.getByTestId('article_text.title').first().waitFor();
    check(
      (await page.getByTestId('newsfeed_list.post.item').count()) === 0,
      'Posts stand among the articles.',
    );
  });
});
