import type { Page } from 'playwright-core';

import type { Backend } from '../backend/server.ts';
import { journey } from './journey.ts';
import { press } from './press.ts';
import { signIn } from './signIn.ts';
import { steer } from './standIns.ts';

/** An article of Ann's for a community in which Lan reads, too. */
function annsArticle({ state }: Backend) {
  const [ann, lan] = ['ann.whitfield', 'nguyen.thi.lan'].map((username) =>
    [...state.members.values()].find((member) => member.username === username)!,
  );
  const article = [...state.contents.values()].find(
    ({ actorId, type, quiz }) => actorId === ann!.id && type === 'ARTICLE' && !quiz,
  )!;
  for (const id of article.groupIds) state.groups.get(id)!.members.add(ann!.id).add(lan!.id);
  return { article, ann: ann!, lan: lan! };
}

const seen = async (page: Page, text: string | RegExp) => page.getByText(text).last().waitFor();

/** What is right, by the question that is asked. */
function rightAnswers({ state }: Backend, contentId: string) {
  const { questions = [] } = state.contents.get(contentId)!.quiz!;
  return questions.map(({ content, answers }) => ({
    content,
    answer: answers.find(({ isCorrect }) => isCorrect)!.content,
  }));
}

journey('Make a quiz, and take it', async ({ page, backend, url, step }) => {
  const { article } = annsArticle(backend);
  const open = (to: Page) => to.goto(`${url}/app/article-detail?articleId=${article.id}`);
  await step('ask for one', async () => {
    await signIn(page, url);
    await page.getByTestId('newsfeed_list.post.item').first().waitFor();
    await page.goto(`${url}/app/entry-quiz?postId=${article.id}`);
    await page.getByTestId('entry_quiz.questions').fill('51');
    await seen(page, 'Number of questions should not exceed 50');
    await page.getByTestId('entry_quiz.questions').fill('3');
  });
  await step('it is being written', async () => {
    await press(page, 'Next');
    await seen(page, 'The AI is carefully crafting your questions...');
  });
  await step('the questions come by themselves', () => seen(page, 'Question 3'));
  const last = await page.getByText('Question 3').last().elementHandle();
  await step('change one', async () => {
    await press(page, 'Edit: Question 1');
    await page.getByTestId('compose_question.question').fill('What is bread made of?');
    await page.getByTestId('compose_question.answer_A').fill('Flour');
    const add = page.getByRole('button', { name: 'Add answer' });
    const place = (await add.boundingBox())!.y;
    await page.getByTestId('compose_question.correct_A').click();
    if ((await add.boundingBox())!.y !== place) throw new Error('What one is about to press has moved.');
  });
  await step('back asks first', async () => {
    await page.goBack();
    await seen(page, 'Discard Changes?');
    await press(page, 'Stay here');
  });
  await step('and it is saved', async () => {
    await press(page, 'Save');
    await page.getByTestId('compose_question').waitFor({ state: 'detached' });
    await seen(page, 'What is bread made of?');
    if (!(await last!.isVisible())) throw new Error('The other questions were not left as they stood.');
  });
  await step('publish it', async () => {
    await press(page, 'Next');
    await page.getByTestId('publish_quiz.title').fill('Bread for beginners');
    await press(page, 'Create');
    await seen(page, 'The quiz is published.');
  });

  const context = await page
    .context()
    .browser()!
    .newContext({
      viewport: { width: 390, height: 844 },
      hasTouch: true,
    });
  const lan = await context.newPage();
  const keep = (name: string) =>
    lan.screenshot({ path: `e2e/pictures/Make-a-quiz-and-take-it/Lan ${name}.png` });
  const right = rightAnswers(backend, article.id);
  const pick = (place: number) => lan.getByRole('radio', { name: right[place]!.answer, exact: true }).click();
  const isPicked = (place: number) =>
    lan.getByRole('radio', { name: right[place]!.answer, exact: true, checked: true }).waitFor();
  await step('another member begins', async () => {
    await lan.addInitScript(() => localStorage.setItem('STORE_ORVEisAlreadyLoggedIn', 'true'));
    await signIn(lan, url, 'lan@example.com');
    await lan.getByTestId('newsfeed_list.post.item').first().waitFor();
    await open(lan);
    await press(lan, 'Bắt đầu');
    await lan.getByRole('alertdialog').getByRole('button', { name: 'Bắt đầu', exact: true }).click();
    await lan.getByText(right[0]!.content).waitFor();
    await keep('1 question');
  });
  const saved = () => backend.state.attempts.get(article.quiz!.id)?.[0]?.answers.length;
  const until = async (count: number) => {
    while (saved() !== count) await lan.waitForTimeout(50);
  };
  await step('answers without a connection', async () => {
    await pick(0);
    await until(1);
    await context.setOffline(true);
    await lan.getByTestId('take_quiz.next').click();
    await pick(1);
    await isPicked(1);
    await keep('2 offline');
    await context.setOffline(false);
    await until(2);
  });
  await step('finds them again after a reload', async () => {
    await lan.reload();
    await isPicked(0);
    await lan.getByTestId('take_quiz.next').click();
    await isPicked(1);
    await lan.getByTestId('take_quiz.next').click();
    await pick(2);
    await lan.getByTestId('take_quiz.next').click();
    await lan.getByTestId('take_quiz_review.submit').waitFor();
    await lan.getByText(right[2]!.content).last().waitFor();
    await keep('3 review');
  });
  await step('also after a reload', async () => {
    await lan.reload();
    await lan.getByText(right[2]!.content).last().waitFor();
  });
  await step('and has all of them right', async () => {
    await lan.getByTestId('take_quiz_review.submit').click();
    await lan.getByRole('alertdialog').getByRole('button').first().click();
    await lan.getByTestId('take_quiz_result').getByText('100%').waitFor();
    await keep('4 result');
    await context.close();
  });
  await step('the scoreboard shows it', async () => {
    await page.goto(`${url}/app/score-board?contentId=${article.id}`);
    await seen(page, 'Pass: 1/1 participant');
    await seen(page, 'Nguyễn Thị Lan');
  });
});

journey('Go elsewhere while a quiz is being written', async ({ page, backend, url, step }) => {
  const { article } = annsArticle(backend);
  await step('it is being written', async () => {
    await signIn(page, url);
    await page.getByTestId('newsfeed_list.post.item').first().waitFor();
    await page.goto(`${url}/app/entry-quiz?postId=${article.id}`);
    await page.getByTestId('entry_quiz.questions').fill('3');
    await press(page, 'Next');
    await seen(page, 'The AI is carefully crafting your questions...');
  });
  await step('a notification leads elsewhere', async () => {
    const link = JSON.stringify({ deepLink: `https://group.talvimo.test/article/${article.id}` });
    await steer(page, 'push.tap', { data: { link } });
    await page.getByTestId('article_detail').waitFor();
    while (article.quiz?.genStatus !== 'PROCESSED') await page.waitForTimeout(50);
  });
  await step('it is ready when one comes back', async () => {
    await page.goBack();
    await seen(page, 'Question 3');
  });
});

journey(
  'Look at a quiz that is ready though the first answer is lost',
  async ({ page, backend, url, step }) => {
    const { article } = annsArticle(backend);
    const { quiz } = [...backend.state.contents.values()].find(
      (one) => one.actorId === article.actorId && one.quiz?.genStatus === 'PROCESSED',
    )!;
    article.quiz = {
      ...quiz!,
      id: 'b9c1c7ee-0000-4000-8000-000000000001',
      contentId: article.id,
      status: 'DRAFT',
    };
    const preview = page.getByTestId('preview_quiz');
    await step('no content', async () => {
      await signIn(page, url);
      await page.getByTestId('newsfeed_list.post.item').first().waitFor();
      backend.faults.once('GET /v1/content/articles/:id', { drop: true });
      const query = `content_id=${article.id}&content_type=article&quiz_id=${article.quiz!.id}`;
      const link = JSON.stringify({ deepLink: `https://group.talvimo.test/notifications/quiz?${query}` });
      await steer(page, 'push.tap', { data: { link } });
      await preview.getByRole('button', { name: 'Try again' }).click();
    });
    await step('the quiz', () => preview.getByText('How well did you read').first().waitFor());
  },
);

journey('Tap a push message about a post while its quiz gets a title', async (travel) => {
  const { page, backend, url, step } = travel;
  const { ann } = annsArticle(backend);
  const post = [...backend.state.contents.values()].find(
    ({ type, quiz }) => type === 'POST' && quiz?.status === 'PUBLISHED',
  )!;
  post.actorId = ann.id;
  const link = JSON.stringify({ deepLink: `https://group.talvimo.test/posts/${post.id}` });
  const title = page.getByTestId('publish_quiz.title');
  await step('the title', async () => {
    await signIn(page, url);
    await page.getByTestId('newsfeed_list.post.item').first().waitFor();
    await steer(page, 'push.tap', { data: { link } });
    await page.getByTestId('header').getByRole('button', { name: 'More' }).click();
    await page.getByText('Manage quiz').click();
    await page.getByText('Edit quiz', { exact: true }).click();
    await press(page, 'Continue');
    await press(page, 'Next');
    await title.fill('Soup for beginners');
  });
  await step('the post', async () => {
    await steer(page, 'push.tap', { data: { link } });
    await press(page, 'Stay here');
  });
  await step('back asks nothing, and the title stays', async () => {
    await page.goBack();
    await page.getByTestId('compose_quiz.action').click();
    if ((await title.inputValue()) !== 'Soup for beginners') throw new Error('The title is gone.');
  });
});
