import type { Page } from 'playwright-core';

import { journey } from './journey.ts';
import { openMenu } from './menu.ts';
import { signIn } from './signIn.ts';

const newPassword = 'Secret-1';
const field = (page: Page, name: string) => page.getByTestId(`wallet.${name}`);

journey('Open a wallet', async ({ page, url, step }) => {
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
  await step('the recovery key', async () => {
    await next.click();
    await page.getByTestId('activate_wallet.recovery_key').waitFor();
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
});
