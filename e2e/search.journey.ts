import type { Page } from 'playwright-core';

import { categories } from '../backend/world/contents.ts';
import { journey } from './journey.ts';
import { newestPosts, plain } from './readable.ts';
import { signIn } from './signIn.ts';

const check = (isTrue: boolean, otherwise: string) => {
  if (!isTrue) throw new Error(otherwise);
};

/** The screen on top: others may lie below it. */
const field = (page: Page) => page.getByTestId('search.field').last();
const result = (page: Page, text: string) => page.getByTestId('search.post').filter({ hasText: text }).last();

journey('Find a content', async ({ page, backend, url, step }) => {
  const { state, faults } = backend;
  const [pie, soup, other] = newestPosts(backend);
  const tag = { id: 'tag-harvest', name: 'harvest' };
  Object.assign(pie!, plain, { text: 'A quince pie for everybody', tags: [tag] });
  Object.assign(soup!, plain, { text: 'Quince soup, and why not', tags: [] });
  Object.assign(other!, plain, { text: 'Pears for the harvest table', tags: [tag] });
  const total = (count: number) =>
    page
      .getByTestId('search.total')
      .last()
      .filter({ hasText: new RegExp(`^${count}$`) });
  /** Waits until only what was found can be chosen, as whoever reads the names does. */
  const seek = async (placeholder: string, text: string) => {
    await page.getByPlaceholder(placeholder).fill(text);
    await page.waitForFunction((wanted) => {
      const rows = [...document.querySelectorAll('[role=checkbox]')].filter((row) => row.checkVisibility());
      return rows.length > 0 && rows.every(({ textContent }) => textContent.includes(wanted));
    }, text);
  };
  const pick = async (section: string, choose: () => Promise<unknown>) => {
    await page.getByTestId(section).click();
    await choose();
    await page.getByTestId('search.apply').last().click();
  };

  await step('search from the header', async () => {
    await signIn(page, url);
    await page.getByTestId('newsfeed_list.post.item').first().waitFor();
    await page.getByRole('button', { name: 'Search' }).first().click();
    await page.getByText('No recent searches').waitFor();
  });
  await step('a failed search can be tried again', async () => {
    faults.once('GET /v1/content/contents', { status: 503 });
    await field(page).fill('quince');
    await field(page).press('Enter');
    await page.getByTestId('load_failed.retry').waitFor();
  });
  await step('results', async () => {
    await page.getByTestId('load_failed.retry').click();
    await result(page, 'pie for everybody').waitFor();
    await total(2).waitFor();
  });
  await step('a slow answer never covers a later one', async () => {
    const slow = page.waitForResponse((response) => response.url().includes('keyword=quince'));
    faults.once('GET /v1/content/contents', { delay: 1500 });
    await field(page).click();
    await page.getByTestId('search.see_result').click();
    await field(page).fill('pears');
    await field(page).press('Enter');
    await result(page, 'Pears').waitFor();
    await slow;
    await total(1).waitFor();
    check((await result(page, 'Quince soup').count()) === 0, 'The slow answer has won.');
  });
  await step('a tag opens a search of its own', async () => {
    await result(page, 'Pears').getByTestId('tag_tag-harvest').click();
    await result(page, 'pie for everybody').waitFor();
    await total(2).waitFor();
  });
  await step('back finds the first one as it was', async () => {
    await page.goBack();
    await page.getByTestId('search.total').nth(1).waitFor({ state: 'detached' });
    await result(page, 'Pears').waitFor();
    check((await field(page).inputValue()) === 'pears', 'The text is another.');
  });
  await step('all six filters', async () => {
    const { fullname } = state.members.get(pie!.actorId)!;
    const group = state.groups.get(pie!.groupIds[0]!)!;
    pie!.categories = categories.slice(0, 1);
    await field(page).fill('quince');
    await field(page).press('Enter');
    await total(2).waitFor();
    await page.getByTestId('search.filter').click();
    await page.getByRole('checkbox', { name: 'Post' }).click();
    await pick('search.filter.group', async () => {
      await page.getByPlaceholder('Search Communities / Groups...').fill(group.name);
      await page.getByTestId('audience_list').getByText(group.name, { exact: true }).first().click();
    });
    await pick('search.filter.tags', async () => {
      await seek('Search tag...', 'harv');
      await page.getByRole('checkbox', { name: 'harvest' }).click();
    });
    await pick('search.filter.topics', () =>
      page.getByRole('checkbox', { name: categories[0]!.name, exact: true }).click(),
    );
    await pick('search.filter.users', async () => {
      await seek('Search creator...', fullname);
      await page.getByRole('checkbox', { name: fullname }).first().click();
    });
    await page.getByRole('radio', { name: 'Last 7 days' }).click();
  });
  await step('confirm', async () => {
    await page.getByRole('button', { name: 'Confirm', exact: true }).click();
    await total(1).waitFor();
    await result(page, 'pie for everybody').waitFor();
    await page.getByRole('button', { name: 'Filters 6' }).waitFor();
  });
  await step('filters that are loaded anew have lost their search, and open another', async () => {
    await page.getByTestId('search.filter').click();
    await page.getByTestId('search.filter.tags').click();
    await page.getByTestId('search.apply').last().waitFor();
    await page.reload();
    await field(page).fill('quince');
    await field(page).press('Enter');
    await total(2).waitFor();
  });
});
