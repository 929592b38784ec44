import type { Page } from 'playwright-core';

import type { Backend } from '../backend/server.ts';
import { journey } from './journey.ts';
import { signIn } from './signIn.ts';

const hour = 3_600_000;

/** A quiz of another member's that Ann may take. */
function quizFor({ state }: Backend) {
  const ann = [...state.members.values()].find(({ username }) => username === 'ann.whitfield')!;
  return [...state.contents.values()].find(
    ({ quiz, type, actorId, groupIds }) =>
      quiz?.status === 'PUBLISHED' &&
      type === 'POST' &&
      actorId !== ann.id &&
      state.groups.get(groupIds[0]!)!.members.has(ann.id),
  )!;
}

const firstAnswer = (page: Page) => page.getByRole('radio').first();

journey('Take a quiz by the clock of the platform', async ({ page, backend, url, step }) => {
  const post = quizFor(backend);
  await page.clock.install({ time: Date.now() + hour });
  await step('own lists', async () => {
    await signIn(page, url);
    await page.getByTestId('newsfeed_list.post.item').first().waitFor();
    await page.goto(`${url}/app/your-quiz?type=DRAFT`);
    await page.getByTestId('your_quiz.item').nth(3).waitFor();
  });
  await step('filter them', async () => {
    await page.getByTestId('your_quiz.filter').click();
    await page.getByRole('radio', { name: 'Articles' }).click();
  });
  await step('no drafts of articles', async () => {
    await page.getByRole('button', { name: 'Apply' }).click();
    await page.getByText('This place is empty.').waitFor();
  });
  await step('published ones', async () => {
    await page.goto(`${url}/app/your-quiz?type=PUBLISHED`);
    await page.getByText('Passed: 71%').waitFor();
  });
  await step('a long scoreboard', async () => {
    await page.getByRole('button', { name: 'View report' }).last().click();
    await page.getByTestId('scoreboard.item').nth(20).waitFor();
  });
  await step('a clock that is an hour ahead ends nothing', async () => {
    await page.goto(`${url}/app/take-quiz?quizId=${post.quiz!.id}&contentId=${post.id}`);
    await firstAnswer(page).click();
    await page.getByRole('radio', { checked: true }).waitFor();
    await page.clock.runFor(5000);
    await page.getByTestId('take_quiz.next').waitFor();
  });
  await step('its time ends while the app sleeps', async () => {
    const attempts = backend.state.attempts.get(post.quiz!.id)!;
    const attempt = attempts.find(({ finishedAt }) => !finishedAt)!;
    while (!attempt.answers.length) await page.waitForTimeout(50);
    await page.getByTestId('header.back').click();
    await page.getByText('Discard Quiz').waitFor();
    attempt.startedAt -= 400_000;
    await page.clock.fastForward(400_000);
    await page.getByTestId('take_quiz_result').getByText('Highest Score').waitFor();
    await page.getByText('Discard Quiz').waitFor({ state: 'detached' });
    if (attempt.answers.length !== 1) throw new Error('The saved answer is gone.');
  });
});
