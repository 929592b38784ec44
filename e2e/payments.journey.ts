import type { Page } from 'playwright-core';

import { walletOf } from '../backend/chain/wallets.ts';
import type { Backend } from '../backend/server.ts';
import { recoveryKey } from '../backend/world/people.ts';
import { check } from './composer.ts';
import { journey } from './journey.ts';
import { openMenu, switchTo } from './menu.ts';
import { signIn } from './signIn.ts';
import {
  activateWallet,
  bringWalletKey,
  confirmInVain,
  confirmPayment,
  hurry,
  operationAnswered,
  recoverWallet,
  walletPassword,
} from './wallet.ts';

async function addressOf({ state }: Backend, username: string) {
  const member = [...state.members.values()].find((one) => one.username === username)!;
  return (await walletOf(state, member))!.smartAccountAddress;
}

const openWallet = async (page: Page) => {
  await openMenu(page);
  await page.getByTestId('menu.wallet').click();
};

/** Fills in the form, has it checked, and goes on to its confirmation. */
async function send(page: Page, amount: string, address?: string) {
  const next = page.getByTestId('send_token.next');
  if (address) await page.getByTestId('form_recipient').fill(address);
  await page.getByTestId('input_token.amount').fill(amount);
  await next.click();
  await page.getByTestId('form_recipient.member').waitFor();
  await next.click();
}

journey('Pay by the picture of a code', async ({ page, url, step }) => {
  const at = (name: string) => page.getByTestId(name);
  const context = await page.context().browser()!.newContext({ viewport: page.viewportSize() });
  await context.addInitScript(() => localStorage.setItem('STORE_ORVEisAlreadyLoggedIn', 'true'));
  const grace = await context.newPage();
  await signIn(grace, url, 'grace@example.com');
  await openMenu(grace);
  await recoverWallet(grace);
  await grace.getByTestId('portfolio.receive').click();
  await grace.getByTestId('receive_token.address').waitFor();
  const download = grace.waitForEvent('download');
  await grace.getByTestId('receive_token.download').click();
  const picture = await (await download).path();

  await signIn(page, url, 'lan@example.com');
  await openMenu(page);
  await activateWallet(page);
  await step('free tokens', async () => {
    await at('activate_wallet.claim').click();
    await at('claim.get').click();
    await at('claim.outcome').waitFor();
  });
  await step('somebody else’s address', async () => {
    await page.goto(url);
    await openWallet(page);
    await at('portfolio.send').click();
    await at('form_recipient.scan').click();
    await at('scan_qr_code.upload').waitFor();
  });
  await step('read from the picture', async () => {
    const chooser = page.waitForEvent('filechooser');
    await at('scan_qr_code.upload').click();
    await (await chooser).setFiles(picture);
    await at('form_recipient').and(page.locator('[value^="0x"]')).waitFor();
  });
  await step('to be confirmed', async () => {
    await send(page, '100');
    await at('confirm_payment').waitFor();
  });
  await step('a wrong password, on a small phone', async () => {
    await page.setViewportSize({ width: 320, height: 568 });
    await confirmPayment(page, 'Wallet-2');
    const told = page.getByText('Mật khẩu ví không đúng');
    await told.waitFor();
    const [text, button] = [await told.boundingBox(), await at('confirm_payment.confirm').boundingBox()];
    check(text!.y + text!.height < button!.y, 'What is wrong lies under the button.');
  });
  await step('paid', async () => {
    await confirmPayment(page);
    await page.getByText('Giao dịch thành công!').waitFor();
  });
  await grace.goto(url);
  await openWallet(grace);
  await grace.getByRole('tab', { name: 'History' }).click();
  await grace
    .getByTestId('portfolio.entry')
    .filter({ hasText: '+100.00 TVM' })
    .filter({ hasText: 'Nguyễn Thị Lan' })
    .waitFor();
  await context.close();
});

journey('What became of a payment', async ({ page, backend, url, step }) => {
  const at = (name: string) => page.getByTestId(name);
  const { faults } = backend.chain;
  await bringWalletKey(page, backend, 'grace.okafor');
  await page.clock.install();
  await signIn(page, url, 'grace@example.com');
  await openWallet(page);
  const uma = await addressOf(backend, 'uma.castell');
  const toPortfolio = () => at('payment_result.leave').click();

  await step('refused', async () => {
    await at('portfolio.send').click();
    await send(page, '12.5', uma);
    faults.refuse = 'The paymaster is empty';
    await confirmPayment(page);
    await page.getByText('The paymaster is empty').waitFor();
  });
  await step('reverted', async () => {
    Object.assign(faults, { refuse: undefined, revert: 'Paused' });
    await confirmPayment(page);
    await at('payment_result').waitFor();
  });
  await step('paid once though no answer came', async () => {
    Object.assign(faults, { revert: undefined, loseAnswer: true });
    await toPortfolio();
    await at('portfolio.send').click();
    await send(page, '77', uma);
    await confirmPayment(page);
    await at('payment_result').waitFor();
  });
  await step('left before it was mined', async () => {
    Object.assign(faults, { loseAnswer: undefined, delay: 1000 });
    await toPortfolio();
    await page.getByRole('tab', { name: 'History' }).click();
    await at('portfolio.send').click();
    await send(page, '33', uma);
    const accepted = operationAnswered(page);
    await confirmPayment(page);
    await accepted;
    await page.goBack();
    const paid = at('portfolio.entry').filter({ hasText: '-33.00 TVM' });
    await paid.filter({ hasText: 'Pending' }).waitFor();
    await paid.filter({ hasText: 'Success' }).waitFor();
  });
  await step('still on its way', async () => {
    delete faults.delay;
    await at('portfolio.send').click();
    await send(page, '5', uma);
    await confirmInVain(page, backend, () => confirmPayment(page), at('payment_result'));
  });
  await step('the history', async () => {
    await toPortfolio();
    await page.getByRole('tab', { name: 'History' }).click();
    const paid = at('portfolio.entry').filter({ hasText: '-77.00 TVM' });
    await paid.waitFor(); // which fails where there are two
  });
});

journey('Pay while the payment before is awaited', async ({ page, backend, url, step }) => {
  const at = (name: string) => page.getByTestId(name);
  const sendTo = async (amount: string) => {
    await at('portfolio.send').click();
    await send(page, amount, uma);
    await confirmPayment(page);
  };
  const uma = await addressOf(backend, 'uma.castell');
  await bringWalletKey(page, backend, 'grace.okafor');
  await page.clock.install();
  await signIn(page, url, 'grace@example.com');
  await openWallet(page);
  await page.getByRole('tab', { name: 'History' }).click();
  await step('why it takes so long', async () => {
    backend.chain.faults.forget = true;
    const accepted = operationAnswered(page);
    await sendTo('21');
    await accepted;
    await page.goBack();
    delete backend.chain.faults.forget;
    await sendTo('22');
    await page.getByText('Your previous transaction is still being processed.').waitFor();
  });
  await step('paid once that has ended', async () => {
    await page.goBack(); // nobody has to wait here
    const paid = at('portfolio.entry').filter({ hasText: '-22.00 TVM' });
    await hurry(page, paid.filter({ hasText: 'Success' }));
  });
  await step('not sent, since the profile was changed before', async () => {
    backend.chain.faults.forget = true;
    const accepted = operationAnswered(page);
    await sendTo('23');
    await accepted;
    await page.goBack();
    await sendTo('24');
    await page.getByText('Your previous transaction is still being processed.').waitFor();
    await page.goBack();
    await at('header.back').click();
    await switchTo(page, 'Okafor Ceramics');
    await page.getByText(/Switched to/).waitFor();
    await page.getByText('Transaction failed.').waitFor();
  });
});

journey('Leave a payment that goes on', async ({ page, backend, url, step }) => {
  const next = page.getByTestId('send_token.next');
  await bringWalletKey(page, backend, 'grace.okafor');
  await signIn(page, url, 'grace@example.com');
  await openMenu(page);
  await page.getByTestId('menu.wallet').click();
  await page.getByTestId('portfolio.send').click();
  await page.getByTestId('form_recipient').fill(`0x${'cd'.repeat(20)}`);
  await page.getByTestId('input_token.amount').fill('7');
  await next.click();
  await page.getByText(/external wallet address/).waitFor();
  await next.click();
  backend.faults.set('POST /v1/wallet/signers', { delay: 1500 }); // the wallet is still being opened
  await confirmPayment(page);
  await page.getByText('Processing transaction...').waitFor();
  await step('it goes on', async () => {
    await page.goBack();
    await page.getByTestId('portfolio.token.TVM').waitFor();
    await page.getByText('Processing transaction...').waitFor({ timeout: 3000 });
  });
  await step('it is paid', () => page.getByText('Transaction successful!').waitFor({ timeout: 15_000 }));
});

journey('Pay though the wallet’s password was changed elsewhere', async ({ page, backend, url, step }) => {
  const at = (name: string) => page.getByTestId(name);
  await bringWalletKey(page, backend, 'grace.okafor');
  await signIn(page, url, 'grace@example.com');
  await openWallet(page);
  await at('portfolio.send').click();
  await send(page, '7', await addressOf(backend, 'uma.castell'));
  // The key's part on this device no longer opens with the password that the service knows.
  await page.evaluate(() => {
    const name = Object.keys(localStorage).find((key) => /^d-\w{8}-/.test(key))!;
    localStorage.setItem(name, `A${localStorage.getItem(name)!.slice(1, -8)}AAAAAAA=`);
  });
  await step('the key has to come first', async () => {
    await confirmPayment(page);
    await at('recover_wallet').waitFor();
  });
  await step('back at the payment', async () => {
    await at('wallet.recoveryKey').fill(recoveryKey);
    await at('wallet.password').fill(walletPassword);
    await at('recover_wallet.next').click();
    await confirmPayment(page);
    await at('payment_result').getByText('Transaction successful!').waitFor();
  });
});
