import { signedInAs } from '../test/client.ts';
import { check } from './composer.ts';
import { journey } from './journey.ts';
import { photos } from './photos.ts';
import { newestPosts, plain } from './readable.ts';
import { signIn } from './signIn.ts';

journey('Gather contents in a series', async ({ page, backend, url, step }) => {
  const { state, faults } = backend;
  const lan = state.members.values().find(({ username }) => username === 'nguyen.thi.lan')!;
  const club = state.groups.values().find(({ name }) => name === 'Supper Club')!;
  club.members.add(lan.id);
  const series = () => state.contents.values().find(({ title }) => title === 'One pot, many evenings')!;
  const rows = page.getByTestId('reorder_items').getByRole('listitem');
  const names = () =>
    rows.evaluateAll((all) => all.map((row) => row.ariaLabel!.replace(/, \d+ \/ \d+$/, '')));
  const until = async (isSo: () => Promise<boolean> | boolean) => {
    while (!(await isSo())) await page.waitForTimeout(50);
  };
  /** The last row goes above the first one. */
  const dragUp = async () => {
    const [first, last] = [(await rows.first().boundingBox())!, (await rows.last().boundingBox())!];
    await page.mouse.move(last.x + 120, last.y + 30);
    await page.mouse.down();
    await page.mouse.move(last.x + 120, last.y - 30, { steps: 4 });
    await page.mouse.move(first.x + 120, first.y + 10, { steps: 8 });
    await page.mouse.up();
  };

  await step('choose its place', async () => {
    await signIn(page, url);
    await page.getByTestId('newsfeed_list.post.item').first().waitFor();
    await page.getByTestId('tab_createContentButton').click();
    await page.getByRole('button', { name: 'Write Series' }).click();
    await page.getByRole('searchbox').filter({ visible: true }).fill('supper');
    await page
      .getByRole('checkbox', { name: /^Supper Club/ })
      .first()
      .click();
    await page.getByText('1/15 community/group(s) selected').waitFor();
  });
  await step('its title and a cropped cover', async () => {
    await page.getByTestId('selection_footer.next').click();
    await page.getByTestId('create_series.title').fill('One pot, many evenings');
    await page.getByTestId('create_series.summary').fill('For those who dislike washing up.');
    const chooser = page.waitForEvent('filechooser');
    await page.getByRole('button', { name: 'Upload Image' }).click();
    await (await chooser).setFiles((await photos())[0]!);
    await page.getByRole('button', { name: 'Choose' }).click();
    await page.getByTestId('create_series.save').and(page.locator(':enabled')).waitFor();
  });
  await step('published, and empty', async () => {
    await page.getByTestId('create_series.save').click();
    await page.getByText('This series has no content yet.').waitFor();
    if (series().cover?.width !== 1080) throw new Error('The cover has another shape.');
  });
  await step('add three contents', async () => {
    await page.getByTestId('series_detail.add').click();
    const add = page.getByTestId('add_contents.item').getByRole('button', { name: /^Add content/ });
    for (const count of [1, 2, 3]) {
      if (count === 3) faults.once('PUT /v1/content/series/:id/items', { isAnswerLost: true });
      await add.first().click();
      await until(() => series().itemIds.length === count);
      await page.locator('[aria-busy=true]').waitFor({ state: 'detached' });
    }
    await page.getByRole('dialog').getByRole('button', { name: 'Back' }).click();
    await page.getByText('3 Contents').waitFor();
  });
  let order: string[] = [];
  await step('drag the last to the top', async () => {
    await page.getByTestId('series_detail.reorder').click();
    await rows.nth(2).waitFor();
    const [one, two, three] = (await names()) as [string, string, string];
    await dragUp();
    order = [three, one, two];
    await until(async () => (await names()).join() === order.join());
    await page.getByText('Reorder successful').waitFor();
  });
  await step('without a connection the old order returns', async () => {
    let lose = () => {};
    const isSeen = new Promise<void>((resolve) => (lose = resolve));
    faults.once('PUT /v1/content/series/:id/items/order', { until: isSeen, drop: true });
    await dragUp();
    await until(async () => (await names()).join() !== order.join());
    lose();
    await until(async () => (await names()).join() === order.join());
  });
  await step('somebody else sees it, and can’t change it', async () => {
    const browser = page.context().browser()!;
    const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
    const reader = await context.newPage();
    await reader.addInitScript(() => localStorage.setItem('STORE_ORVEisAlreadyLoggedIn', 'true'));
    await signIn(reader, url, 'lan@example.com');
    await reader.getByTestId('newsfeed_list.post.item').first().waitFor();
    await reader.goto(`${url}/series/${series().id}`);
    const shown = reader.getByTestId('series_detail');
    await shown.getByText(order[0]!).waitFor();
    const text = await shown.innerText();
    const places = order.map((name) => text.indexOf(name));
    if (places.toSorted((one, other) => one - other).join() !== places.join())
      throw new Error('Another order.');
    if (await reader.getByTestId('series_detail.add').count()) throw new Error('A reader may add contents.');
    const { itemIds } = series();
    const client = await signedInAs(backend, 'lan@example.com');
    const answer = await client.put(`/v1/content/series/${series().id}/items/order`, {
      itemIds: itemIds.toReversed(),
    });
    if (answer.status !== 403) throw new Error('A reader has changed the order.');
    await context.close();
  });
  await step('another title', async () => {
    await page.getByRole('button', { name: 'Back' }).filter({ visible: true }).click();
    await page.getByRole('button', { name: 'More', exact: true }).filter({ visible: true }).click();
    await page.getByText('Edit series').click();
    await page.getByRole('dialog').waitFor({ state: 'detached' }); // until then it keeps the focus
    await page.getByTestId('create_series.title').fill('One pot, all year');
    await page.getByTestId('create_series.save').click();
    await page.getByTestId('series_detail').getByRole('heading', { name: 'One pot, all year' }).waitFor();
  });
});

journey('Open a post of a series while that is still on its way', async ({ page, backend, url, step }) => {
  const { contents } = backend.state;
  await signIn(page, url);
  const card = page.getByTestId('newsfeed_list.post.item').first();
  const way = page.getByTestId('post_detail').getByRole('button', { name: 'View', exact: true });
  await step('its place is kept', async () => {
    await card.waitFor();
    const [post] = newestPosts(backend);
    const all = [...contents.values()].filter(({ type }) => type === 'SERIES');
    for (const one of all) one.itemIds = [];
    Object.assign(post!, plain, { text: 'Soup on Friday' });
    Object.assign(all[0]!, { itemIds: [post!.id], groupIds: post!.groupIds });
    await page.reload();
    let arrive = () => {};
    const until = new Promise<void>((resolve) => (arrive = resolve));
    backend.faults.once('GET /v1/content/series/items', { until });
    await card.getByRole('button', { name: 'Comment', exact: true }).waitFor();
    await card.getByTestId('content_header').click({ position: { x: 300, y: 40 } });
    const share = page.getByTestId('post_detail').getByRole('button', { name: 'Share' });
    await share.waitFor();
    while (backend.faults.list()['GET /v1/content/series/items']) await page.waitForTimeout(50);
    await page.waitForTimeout(500);
    const before = await share.boundingBox();
    check((await way.count()) === 0, 'It is there already.');
    arrive();
    await way.waitFor();
    const after = await share.boundingBox();
    check(before?.y === after?.y, `The buttons have moved from ${before?.y} to ${after?.y}.`);
  });
});
