import type { Locator, Page } from 'playwright-core';

import { deviceEntryOf } from '../backend/chain/shards.ts';
import type { Backend } from '../backend/server.ts';
import { recoveryKey, walletPassword } from '../backend/world/people.ts';
import { isAnswered } from './journey.ts';

export { walletPassword };

/** From now on this browser holds the part of the wallet's key that the member's own device has: no recovery is needed. */
export async function bringWalletKey(page: Page, { state }: Backend, username: string) {
  const { id, primaryId } = [...state.members.values()].find((one) => one.username === username)!;
  const userId = primaryId ?? id;
  const entry = await deviceEntryOf(userId);
  await page.addInitScript(([key, value]) => localStorage.setItem(key!, value!), [`d-${userId}`, entry]);
}

/** Confirms a payment with the wallet's password. */
export async function confirmPayment(page: Page, password = walletPassword) {
  await page.getByTestId('form_confirm_transaction.password').fill(password);
  await page.getByTestId('confirm_payment.confirm').click();
}

/** Resolves once the bundler has answered for what is sent next. */
export const operationAnswered = (page: Page) =>
  page.waitForResponse((answer) => Boolean(answer.request().postData()?.includes('eth_sendUserOperation')));

/** Hurries through the two minutes in which the app waits for the chain. Answers get the time that they take. */
export async function hurry(page: Page, end: Locator) {
  const ended = end.waitFor();
  const faster = setInterval(() => {
    if (isAnswered(page)) page.clock.fastForward(20_000).catch(() => undefined);
  }, 500);
  await ended.finally(() => clearInterval(faster));
}

/** Confirms what the chain never takes, and waits until the app gives it up. */
export async function confirmInVain(
  page: Page,
  { chain }: Backend,
  confirm: () => Promise<unknown>,
  end: Locator,
) {
  Object.assign(chain.faults, { forget: true });
  const answered = operationAnswered(page);
  await confirm();
  await answered;
  await hurry(page, end);
  delete chain.faults.forget;
}

/** Gets a member's wallet into a browser that has never seen it. The menu is open. */
export async function recoverWallet(page: Page) {
  await page.getByTestId('menu.wallet.recover').click();
  await page.getByTestId('wallet.recoveryKey').fill(recoveryKey);
  await page.getByTestId('wallet.password').fill(walletPassword);
  await page.getByTestId('recover_wallet.next').click();
  await page.getByTestId('portfolio').waitFor();
}

/** Opens the wallet of a member who has none. The menu is open. */
export async function activateWallet(page: Page, password = walletPassword) {
  const next = page.getByTestId('activate_wallet.next');
  await page.getByTestId('menu.wallet.activate').click();
  await page.getByTestId('activate_wallet.start').click();
  await page.getByTestId('wallet.newPassword').fill(password);
  await page.getByTestId('activate_wallet.terms').click();
  await next.click();
  await page.getByTestId('wallet.confirmPassword').fill(password);
  await next.click();
  await page.getByTestId('activate_wallet.secured').click();
  await page.getByTestId('activate_wallet.confirm').click();
  await page.getByTestId('activate_wallet.claim').waitFor();
}
