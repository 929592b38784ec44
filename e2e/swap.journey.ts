/*
 * Drives the swap pages in a browser against a chain and compares what they show with what the
 * account holds. The first journey sells dollars for tokens and then tokens for dollars. The
 * second makes the chain refuse, revert and delay through `backend.chain.faults`, so a fault has
 * to be set before the confirmation that it is meant for and deleted once it has done its work.
 * Steps go on from the page that the step before left open, so their order matters.
 */
import type { Page } from 'playwright-core';

import { walletOf } from '../backend/chain/wallets.ts';
import { journey } from './journey.ts';
import { openMenu } from './menu.ts';
import { signIn } from './signIn.ts';
import { bringWalletKey, walletPassword } from './wallet.ts';

const amount = (page: Page, side: 'sell' | 'buy') => page.getByTestId(`swap.${side}.amount`);
/**
 * "1,234.5" becomes 1234.5. With the comma left in, `Number` would give NaN, and the comparisons
 * further down would be false and let the journey pass.
 */
const numberOf = async (page: Page, side: 'sell' | 'buy') =>
  Number((await amount(page, side).textContent())!.replaceAll(',', ''));

async function type(page: Page, side: 'sell' | 'buy', keys: string) {
  await page.getByTestId(`swap.${side}`).click();
  // Keys are pressed one at a time: '100' clicks `swap.key.1` and then `swap.key.0` twice.
  for (const key of keys.split('')) await page.getByTestId(`swap.key.${key}`).click();
  await page.getByTestId('swap.fee').waitFor();
}

async function confirm(page: Page, password = walletPassword) {
  await page.getByTestId('form_confirm_transaction.password').fill(password);
  await page.getByTestId('swap.confirm').click();
}

async function openSwap(page: Page) {
  await openMenu(page);
  await page.getByTestId('menu.wallet').click();
  await page.getByTestId('portfolio.swap').click();
}

journey('Swap tokens both ways', async ({ page, backend, url, step }) => {
  const chain = await backend.chain.open();
  const lan = [...backend.state.members.values()].find(({ username }) => username === 'nguyen.thi.lan')!;
  lan.hasWallet = true;
  const { smartAccountAddress: account } = (await walletOf(backend.state, lan))!;
  await chain.give(account, { tokens: 2000, dollars: 300 });
  // Registers a script that runs only in documents loaded afterwards, so it has to come before
  // `signIn`.
  await bringWalletKey(page, backend, lan.username);
  const held = async () => (await chain.balancesOf(account)).map(Number);
  const [tokens = 0, dollars = 0] = await held();

  await signIn(page, url, 'lan@example.com');
  await step('dollars for tokens', async () => {
    await openSwap(page);
    await type(page, 'sell', '100');
  });
  const first = await numberOf(page, 'buy');
  await step('somebody else’s trade moves the price', async () => {
    await chain.trade(100_000);
    await page.waitForFunction(
      ([text]) => document.querySelector('[data-testid="swap.buy.amount"]')!.textContent !== text,
      [await amount(page, 'buy').textContent()],
    );
  });
  const promised = await numberOf(page, 'buy');
  // The other trade has to make tokens cheaper: the same 100 dollars must now buy more, and an
  // equal amount fails too.
  if (promised <= first) throw new Error(`${promised} are not more than ${first}`);
  await step('what it costs', async () => {
    await page.getByTestId('swap.fee').click();
    await page.getByTestId('swap.details').waitFor();
  });
  await step('a wrong password', async () => {
    await page.keyboard.press('Escape');
    await page.getByTestId('swap.submit').click();
    await confirm(page, 'wrong');
    await page.getByRole('alert').getByText('Mật khẩu ví không đúng').waitFor();
  });
  await step('sent', async () => {
    // The form is still open after the wrong password, so it is filled again without another press
    // on `swap.submit`.
    await confirm(page);
    await page.getByTestId('swap.go_to_wallet').waitFor();
  });
  await step('the portfolio has it', async () => {
    await page.getByTestId('swap.go_to_wallet').click();
    await page
      .getByTestId('portfolio.token.USDL')
      .getByText(`${dollars - 100}`)
      .first()
      .waitFor();
  });
  const [after = 0] = await held();
  // Allows half a percent and five tokens less than promised: of 1,000 at least 990 must arrive.
  if (after - tokens < promised * 0.995 - 5) throw new Error(`${after - tokens} came of ${promised}`);

  await step('tokens for dollars', async () => {
    await page.getByTestId('portfolio.swap').click();
    await page.getByTestId('swap.switch').click();
    await type(page, 'buy', '5');
  });
  await step('another slippage', async () => {
    await page.getByTestId('swap.settings').click();
    await page.getByTestId('swap.auto_slippage').click();
    await page.getByTestId('swap.slippage.custom').fill('12');
  });
  await step('asks anew', async () => {
    await page.goBack();
    // Without `exact`, a 0 inside another amount would match, and the 5 could be typed before the
    // old entry is gone.
    await amount(page, 'buy').getByText('0', { exact: true }).waitFor();
    await type(page, 'buy', '5');
    await page.getByTestId('swap.submit').click();
  });
  await step('sent again', async () => {
    await confirm(page);
    await page.getByTestId('swap.go_to_wallet').click();
    // 100 dollars went out and 5 came back, so 300 at the start would be 205 now.
    await page
      .getByTestId('portfolio.token.USDL')
      .getByText(`${dollars - 95}`)
      .first()
      .waitFor();
  });
});

journey('Swap tokens in vain', async ({ page, backend, url, step }) => {
  await backend.chain.open();
  await bringWalletKey(page, backend, 'grace.okafor');
  await signIn(page, url, 'grace@example.com');
  await openSwap(page);
  await type(page, 'sell', '10');
  await step('refused', async () => {
    backend.chain.faults.refuse = 'Not now';
    await page.getByTestId('swap.submit').click();
    await confirm(page);
    await page.getByText('Failed to swap').waitFor();
  });
  await step('called off by the chain', async () => {
    delete backend.chain.faults.refuse;
    backend.chain.faults.revert = 'Too little received';
    await page.goBack();
    await page.getByTestId('swap.submit').click();
    await confirm(page);
    await page.getByText('Failed to swap').waitFor();
    delete backend.chain.faults.revert;
  });
  const dollars = page.getByTestId('portfolio.token.USDL');
  const swapOnce = async () => {
    await page.getByTestId('swap.go_to_wallet').click();
    await page.getByTestId('portfolio.swap').click();
    await type(page, 'sell', '10');
    await page.getByTestId('swap.submit').click();
  };
  await step('not mined yet', async () => {
    await swapOnce();
    backend.chain.faults.delay = 6000;
    await confirm(page);
    await page.getByText('Swap submitted!').waitFor();
  });
  await step('mined meanwhile', async () => {
    await page.getByTestId('swap.go_to_wallet').click();
    // The old balance has to show first and then drop by the 10 dollars sold, without a reload. If
    // the delay ended before the wallet opened, the first wait would find nothing.
    await dollars.getByText('200.0000').waitFor();
    await dollars.getByText('190.0000').waitFor();
    delete backend.chain.faults.delay;
  });
});
