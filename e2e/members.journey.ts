import { journey } from './journey.ts';
import { signIn } from './signIn.ts';

journey('Switch between profiles, then between members', async ({ page, backend, url, step }) => {
  const { accounts, members } = backend.state;
  const grace = [...accounts.values()].find(({ email }) => email === 'grace@example.com')!;
  const feed = () => page.getByTestId('newsfeed_list.post.item').first().waitFor();
  const openMenu = () => page.getByTestId('tab_menus').click();
  const profile = (name: string, isChosen?: boolean) =>
    page.getByRole('radio', { name: new RegExp(`^${name}, @`), checked: isChosen });
  const stored = () => page.evaluate(() => JSON.stringify([localStorage, sessionStorage]));

  await step('two profiles', async () => {
    await signIn(page, url, grace.email);
    await feed();
    await openMenu();
    await profile('Grace Okafor', true).waitFor();
  });
  await step('a refused switch changes nothing', async () => {
    backend.faults.set('POST /v1/auth/profiles/switch', { status: 503 });
    await profile('Okafor Ceramics').click();
    await page.getByText('Something went wrong').waitFor();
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
    await openMenu();
    await profile('Okafor Ceramics', true).waitFor();
  });
  await step('signed out, and nothing left', async () => {
    const kept = await page.evaluate(() => localStorage.getItem('secure:AuthStorage'));
    const { session } = (JSON.parse(kept!) as { authUser: { session: object } }).authUser;
    await page.getByRole('button', { name: 'Log Out' }).click();
    await page.getByRole('textbox', { name: 'Email' }).waitFor();
    const own = grace.profiles.flatMap((id) => [id, members.get(id)!.username, members.get(id)!.fullname]);
    const left = await stored();
    const found = [grace.email, ...own, ...Object.values(session)].filter((text) => left.includes(`${text}`));
    if (found.length > 0) throw new Error(`Still stored: ${found.join()}`);
  });
  await step('another member', async () => {
    await signIn(page, url);
    await feed();
    await openMenu();
    await page.getByText('@ann.whitfield').waitFor();
    if (await profile('Grace Okafor').count()) throw new Error('Grace is still there.');
  });
});
