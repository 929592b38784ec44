/*
 * Measures the search and an answer in a quiz. Each run opens the field, searches, scrolls through
 * the results and then loads a quiz in the same page. The backend runs in this process, so the
 * quiz is picked and reset directly in its state.
 */
import type { Page } from 'playwright-core';

import { openBench, rows } from './tools/open.ts';
import { phoneContext, savedSession, scrollOn, tap, tapToType } from './tools/phone.ts';

const { backend, site, browser, report } = await openBench();

const field = '[data-testid="search.field"]';
const list = {
  feed: '[data-testid="search.results"]',
  post: '[data-testid="search.results"] [role=article]',
};

/** Milliseconds from the keyboard's search key until the first result is painted. */
async function search(page: Page, text: string) {
  await page.locator(field).fill(text);
  // Listens for the key before it is pressed, and is awaited only at the end.
  const measured = page.evaluate(async (post) => {
    const from = await probe.whenPressed('keydown');
    return (await probe.whenShown(post)) - from;
  }, list.post);
  // Gives the page time to run the script above; if the key came first, the probe would wait for
  // another one.
  await page.waitForTimeout(100);
  await page.locator(field).press('Enter');
  return measured;
}

/** A quiz that the member may take. */
function findQuiz() {
  const { members, contents, groups } = backend.state;
  const me = [...members.values()].find(({ username }) => username === 'ann.whitfield')!.id;
  // Published, with a time limit above 60, and in a first group that has Ann as a member, as the
  // saved session is hers. The caller relies on there being one.
  return [...contents.values()].find(
    ({ quiz, groupIds }) =>
      quiz?.status === 'PUBLISHED' && quiz.timeLimit > 60 && groups.get(groupIds[0]!)?.members.has(me),
  )!;
}

async function measure(entries: Record<string, string>) {
  const { open, close } = await phoneContext(browser, entries);
  const { page } = await open(site.url);
  await page.waitForTimeout(3000); // the app fetches what it will need soon
  const typing = await tapToType(page.getByRole('button', { name: 'Search' }), field);
  const firstResult = await search(page, 'e');
  await page.waitForTimeout(1000);
  const scroll = await scrollOn(page, rows, list);
  const { id, quiz } = findQuiz();
  // Has to happen before the quiz is loaded. With an answer still marked, the wait for a checked
  // one would be over at once.
  backend.state.attempts.delete(quiz!.id); // the last one has picked an answer already
  await page.goto(`${site.url}/app/take-quiz?quizId=${quiz!.id}&contentId=${id}`);
  const answer = page.getByRole('radio').nth(1);
  await answer.waitFor();
  await page.waitForTimeout(1000);
  // The second answer is tapped, but any checked one ends the wait; none is checked before, as the
  // attempt is new.
  const picked = await tap(page, answer, '[role=radio][aria-checked=true]');
  await close();
  return { ...scroll, typing, firstResult, picked };
}

const entries = await savedSession(browser, site.url);
await report(
  () => measure(entries),
  [
    ['tap on search until one can type', 'typing', 'ms', 200],
    ['search key until the first result', 'firstResult', 'ms', 300],
    ['tap on an answer until it is marked', 'picked', 'ms', 100],
    ['frames a second', 'framesPerSecond', '', 58],
    ['frames over 50 ms', 'slowFrames', '%', 1],
    ['longest task', 'longestTask', 'ms'],
  ],
);
