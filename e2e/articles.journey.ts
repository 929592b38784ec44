/*
 * Follows a reader through articles: from the newsfeed to a comment, then by link to one article
 * whose text, pictures, comments and reactions are looked at. The steps share one page and run in
 * order. Other members act through clients of their own, while backend.state serves both to verify
 * what was kept and to swap the article's body for a while.
 */
import { signedInAs } from '../test/client.ts';
import { journey } from './journey.ts';
import { signIn } from './signIn.ts';

journey('Read articles', async ({ page, backend, url, step }) => {
  const { state } = backend;
  const all = [...state.contents.values()];
  const everything = all.find(({ title }) => title === 'Supper for twelve on two rings')!;
  const detail = page.getByTestId('article_detail');
  const heading = (title: string) => detail.getByRole('heading', { name: title, exact: true, level: 1 });
  // Set by the first step, which opens whichever article comes first, and used by the next to find
  // its comments.
  let id = '';

  await step('open one from the newsfeed', async () => {
    await signIn(page, url);
    await page.getByRole('button', { name: 'Filter' }).click();
    await page.getByRole('checkbox', { name: 'Articles' }).click();
    await page.getByRole('button', { name: 'Apply' }).click();
    const first = page.getByTestId('article_text.title').first();
    const title = (await first.textContent())!;
    await first.click();
    await heading(title).waitFor();
    await detail.getByTestId('article_body').getByText(/\w+/).first().waitFor();
    id = all.find((content) => content.title === title)!.id;
  });
  await step('write a comment', async () => {
    await page.getByTestId('comment_input').fill('Read it twice.');
    await page.getByTestId('comment_input.send').click();
    await detail.getByTestId('comment_view').filter({ hasText: 'Read it twice.' }).waitFor();
    // A comment is shown while it is still being sent, marked as busy. The state is read only when
    // no such row is left.
    await page.waitForFunction(() => !document.querySelector('[data-testid=comment_view][aria-busy=true]'));
    if (state.comments.get(id)?.at(-1)?.text !== 'Read it twice.') throw new Error('It was not kept.');
  });
  await step('think better of another one', async () => {
    const field = page.getByTestId('comment_input');
    await field.fill('On the other hand');
    await page.goBack();
    // Going back with an unsent comment asks first. Continue must keep the text; the second time
    // the question is confirmed, and the article closes.
    await page.getByRole('button', { name: 'Continue' }).click();
    await page.getByRole('alertdialog').waitFor({ state: 'detached' });
    if ((await field.inputValue()) !== 'On the other hand') throw new Error('The comment is gone.');
    await page.goBack();
    await page.getByTestId('alert_modal.confirm').click();
    await detail.waitFor({ state: 'detached' });
  });
  await step('a link to one with everything in it', async () => {
    await page.goto(`${url}/article/${everything.id}`);
    await heading(everything.title!).waitFor();
    await detail.getByText('Beans, onions, bread').waitFor();
    await detail.getByText('gone by noon.').waitFor();
  });
  await step('words and lines stay whole, and what is lost is shown', async () => {
    const { body } = everything;
    const p = (text: string) => ({ type: 'p', children: [{ text }] });
    const row = (...cells: string[]) => ({
      type: 'tr',
      children: cells.map((text) => ({ type: 'td', children: [p(text)] })),
    });
    const lost = { type: 'img', url: `${backend.url}/lost.png`, children: [{ text: '' }] };
    const days = ['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday', 'Sunday'];
    const table = { type: 'table', children: [row(...days), row(...days.map(() => '–'))] };
    // Two empty paragraphs between the words, a picture whose address is meant to fail, and a
    // table of seven columns with long words above and dashes below.
    everything.body = JSON.stringify([p('Above'), p(''), p(''), p('Below'), lost, table]);
    await page.goto(`${url}/article/${everything.id}`);
    const cells = detail.getByRole('cell');
    // Two rows of seven make fourteen cells, so index 13 is the last.
    await cells.nth(13).waitFor();
    const heights = await cells.evaluateAll((all) => all.map(({ clientHeight }) => clientHeight));
    // The dashes give the height of a single line. A weekday broken in two would make its row
    // taller by more than the 10 pixels allowed.
    if (Math.max(...heights) - Math.min(...heights) > 10)
      throw new Error(`A word is broken: ${heights.join()}`);
    const top = async (text: string) => (await detail.getByText(text, { exact: true }).boundingBox())!.y;
    // Measured from top to top, so it spans the line Above and the two blank ones. Without the
    // blank ones it would fall short of 80 pixels.
    const gap = (await top('Below')) - (await top('Above'));
    if (gap < 80) throw new Error(`The blank lines are gone: ${gap} pixels`);
    // The lost picture has to be replaced by the default one.
    await page.waitForFunction(() =>
      [...document.querySelectorAll('img')].some(({ src }) => src.includes('thumbnail_default')),
    );
    // Puts the text back, since the later steps look for its pictures and its last words.
    everything.body = body;
    await page.goto(`${url}/article/${everything.id}`);
  });
  await step('what others say to it', async () => {
    await detail.evaluate((element) => element.scrollTo(0, element.scrollHeight));
    await detail.getByTestId('comment_view').first().waitFor();
  });
  await step('its pictures', async () => {
    await detail.getByRole('button', { name: 'The table, before' }).click();
    await page.getByRole('dialog').getByRole('button', { name: 'Close' }).click();
    await page.getByRole('dialog').waitFor({ state: 'detached' });
  });
  await step('a link to one of many comments', async () => {
    const author = await signedInAs(backend, 'ann@example.com');
    for (let number = 1; number <= 30; number++) {
      // Awaited one by one, so the notes are posted in the order of their numbers.
      await author.post('/v1/content/comments', { postId: everything.id, content: `Note ${number}` });
    }
    const note = state.comments.get(everything.id)!.find(({ text }) => text === 'Note 12')!;
    await page.goto(`${url}/article/${everything.id}?commentId=${note.id}`);
    // Being in the document isn't enough: the top of the row has to lie within the window, so the
    // page must have scrolled to it. Up to 30, no other number makes a text containing Note 12.
    await page.waitForFunction(() =>
      [...document.querySelectorAll('[data-testid=comment_view]')].some((row) => {
        const { top } = row.getBoundingClientRect();
        return row.textContent!.includes('Note 12') && top > 0 && top < innerHeight;
      }),
    );
  });
  await step('a reaction arrives meanwhile', async () => {
    const reader = await signedInAs(backend, 'lan@example.com');
    await detail.getByText('gone by noon.').scrollIntoViewIfNeeded();
    const reaction = { target: 'ARTICLE', targetId: everything.id, reactionName: 'react_thumbs_up' };
    await reader.post('/v1/content/reactions', reaction);
    // The page isn't loaded again after the reaction is posted, so the count of 1 has to reach it
    // while it is open.
    await detail.getByRole('button', { name: /^1 React/ }).waitFor();
  });
});
