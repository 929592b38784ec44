import type { Page } from 'playwright-core';

export const password = 'Welcome-1';

/** Fills in the sign-in that is open. */
export async function logIn(page: Page, email: string, secret = password) {
  await page.getByRole('textbox', { name: 'Email' }).fill(email);
  await page.getByLabel('Password', { exact: true }).fill(secret);
  await page.getByRole('button', { name: 'Log in', exact: true }).click();
}

/** Opens the app and signs in by e-mail. */
export async function signIn(page: Page, url: string, email = 'ann@example.com') {
  await page.goto(url);
  await logIn(page, email);
}
