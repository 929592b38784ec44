import { journey } from './journey.ts';
import { plain } from './readable.ts';
import { signIn } from './signIn.ts';

journey('Give a post its tags and series', async ({ page, backend, url, step }) => {
  const { state } = backend;
  const ann = [...state.members.values()].find(({ username }) => username === 'ann.whitfield')!;
  const all = [...state.contents.values()];
  const series = all.find(({ type, status }) => type === 'SERIES' && status === 'PUBLISHED')!;
  const draft = all.findLast(({ actorId, status }) => actorId === ann.id && status === 'PUBLISHED')!;
  const group = state.groups.get(series.groupIds[0]!)!;
  group.members.add(ann.id);
  const names = ['one', 'two', 'three', 'four', 'five', 'six'];
  const { communityId } = group;
  state.tags.push(...names.map((name) => ({ id: crypto.randomUUID(), name: `soup-${name}`, communityId })));
  Object.assign(draft, plain, {
    text: 'Soup',
    type: 'POST',
    status: 'DRAFT',
    groupIds: [group.id],
    tags: [],
  });
  const text = page.getByTestId('create_post.text');
  const tick = (name: string) => page.getByRole('checkbox', { name, exact: true }).click();
  const save = () => page.getByTestId('selection_footer.next').filter({ visible: true }).click();

  await step('five tags at most', async () => {
    await signIn(page, url);
    await page.getByTestId('newsfeed_list.post.item').first().waitFor();
    await page.goto(`${url}/app/create-post?draftPostId=${draft.id}`);
    await text.filter({ hasText: 'Soup' }).waitFor();
    await text.fill('Soup for many');
    await page.getByTestId('post_toolbar.tag').click();
    for (const name of names.slice(0, 5)) await tick(`soup-${name}`);
    await page.getByRole('checkbox', { name: 'soup-six', disabled: true }).waitFor();
  });
  await step('one goes again', async () => {
    await page.getByText('5/5 tag(s) selected').click();
    await page.getByRole('button', { name: 'Remove soup-one' }).click();
    await page.keyboard.press('Escape');
    await page.getByText('4/5 tag(s) selected').waitFor();
    await save();
  });
  await step('a series', async () => {
    await page.getByTestId('post_toolbar.series').click();
    await page.getByRole('searchbox').filter({ visible: true }).fill(series.title!.slice(0, 12));
    await tick(series.title!);
    await save();
  });
  await step('the post has both, and its text', async () => {
    await page.getByText('soup-two').filter({ visible: true }).first().waitFor();
    if ((await text.inputValue()) !== 'Soup for many') throw new Error('The text is another one.');
    await page.waitForFunction(() => true);
    while (!series.itemIds.includes(draft.id) || draft.tags.length !== 4) await page.waitForTimeout(50);
  });
});
