import { journey } from './journey.ts';
import { openMenu, profileNamed, signOut, switchTo } from './menu.ts';
import { newestPosts } from './readable.ts';
import { signIn } from './signIn.ts';
import { steer } from './standIns.ts';

journey('Switch between profiles, then between members', async ({ page, backend, url, step }) => {
  const { accounts, members } = backend.state;
  const grace = [...accounts.values()].find(({ email }) => email === 'grace@example.com')!;
  const feed = () => page.getByTestId('newsfeed_list.post.item').first().waitFor();
  const profile = (name: string, isChosen?: boolean) => profileNamed(page, name, isChosen);
  const openProfiles = async () => {
    await openMenu(page);
    await page.getByTestId('menu.switch_profile').click();
  };
  const stored = () => page.evaluate(() => JSON.stringify([localStorage, sessionStorage]));

  await step('two profiles', async () => {
    await signIn(page, url, grace.email);
    await feed();
    await openProfiles();
    await profile('Grace Okafor', true).waitFor();
  });
  await step('a refused switch changes nothing', async () => {
    backend.faults.set('POST /v1/auth/profiles/switch', { status: 503 });
    await profile('Okafor Ceramics').click();
    await page.getByText('Something went wrong').waitFor();
    await openProfiles();
    await profile('Grace Okafor', true).waitFor();
    backend.faults.clear();
  });
  await step('the other profile', async () => {
    const fresh = page.waitForRequest(/newsfeed/);
    await profile('Okafor Ceramics').click();
    await page.getByText('Switched to').waitFor();
    await fresh;
    await feed();
  });
  await step('and there again after a reload', async () => {
    await page.reload();
    await feed();
    await openProfiles();
    await profile('Okafor Ceramics', true).waitFor();
    await profile('Okafor Ceramics').click(); // goes on as who she is
    await page.getByTestId('switch_profile').waitFor({ state: 'detached' });
  });
  await step('security belongs to the main one', async () => {
    await page.getByTestId('menu.settings').click();
    await page.getByTestId('menu.settings.blocking').waitFor();
    if (await page.getByTestId('menu.settings.security').count()) throw new Error('It is offered here too.');
    await page.goto(`${url}/settings/security`);
    await page.getByText('Page Not Found').waitFor();
    await page.goto(url);
    await feed();
  });
  await step('signed out, and nothing left', async () => {
    const kept = await page.evaluate(() => localStorage.getItem('secure:AuthStorage'));
    const { session } = (JSON.parse(kept!) as { authUser: { session: object } }).authUser;
    await signOut(page);
    const own = grace.profiles.flatMap((id) => [id, members.get(id)!.username, members.get(id)!.fullname]);
    const left = await stored();
    const found = [grace.email, ...own, ...Object.values(session)].filter((text) => left.includes(`${text}`));
    if (found.length > 0) throw new Error(`Still stored: ${found.join()}`);
  });
  await step('another member', async () => {
    await signIn(page, url);
    await feed();
    await openMenu(page);
    await page.getByText('@ann.whitfield').waitFor();
    if (await page.getByText('Okafor').count()) throw new Error('Grace is still there.');
  });
});

journey('Switch while other things are open and on their way', async ({ page, backend, url, step }) => {
  const post = page.getByTestId('newsfeed_list.post.item');
  const names = ['Okafor Ceramics', 'Grace Okafor'];
  const askForNextPage = async () => {
    const next = page.waitForRequest(/newsfeed.*pageIndex=2/);
    const scroll = () =>
      page.getByTestId('newsfeed_list').evaluate((list) => list.scrollTo(0, list.scrollHeight));
    const timer = setInterval(() => void scroll().catch(() => {}), 50);
    await next.finally(() => clearInterval(timer));
  };
  await signIn(page, url, 'grace@example.com');
  await post.first().waitFor();

  for (const tab of ['home', 'communities', 'notification', 'menus']) {
    await step(`from ${tab}`, async () => {
      const name = names[0]!;
      names.reverse();
      let answer = () => {};
      const until = new Promise<void>((resolve) => (answer = resolve));
      backend.faults.once('POST /v1/auth/profiles/switch', { until });
      await switchTo(page, name);
      await page.getByTestId('switching_profile').waitFor();
      await page.keyboard.press('Escape'); // she need not wait
      await page.getByTestId('switching_profile').waitFor({ state: 'detached' });
      await page.getByTestId(`tab_${tab}`).click();
      if (tab === 'home') {
        backend.faults.once('GET /v1/content/newsfeed/following', { silent: true });
        await askForNextPage();
        await post.getByRole('button', { name: 'Menu' }).last().click();
        await page.getByRole('dialog').waitFor();
      }
      answer();
      await page.getByText(`Switched to ${name}`).waitFor();
      await post.first().waitFor();
      await page.getByRole('dialog').waitFor({ state: 'detached' });
    });
  }
  await step('the next page', askForNextPage);
  await step('a push message that is tapped meanwhile', async () => {
    await page.getByTestId('newsfeed_list').evaluate((list) => list.scrollTo(0, 0)); // the tabs are back
    backend.faults.once('POST /v1/auth/profiles/switch', { delay: 1000 });
    await switchTo(page, names[0]!);
    await page.getByTestId('switching_profile').waitFor();
    const deepLink = `https://group.talvimo.test/posts/${newestPosts(backend, 'grace.okafor')[0]!.id}`;
    await steer(page, 'push.tap', { data: { link: JSON.stringify({ deepLink }) } });
    await page.getByText(`Switched to ${names[0]}`).waitFor();
    await page.waitForURL(/post-detail/);
  });
});
