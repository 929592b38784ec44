// Who has tried a quiz, and how well.
import type { Call } from '../../http.ts';
import type { Attempt } from '../../state.ts';
import type { Content, Quiz } from '../../world/contents.ts';
import { earlierResults, passes } from '../../world/quizzes.ts';

export type WithQuiz = Content & { quiz: Quiz };
export const hasQuiz = (content: Content): content is WithQuiz => content.quiz !== undefined;

/** Whether each answer is right; only what was asked counts. */
export const isRight = ({ questions }: Attempt, { questionId, answerId }: Attempt['answers'][number]) =>
  questions.find(({ id }) => id === questionId)?.answers.find(({ id }) => id === answerId)?.isCorrect ??
  false;

/** Ends a try with its score: the part of right answers in percent. */
export function finish(attempt: Attempt, at: number) {
  const right = attempt.answers.filter((given) => isRight(attempt, given)).length;
  attempt.finishedAt = at;
  attempt.score = Math.round((100 * right) / Math.max(attempt.questions.length, 1));
}

/** All tries at a content's quiz. Those whose time is over have ended with the answers that they had. */
export function attemptsAt(c: Call, content: WithQuiz): Attempt[] {
  const { attempts, groups, members, startedFrom, now } = c.env.state;
  const { id: quizId, timeLimit } = content.quiz;
  let known = attempts.get(quizId);
  if (!known) {
    known = earlierResults(content, groups, members, startedFrom).map((result) => ({
      ...result,
      quizId,
      timeLimit,
      startedAt: result.finishedAt - 1000 * Math.min(timeLimit, 90),
      questions: [],
      answers: [],
    }));
    attempts.set(quizId, known);
  }
  for (const attempt of known) {
    const end = attempt.startedAt + attempt.timeLimit * 1000;
    if (!attempt.finishedAt && now() > end) finish(attempt, end);
  }
  return known;
}

/** The best try of each member, the best first. */
export function resultsOf(c: Call, content: WithQuiz) {
  const best = new Map<string, Attempt>();
  for (const attempt of attemptsAt(c, content)) {
    const before = best.get(attempt.actorId);
    if (attempt.finishedAt && !(before && before.score >= attempt.score)) best.set(attempt.actorId, attempt);
  }
  return [...best.values()].toSorted((one, other) => other.score - one.score);
}

export function countResults(c: Call, content: WithQuiz) {
  const results = resultsOf(c, content);
  const pass = results.filter(({ score }) => score >= passes).length;
  return { total: results.length, pass, fail: results.length - pass };
}

/** Of the member who asks: the tries, the best of those that have ended, and the one that has not. */
export function ownAttempts(c: Call, content: Content) {
  const all = hasQuiz(content)
    ? attemptsAt(c, content).filter(({ actorId }) => actorId === c.get('userId'))
    : [];
  const [best] = all.filter(({ finishedAt }) => finishedAt).toSorted((one, other) => other.score - one.score);
  return { all, best, running: all.find(({ finishedAt }) => !finishedAt) };
}
