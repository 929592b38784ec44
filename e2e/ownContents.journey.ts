import type { Page } from 'playwright-core';

import { journey } from './journey.ts';
import { signIn } from './signIn.ts';

const check = (isTrue: boolean, otherwise: string) => {
  if (!isTrue) throw new Error(otherwise);
};

/** From the button in the middle of the tabs to one list of the member's own. */
async function openOwn(page: Page, name: string, place = 0) {
  await page.getByTestId('tab_createContentButton').click();
  await page.getByRole('button', { name: 'Manage contents' }).click();
  await page.getByTestId('content_management').getByRole('button', { name }).nth(place).click();
}

journey('Go through one’s own contents', async ({ page, backend, url, step }) => {
  const { state } = backend;
  const card = page.getByTestId('your_content.item');
  await step('drafts', async () => {
    await signIn(page, url, 'xavier@example.com');
    await openOwn(page, 'Draft');
    await page.getByText('49 drafted contents').waitFor();
    await card.first().waitFor();
  });
  await step('delete one', async () => {
    await card.first().getByRole('button', { name: 'Delete' }).click();
    await page.getByRole('button', { name: 'Delete', exact: true }).last().click();
    await page.getByText('48 drafted contents').waitFor();
    check([...state.contents.values()].filter(({ deleted }) => deleted).length === 1, 'None is deleted.');
  });
  await step('no article among them', async () => {
    await page.getByTestId('your_content.filter').click();
    await page.getByRole('radio', { name: 'Articles' }).click();
    await page.getByRole('button', { name: 'Apply', exact: true }).click();
    await page.getByText('All published away!').waitFor();
  });
  await step('drafts of every kind', async () => {
    await page.evaluate(() => localStorage.clear());
    await page.evaluate(() => localStorage.setItem('STORE_ORVEisAlreadyLoggedIn', 'true'));
    await signIn(page, url);
    await openOwn(page, 'Draft');
    await card.first().waitFor();
  });
  await step('scheduled', async () => {
    await page.goBack();
    await openOwn(page, 'Scheduled');
    await card.first().waitFor();
  });
  await step('published', async () => {
    await page.goBack();
    await openOwn(page, 'Published');
    await card.first().waitFor();
    await card.first().getByRole('button', { name: 'More' }).click();
    await page.getByTestId('menu_item_canDelete').waitFor();
  });
});
