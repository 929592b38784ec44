import { walletOf } from '../backend/chain/wallets.ts';
import { journey } from './journey.ts';
import { openMenu, signOut } from './menu.ts';
import { logIn, signIn } from './signIn.ts';
import { bringWalletKey, confirmInVain, confirmPayment, operationAnswered } from './wallet.ts';

journey('Own names as NFTs', async ({ page, backend, url, step }) => {
  const at = (name: string) => page.getByTestId(name);
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  const openTab = (name: string) => page.getByRole('tab', { name, exact: true }).click();
  const memberNamed = (name: string) =>
    [...backend.state.members.values()].find(({ username }) => username === name)!;
  await bringWalletKey(page, backend, 'uma.castell');
  await bringWalletKey(page, backend, 'grace.okafor');
  memberNamed('okafor.ceramics').isVerified = true; // else the profile can't be paired with anything

  await step('names that are owned', async () => {
    await signIn(page, url, 'uma@example.com');
    await openMenu(page);
    await button('Your wallet').click();
    await openTab('oNFTs');
    await at('nft_section.opnft').waitFor();
  });
  await step('names that others are made of', async () => {
    await openTab('bNFTs');
    await at('nft_section.epnft').waitFor();
  });
  await step('all 45 of a kind', async () => {
    await at('nft_section.epnft.more').click();
    const last = button('quiet.harbour');
    await at('nft.all_nft_list').getByTestId('nft_item').first().hover();
    for (let turn = 0; turn < 40 && !(await last.isVisible()); turn++) {
      await page.mouse.wheel(0, 1000);
      await page.evaluate(() => new Promise(requestAnimationFrame));
    }
    await last.waitFor();
  });
  await step('one of them', async () => {
    await page.goBack();
    await openTab('oNFTs');
    await button('uma.castell').click();
    await at('nft_detail.link').waitFor();
  });
  await step('whom it goes to', async () => {
    await at('nft_detail.send').click();
    const wallet = await walletOf(backend.state, memberNamed('grace.okafor'));
    await at('form_recipient').fill(wallet!.smartAccountAddress);
    await at('send_nft.next').click();
    await at('form_recipient.member').waitFor();
  });
  await step('to be confirmed', async () => {
    await at('send_nft.next').click();
    await at('confirm_payment').waitFor();
  });
  await step('refused', async () => {
    backend.chain.faults.refuse = 'The network is busy.';
    await confirmPayment(page);
    await page.getByRole('alert').first().waitFor();
    delete backend.chain.faults.refuse;
  });
  await step('sent', async () => {
    await confirmPayment(page);
    await page.getByText('Transaction successful!').waitFor();
  });
  await step('no longer owned', async () => {
    await button('Go to My wallet').click();
    await at('nft_section.opnft').waitFor();
    await at('nft_section.ounft').waitFor({ state: 'detached' });
  });
  await step('received', async () => {
    await page.goBack();
    await signOut(page);
    await logIn(page, 'grace@example.com');
    await openMenu(page);
    await button('Your wallet').click();
    await openTab('oNFTs');
    await button('uma.castell').waitFor();
  });
  await step('the name of another profile', async () => {
    await button('okafor.ceramics').click();
    await at('nft_detail.link').click();
    await page.getByText(/can be paired to another profile/).waitFor();
  });
  await step('as that profile', async () => {
    await button('Switch profile').click();
    await page.getByText('Switched to').waitFor();
    await at('portfolio').waitFor();
  });
  await step('paired', async () => {
    await openTab('oNFTs');
    await button('okafor.ceramics').click();
    await at('nft_detail.link').click();
    await at('user_link_nft.ounft').click();
    await at('link_nft.next').click();
    await at('user_link_nft.ounft').getByText('Paired').waitFor();
  });
  await step('not to be sent', async () => {
    await page.goBack();
    await button('okafor.ceramics').click();
    await button('UnPair NFT').waitFor();
    if (await at('nft_detail.send').isVisible()) throw new Error('What is paired can be sent');
  });
});

journey('An NFT that stays', async ({ page, backend, url, step }) => {
  const at = (name: string) => page.getByTestId(name);
  const { faults } = backend.chain;
  const grace = [...backend.state.members.values()].find(({ username }) => username === 'grace.okafor')!;
  const { smartAccountAddress } = (await walletOf(backend.state, grace))!;
  const first = at('nft_section.epnft').getByTestId('nft_item').first();
  const send = async () => {
    await first.click();
    await at('nft_detail.send').click();
    await at('form_recipient').fill(smartAccountAddress);
    await at('send_nft.next').click();
    await at('form_recipient.member').waitFor();
    await at('send_nft.next').click();
    await at('confirm_payment').waitFor();
  };
  await bringWalletKey(page, backend, 'uma.castell');
  await page.clock.install();
  await signIn(page, url, 'uma@example.com');
  await openMenu(page);
  await page.getByRole('button', { name: 'Your wallet' }).click();
  await page.getByRole('tab', { name: 'bNFTs' }).click();
  await step('called off by the chain', async () => {
    await send();
    faults.revert = 'Paused';
    await confirmPayment(page);
    await page.getByText('Transaction failed.').waitFor();
    delete faults.revert;
  });
  await at('payment_result.leave').click();
  await step('left while it is sent', async () => {
    const name = (await first.getAttribute('aria-label'))!;
    await send();
    faults.delay = 2000;
    const answered = operationAnswered(page);
    await confirmPayment(page);
    await answered;
    await page.goBack();
    await page.getByRole('button', { name, exact: true }).waitFor({ state: 'detached' });
    delete faults.delay;
  });
  await step('never mined', async () => {
    await send();
    await confirmInVain(
      page,
      backend,
      () => confirmPayment(page),
      page.getByText('Pending', { exact: true }),
    );
  });
});
