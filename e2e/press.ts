import { errors, type Page } from 'playwright-core';

/**
 * Presses the topmost button of this name. A sheet or question that opens meanwhile covers the one that was found and
 * may bring another, so it is looked for anew every few seconds.
 */
export async function press(page: Page, name: string) {
  const button = page.getByRole('button', { name, exact: true }).last();
  for (let left = 10; ; left--) {
    try {
      return await button.click({ timeout: 3000 });
    } catch (error) {
      if (left === 0 || !(error instanceof errors.TimeoutError)) throw error;
    }
  }
}
