import { journey } from './journey.ts';
import { openMenu, openSetting, signOut } from './menu.ts';

journey('Sign in, reload, sign out', async ({ page, backend, url, step }) => {
  const field = (name: string) => page.getByRole('textbox', { name });
  const password = () => page.getByLabel('Password', { exact: true });
  const logIn = () => page.getByRole('button', { name: 'Log in', exact: true });

  await step('open', async () => {
    await page.goto(url);
    await field('Email').fill('ann@example.com');
  });
  await step('wrong password', async () => {
    await password().fill('Welcome-2');
    await logIn().click();
    await page.getByRole('alert').waitFor();
  });
  await step('typed anew at once', async () => {
    await page.keyboard.type('Welcome-3');
    const typed = await password().inputValue();
    if (typed !== 'Welcome-3') throw new Error(`${typed} stands there.`);
  });
  await step('no answer', async () => {
    backend.faults.set('POST /v1/auth/public/login', { drop: true });
    await password().fill('Welcome-1');
    await logIn().click();
    await page.getByText('Something went wrong').first().waitFor();
    backend.faults.clear();
  });
  await step('signed in', async () => {
    await password().fill('Welcome-1');
    await logIn().click();
    await page.getByTestId('newsfeed_list.post.item').first().waitFor();
  });
  await step('after a reload', async () => {
    await page.reload();
    await page.getByTestId('newsfeed_list.post.item').first().waitFor();
  });
  await step('a start without any answer', async () => {
    for (const group of backend.state.groups.values()) group.privacy = 'PRIVATE'; // only members may react
    backend.faults.turnOn('drop');
    await page.reload();
    const again = page.getByRole('button', { name: 'Try again' });
    await again.waitFor();
    backend.faults.clear();
    await again.click();
    await page.getByTestId('newsfeed_list.post.btn_react').first().waitFor();
    await page.getByTestId('tab_notification').getByText(/\d/).waitFor();
  });
  await step('in Vietnamese', async () => {
    await page.evaluate(() => Object.assign(globalThis, { isSamePage: true }));
    await openMenu(page);
    await openSetting(page, 'language');
    await page.getByRole('radio', { name: 'Tiếng Việt' }).click();
    await page.getByText('Ngôn ngữ', { exact: true }).waitFor();
    if (!(await page.evaluate(() => 'isSamePage' in globalThis)))
      throw new Error('The page was loaded again.');
    await page.getByRole('radio', { name: 'English' }).click();
    await page.getByTestId('header.back').filter({ visible: true }).click();
  });
  await step('signed out', () => signOut(page));
});
