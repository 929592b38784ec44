import type { Page } from 'playwright-core';

/** The member's own corner. */
export const openMenu = (page: Page) => page.getByTestId('tab_menus').click();

export async function signOut(page: Page) {
  await openMenu(page);
  await page.getByTestId('menu.log_out').click();
  await page.getByTestId('alert_modal.confirm').click();
  await page.getByRole('textbox', { name: 'Email' }).waitFor();
}

/** One of the account's profiles, in the list to choose from. */
export const profileNamed = (page: Page, name: string, isChosen?: boolean) =>
  page
    .getByTestId('switch_profile')
    .getByRole('radio', { name: new RegExp(`^${name}, @`), checked: isChosen });

/** Goes on as another profile of the account. */
export async function switchTo(page: Page, name: string) {
  await openMenu(page);
  await page.getByTestId('menu.switch_profile').click();
  await profileNamed(page, name).click();
}

/** Opens one of the pages behind "Settings & Privacy". */
export async function openSetting(page: Page, name: string) {
  const row = page.getByTestId(`menu.settings.${name}`);
  if (!(await row.isVisible())) await page.getByTestId('menu.settings').click();
  await row.click();
}
