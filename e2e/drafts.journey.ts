import { check, publish, sharedGroups, text, write } from './composer.ts';
import { journey } from './journey.ts';
import { photos } from './photos.ts';
import { press } from './press.ts';
import { signIn } from './signIn.ts';

/** What a test lets go when it wants to. */
function gate() {
  let open = () => {};
  const until = new Promise<void>((resolve) => (open = resolve));
  return { until, open: () => open() };
}

journey('Change where a post goes before its draft is there', async ({ page, backend, url, step }) => {
  const [first, second] = sharedGroups(backend);
  const own = () =>
    [...backend.state.contents.values()].find(({ text: written }) => written.startsWith('Chess at five'));
  const loaded = gate();

  await step('the line is slow', async () => {
    await signIn(page, url);
    await page.getByTestId('newsfeed_list.post.item').first().waitFor();
    backend.faults.once('GET /v1/content/posts/:id', { until: loaded.until });
    await write(page, [first!.name]);
    await page.keyboard.type('Chess at five');
  });
  await step('to another place', async () => {
    await page.getByTestId('create_post.chosen_audiences').click();
    for (const { name } of [first!, second!]) {
      await page.getByRole('searchbox').filter({ visible: true }).fill(name);
      await page.getByRole('checkbox', { name, exact: true }).first().click();
    }
    await page.getByTestId('selection_footer.next').click();
    await press(page, 'Save Changes');
    await page.getByTestId('create_post.chosen_audiences').getByText(second!.name).waitFor();
  });
  await step('the draft is there', async () => {
    loaded.open();
    await page.waitForResponse((answer) => answer.request().method() === 'PATCH');
    await page.getByTestId('create_post.chosen_audiences').getByText(second!.name).waitFor();
  });
  await step('whoever gives up a choice is asked nothing about it', async () => {
    const checked = gate();
    const conflict = { status: 400, code: 'tag_series_invalid', until: checked.until } as const;
    backend.faults.once('POST /v1/content/contents/validate-series-tags', conflict);
    await page.getByTestId('create_post.chosen_audiences').click();
    await page.getByRole('searchbox').filter({ visible: true }).fill(first!.name);
    await page.getByRole('checkbox', { name: first!.name, exact: true }).first().click();
    await page.getByTestId('selection_footer.next').click();
    await press(page, 'Save Changes');
    await page.getByTestId('header.back').filter({ visible: true }).click();
    await press(page, 'Discard');
    await text(page).filter({ visible: true }).waitFor();
    const answered = page.waitForResponse('**/validate-series-tags');
    checked.open();
    await answered;
    await text(page).press('End');
    check((await page.getByText('Communities / Groups Conflict').count()) === 0, 'A question comes up.');
  });
  await step('it was sent there', async () => {
    await publish(page).click();
    await page.getByTestId('post_detail').getByText('Chess at five').waitFor();
    const places = own()!.groupIds.map((id) => backend.state.groups.get(id)!.name);
    check(places.join() === second!.name, `It went to ${places.join()}.`);
  });
});

journey('Discard what was spoilt without a connection', async ({ page, backend, url, step }) => {
  const [group] = sharedGroups(backend);
  const own = () =>
    [...backend.state.contents.values()].find(({ text: written }) => written.startsWith('Grandma’s soup'));
  const recipe = 'Grandma’s soup: leeks, potatoes, time.';
  const openDraft = async () => {
    const card = page.getByTestId('your_content.item').filter({ hasText: 'Grandma’s soup' });
    await card.getByRole('button', { name: 'Edit' }).click();
    await text(page).filter({ hasText: recipe }).waitFor();
  };

  await step('a draft', async () => {
    await signIn(page, url);
    await page.getByTestId('newsfeed_list.post.item').first().waitFor();
    await write(page, [group!.name]);
    await page.keyboard.type(recipe);
    await page.getByTestId('header.back').click();
    await page.getByText('Post Saved to Draft').waitFor();
    await page.getByTestId('tab_createContentButton').click();
    await press(page, 'Manage contents');
    await page.getByTestId('content_management').getByText('Draft').first().click();
    await openDraft();
  });
  await step('spoilt, and discarded', async () => {
    await page.context().setOffline(true);
    await page.getByText('You are offline').waitFor();
    await text(page).fill('The cat walked here');
    await page.getByTestId('header.back').filter({ visible: true }).click();
    await press(page, 'Discard');
    await text(page).waitFor({ state: 'detached' });
  });
  await step('it is whole', async () => {
    backend.state.requests.length = 0;
    await page.context().setOffline(false);
    await page.getByText('You are offline').waitFor({ state: 'detached' });
    await openDraft();
    check(own()?.text === recipe, `The draft says: ${own()?.text}`);
    check(!backend.state.requests.some(({ method }) => method === 'PATCH'), 'Something was saved.');
  });
});

journey('Stay with pictures that are on their way', async ({ page, backend, url, step }) => {
  const [group] = sharedGroups(backend);
  const own = () =>
    [...backend.state.contents.values()].find(({ text: written }) => written.startsWith('Three boats'));
  const [uploaded, saved] = [gate(), gate()];
  const pictures = page.getByTestId('create_post.images').getByRole('group');

  await step('three pictures', async () => {
    await signIn(page, url);
    await page.getByTestId('newsfeed_list.post.item').first().waitFor();
    await write(page, [group!.name]);
    await page.waitForFunction(() => location.search.includes('draftPostId'));
    backend.faults.set('POST /upload/storage', { until: uploaded.until });
    backend.faults.set('PATCH /v1/content/posts/:id', { until: saved.until });
    const chooser = page.waitForEvent('filechooser');
    await page.getByTestId('post_toolbar.add_photo').click();
    await (await chooser).setFiles(await photos());
    await pictures.nth(2).waitFor();
    await text(page).fill('Three boats');
  });
  await step('leave, and stay after all', async () => {
    await page.getByTestId('header.back').click();
    await press(page, 'Leave');
    await press(page, 'Stay here');
    await page.getByText('Discard Changes?').waitFor({ state: 'detached' });
    check((await pictures.count()) === 3, `${await pictures.count()} pictures are left.`);
  });
  await step('more than a post takes', async () => {
    const chooser = page.waitForEvent('filechooser');
    await page.getByTestId('post_toolbar.add_photo').click();
    await (await chooser).setFiles((await Promise.all([photos(), photos(), photos()])).flat());
    await page.getByText('You cannot upload more than 10 files.').waitFor();
  });
  await step('all of them are published', async () => {
    backend.faults.clear();
    saved.open();
    uploaded.open();
    await publish(page).click();
    await page.getByTestId('post_detail').getByText('Three boats').waitFor();
    check(own()?.images.length === 10, `${own()?.images.length} pictures were published.`);
  });
});

journey('Write on in a draft that was deleted on another device', async ({ page, backend, url, step }) => {
  const [group] = sharedGroups(backend);
  const own = () =>
    [...backend.state.contents.values()].filter(({ text: written }) => written.startsWith('Lanterns'));

  await step('a draft', async () => {
    await signIn(page, url);
    await page.getByTestId('newsfeed_list.post.item').first().waitFor();
    await write(page, [group!.name]);
    const saved = page.waitForResponse((answer) =>
      Boolean(answer.request().postData()?.includes('Lanterns on the river')),
    );
    await page.keyboard.type('Lanterns on the river');
    await saved;
  });
  await step('is deleted, and goes on', async () => {
    own()[0]!.deleted = true;
    const begun = page.waitForResponse(
      (answer) => answer.request().method() === 'POST' && answer.url().endsWith('/posts'),
    );
    await page.keyboard.type(' at nine');
    await begun;
  });
  await step('it is published', async () => {
    await publish(page).click();
    await page.getByTestId('post_detail').getByText('Lanterns on the river at nine').waitFor();
    const out = own().filter(({ status, deleted }) => status === 'PUBLISHED' && !deleted);
    check(out.length === 1, `${out.length} were published.`);
  });
});

journey('Keep what is written when a deleted draft can’t go on in a new one', async (travel) => {
  const { page, backend, url, step } = travel;
  const stay = page.getByRole('button', { name: 'Stay here' });
  const draft = () => [...backend.state.contents.values()].find((one) => one.text === 'Lanterns');
  await step('a draft', async () => {
    await signIn(page, url);
    await page.getByTestId('newsfeed_list.post.item').first().waitFor();
    await write(page, [sharedGroups(backend)[0]!.name]);
    await page.keyboard.type('Lanterns');
    while (!draft()) await page.waitForTimeout(100);
  });
  await step('is deleted, and no other one begins', async () => {
    draft()!.deleted = true;
    backend.faults.once('POST /v1/content/posts', { status: 400 });
    await page.keyboard.type(' at nine');
    await stay.click();
    await text(page).getByText('Lanterns at nine').waitFor();
  });
});
