import { TOTP } from 'otpauth';

import { journey, type Travel } from './journey.ts';
import { openMenu, signOut } from './menu.ts';
import { logIn, signIn } from './signIn.ts';
import { steer } from './standIns.ts';

function hands({ page }: Travel) {
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  const home = () => page.getByTestId('newsfeed_list.post.item').first().waitFor();
  return { button, home, signOut: () => signOut(page), code: page.getByLabel('6-digit code') };
}

journey('Sign in with a second factor', async (travel) => {
  const { page, backend, url, step } = travel;
  const { button, home, signOut, code } = hands(travel);

  await step('a code by e-mail', async () => {
    await signIn(page, url, 'bao@example.com');
    await code.fill('111111');
    await button('Log in').click();
    await page.getByRole('alert').waitFor();
  });
  await step('the right code', async () => {
    const mail = backend.state.outbox.findLast(({ to }) => to === 'bao@example.com');
    await code.fill(mail?.code ?? '');
    await button('Log in').click();
    await home();
  });
  await step('an authenticator app', async () => {
    await signOut();
    await signIn(page, url, 'clara@example.com');
    const account = [...backend.state.accounts.values()].find(({ email }) => email === 'clara@example.com');
    await code.fill(new TOTP({ secret: account?.otpSecret }).generate({ timestamp: backend.state.now() }));
    await button('Log in').click();
    await home();
  });
  await step('an e-mail in place of the app', async () => {
    await signOut();
    await signIn(page, url, 'clara@example.com');
    await page.getByRole('link', { name: 'Send code via email' }).click();
    await page.getByRole('link', { name: 'Resend (' }).waitFor();
    const mail = backend.state.outbox.findLast(({ to }) => to === 'clara@example.com');
    await code.fill(mail?.code ?? '');
    await button('Log in').click();
    await home();
  });
});

journey('Sign-ins that need something first', async (travel) => {
  const { page, backend, url, step } = travel;
  const { button, home, signOut } = hands(travel);

  await step('an address to confirm', async () => {
    await signIn(page, url, 'ella@example.com');
    await page.getByText('ella@example.com').waitFor();
    await page.getByRole('link', { name: 'Go to log in' }).click();
    await button('Log in').click(); // with what was typed before
    await page.getByText('ella@example.com').waitFor();
  });
  await step('confirmed by the link of the e-mail', async () => {
    const resend = '/v1/auth/public/resend-confirmation-code?email=ella%40example.com&redirect_page=login';
    await fetch(backend.url + resend, { method: 'POST' });
    const { pathname, search } = new URL(backend.state.outbox.at(-1)?.link ?? '', url);
    await page.goto(url + pathname + search);
    await page.getByText('Your email is verified successfully!').waitFor();
    await page.getByRole('textbox', { name: 'Email' }).waitFor(); // it goes on by itself
  });
  await step('an account to be deleted', async () => {
    await signIn(page, url, 'daniel@example.com');
    backend.faults.set('PUT /v1/user/me/deletion-schedule/cancel', { status: 503 });
    const refusal = page.waitForResponse((answer) => answer.status() === 503);
    await button('Continue using Talvimo').click();
    await refusal;
    backend.faults.clear();
  });
  await step('kept', async () => {
    await button('Continue using Talvimo').click();
    await home();
  });
  await step('a new member from Google', async () => {
    await signOut();
    await steer(page, 'socialSignIn.answer', 'Google', { token: 'Nina Park <nina@example.com>' });
    await steer(page, 'socialSignIn.answer', 'Facebook', 'cancel');
    await button('Facebook').click();
    await button('Google').click();
    await page.getByLabel('Username').fill('ann.whitfield');
    await page.getByText('This username already exists').waitFor();
  });
  await step('with a name of her own', async () => {
    await page.getByLabel('Username').fill('Nina.Park');
    await page.getByRole('checkbox').click();
    await button('Sign up').last().click();
    await page.waitForFunction(() => localStorage.getItem('secure:AuthStorage')?.includes('nina.park'));
  });
});

journey('Leave a sign-in whose answer is slow', async (travel) => {
  const { page, backend, url, step } = travel;
  const { button, home, signOut, code } = hands(travel);
  /** Ann signs in before the answer to somebody else comes, and stays who she is. */
  const annComesFirst = async (route: string, ask: () => Promise<void>, leave: () => Promise<void>) => {
    const annIsIn = Promise.withResolvers<void>();
    backend.faults.once(`POST ${route}`, { until: annIsIn.promise });
    const asked = page.waitForRequest((request) => request.url().endsWith(route));
    await ask();
    await leave();
    await logIn(page, 'ann@example.com');
    await home();
    annIsIn.resolve();
    await (await (await asked).response())?.finished(); // none when the app has waited for ten seconds
    await openMenu(page);
    await page.getByText('Ann Whitfield').first().waitFor();
    await page.reload();
    await openMenu(page);
    await page.getByText('Ann Whitfield').first().waitFor();
  };

  await step('a second factor', async () => {
    await signIn(page, url, 'bao@example.com');
    await code.waitFor();
    await code.fill(backend.state.outbox.findLast(({ to }) => to === 'bao@example.com')?.code ?? '');
    await annComesFirst(
      '/v1/auth/public/login/two-factor',
      () => button('Log in').click(),
      () => page.getByRole('link', { name: 'Log in to another account' }).click(),
    );
  });
  await step('a new account', async () => {
    await signOut();
    await steer(page, 'socialSignIn.answer', 'Google', { token: 'Nina Park <nina@example.com>' });
    await button('Google').click();
    await page.getByLabel('Username').fill('Nina.Park');
    await page.getByRole('checkbox').click();
    await annComesFirst(
      '/v1/auth/public/social-login',
      () => button('Sign up').last().click(),
      () => button('Back').click(),
    );
  });
  await step('an account that is kept', async () => {
    await signOut();
    const isSeen = Promise.withResolvers<void>();
    backend.faults.once('PUT /v1/user/me/deletion-schedule/cancel', { until: isSeen.promise });
    await logIn(page, 'daniel@example.com');
    await button('Continue using Talvimo').click();
    await page.getByRole('link', { name: 'Log Out', disabled: true }).waitFor();
    isSeen.resolve();
    await home();
  });
});

journey('Type a refused code anew from its first box', async ({ page, backend, url, step }) => {
  const code = page.getByLabel('6-digit code');
  const mailed = () => backend.state.outbox.findLast(({ to }) => to === 'bao@example.com')?.code ?? '';
  await step('a wrong code', async () => {
    await signIn(page, url, 'bao@example.com');
    await code.pressSequentially('987654');
    await page.getByRole('button', { name: 'Log in', exact: true }).click();
    await page.getByRole('alert').waitFor();
  });
  await step('the right one', async () => {
    const box = (await code.boundingBox())!;
    await page.touchscreen.tap(box.x + 22, box.y + 22); // the middle of the first box
    await page.keyboard.type(mailed(), { delay: 50 });
    const typed = await code.inputValue();
    if (typed !== mailed()) throw new Error(`${typed} stands there instead of ${mailed()}`);
  });
});
