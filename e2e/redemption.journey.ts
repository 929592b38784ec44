import { id, Wallet } from 'ethers';
import type { Page } from 'playwright-core';

import { walletOf } from '../backend/chain/wallets.ts';
import type { Backend } from '../backend/server.ts';
import { journey } from './journey.ts';
import { openMenu } from './menu.ts';
import { signIn } from './signIn.ts';
import { steer } from './standIns.ts';
import { bringWalletKey, confirmInVain, walletPassword } from './wallet.ts';

const buttonOf = (page: Page) => (name: string) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true }).last();

/** Presses something that leads to the wallet app, and goes there. */
async function askWallet(page: Page, name: string) {
  await buttonOf(page)(name).click();
  await page.getByTestId('connect_metamask_guide').getByRole('button', { name: 'Continue' }).click();
  await page.getByTestId('connect_metamask_guide').waitFor({ state: 'detached' });
}

/** Another member has linked the first account of the wallet that stands in for MetaMask. */
async function takeFirstAccount({ state }: Backend) {
  const uma = [...state.members.values()].find(({ username }) => username === 'uma.castell')!;
  const { address } = new Wallet(id('outside wallet 0'));
  (await walletOf(state, uma))!.redemption.vouchers.push({ address, balance: 1 });
}

journey('Redeem vouchers of other wallets', async ({ page, backend, url, step }) => {
  const button = buttonOf(page);
  const ask = (name: string) => askWallet(page, name);
  const field = page.getByTestId('form_confirm_transaction.password');
  const linked = page.getByTestId('connected_wallet');
  const say = (text: string | RegExp) => page.getByText(text).waitFor();
  const banner = page.getByTestId('portfolio.redemption');
  const back = () => page.getByTestId('header.back').last().click();

  await takeFirstAccount(backend);
  await bringWalletKey(page, backend, 'grace.okafor');
  await signIn(page, url, 'grace@example.com');
  await openMenu(page);
  await page.getByRole('button', { name: 'Your wallet' }).click();
  await step('the steps before it', async () => {
    await banner.click();
    await button('Connect with MetaMask').waitFor();
  });
  await step('declined', async () => {
    await steer(page, 'outsideWallet.decline');
    await ask('Connect with MetaMask');
    await say('You canceled the connection to your MetaMask.');
  });
  await step('a wallet that is taken', async () => {
    await ask('Connect wallet');
    await ask('Sign');
    await say('This wallet has already been signed.');
  });
  await step('two wallets', async () => {
    for (const count of [1, 2]) {
      await ask('Connect wallet');
      await ask('Sign');
      await linked.nth(count - 1).waitFor();
    }
  });
  await step('which wallets count', async () => {
    await button('Confirm').click();
    await say('These wallets will be used for your redemption progress:');
  });
  await step('confirmed', async () => {
    await button('Confirm').click();
    await button('Connect wallet').waitFor({ state: 'detached' });
  });
  await step('approved', async () => {
    await fetch(`${backend.url}/_control/redemption`, {
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify({ username: 'grace.okafor', state: 'completed' }),
    });
    await back();
    await back();
    await banner.click();
    await button('Confirm redemption').waitFor();
  });
  await step('where the tokens go', async () => {
    await button('Confirm redemption').click();
    await page.getByRole('radio', { name: 'Use my own' }).click();
  });
  await step('an address that is none', async () => {
    await button('Continue').click();
    await page.getByTestId('redemption.arb_address').fill('0x123');
    await say('Invalid wallet address');
  });
  await step('an own address', async () => {
    await page.getByTestId('redemption.arb_address').fill(Wallet.createRandom().address);
    await page.getByRole('checkbox').click();
    await button('Continue').click();
    await say('Redeem to my own ARB Wallet');
  });
  await step('a wrong password', async () => {
    await button('Confirm redemption').click();
    await field.fill('Wallet-2');
    await button('Confirm redemption').click();
    await say('Incorrect wallet password. Please try again.');
  });
  await step('the rate is confirmed', async () => {
    await field.fill(walletPassword);
    const isRead = page.waitForResponse(/\/redemptions\/users$/);
    await button('Confirm redemption').click();
    await isRead;
    await button('Back to my wallet').waitFor();
  });
  await step('a week is due', async () => {
    await page.goBack(); // to the wallet, and not to what could be confirmed once more
    await banner.click();
    await button('Redeem').waitFor();
  });
  await step('the password for it', async () => {
    await button('Redeem').click();
    await field.fill(walletPassword);
  });
  await step('redeeming', async () => {
    const isSeen = Promise.withResolvers<void>();
    backend.faults.once('POST /chain/bundler', { until: isSeen.promise });
    await button('Redeem').click();
    await say('We are currently processing');
    isSeen.resolve();
  });
  await step('redeemed', async () => {
    await say(/You've redeemed successfully!/);
  });
  await step('the next week has to wait', async () => {
    await back();
    await banner.click();
    await say(/^Please return on/);
  });
});

journey('Link a wallet though no answer comes', async ({ page, backend, url, step }) => {
  const button = buttonOf(page);
  await bringWalletKey(page, backend, 'grace.okafor');
  await signIn(page, url, 'grace@example.com');
  await openMenu(page);
  await page.getByRole('button', { name: 'Your wallet' }).click();
  await page.getByTestId('portfolio.redemption').click();
  await askWallet(page, 'Connect with MetaMask');
  for (const change of ['add-address', 'delete-address', 'confirm-wallet'])
    backend.faults.set(`POST /v1/wallet/redemptions/users/${change}`, { isAnswerLost: true });
  const linked = page.getByTestId('connected_wallet');
  await step('linked', async () => {
    await askWallet(page, 'Sign');
    await linked.waitFor();
  });
  await step('removed', async () => {
    await linked.getByRole('button').click();
    await button('Remove').click();
    await page.getByText('Wallet removed successfully!').waitFor();
    await linked.waitFor({ state: 'detached' });
  });
  await step('another one', async () => {
    await askWallet(page, 'Connect wallet');
    await askWallet(page, 'Sign');
    await linked.waitFor();
  });
  await step('confirmed', async () => {
    await button('Confirm').click();
    await page.getByText('These wallets will be used for your redemption progress:').waitFor();
    await button('Confirm').click();
    await button('Confirm').waitFor({ state: 'detached' });
  });
});

journey('A week that isn’t redeemed', async ({ page, backend, url, step }) => {
  const button = buttonOf(page);
  const { faults } = backend.chain;
  const confirm = async () => {
    await page.getByTestId('form_confirm_transaction.password').fill(walletPassword);
    await button('Redeem').click();
  };
  await bringWalletKey(page, backend, 'uma.castell');
  await page.clock.install();
  await signIn(page, url, 'uma@example.com');
  await openMenu(page);
  await page.getByRole('button', { name: 'Your wallet' }).click();
  await page.getByTestId('portfolio.redemption').click();
  await step('refused', async () => {
    await button('Redeem').click();
    faults.refuse = 'Too busy';
    await confirm();
    await button('Try again').waitFor();
    delete faults.refuse;
  });
  await step('called off by the chain', async () => {
    await button('Try again').click();
    faults.revert = 'Paused';
    await confirm();
    await page.getByText('We are currently processing').waitFor();
    await button('Try again').waitFor();
    delete faults.revert;
  });
  await step('never mined', async () => {
    await button('Try again').click();
    const pending = page.getByText('Your transaction has been submitted and is waiting for result...');
    await confirmInVain(page, backend, confirm, pending);
  });
});

journey('Confirm the rate though no answer comes', async ({ page, backend, url, step }) => {
  const button = buttonOf(page);
  const vera = [...backend.state.members.values()].find(({ username }) => username === 'vera.lund')!;
  await bringWalletKey(page, backend, 'vera.lund');
  await signIn(page, url, 'vera@example.com');
  await openMenu(page);
  await page.getByTestId('menu.wallet').click();
  await page.getByTestId('portfolio.redemption').click();
  await button('Confirm redemption').click();
  await page.getByRole('radio', { name: 'Use QAV' }).click();
  await button('Continue').click();
  await button('Confirm redemption').click();
  await page.route(
    '**/redemptions/users/confirm-rate',
    async (route) => {
      await route.fetch();
      (await walletOf(backend.state, vera))!.redemption.state = 'confirmed_rate'; // the queue was short
      await route.abort();
    },
    { times: 1 },
  );
  await page.getByTestId('form_confirm_transaction.password').fill(walletPassword);
  await step('it is confirmed', async () => {
    const isRead = page.waitForResponse(/\/redemptions\/users$/);
    await button('Confirm redemption').click();
    await isRead;
    await page.waitForTimeout(500);
    await button('Back to my wallet').waitFor({ timeout: 3000 });
    if (await page.getByText('Something went wrong').isVisible())
      throw new Error('It is said to have failed.');
  });
});

journey('Follow a push message while a week is redeemed', async ({ page, backend, url, step }) => {
  const button = buttonOf(page);
  await bringWalletKey(page, backend, 'uma.castell');
  await signIn(page, url, 'uma@example.com');
  await openMenu(page);
  await page.getByRole('button', { name: 'Your wallet' }).click();
  await page.getByTestId('portfolio.redemption').click();
  await button('Redeem').click();
  const isSeen = Promise.withResolvers<void>();
  await step('to the wallet', async () => {
    await page.getByTestId('form_confirm_transaction.password').fill(walletPassword);
    backend.faults.once('POST /chain/bundler', { until: isSeen.promise });
    await button('Redeem').click();
    await page.getByText('We are currently processing').waitFor();
    const link = JSON.stringify({ deepLink: 'https://group.talvimo.test/wallet-detail' });
    await steer(page, 'push.tap', { data: { link } });
    await page.getByTestId('portfolio.send').waitFor({ timeout: 8000 });
  });
  await step('nobody redeems it twice', async () => {
    await page.getByTestId('portfolio.redemption').click();
    await page.getByText('is waiting for result').waitFor();
  });
  await step('redeemed', async () => {
    isSeen.resolve();
    await page.getByText(/You've redeemed successfully!/).waitFor();
  });
});
