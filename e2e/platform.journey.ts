import { journey } from './journey.ts';
import { signIn } from './signIn.ts';

journey('Expired tokens, refusals and maintenance', async ({ page, backend, url, step }) => {
  const { faults, state } = backend;
  const posts = () => page.getByTestId('newsfeed_list.post.item');
  const refreshes = () => state.requests.filter(({ path }) => path.endsWith('/refresh-session')).length;
  const expireTokens = () => {
    state.idTokensFrom = Date.now() + 1;
  };
  await page.clock.install();

  await step('signed in', async () => {
    await signIn(page, url);
    await posts().first().waitFor();
  });
  await step('new tokens for all requests of a start', async () => {
    expireTokens();
    await page.reload();
    await posts().first().waitFor();
    if (refreshes() !== 1) throw new Error(`${refreshes()} refreshes`);
  });
  await step('a maintenance', async () => {
    state.settings.maintenance = { startAt: new Date(Date.now() - 60_000).toISOString(), duration: 30 };
    faults.turnOn('maintenance');
    await page.reload();
    await page.getByText('We are under maintenance.').waitFor();
    await page.getByText(/be back at \d/).waitFor();
  });
  await step('and its end', async () => {
    state.settings.maintenance = undefined;
    faults.clear();
    await page.clock.fastForward(300_000);
    await page.getByText('We are under maintenance.').waitFor({ state: 'detached' });
    await page.getByTestId('newsfeed_list.post.item').first().waitFor(); // nobody has to ask for it
  });
  await step('a version that the services refuse', async () => {
    faults.turnOn('unsupportedVersion');
    await page.reload();
    await page.getByRole('heading', { name: 'Update required' }).waitFor(); // the feed says it too
    faults.clear();
    await page.getByRole('button', { name: 'Not Now' }).click();
    await page.getByText('New version is available').waitFor(); // the feed gives the reason and the way on
  });
  await step('a session that has ended', async () => {
    expireTokens();
    faults.turnOn('refreshRefused');
    await page.reload();
    const notice = page.getByText('Your session has expired.');
    await notice.waitFor();
    await page.getByText('Try again').waitFor(); // the feed's request has been refused as well
    if ((await notice.count()) !== 1) throw new Error('The end of the session is told twice.');
    await page.getByRole('button', { name: 'Got it' }).click();
    await page.getByRole('textbox', { name: 'Email' }).waitFor();
    await notice.waitFor({ state: 'detached' });
  });
});

journey('A service that is down while a session is renewed', async ({ page, backend, url, step }) => {
  const { faults, state } = backend;
  const posts = () => page.getByTestId('newsfeed_list.post.item');
  const renewal = 'POST /v1/auth/public/refresh-session';
  const hasEnded = () => page.getByText('Your session has expired.').count();
  const refreshes = () => state.requests.filter(({ path }) => path.endsWith('/refresh-session')).length;
  await page.clock.install();

  await step('the screen stays as it is for a minute', async () => {
    await signIn(page, url);
    await posts().first().waitFor();
    faults.set(renewal, { status: 503 });
    state.idTokensFrom = Date.now() + 1;
    await posts().first().getByTestId('newsfeed_list.post.btn_comment').click();
    await page.getByTestId('comment_input').fill('Still here');
    await page.getByTestId('comment_input.send').click();
    // The app's minute passes at once, the backend's answers take their own time.
    for (let second = 0; second < 60 || (refreshes() < 4 && second < 300); second += 5) {
      await page.clock.runFor(5000);
      await page.evaluate(() => fetch('/'));
      if (second === 30) faults.set(renewal, { drop: true });
    }
    if (refreshes() < 4 || (await hasEnded()))
      throw new Error(`The session ended after ${refreshes()} attempts.`);
  });
  await step('and what was sent arrives when it is back', async () => {
    faults.clear();
    const comment = page.getByTestId('post_detail').getByText('Still here');
    for (let second = 0; second < 30 && !(await comment.count()); second++) await page.clock.runFor(1000);
    await comment.waitFor();
  });
});
