/*
 * Times three things in the wallet of a signed-in member: opening it until the balance shows,
 * confirming a payment until its result shows, and scrolling through a long history. The top level
 * opens the bench and its chain, then gathers what the browser must hold: a session and a wallet
 * key, both as entries of localStorage. The measuring function starts a new context from these
 * entries whenever it is called, and pays to the address of another member. The history is made up
 * by a route that is set after the payment, so its length doesn't depend on real payments.
 */
import type { Page } from 'playwright-core';

import { walletOf } from '../../backend/chain/wallets.ts';
import { bringWalletKey, walletPassword } from '../../e2e/wallet.ts';
import { openBench, rows } from './tools/open.ts';
import { phoneContext, savedSession, scrollOn, tap } from './tools/phone.ts';

const { backend, site, browser, report } = await openBench();
await backend.chain.open();
const at = (name: string) => `[data-testid="${name}"]`;

const uma = [...backend.state.members.values()].find(({ username }) => username === 'uma.castell')!;
const { smartAccountAddress: address } = (await walletOf(backend.state, uma))!;

/** Years of payments, as the wallet service would tell them. */
const withLongHistory = (page: Page) =>
  page.route('**/v1/wallet/transactions/**', async (route) => {
    const { searchParams } = new URL(route.request().url());
    const [page, limit] = [Number(searchParams.get('page')), Number(searchParams.get('limit'))];
    // Pages count from 1. There are rows + limit entries in all, a page more than the scroll asks
    // for. With 100 rows and a limit of 20, page 6 starts at 100 and is still full, and page 7
    // starts at 120 and is empty.
    const first = (page - 1) * limit;
    const list = Array.from({ length: Math.max(0, Math.min(limit, rows + limit - first)) }, (_, place) => {
      // Runs on across the pages, so no two entries share a hash, and a higher number is an older
      // payment. Numbers 0, 3, 6 and so on are sent, the others received.
      const number = first + place;
      return {
        hash: `0x${number.toString(16).padStart(64, '0')}`,
        type: number % 3 ? 'receive' : 'send',
        status: 'successful',
        method: 'transfer',
        sender: { address, data: { fullname: 'Uma Castell' } },
        recipient: { address, data: { fullname: 'Uma Castell' } },
        amount: `${number + 0.5}`,
        token: { symbol: 'TVM' },
        createdAt: Math.floor(backend.state.now() / 1000) - number * 20_000,
      };
    });
    // A next page is named even after the last entry, so the end shows by an empty list. The
    // header lets a page of another origin read the answer.
    await route.fulfill({
      json: { list, meta: { nextPage: page + 1 } },
      headers: { 'access-control-allow-origin': '*' },
    });
  });

async function measure(entries: Record<string, string>) {
  const { open, close } = await phoneContext(browser, entries);
  const { page } = await open(site.url);
  await page.waitForTimeout(3000); // the app fetches what it will need soon
  await page.getByTestId('tab_menus').click();
  await page.getByTestId('menu.wallet').waitFor();
  await page.waitForTimeout(1000);
  // The dollar sign is asked for so that a total without an amount doesn't end the measurement.
  const balance = await tap(page, at('menu.wallet'), at('portfolio.total'), '$');

  await page.getByTestId('portfolio.send').click();
  await page.getByTestId('form_recipient').fill(address);
  await page.getByTestId('input_token.amount').fill('1');
  await page.getByTestId('send_token.next').click();
  // The same button is pressed twice. The second press has to wait until the recipient has been
  // found.
  await page.getByTestId('form_recipient.member').waitFor();
  await page.getByTestId('send_token.next').click();
  await page.getByTestId('form_confirm_transaction.password').fill(walletPassword);
  const payment = await tap(page, at('confirm_payment.confirm'), at('payment_result'));

  // Has to stand before the History tab is opened. Set here, it leaves the requests of the balance
  // and the payment alone.
  await withLongHistory(page);
  await page.getByTestId('payment_result.leave').click();
  await page.getByRole('tab', { name: 'History' }).click();
  await page.getByTestId('portfolio.entry').first().waitFor();
  await page.waitForTimeout(1000);
  // The count comes back as "posts", whatever the rows are, and the report reads it under that
  // name.
  const scroll = await scrollOn(page, rows, { feed: at('portfolio.list'), post: '[role=listitem]' });
  await close();
  return { balance, payment, ...scroll };
}

/**
 * This page has a browser context of its own, so its localStorage is apart from that of the saved
 * session. That is why the two are merged below.
 */
const holder = await browser.newPage();
await bringWalletKey(holder, backend, 'grace.okafor');
await holder.goto(site.url);
const key = await holder.evaluate(() =>
  Object.entries(localStorage).filter(([name]) => name.startsWith('d-')),
);
const session = await savedSession(browser, site.url, 'grace@example.com');
const entries = { ...session, ...Object.fromEntries(key) };

await report(
  () => measure(entries),
  [
    ['press on the wallet until its balance shows', 'balance', 'ms', 300],
    ['press on “Confirm” until the result shows', 'payment', 'ms', 2000],
    ['rows of the history scrolled by', 'posts', ''],
    ['frames a second', 'framesPerSecond', '', 58],
    ['frames over 50 ms', 'slowFrames', '%', 1],
    ['longest task', 'longestTask', 'ms', 100],
  ],
);
