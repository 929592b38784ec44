import { journey } from './journey.ts';
import { openMenu } from './menu.ts';
import { signIn } from './signIn.ts';

journey('Turn the lucky wheel', async ({ page, url, step }) => {
  await page.addInitScript(() =>
    localStorage.setItem('standIn:flags', JSON.stringify({ 'airdrop-campaign-entry-point': true })),
  );
  const wheel = page.frameLocator('iframe[title="Lucky wheel"]');
  await step('a page that knows who has come', async () => {
    await signIn(page, url);
    await openMenu(page);
    await page.getByTestId('menu.lucky_wheel').click();
    await wheel.getByText('You are signed in.').waitFor();
  });
  await step('the medals', async () => {
    await wheel.getByRole('button', { name: 'Your medals' }).click();
    await page.getByRole('heading', { name: 'Daily missions' }).waitFor();
  });
  await page.goBack();
  await step('a wallet for another spin', async () => {
    await wheel.getByRole('button', { name: 'Activate your wallet' }).click();
    await page.getByTestId('activate_wallet.start').waitFor();
  });
});
