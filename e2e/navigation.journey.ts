import { journey } from './journey.ts';
import { newestPosts } from './readable.ts';
import { password } from './signIn.ts';
import { steer } from './standIns.ts';

const post = '0a1b2c3d-0000-4000-8000-00000000000a';

journey('Links, tabs, reloads and the back button', async ({ page, backend, url, step }) => {
  const address = (path: string) => page.waitForURL(`${url}${path}`);
  const home = () => page.getByTestId('tab_home');
  /** All that was ever to be seen while the page opened. */
  await page.addInitScript(() => {
    const seen = new Set<string>();
    Object.assign(globalThis, { seen });
    const look = () => {
      const isCovered = document.getElementById('splash')?.style.opacity === '';
      if (!isCovered && document.querySelector('input')) seen.add('sign-in');
      if (!isCovered && document.querySelector('[data-testid=tab_home]')) seen.add('tabs');
      requestAnimationFrame(look);
    };
    requestAnimationFrame(look);
  });
  const expectSeen = async (expected: string) => {
    const list = () => [...(globalThis as unknown as { seen: Set<string> }).seen].join();
    const seen = await (await page.waitForFunction(list)).jsonValue();
    if (seen !== expected) throw new Error(`Seen while the page opened: ${seen}`);
  };

  // One that is there: the app leaves the page of one that isn't by itself.
  const known = newestPosts(backend)[0]!.id;
  await step('a link waits for the sign-in', async () => {
    await page.goto(`${url}/posts/${known}`);
    await page.getByRole('textbox', { name: 'Email' }).fill('ann@example.com');
    await expectSeen('sign-in');
    await page.getByLabel('Password', { exact: true }).fill(password);
    await page.getByRole('button', { name: 'Log in', exact: true }).click();
    await address(`/app/post-detail?post_id=${known}`);
  });
  await step('back from the post', async () => {
    // The sign-in still covers it for a moment, and keeps the way back to itself.
    await page.getByTestId('post_detail').hover();
    await page.goBack();
    await address('/');
  });
  await step('a tab after a reload', async () => {
    await page.getByTestId('tab_communities').click();
    await address('/tab/communities');
    await page.reload();
    await home().waitFor();
    await address('/tab/communities');
    await expectSeen('tabs');
  });
  await step('back to the tab before', async () => {
    await page.goBack();
    await address('/');
  });
  await step('a link to write a comment', async () => {
    await page.goto(`${url}/posts/${newestPosts(backend)[0]!.id}?focus_comment=true`);
    await page.waitForFunction(() => document.activeElement?.matches('[data-testid=comment_input]'));
  });
  await step('a typed address', async () => {
    await page.goto(`${url}/admin-panel/${post}`);
    await page.getByText('We are not supporting this feature on mobile').waitFor();
    await page.getByRole('button', { name: 'Back' }).click();
    await address('/');
  });
  await step('a tapped push message', async () => {
    const link = JSON.stringify({ deepLink: `https://group.talvimo.test/series/${post}` });
    await steer(page, 'push.tap', { data: { link } });
    await address(`/app/series-detail?seriesId=${post}`);
  });
  await step('a version that is too old', async () => {
    await steer(page, 'remoteConfig.set', 'minSupportedAppVersion', '9.0.0');
    await page.goto(url);
    await page.getByText('We’re better than ever').waitFor();
    await page.keyboard.press('Escape');
    await page.getByText('We’re better than ever').waitFor();
  });
});
