/*
 * Drives the article composer in a browser: writing and publishing, changing one word, scheduling,
 * and typing in the editor page as an Android web view would show it. In the composer the text
 * lives in an iframe, so the journeys focus it there and then type through the keyboard of the
 * outer page. Toolbar, mention bar and save button belong to the outer page. Results are compared
 * with the contents held in backend.state, which some journeys also prepare before the page loads.
 */
import type { FrameLocator, Page } from 'playwright-core';

import type { Backend } from '../backend/server.ts';
import { journey } from './journey.ts';
import { photos } from './photos.ts';
import { signIn } from './signIn.ts';

/**
 * Judges a value that is already worked out. Whatever takes time has to be awaited first, by a
 * locator or by until.
 */
const check = (isTrue: boolean, otherwise: string) => {
  if (!isTrue) throw new Error(otherwise);
};

const memberOf = ({ state }: Backend, username: string) =>
  [...state.members.values()].find((member) => member.username === username)!;

/** A group in which both may write. */
function sharedGroup(backend: Backend) {
  // Takes the first group whose members include both ids; a group with only one of them is passed
  // over. Lan has to be in it, as she is mentioned in the article and reads it at the end.
  const ids = ['ann.whitfield', 'nguyen.thi.lan'].map((username) => memberOf(backend, username).id);
  return [...backend.state.groups.values()].find(({ members }) => ids.every((id) => members.has(id)))!;
}

const section = (page: Page, name: string) => page.getByTestId(`create_article.section.${name}`);
const save = (page: Page) => page.getByTestId('create_article.save').click();
/**
 * A frame locator is looked up at each use, so it can be made before the iframe exists and stays
 * good when the section is closed and opened again.
 */
const editorOf = (page: Page) => page.frameLocator('iframe[title="Text of the article"]');
const textOf = (editor: FrameLocator) => editor.locator('[data-slate-editor]');

/** Signs in, and opens a screen by its address. */
async function open(page: Page, url: string, path: string, email?: string) {
  // The first newsfeed item shows that the sign-in is through. Going to the address earlier could
  // cut it off.
  await signIn(page, url, email);
  await page.getByTestId('newsfeed_list.post.item').first().waitFor();
  await page.goto(`${url}${path}`);
}

/**
 * Waits for something that only the test process can see, such as the backend's state, which
 * waitForFunction can't reach because it runs in the browser. The condition is tried first, so a
 * true one returns at once. Otherwise there are 100 waits of 100 ms, about ten seconds, before it
 * throws.
 */
const until = async (page: Page, isSo: () => boolean, otherwise: string) => {
  for (let time = 0; !isSo(); time++) {
    check(time < 100, otherwise);
    await page.waitForTimeout(100);
  }
};

journey('Write an article', async ({ page, backend, url, step }) => {
  const group = sharedGroup(backend);
  const [photo] = await photos();
  const editor = editorOf(page);
  const pick = async (press: () => Promise<void>) => {
    // Listens before the press, or the chooser could open unheard.
    const chooser = page.waitForEvent('filechooser');
    await press();
    await (await chooser).setFiles(photo!);
  };
  // A function, not a value: no article has this title until the title is saved, and each call
  // looks it up anew. Before that it gives undefined.
  const own = () => [...backend.state.contents.values()].find(({ title }) => title === 'Một tối ở bếp')!;

  await step('begin an article', async () => {
    await open(page, url, '/app/create-article');
    // The page opens without an id and puts articleId into its address later. The cover is picked
    // only once it is there.
    await page.waitForFunction(() => location.search.includes('articleId'));
    await pick(() => page.getByTestId('create_article.cover').click());
    await page.getByRole('button', { name: 'Change cover' }).waitFor();
  });
  await step('give it a title', async () => {
    await section(page, 'title').click();
    await page.getByTestId('create_article.title').fill('Một tối ở bếp');
    await save(page);
    await section(page, 'title').getByText('Một tối ở bếp').waitFor();
  });
  await step('choose a topic', async () => {
    await section(page, 'category').click();
    await page.getByRole('checkbox').first().click();
    await save(page);
    await section(page, 'category').waitFor();
  });
  await step('choose a group', async () => {
    await section(page, 'audience').click();
    await page.getByRole('searchbox').fill(group.name);
    await page.getByRole('checkbox', { name: group.name, exact: true }).first().click();
    await page.getByTestId('selection_footer.next').click();
    await section(page, 'audience').getByText(group.name).waitFor();
  });
  await step('write, and mention a member', async () => {
    await section(page, 'content').click();
    // Puts the focus into the iframe. The keyboard calls below go to whatever has the focus.
    await textOf(editor).click();
    await page.keyboard.type('Tối qua có ');
    await page.keyboard.type('@lan', { delay: 30 });
    await page.getByTestId('mention_bar').getByText('Nguyễn Thị Lan').click();
    await editor.getByText('@nguyen.thi.lan').waitFor();
    // Typed without a space in front, though the text expected below has one after the name:
    // choosing the mention has to add it.
    await page.keyboard.type('đến chơi.');
    await page.keyboard.press('Enter');
  });
  await step('add a link, a list and a picture', async () => {
    await page.getByTestId('article_toolbar.link').click();
    await page.getByRole('textbox', { name: 'Text to display' }).fill('Công thức');
    await page.getByRole('textbox', { name: 'Link to a web page' }).fill('https://bep.example/pho');
    await page.getByRole('button', { name: 'Add', exact: true }).click();
    await editor.getByText('Công thức').waitFor();
    // Ends the paragraph with the link, so that the list starts in one of its own.
    await page.keyboard.press('Enter');
    await page.getByTestId('article_toolbar.blocks').click();
    await page.getByTestId('article_toolbar.ul').click();
    await editor.locator('li').waitFor();
    await page.keyboard.type('Hành');
    await page.keyboard.press('Enter');
    await page.keyboard.type('Quế');
    await page.getByTestId('article_toolbar.back').click();
    await pick(() => page.getByTestId('article_toolbar.picture').click());
    await editor.locator('figure img').waitFor();
    // The text so far has to be saved before the connection goes. After that, only the last word
    // depends on what happens offline.
    await page.getByText('Post auto-saved').waitFor();
  });
  await step('go on writing without a connection', async () => {
    await page.context().setOffline(true);
    await textOf(editor).locator('p').last().click();
    await page.keyboard.type('Hết.');
    await page.getByTestId('header.back').filter({ visible: true }).click();
    // Leaving with unsaved text must ask first, and staying must keep the text.
    await page.getByRole('button', { name: 'Stay here' }).click();
    await page.getByText('Discard Changes?').waitFor({ state: 'detached' });
    await page.context().setOffline(false);
    // Nothing is pressed between the return of the connection and this wait, so the composer has
    // to save the draft by itself.
    await until(page, () => Boolean(own()?.body?.includes('Hết.')), 'The draft is not saved.');
    await save(page);
  });
  await step('publish it', async () => {
    await page.getByTestId('create_article.publish').click();
    await page.getByTestId('article_body').getByText('Hết.').waitFor();
  });

  // A context of its own has its own storage, so Lan's sign-in leaves the first one alone.
  const reader = await (
    await page
      .context()
      .browser()!
      .newContext({ viewport: { width: 390, height: 844 }, hasTouch: true })
  ).newPage();
  // Registered before the first address is opened, since an init script runs ahead of the page's
  // own scripts on each load.
  await reader.addInitScript(() => localStorage.setItem('STORE_ORVEisAlreadyLoggedIn', 'true'));
  await open(reader, url, `/app/article-detail?articleId=${own().id}`, 'lan@example.com');
  const body = reader.getByTestId('article_body');
  await body.getByText('Hết.').waitFor();
  const lines = (await body.innerText()).split('\n').map((line) => line.trim());
  const wanted = ['Tối qua có @nguyen.thi.lan đến chơi.', 'Công thức', 'Hành', 'Quế', 'Hết.'];
  // Each wanted text has to appear within some shown line, so extra characters around it do no
  // harm.
  check(
    wanted.every((line) => lines.some((shown) => shown.includes(line))),
    `Lan reads something else: ${JSON.stringify(lines)}`,
  );
  const nodes = JSON.parse(own().body!) as { type: string }[];
  // In order: the paragraph with the mention, the one with the link, the list, the picture, and
  // the paragraph written offline. A stray empty paragraph would already fail this.
  check(nodes.map(({ type }) => type).join() === 'p,p,ul,img,p', `The body holds ${own().body}`);
  check(own().mentions?.['nguyen.thi.lan'] !== undefined, 'Lan is not mentioned.');
});

journey('Change one word of an article', async ({ page, backend, url, step }) => {
  const { state } = backend;
  const article = [...state.contents.values()].find(
    ({ title }) => title === 'Supper for twelve on two rings',
  )!;
  article.actorId = memberOf(backend, 'ann.whitfield').id;
  // Fills in the address before the copy is taken, so that the comparison at the end sees only
  // what the editor changed.
  article.body = article.body!.replaceAll('{url}', backend.url);
  const before = article.body;
  const editor = editorOf(page);
  const openBody = () => section(page, 'content').click();

  await step('open the one with everything in it', async () => {
    await open(page, url, `/app/create-article?articleId=${article.id}`);
    await openBody();
    await editor.getByText('gone by noon.').waitFor();
    await textOf(editor).click();
    // Opening the text and clicking into it must not count as a change.
    check(
      (await page.getByTestId('create_article.save').getAttribute('aria-disabled')) === 'true',
      'It can be saved before anything has changed.',
    );
  });
  await step('change a word, and think better of it', async () => {
    // A double click selects the whole word, and typing replaces it.
    await editor.getByText('What', { exact: true }).dblclick();
    await page.keyboard.type('Item');
    await page.getByTestId('header.back').last().click();
    await page.getByRole('button', { name: 'Discard' }).click();
    await openBody();
    await editor.getByText('What', { exact: true }).waitFor();
  });
  await step('change it after all, and want to leave before it is saved', async () => {
    await editor.getByText('What', { exact: true }).dblclick();
    await page.keyboard.type('Item');
    // The answer takes 1.5 seconds, which leaves time to press back and get the question while the
    // save is still under way.
    backend.faults.once('PUT /v1/content/articles/:id', { delay: 1500 });
    await save(page);
    await page.getByTestId('header.back').last().click();
    await page.getByRole('button', { name: 'Discard' }).waitFor();
    await page
      .getByText('Your changes are saved.')
      .or(page.getByText('Article updated successfully'))
      .waitFor();
    // Nobody answers the question: it has to go away by itself once the save is through, and the
    // address must still be that of the composer.
    await page.getByRole('alertdialog').waitFor({ state: 'detached' });
    await page.waitForURL(/create-article\?/);
  });
  // With a string as pattern, replace changes the first match only. The rest of the JSON must be
  // the same to the letter, so an editor that reorders or tidies the nodes fails here.
  const wanted = before.replace('"What"', '"Item"');
  check(article.body === wanted, `More than one word has changed: ${article.body}`);
  check(article.status === 'PUBLISHED', 'It is published no more.');
});

journey('Schedule an article', async ({ page, backend, url, step }) => {
  const all = [...backend.state.contents.values()];
  const article = all.find(({ title }) => title === 'Supper for twelve on two rings')!;
  const { categories } = all.find((one) => one.categories.length)!;
  // Makes the published article a draft of Ann's, with categories borrowed from the first content
  // that has some. It changes the object in the state, so it has to happen before the page loads
  // it.
  Object.assign(article, { actorId: memberOf(backend, 'ann.whitfield').id, status: 'DRAFT', categories });
  // Stands for whichever dialog is last at the time of use: first the one for the date, later the
  // one for the time.
  const picker = page.getByRole('dialog').last();
  const banner = page.getByTestId('content_schedule');

  await step('choose a day and a time', async () => {
    await open(page, url, `/app/create-article?articleId=${article.id}`);
    await page.getByTestId('create_article.schedule').click();
    await page.getByTestId('schedule_modal.date').click();
    await picker.getByRole('button').nth(1).click(); // the next month
    // The 15th of next month lies ahead whatever today is. It also can't be confused with days of
    // neighbouring months at the edges of a calendar.
    await picker.getByText('15', { exact: true }).click();
    await picker.getByRole('button', { name: 'Confirm' }).click();
    await page.getByTestId('schedule_modal.time').click();
    await picker.getByRole('button', { name: 'Confirm' }).click();
  });
  await step('it waits, and says until when', async () => {
    await page.getByTestId('schedule_modal.schedule').click();
    await banner.getByText('Scheduled content').waitFor();
    check(article.status === 'WAITING_SCHEDULE', `It is ${article.status}.`);
  });
  await step('publish it now after all', async () => {
    await banner.getByRole('button', { name: 'Publish now' }).click();
    await page.getByText('Your article is published.').waitFor();
    await banner.waitFor({ state: 'detached' });
  });
});

journey('Write an article in the page that Android shows', async ({ page, backend, step }) => {
  // What the app says there, because the page is one for desks.
  const userAgent = 'Mozilla/5.0 (X11; U; Linux i686; en-US; rv:1.9.0.4) Gecko/20100101 Firefox/4.0';
  // Touch, mobile mode and user agent are set when a context is made, so the given page can't be
  // turned into this one.
  const context = await page
    .context()
    .browser()!
    .newContext({
      viewport: { width: 390, height: 640 },
      isMobile: true,
      hasTouch: true,
      userAgent,
    });
  const view = await context.newPage();
  const told: { type: string; payload?: { contentState?: unknown } }[] = [];
  // Carries each text the page posts over to the test process, where it is parsed and kept in
  // order of arrival.
  await view.exposeFunction('tellApp', (text: string) => void told.push(JSON.parse(text)));
  // Has to be in place before goto, so that the editor finds ReactNativeWebView as soon as its
  // scripts start.
  await view.addInitScript(() => {
    const { tellApp } = globalThis as unknown as { tellApp: (text: string) => void };
    Object.assign(globalThis, { ReactNativeWebView: { postMessage: tellApp } });
    Reflect.deleteProperty(globalThis, 'chrome'); // browsers have it, web views don't
  });
  const send = (type: string, payload?: unknown) =>
    view.evaluate((data) => void document.dispatchEvent(new MessageEvent('message', { data })), {
      type,
      payload,
    });
  // Searches everything told so far, so a message that came before this call counts too.
  const heard = (type: string) => until(view, () => told.some((one) => one.type === type), `No ${type}.`);

  await step('it begins with what the app has', async () => {
    await view.goto(`${backend.url}/article/webview/v1`);
    await heard('onLoadEnd');
    // Sent only after onLoadEnd, when the page has said it is ready to listen.
    await send('initEdit', { contentState: [{ type: 'p', children: [{ text: '' }] }] });
    await heard('onInitializeEnd');
    // The user agent given above doesn't contain Android, so the page itself has to put it there.
    const knows = await view.evaluate(() => navigator.userAgent.includes('Android'));
    check(knows, 'The editor takes the keyboard for a hard one.');
    await view.locator('[data-slate-editor]').tap();
  });
  await step('letters are composed', async () => {
    const keyboard = await context.newCDPSession(view);
    // Each state replaces the one composed before, with the caret at its end: for Tie, start and
    // end are both 3. The last state is then inserted for good, which ends the composition.
    const compose = async (...states: string[]) => {
      for (const text of states) {
        const [selectionStart, selectionEnd] = [text.length, text.length];
        await keyboard.send('Input.imeSetComposition', { text, selectionStart, selectionEnd });
      }
      await keyboard.send('Input.insertText', { text: states.at(-1)! });
    };
    await compose('T', 'Ti', 'Tie', 'Tiê', 'Tiên', 'Tiêng', 'Tiếng');
    await keyboard.send('Input.insertText', { text: ' ' });
    await compose('V', 'Vi', 'Vie', 'Viê', 'Viêt', 'Việt');
    const wanted = JSON.stringify([{ type: 'p', children: [{ text: 'Tiếng Việt' }] }]);
    // The newest content the app was told, or undefined before the first change. It has to be one
    // paragraph with one text, with no half-composed letters left over.
    const last = () =>
      JSON.stringify(told.findLast(({ type }) => type === 'onEditorChange')?.payload?.contentState);
    await until(view, () => last() === wanted, `The app was told ${last()}.`);
  });
  await context.close();
});
