import type { Page } from 'playwright-core';

import { journey } from './journey.ts';
import { signIn } from './signIn.ts';

async function openGallery(page: Page, url: string) {
  await signIn(page, url);
  await page.getByTestId('tab_menus').click();
  await page.getByTestId('menu.version').click();
}

journey('Look at a control in the gallery', async ({ page, url, step }) => {
  await step('the tree', () =>
    openGallery(page, url).then(() => page.getByText('Foundation v4.5').waitFor()),
  );
  await step('search for the button', async () => {
    await page.getByPlaceholder('Search').fill('v4.5/button/ primary');
    await page.getByTestId('gallery.base/v4.5/Button/Primary').click();
    await page.getByTestId('story').getByRole('button', { name: 'Text' }).waitFor();
  });
  await step('press it on black', async () => {
    await page.getByRole('radio', { name: 'black' }).click();
    const said = page.waitForEvent('dialog').then(async (dialog) => {
      await dialog.accept();
      return dialog.message();
    });
    await page.getByTestId('story').getByRole('button', { name: 'Text' }).click();
    if ((await said) !== 'onPress') throw new Error(`The alert says "${await said}".`);
    await page.getByRole('button', { name: 'Actions (1)' }).click();
    await page.getByText('onPress', { exact: true }).waitFor();
  });
  await step('again after a reload', async () => {
    await page.reload();
    await page.getByTestId('story').getByRole('button', { name: 'Text' }).waitFor();
  });
});

journey('Look at every control', async ({ page, url, step }) => {
  const said: string[] = [];
  page.on('console', (message) => {
    if (message.type() === 'error') said.push(message.text());
  });
  await step('the first', async () => {
    await openGallery(page, url);
    await page.getByTestId('gallery.base/Avatar').click();
    await page.getByTestId('gallery.base/Avatar/Action').click();
    await page.getByTestId('story').waitFor();
  });
  await step('all others', async () => {
    said.length = 0;
    const shown = await page.evaluate(async () => {
      const find = (name: string) => document.querySelector<HTMLElement>(`[data-testid="${name}"]`);
      const names: string[] = [];
      for (let next; (next = find('gallery.next'));) {
        next.click();
        await new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve)));
        names.push(find('gallery.choose')!.innerText);
        const error = find('story.error');
        if (error) console.error(`${names.at(-1)}: ${error.innerText}`);
      }
      return names;
    });
    if (said.length) throw new Error(said.join('\n'));
    if (shown.length < 150) throw new Error(`There are only ${shown.length}.`);
  });
});
