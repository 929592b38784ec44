/*
 * Takes a group, a tag and an article from the backend's state and follows them through the
 * browser. A new tag is created, renamed and deleted in the community's list, while one that
 * contents carry has to stay, both on the page and at the service. That surviving tag then leads
 * to a search, and the article's first category to a topic page.
 */
import { signedInAs } from '../test/client.ts';
import { journey } from './journey.ts';
import { signIn } from './signIn.ts';

journey('Find contents by tag and topic', async ({ page, backend, url, step }) => {
  const { state } = backend;
  const club = state.groups.values().find(({ name }) => name === 'Supper Club')!;
  const names = page.getByTestId('tag_item.name');
  const field = page.getByTestId('tag_name').filter({ visible: true });
  // Copied into an array because it is searched twice; the map's iterator would be used up by the
  // first search.
  const all = [...state.contents.values()];
  const used = all.find(({ tags, groupIds }) => tags.length && groupIds.includes(club.id))!.tags[0]!;

  await step('the tags of a community', async () => {
    await signIn(page, url);
    await page.getByTestId('newsfeed_list.post.item').first().waitFor();
    await page.goto(`${url}/communities/${club.communityId}`);
    await page.getByTestId('place_chips.tags').click();
    await names.filter({ hasText: used.name.toUpperCase() }).waitFor();
  });
  await step('another one', async () => {
    await field.fill('  on toast ');
    await page.getByRole('button', { name: 'Create', exact: true }).click();
    await names.filter({ hasText: 'ON TOAST' }).waitFor();
    if (await field.inputValue()) throw new Error('The field was not emptied.');
  });
  await step('gets another name', async () => {
    await page.getByRole('button', { name: 'Menu ON TOAST' }).click();
    await page.getByText('Edit', { exact: true }).click();
    await page.getByRole('dialog').waitFor({ state: 'detached' }); // until then it keeps the focus
    await field.fill('On bread');
    await page.getByTestId('edit_tag.save').click();
    await page.getByRole('button', { name: 'Edit', exact: true }).click();
    await names.filter({ hasText: 'ON BREAD' }).waitFor();
  });
  await step('and goes', async () => {
    await page.getByRole('button', { name: 'Menu ON BREAD' }).click();
    await page.getByText('Delete', { exact: true }).click();
    await page.getByTestId('alert_modal.confirm').click();
    await names.filter({ hasText: 'ON BREAD' }).waitFor({ state: 'detached' });
  });
  await step('one that is in use stays', async () => {
    // `count` does not wait, which is enough here because the list has been on the page since the
    // first step.
    if (await page.getByRole('button', { name: `Menu ${used.name.toUpperCase()}` }).count()) {
      throw new Error('A tag in use can be changed.');
    }
    // A missing menu only shows that the page offers no change, so the service is asked directly
    // and has to refuse by itself.
    const client = await signedInAs(backend, 'ann@example.com');
    const { code } = await client.remove(`/v1/content/tags/${used.id}`);
    if (code !== 'tag.in_use') throw new Error('A tag in use was deleted.');
  });
  await step('what carries a tag', async () => {
    await names.filter({ hasText: used.name.toUpperCase() }).click();
    await page.getByTestId('search.total').first().waitFor();
  });
  await step('the articles of a topic', async () => {
    const article = all.find(
      ({ type, status, groupIds, categories }) =>
        type === 'ARTICLE' && status === 'PUBLISHED' && categories.length && groupIds.includes(club.id),
    )!;
    await page.goto(`${url}/article/${article.id}`);
    await page.getByRole('link', { name: article.categories[0]!.name, exact: true }).click();
    // `nth` counts from 0, so the topic needs at least three articles.
    await page.getByTestId('topic_article.title').nth(2).waitFor();
  });
  await step('open one', async () => {
    const title = page.getByTestId('topic_article.title').nth(1);
    // Read before the click, since the list may be gone afterwards.
    const text = (await title.textContent())!;
    await title.click();
    await page.getByTestId('article_detail').getByRole('heading', { name: text, level: 1 }).first().waitFor();
    // The article has to replace the topic page, not cover it. Checked only after the heading
    // shows, as `count` looks just once.
    if (await page.getByTestId('topic_detail').count()) throw new Error('The topic still lies below it.');
  });
});
