import type { Page } from 'playwright-core';

import { deviceEntryOf } from '../backend/chain/shards.ts';
import type { Backend } from '../backend/server.ts';
import { walletPassword } from '../backend/world/people.ts';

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
