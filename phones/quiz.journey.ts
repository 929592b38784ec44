import type { Backend } from '../backend/server.ts';
import { newestPosts, plain } from '../e2e/readable.ts';
import { phoneJourney } from './journey.ts';

const text = 'The dough rests overnight. Warm water wakes the yeast. Salt comes last.';

/** The newest post is the member's own. */
function arrange(backend: Backend) {
  const [post] = newestPosts(backend);
  const ann = [...backend.state.members.values()].find(({ username }) => username === 'ann.whitfield')!;
  Object.assign(post!, plain, { text, actorId: ann.id });
}

phoneJourney(
  'Make a quiz, and take it',
  async ({ system, backend, see, gone, press, type, back }) => {
    await press('Menu', await see('newsfeed_list.post.item'));
    await press('Create quiz');
    await type('entry_quiz.questions', '1');
    await press('Next');
    await see(/^The AI is carefully/);
    await see('Question 1');

    await press('compose_quiz.add');
    await type('compose_question.question', 'What comes last?');
    await type('compose_question.answer_A', 'Salt');
    await press('compose_question.remove_B');
    await press('compose_question.correct_A');
    await press('Save');
    await see('Question 2');
    await press('Next');
    await type('publish_quiz.title', 'All about dough');
    await press('Create');
    await see('The quiz is published.');

    await press('Start');
    await press('alert_modal.confirm');
    await see('take_quiz');
    const { quiz } = [...backend.state.contents.values()].find((content) => content.text === text)!;
    for (const { content, answers } of quiz!.questions!) {
      await see(content);
      await press(answers.find(({ isCorrect }) => isCorrect)!.content);
      await press('take_quiz.next');
    }
    await see('take_quiz_review');
    if (system === 'android') await back();
    else await press('header.back');
    await press('alert_modal.cancel');
    await press('take_quiz_review.submit');
    await press('alert_modal.confirm');
    await see('You are awesome!');
    await press('take_quiz_result.home');
    await gone('take_quiz_result');
    await see('100%');
  },
  { arrange },
);

phoneJourney('Leave the page of a quiz that is gone', async ({ open, back, see, gone }) => {
  await see('tab_home');
  await open('publish-quiz', { quizId: '11111111-2222-4333-8444-555555555555' });
  await see('Back');
  await back();
  await gone('Back');
});
