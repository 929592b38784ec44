import type { FrameLocator, Page } from 'playwright-core';

import type { Backend } from '../backend/server.ts';
import { journey } from './journey.ts';
import { photos } from './photos.ts';
import { signIn } from './signIn.ts';

const check = (isTrue: boolean, otherwise: string) => {
  if (!isTrue) throw new Error(otherwise);
};

const memberOf = ({ state }: Backend, username: string) =>
  [...state.members.values()].find((member) => member.username === username)!;

/** A group in which both may write. */
function sharedGroup(backend: Backend) {
  const ids = ['ann.whitfield', 'nguyen.thi.lan'].map((username) => memberOf(backend, username).id);
  return [...backend.state.groups.values()].find(({ members }) => ids.every((id) => members.has(id)))!;
}

const section = (page: Page, name: string) => page.getByTestId(`create_article.section.${name}`);
const save = (page: Page) => page.getByTestId('create_article.save').click();
const editorOf = (page: Page) => page.frameLocator('iframe[title="Text of the article"]');
const textOf = (editor: FrameLocator) => editor.locator('[data-slate-editor]');

/** Signs in, and opens a screen by its address. */
async function open(page: Page, url: string, path: string, email?: string) {
  await signIn(page, url, email);
  await page.getByTestId('newsfeed_list.post.item').first().waitFor();
  await page.goto(`${url}${path}`);
}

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
    const chooser = page.waitForEvent('filechooser');
    await press();
    await (await chooser).setFiles(photo!);
  };
  const own = () => [...backend.state.contents.values()].find(({ title }) => title === 'Một tối ở bếp')!;

  await step('begin an article', async () => {
    await open(page, url, '/app/create-article');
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
    await textOf(editor).click();
    await page.keyboard.type('Tối qua có ');
    await page.keyboard.type('@lan', { delay: 30 });
    await page.getByTestId('mention_bar').getByText('Nguyễn Thị Lan').click();
    await editor.getByText('@nguyen.thi.lan').waitFor();
    await page.keyboard.type('đến chơi.');
    await page.keyboard.press('Enter');
  });
  await step('add a link, a list and a picture', async () => {
    await page.getByTestId('article_toolbar.link').click();
    await page.getByRole('textbox', { name: 'Text to display' }).fill('Công thức');
    await page.getByRole('textbox', { name: 'Link to a web page' }).fill('https://bep.example/pho');
    await page.getByRole('button', { name: 'Add', exact: true }).click();
    await editor.getByText('Công thức').waitFor();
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
    await page.getByText('Post auto-saved').waitFor();
  });
  await step('go on writing without a connection', async () => {
    await page.context().setOffline(true);
    await textOf(editor).locator('p').last().click();
    await page.keyboard.type('Hết.');
    await page.waitForTimeout(700); // longer than the pause before a save
    await page.context().setOffline(false);
    await until(page, () => Boolean(own()?.body?.includes('Hết.')), 'The draft is not saved.');
    await save(page);
  });
  await step('publish it', async () => {
    await page.getByTestId('create_article.publish').click();
    await page.getByTestId('article_body').getByText('Hết.').waitFor();
  });

  const reader = await (
    await page
      .context()
      .browser()!
      .newContext({ viewport: { width: 390, height: 844 }, hasTouch: true })
  ).newPage();
  await reader.addInitScript(() => localStorage.setItem('STORE_ORVEisAlreadyLoggedIn', 'true'));
  await open(reader, url, `/app/article-detail?articleId=${own().id}`, 'lan@example.com');
  const body = reader.getByTestId('article_body');
  await body.getByText('Hết.').waitFor();
  const lines = (await body.innerText()).split('\n').map((line) => line.trim());
  const wanted = ['Tối qua có @nguyen.thi.lan đến chơi.', 'Công thức', 'Hành', 'Quế', 'Hết.'];
  check(
    wanted.every((line) => lines.some((shown) => shown.includes(line))),
    `Lan reads something else: ${JSON.stringify(lines)}`,
  );
  const nodes = JSON.parse(own().body!) as { type: string }[];
  check(nodes.map(({ type }) => type).join() === 'p,p,ul,img,p', `The body holds ${own().body}`);
  check(own().mentions?.['nguyen.thi.lan'] !== undefined, 'Lan is not mentioned.');
});
