import { journey } from './journey.ts';
import { openMenu } from './menu.ts';
import { signIn } from './signIn.ts';
import { bringWalletKey, confirmPayment } from './wallet.ts';

journey('Pay from a wallet', async ({ page, backend, url, step }) => {
  const at = (name: string) => page.getByTestId(name);
  await bringWalletKey(page, backend, 'grace.okafor');
  await step('what a wallet holds', async () => {
    await signIn(page, url, 'grace@example.com');
    await openMenu(page);
    await page.getByRole('button', { name: 'Your wallet' }).click();
    await at('portfolio.token.TVM').waitFor();
  });
  await step('what was paid', async () => {
    await page.getByRole('tab', { name: 'History' }).click();
    await at('portfolio.entry').first().waitFor();
  });
  await step('a form', async () => {
    await at('portfolio.send').click();
    await at('form_recipient').waitFor();
  });
  await step('an address and an amount', async () => {
    const uma = [...backend.state.members.values()].find(({ username }) => username === 'uma.castell')!;
    const { walletOf } = await import('../backend/chain/wallets.ts');
    const wallet = await walletOf(backend.state, uma);
    await at('form_recipient').fill(wallet!.smartAccountAddress);
    await at('input_token.amount').fill('1234.5');
  });
  await step('checked', async () => {
    await at('send_token.next').click();
    await at('form_recipient.member').waitFor();
  });
  await step('to be confirmed', async () => {
    await at('send_token.next').click();
    await at('confirm_payment').waitFor();
  });
  await step('a wrong password', async () => {
    await confirmPayment(page, 'Wrong-1');
    await page.getByText(/Incorrect wallet password/).waitFor();
  });
  await step('on its way', async () => {
    await confirmPayment(page);
    await page.getByText('Processing transaction...').waitFor();
  });
  await step('paid', async () => {
    await at('payment_result').waitFor();
  });
  await step('back', async () => {
    await page.getByRole('button', { name: 'Go to My wallet' }).click();
    await at('portfolio.entry').first().waitFor();
  });
});
