/*
 * Plays two long stories about an account in the browser: protecting it with sessions and second
 * factors, and deleting it and coming back. The steps build on each other, each starting from the
 * screen and the backend state that the last one left, so their order can't be changed. The tests
 * also reach into the backend's state, to read mailed codes, let a code expire, fill up a limit or
 * have a request fail, and compare its records with what the page shows.
 */
import { TOTP } from 'otpauth';
import type { Page } from 'playwright-core';

import { journey, type Travel } from './journey.ts';
import { openMenu, openSetting, signOut } from './menu.ts';
import { logIn, signIn } from './signIn.ts';

const check = (isTrue: boolean, otherwise: string) => {
  if (!isTrue) throw new Error(otherwise);
};

/** What lan needs at hand; the app speaks Vietnamese with her. */
function hands({ page, backend }: Travel) {
  // Nothing is copied: the account is looked up once, and the later checks of twoFactor and
  // deletionAt rely on the backend changing that same object.
  const { accounts, outbox } = backend.state;
  return {
    account: [...accounts.values()].find(({ email }) => email === 'lan@example.com')!,
    // Looks into the outbox at each call, so it has to be called after the mail is out; before any
    // mail it gives an empty string.
    mailedCode: () => outbox.findLast(({ to }) => to === 'lan@example.com')?.code ?? '',
    home: (on: Page = page) => on.getByTestId('newsfeed_list.post.item').first().waitFor(),
    openSecurity: async (entry: string) => {
      await openMenu(page);
      await openSetting(page, 'security');
      await page.getByTestId(`security.${entry}`).click();
    },
    // Playwright refuses to click when a locator matches several elements, so only the header in
    // sight may count.
    back: () => page.getByTestId('header.back').filter({ visible: true }).click(),
    typeCode: async (code: string) => {
      await page.getByTestId('forgot_password.input_code').fill(code);
      await page.getByTestId('code_form.submit').click();
    },
    isRefused: () => page.getByRole('alert').first().waitFor(),
  };
}

journey('Protect the own account', async (travel) => {
  const { page, backend, url, step } = travel;
  const { account, mailedCode, home, openSecurity, back, typeCode, isRefused } = hands(travel);
  // A context of its own has its own storage, which makes this a second session and not just a
  // second tab.
  const other = await (await page.context().browser()!.newContext({ locale: 'en-US' })).newPage();
  // An init script runs before the page's own scripts, so the app finds the flag when it starts.
  await other.addInitScript(() => localStorage.setItem('STORE_ORVEisAlreadyLoggedIn', 'true'));
  // Codes depend on the time, so they are made for the backend's clock, which may differ from the
  // machine's.
  const authenticator = (secret: string) => new TOTP({ secret }).generate({ timestamp: backend.state.now() });

  await step('signed in with two browsers', async () => {
    await signIn(page, url, account.email);
    await home();
    await signIn(other, url, account.email);
    await home(other);
    await openSecurity('devices');
    await page.getByText('Phiên hiện tại').waitFor();
  });
  await step('the other one is signed out', async () => {
    // Sessions are listed in the order they were added, so the last is that of the other browser,
    // which signed in second. Another sign-in in between would make this pick the wrong device.
    const { deviceId } = [...backend.state.sessions.values()].at(-1)!.device;
    const device = page.getByTestId(`device.${deviceId}`);
    await page.getByTestId(`device.${deviceId}.log_out`).click();
    await page.getByTestId('alert_modal.confirm').click();
    await device.waitFor({ state: 'detached' });
    // The other browser is made to use its ended session by a click, and then has to say that it
    // expired.
    await other.getByTestId('tab_notification').click();
    await other.getByText('Phiên đăng nhập của bạn đã hết hạn.').waitFor();
    await other.context().close();
  });
  await step('its last logins', async () => {
    await back();
    await page.getByTestId('security.login_logs').click();
    await page.getByTestId('login_logs').getByText('127.0.0.1').first().waitFor();
  });
  await step('a code by e-mail that has expired', async () => {
    await back();
    await page.getByTestId('security.two_factor').click();
    await page.getByTestId('two_factor.EMAIL.enable').click();
    await page.getByTestId('two_factor.email').waitFor();
    // The countdown at 59 seconds is the sign that a code was asked for; reading the outbox
    // earlier could give an older code or none.
    await page.waitForFunction(() => document.body.innerText.includes('(59s)'));
    // The code typed next is the right one, but its expiry now lies at the start of the epoch, so
    // it is refused without waiting. The key joins the account's id and the purpose of the code.
    backend.state.codes.get(`${account.id} twoFactorEmail`)!.expiresAt = 0;
    await typeCode(mailedCode());
    await isRefused();
    await page.keyboard.press('Escape');
  });
  await step('a key for an authenticator', async () => {
    await page.getByTestId('two_factor.email').waitFor({ state: 'detached' });
    await page.getByTestId('two_factor.DEDICATED_APP.enable').click();
    await page.getByTestId('two_factor.key').waitFor();
  });
  // Declared outside the steps because the key is shown in only one of them, while later ones
  // still make codes from it.
  let secret = '';
  await step('a wrong code of it', async () => {
    secret = await page.getByTestId('two_factor.key').innerText();
    await page.getByTestId('two_factor.next').click();
    // A fixed wrong code could happen to be the right one: if the authenticator gives 000000,
    // 111111 is typed, otherwise 000000.
    await typeCode(authenticator(secret) === '000000' ? '111111' : '000000');
    await isRefused();
  });
  await step('the right one', async () => {
    // Made anew and not kept from the step before, as the time may have moved on to another code.
    await typeCode(authenticator(secret));
    await page.getByTestId('two_factor.DEDICATED_APP.disable').waitFor();
  });
  await step('signed in with it', async () => {
    await back();
    await back();
    await signOut(page);
    await logIn(page, account.email);
    // The labels are English here because, once signed out, the app no longer follows the language
    // of the account.
    await page.getByLabel('6-digit code').fill(authenticator(secret));
    await page.getByRole('button', { name: 'Log in', exact: true }).click();
    await home();
  });
  const byMail = () => page.getByRole('link', { name: 'Gửi mã qua email' }).click();
  await step('too many codes by e-mail', async () => {
    await openSecurity('two_factor');
    await page.getByTestId('two_factor.DEDICATED_APP.disable').click();
    await page.getByTestId('two_factor.app_removal').waitFor();
    // Five entries of the present moment stand for five codes just sent, so the next request hits
    // the limit without five real ones.
    backend.state.codesSent.set(`${account.id} twoFactorApp`, Array(5).fill(backend.state.now()));
    await byMail();
    await page.getByText('quá nhiều lần').waitFor();
  });
  await step('taken off with a mailed one', async () => {
    // Lifts the limit; going to the authenticator's form and back to e-mail then asks for a code
    // again.
    backend.state.codesSent.clear();
    await page.getByRole('link', { name: 'ứng dụng xác thực' }).click();
    await byMail();
    await page.waitForFunction(() => document.body.innerText.includes('(59s)'));
    await typeCode(mailedCode());
    await page.getByTestId('two_factor.DEDICATED_APP.enable').waitFor();
    // Looks at the backend's record too, as the button alone tells only what the page believes.
    check(account.twoFactor.length === 0, 'The account still asks for it.');
  });
});

journey('Delete an account, and think better of it', async (travel) => {
  const { page, backend, url, step } = travel;
  const { account, mailedCode, home, openSecurity, typeCode, isRefused } = hands(travel);
  const next = () => page.getByTestId('delete_account.continue').click();

  await step('not while one owns a community', async () => {
    // Rosa owns a community, so she is turned away; the next step signs her out and goes on with
    // lan.
    await signIn(page, url, 'rosa@example.com');
    await openSecurity('delete_account');
    await page.getByText('Can’t delete your account').waitFor();
  });
  await step('why she goes', async () => {
    await page.getByTestId('alert_modal.confirm').click();
    await page.getByTestId('header.back').filter({ visible: true }).click();
    await signOut(page);
    await logIn(page, account.email);
    await home();
    await openSecurity('delete_account');
    await page.getByTestId('delete_account.reasons').getByRole('checkbox').nth(2).click();
  });
  // Passed uncalled, for step to run: the first press leads on from the reasons, the second, in
  // the next step, to the code.
  await step('when it happens', next);
  await step('a wrong code', async () => {
    await next();
    await page.getByTestId('delete_account.code').waitFor();
    await typeCode(mailedCode() === '000000' ? '111111' : '000000');
    await isRefused();
  });
  await step('gone', async () => {
    // The wrong try hasn't used up the mailed code, so no other is asked for.
    await typeCode(mailedCode());
    await page.getByRole('textbox', { name: 'Email' }).waitFor();
    check((await page.getByRole('alert').count()) === 0, 'It says that something went wrong.');
    check(account.deletionAt !== undefined, 'The account stays.');
  });
  const keep = () => page.getByRole('button', { name: 'Continue using Talvimo' }).click();
  await step('a refused change of mind lets nobody in', async () => {
    await logIn(page, account.email);
    // Set before the click and good for one request: the first attempt to stay fails, the one in
    // the last step gets through.
    backend.faults.once('PUT /v1/user/me/deletion-schedule/cancel', { status: 400 });
    await keep();
    await page.getByRole('alert').waitFor();
    // The button still being there shows that the refusal left her outside.
    await page.getByRole('button', { name: 'Continue using Talvimo' }).waitFor();
  });
  await step('back', async () => {
    await keep();
    await home();
    check(account.deletionAt === undefined, 'The account still goes.');
  });
});
