import { keyTimes, typeOn, watchKeys } from './tools/keys.ts';
import { median, openBench } from './tools/open.ts';
import { phoneContext, savedSession, scrollOn, selectors, tap } from './tools/phone.ts';

const { backend, site, browser, report } = await openBench();
const { contents, members } = backend.state;
const article = [...contents.values()].find(({ title }) => title?.startsWith('A year of suppers'))!;
const ann = [...members.values()].find(({ username }) => username === 'ann.whitfield')!;
// The first thing that Ann sees, and hers to change.
Object.assign(article, { actorId: ann.id, createdAt: backend.state.now() });
const entries = await savedSession(browser, site.url);

async function visit() {
  const { open, close } = await phoneContext(browser, entries);
  const { page, session } = await open(site.url);
  await page.waitForTimeout(3000); // the app fetches what it will need soon
  const title = page.locator(selectors.post).getByText(article.title!);
  const opened = await tap(page, title, '[data-testid=article_detail]');
  await page.waitForTimeout(1500);
  const { posts: blocks, ...scroll } = await scrollOn(page, 300, {
    feed: '[data-testid=article_detail]',
    post: '[data-testid=article_body] > *',
  });

  await page.goto(`${site.url}/app/create-article-content?articleId=${article.id}`);
  await session.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  const field = '[data-slate-editor]';
  const editor = await (await page.waitForSelector('iframe')).contentFrame();
  await editor!.waitForSelector(`${field} p`);
  await page.waitForTimeout(2000);
  await editor!.locator(`${field} p`).nth(2).click();
  await watchKeys(editor!, field);
  await typeOn(page, 30);
  const times = await keyTimes(editor!);
  await close();
  return { opened, blocks, ...scroll, key: median(times), slowestKey: Math.max(...times) };
}

await report(visit, [
  ['tap on an article until its page shows', 'opened', 'ms', 200],
  ['blocks scrolled by', 'blocks', ''],
  ['frames a second', 'framesPerSecond', '', 58],
  ['frames over 50 ms', 'slowFrames', '%', 1],
  ['longest task', 'longestTask', 'ms', 100],
  ['a key in its text until it shows', 'key', 'ms', 100],
  ['the slowest key', 'slowestKey', 'ms'],
]);
