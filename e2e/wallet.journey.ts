/*
 * Takes members through the life of a wallet: making it, recovering it on another device, changing
 * or resetting its password, showing its recovery key and leaving pages while a request is under
 * way. The helpers fill and send forms without waiting for the outcome, so the same ones serve
 * attempts that succeed and attempts that must fail; the caller waits for the result it expects.
 * Passwords alternate between `newPassword` and `walletPassword`, and each step depends on which
 * of them was set last.
 */
import type { Page } from 'playwright-core';

import { recoveryKey, walletPassword } from '../backend/world/people.ts';
import { journey } from './journey.ts';
import { openMenu, signOut, switchTo } from './menu.ts';
import { logIn, signIn } from './signIn.ts';

/**
 * Has to differ from `walletPassword`, or the checks that a change took effect would prove
 * nothing.
 */
const newPassword = 'Secret-1';
const field = (page: Page, name: string) => page.getByTestId(`wallet.${name}`);
/**
 * Pages further down the stack can keep a back button of their own, so only the visible one is
 * pressed.
 */
const back = (page: Page) => page.getByTestId('header.back').filter({ visible: true }).click();

/** A browser that has never seen the member. */
async function anotherBrowser(page: Page) {
  // A context has its own storage, so nothing that the first page saved, such as its part of the
  // key, is found here.
  const context = await page.context().browser()!.newContext({ viewport: page.viewportSize() });
  await context.addInitScript(() => localStorage.setItem('STORE_ORVEisAlreadyLoggedIn', 'true'));
  const opened = await context.newPage();
  // A timeout set on the first page does not carry over to this one.
  opened.setDefaultTimeout(30_000);
  return opened;
}

async function openSecurity(page: Page) {
  await page.getByTestId('portfolio.settings').click();
  await page.getByTestId('wallet_settings.security_wallet').click();
}

async function recover(page: Page, key: string, password: string) {
  const form = page.getByTestId('recover_wallet'); // another page may lie below it
  await form.getByTestId('wallet.recoveryKey').fill(key);
  await form.getByTestId('wallet.password').fill(password);
  await form.getByTestId('recover_wallet.next').click();
}

async function change(page: Page, from: string, to: string) {
  await field(page, 'password').fill(from);
  await field(page, 'newPassword').fill(to);
  await field(page, 'confirmPassword').fill(to);
  await page.getByTestId('wallet_password.save').click();
}

journey('A wallet from nothing, and back in on another device', async ({ page, url, step }) => {
  const next = page.getByTestId('activate_wallet.next');
  await signIn(page, url, 'lan@example.com');
  await page.getByRole('article').first().waitFor();
  await step('what a wallet is good for', async () => {
    await openMenu(page);
    await page.getByTestId('menu.wallet.activate').click();
    await page.getByTestId('activate_wallet.start').waitFor();
  });
  await step('a password', async () => {
    await page.getByTestId('activate_wallet.start').click();
    await field(page, 'newPassword').fill(newPassword);
    await page.getByTestId('activate_wallet.terms').click();
  });
  await step('the password again', async () => {
    await next.click();
    await field(page, 'confirmPassword').fill(newPassword);
  });
  let key = '';
  await step('the recovery key', async () => {
    await next.click();
    key = (await page.getByTestId('activate_wallet.recovery_key').textContent())!;
    // Listens before the click, since a download that starts earlier would be missed.
    const saved = page.waitForEvent('download');
    await page.getByTestId('activate_wallet.download').click();
    if (!(await saved).suggestedFilename().startsWith('recoverykey_nguyen.thi.lan_')) {
      throw new Error('The file does not say whose key it is.');
    }
    await page.getByTestId('activate_wallet.secured').click();
  });
  await step('activated', async () => {
    await page.getByTestId('activate_wallet.confirm').click();
    await page.getByTestId('activate_wallet.claim').waitFor();
  });

  const other = await anotherBrowser(page);
  await signIn(other, url, 'lan@example.com');
  await openMenu(other);
  await other.getByTestId('menu.wallet.recover').click();
  // The right key in lower case has to be refused. This relies on the key holding at least one
  // capital letter; otherwise both attempts would be the same.
  await recover(other, key.toLowerCase(), newPassword);
  await other.getByText('Khóa khôi phục không đúng').waitFor();
  await recover(other, key, newPassword);
  await openSecurity(other);
  await other.getByTestId('wallet_security.change_password_wallet').click();
  // From here on the wallet's password is `walletPassword`, while the first browser still has what
  // it stored under `newPassword`.
  await change(other, newPassword, walletPassword);
  await other.getByTestId('wallet_password.done').waitFor();
  await other.context().close();

  await step('a password that was changed elsewhere', async () => {
    await page.getByTestId('activate_wallet.home').click();
    await page.getByTestId('activate_wallet.home').waitFor({ state: 'detached' });
    await openMenu(page);
    await page.getByTestId('menu.wallet').click();
    await openSecurity(page);
    await page.getByTestId('wallet_security.change_password_wallet').click();
    // The current password is given correctly, yet this browser cannot use it with what it holds,
    // so it must ask for the recovery key. The change does not go through, which is why the next
    // step recovers with `walletPassword`.
    await change(page, walletPassword, newPassword);
    await field(page, 'recoveryKey').waitFor();
  });
  await step('in again', async () => {
    await recover(page, key, walletPassword);
    await page.getByTestId('portfolio.settings').waitFor();
  });
});

journey('Keep a wallet one’s own', async ({ page, backend, url, step }) => {
  await backend.chain.open(); // takes a while on a busy machine
  await signIn(page, url, 'grace@example.com');
  await openMenu(page);
  await step('a wrong password', async () => {
    await page.getByTestId('menu.wallet.recover').click();
    await recover(page, recoveryKey, 'wrong');
    await page.getByText('Incorrect wallet password').waitFor();
  });
  await step('forgotten', async () => {
    await page.getByTestId('recover_wallet.forgotten').click();
    // Looked up inside this page because the recovery form below it may still hold a field with
    // the same id.
    await page.getByTestId('forgot_wallet_password').getByTestId('wallet.recoveryKey').fill(recoveryKey);
  });
  await step('another password', async () => {
    await page.getByTestId('forgot_wallet_password.next').click();
    await field(page, 'newPassword').fill(newPassword);
    await field(page, 'confirmPassword').fill(newPassword);
  });
  await step('changed', async () => {
    await page.getByTestId('wallet_password.save').click();
    await page.getByTestId('wallet_password.done').waitFor();
  });
  await step('security', async () => {
    await page.getByTestId('wallet_password.done').click();
    await openSecurity(page);
    await page.getByTestId('wallet_security').waitFor();
  });
  await step('before the key shows', async () => {
    await page.getByTestId('wallet_security.reveal_recovery_key_wallet').click();
    // Accepting `newPassword` here also shows that the reset took effect.
    await page.getByTestId('form_confirm_transaction.password').fill(newPassword);
    await page.getByTestId('reveal_recovery_key.next').click();
    // `mouse.down` presses wherever the pointer is, so it has to be moved there first. The button
    // stays down into the next step and is let go only after the key has been seen.
    await page.getByTestId('reveal_recovery_key.hold').hover();
    await page.mouse.down();
  });
  await step('the key', async () => {
    await page.getByTestId('reveal_recovery_key.key').getByText(recoveryKey).waitFor();
    await page.mouse.up();
  });
  await step('the same wallet for another profile', async () => {
    // One press for each page opened: recovery key, security, settings and portfolio.
    for (let place = 0; place < 4; place++) await back(page);
    await switchTo(page, 'Okafor Ceramics');
    await page.getByText('Switched to').waitFor();
    await openMenu(page);
    await page.getByTestId('menu.wallet').getByText('5,882').waitFor();
  });
  await step('nothing left for the next member', async () => {
    await signOut(page);
    // The same browser is used on purpose: Ann must be offered a new wallet, with no trace of the
    // one before.
    await logIn(page, 'ann@example.com');
    await openMenu(page);
    await page.getByTestId('menu.wallet.activate').waitFor();
  });
});

journey('Leave a wallet while it changes', async ({ page, backend, url, step }) => {
  await backend.chain.open();
  /** Presses, and holds the service's answer until the member has done something else. */
  const meanwhile = async (route: string, press: () => Promise<void>, act: () => Promise<unknown>) => {
    const isDone = Promise.withResolvers<void>();
    // The service keeps its answer back until `isDone` resolves, which happens after `act`.
    backend.faults.set(route, { until: isDone.promise });
    const [method, path = ''] = route.split(' ');
    // 'PUT /v1/wallet/signers' is split into the method and the end of the address. The wait
    // starts before `press`, so a quick request is not missed.
    const asked = page.waitForRequest((one) => one.method() === method && one.url().endsWith(path));
    await press();
    await asked;
    await act();
    // Cleared before the held answer is let go, so that later requests to this route are not held
    // as well.
    backend.faults.clear();
    isDone.resolve();
  };

  await step('nobody leaves while its password is reset', async () => {
    await signIn(page, url, 'grace@example.com');
    await openMenu(page);
    await page.getByTestId('menu.wallet.recover').click();
    await page.getByTestId('recover_wallet.forgotten').click();
    await page.getByTestId('forgot_wallet_password').getByTestId('wallet.recoveryKey').fill(recoveryKey);
    await page.getByTestId('forgot_wallet_password.next').click();
    await field(page, 'newPassword').fill(newPassword);
    await field(page, 'confirmPassword').fill(newPassword);
    const save = () => page.getByTestId('wallet_password.save').click();
    // Going back must have no effect while the request is open: the next line still finds the
    // button on the same page.
    await meanwhile('PUT /v1/wallet/signers', save, () => page.goBack());
    await page.getByTestId('wallet_password.done').click();
  });
  await step('free tokens', async () => {
    await page.getByTestId('portfolio.claim').click();
    const claim = () => page.getByTestId('claim.get').click();
    // The claim page is left and opened again before the answer comes. It has to end at "Claimed"
    // without a second press.
    await meanwhile('POST /v1/wallet/faucet/claim', claim, async () => {
      await back(page);
      await page.getByTestId('portfolio.claim').click();
    });
    await page.getByTestId('claim.get').getByText('Claimed').waitFor();
    await back(page);
  });
  await step('a password that has changed', async () => {
    await openSecurity(page);
    await page.getByTestId('wallet_security.change_password_wallet').click();
    // The first step reset the password to `newPassword`, so that is the current one here.
    const save = () => change(page, newPassword, walletPassword);
    await meanwhile('PUT /v1/wallet/signers', save, async () => {
      for (let place = 0; place < 4; place++) await back(page);
      await page.getByTestId('tab_home').click();
      await page.getByTestId('newsfeed_list.post.item').first().waitFor();
    });
    // The message has to reach the member on the home feed, long after the form that sent the
    // change was left.
    await page.getByText('Wallet password changed.').waitFor();
  });
});

journey('Follow an address to a wallet that was never made', async ({ page, url, step }) => {
  await signIn(page, url);
  await page.getByTestId('newsfeed_list.post.item').first().waitFor();
  await step('what a wallet is good for', async () => {
    for (const address of ['/app/wallet-portfolio', '/wallet-detail']) {
      // Each `goto` loads a new document, so the button found for the first address cannot satisfy
      // the wait for the second.
      await page.goto(url + address);
      await page.getByTestId('activate_wallet.start').waitFor();
    }
  });
});
