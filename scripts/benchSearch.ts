// npm run bench:search -- [--no-build] [--runs 3] [--results 500]: what a search and an answer in a quiz cost, on a
// processor slowed four times.
import type { Page } from 'playwright-core';

import { openBench, tellMedians } from './bench.ts';
import { phoneContext, savedSession, scrollOn } from './measureFeed.ts';

const { runs, results, backend, site, browser, end } = await openBench({ runs: '3', results: '500' });

const field = '[data-testid="search.field"]';
const list = {
  feed: '[data-testid="search.results"]',
  post: '[data-testid="search.results"] [role=article]',
};

/** Milliseconds from a tap on the magnifying glass until its field takes keys. */
async function openSearch(page: Page) {
  const { x, y, width, height } = (await page.getByRole('button', { name: 'Search' }).first().boundingBox())!;
  const measured = page.evaluate(async (selector) => {
    const from = await new Promise<number>((resolve) => {
      const hear = ({ timeStamp }: Event) => resolve(timeStamp);
      addEventListener('pointerup', hear, { capture: true, once: true });
    });
    while (!document.activeElement?.matches(selector)) {
      await new Promise((resolve) => requestAnimationFrame(resolve));
    }
    return performance.now() - from;
  }, field);
  await page.waitForTimeout(100);
  await page.touchscreen.tap(x + width / 2, y + height / 2);
  return measured;
}

/** Milliseconds from the keyboard's search key until the first result is painted. */
async function search(page: Page, text: string) {
  await page.locator(field).fill(text);
  const measured = page.evaluate(async (post) => {
    const pressed = new Promise<number>((resolve) => {
      const hear = ({ timeStamp }: Event) => resolve(timeStamp);
      addEventListener('keydown', hear, { capture: true, once: true });
    });
    const from = await pressed;
    return (await probe.whenShown(post)) - from;
  }, list.post);
  await page.waitForTimeout(100);
  await page.locator(field).press('Enter');
  return measured;
}

/** Milliseconds from a tap on an answer of a quiz until it is marked. */
async function pickAnswer(page: Page, place: number) {
  const answer = page.getByRole('radio').nth(place);
  await answer.waitFor();
  await page.waitForTimeout(1000);
  const { x, y, width, height } = (await answer.boundingBox())!;
  const measured = page.evaluate(async () => {
    const from = await new Promise<number>((resolve) => {
      const hear = ({ timeStamp }: Event) => resolve(timeStamp);
      addEventListener('pointerup', hear, { capture: true, once: true });
    });
    return (await probe.whenShown('[role=radio][aria-checked=true]')) - from;
  });
  await page.waitForTimeout(100);
  await page.touchscreen.tap(x + width / 2, y + height / 2);
  return measured;
}

/** One that the member may take. */
function findQuiz() {
  const { members, contents, groups } = backend.state;
  const me = [...members.values()].find(({ username }) => username === 'ann.whitfield')!.id;
  return [...contents.values()].find(
    ({ quiz, groupIds }) =>
      quiz?.status === 'PUBLISHED' && quiz.timeLimit > 60 && groups.get(groupIds[0]!)?.members.has(me),
  )!;
}

async function measure(entries: Record<string, string>) {
  const { open, close } = await phoneContext(browser, entries);
  const { page } = await open(site.url);
  await page.waitForTimeout(3000); // the app fetches what it will need soon
  const typing = await openSearch(page);
  const firstResult = await search(page, 'e');
  await page.waitForTimeout(1000);
  const scroll = await scrollOn(page, Number(results), list);
  const { id, quiz } = findQuiz();
  backend.state.attempts.delete(quiz!.id); // the last one has picked an answer already
  await page.goto(`${site.url}/app/take-quiz?quizId=${quiz!.id}&contentId=${id}`);
  const picked = await pickAnswer(page, 1);
  await close();
  return { ...scroll, typing, firstResult, picked };
}

type Result = Awaited<ReturnType<typeof measure>>;
const entries = await savedSession(browser, site.url);
const measured: Result[] = [];
while (measured.length < Number(runs)) measured.push(await measure(entries));

tellMedians(measured, [
  ['tap on search until one can type', 'typing', 'ms', 200],
  ['search key until the first result', 'firstResult', 'ms', 300],
  ['tap on an answer until it is marked', 'picked', 'ms', 100],
  ['frames a second', 'framesPerSecond', '', 58],
  ['frames over 50 ms', 'slowFrames', '%', 1],
  ['longest task', 'longestTask', 'ms'],
]);
await end();
