import type { Page } from 'playwright-core';

export const password = 'Welcome-1';

/** Opens the app and signs in by e-mail. */
export async function signIn(page: Page, url: string, email = 'ann@example.com') {
  await page.goto(url);
  await page.getByRole('textbox', { name: 'Email' }).fill(email);
  await page.getByLabel('Password', { exact: true }).fill(password);
  await page.getByRole('button', { name: 'Log in', exact: true }).click();
}
