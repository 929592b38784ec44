import type { Page } from 'playwright-core';

import { journey } from './journey.ts';
import { newestPosts } from './readable.ts';
import { logIn } from './signIn.ts';

/** Names the controls whose icons have not come, as they would show on a slow connection. */
async function allDrawn(page: Page) {
  const bare = await page.locator('svg:empty').evaluateAll((icons) =>
    icons.map((icon) => {
      const named = icon.closest('[aria-label], [data-testid]');
      return named?.getAttribute('data-testid') ?? named?.getAttribute('aria-label') ?? icon.outerHTML;
    }),
  );
  if (bare.length) throw new Error(`Their icons lie in a later file: ${[...new Set(bare)].join(', ')}`);
}

journey(
  'Find every icon on the first screens at once',
  async ({ page, backend, url, step }) => {
    await page.route('**/laterPictures-*', (route) => route.abort());
    const look = (name: string, act: () => Promise<unknown>) =>
      step(name, async () => {
        await act();
        await allDrawn(page);
      });

    await look('signing up', async () => {
      await page.goto(url);
      await page.getByRole('button', { name: 'Sign up with email' }).click();
      await page.getByRole('checkbox').click();
      await page.getByRole('button', { name: 'Sign up', exact: true }).click();
      await page.getByText('Email is required!').waitFor();
    });
    await look('signing in', async () => {
      await page.goto(url);
      await page.getByRole('button', { name: 'Log in' }).click();
      await page.getByLabel('Password', { exact: true }).waitFor();
    });
    await look('a wrong password', async () => {
      await logIn(page, 'ann@example.com', 'Welcome-2');
      await page.getByRole('alert').first().waitFor();
    });
    await look('no answer', async () => {
      backend.faults.set('POST /v1/auth/public/login', { drop: true });
      await logIn(page, 'ann@example.com');
      await page.getByText('Something went wrong').first().waitFor();
      backend.faults.clear();
    });
    await look('the newsfeed', async () => {
      await logIn(page, 'ann@example.com');
      await page.getByTestId('newsfeed_list.post.item').first().waitFor();
    });
    await look('further down', async () => {
      for (let count = 0; count < 8; count++) {
        await page.getByRole('article').last().scrollIntoViewIfNeeded();
        await allDrawn(page);
      }
    });
    const { groups, members } = backend.state;
    const club = [...groups.values()].find(({ name }) => name === 'Supper Club')!;
    const lan = [...members.values()].find(({ username }) => username === 'nguyen.thi.lan')!;
    const post = newestPosts(backend)[0]!;
    for (const [name, path, text] of [
      ['the menu', 'tab/menus', 'Ann Whitfield'],
      ['the communities', 'tab/communities', club.name],
      ['a community behind a link', `communities/${club.communityId}`, club.name],
      ['a profile behind a link', `users/${lan.username}`, lan.fullname],
      ['a post behind a link', `posts/${post.id}`, 'Comment'],
    ] as const) {
      await look(name, async () => {
        await page.goto(`${url}/${path}`);
        await page.getByText(text).filter({ visible: true }).first().waitFor();
      });
    }
    await look('a newsfeed that does not come', async () => {
      backend.faults.turnOn('drop');
      await page.goto(url);
      await page.getByRole('button', { name: 'Try again' }).waitFor();
    });
  },
  { isNewDevice: true },
);
