import { randomUUID } from 'node:crypto';

import { answer, body, type Call, done, iso, messageFor, partOf, query, refuse, routes } from '../../http.ts';
import type { Attempt, GivenAnswer } from '../../state.ts';
import type { Content, Question, Quiz } from '../../world/contents.ts';
import { questionsAbout } from '../../world/questions.ts';
import { newQuiz, passes } from '../../world/quizzes.ts';
import { tellOfQuiz } from '../news.ts';
import { isMine, own, readable, touch } from './access.ts';
import { bodyOf } from './articles.ts';
import {
  attemptsAt,
  countResults,
  finish,
  hasQuiz,
  isRight,
  ownAttempts,
  resultsOf,
  type WithQuiz,
} from './attempts.ts';
import { actorOf, contentRecord, plain, quizRecord } from './records.ts';

export const quizzes = routes();
const most = { questions: 50, answers: 6, letters: 255, title: 64 };

/** A quiz goes by its own id or that of its content. */
function quizOf(c: Call, id: string): WithQuiz {
  const content =
    c.env.state.contents.get(id) ?? [...c.env.state.contents.values()].find(({ quiz }) => quiz?.id === id);
  if (!content || content.deleted || !hasQuiz(content)) return refuse(404, 'quiz.not_found');
  readable(c, content.id);
  // A draft holds the right answers.
  if (content.quiz.status !== 'PUBLISHED' && !isMine(c, content)) refuse(404, 'quiz.not_found');
  return content;
}
const ownQuiz = (c: Call) => {
  const content = quizOf(c, c.req.param('id') ?? '');
  return isMine(c, content) ? content : refuse(403, 'api.forbidden');
};

interface Node {
  type?: string;
  text?: string;
  children?: Node[];
}
const textOf = ({ text = '', children = [] }: Node): string => text + children.map(textOf).join('');
/** The paragraphs of an article, without headings and pictures. */
const paragraphsOf = (node: Node): string[] => {
  const { type = '', children = [] } = node;
  if (/^(h\d|img|video|code.*)$/.test(type)) return [];
  return children.some(({ text }) => text) ? [textOf(node)] : children.flatMap(paragraphsOf);
};

function linesOf(c: Call, content: Content) {
  if (content.type !== 'ARTICLE') return plain(c, content.text).split('\n');
  try {
    return (JSON.parse(bodyOf(c, content) ?? '[]') as Node[]).flatMap(paragraphsOf);
  } catch {
    return [];
  }
}
const languageOf = (c: Call, { groupIds }: Content) =>
  c.env.state.groups.get(groupIds[0] ?? '')?.language ?? 'en';

function questions(c: Call, content: WithQuiz): Question[] {
  const { quiz } = content;
  if (quiz.genStatus !== 'PROCESSED') return [];
  return (quiz.questions ??= questionsAbout(linesOf(c, content), languageOf(c, content), quiz.id));
}
/** What its author gets. */
const fullRecord = (c: Call, content: WithQuiz) => ({
  ...quizRecord(c, content),
  questions: questions(c, content),
});

const seconds = 2;
const running = new WeakSet<Quiz>();
/** The questions come a little later, and the socket tells. A text that is too short has none. */
function generate(c: Call, content: WithQuiz, after = seconds) {
  const { quiz } = content;
  if (running.has(quiz)) return;
  running.add(quiz);
  if (quiz.genStatus !== 'PROCESSING') quiz.genStatus = 'PENDING';
  const end = () => {
    running.delete(quiz);
    if (content.quiz !== quiz || content.deleted) return;
    const { wanted = { questions: 10, answers: 4 } } = quiz;
    const found = questionsAbout(linesOf(c, content), languageOf(c, content), randomUUID(), wanted);
    const isEnough = found.length === wanted.questions;
    quiz.questions = isEnough ? found : undefined;
    quiz.genStatus = isEnough ? 'PROCESSED' : 'FAILED';
    touch(c, content);
    c.env.live.internalEvent('quiz.generated', { quizId: quiz.id, contentId: content.id }, content.actorId);
    tellOfQuiz(c.env, content, quiz.id, isEnough);
  };
  setTimeout(end, after * 1000).unref();
}
const isCount = (value: unknown, highest: number): value is number =>
  Number.isInteger(value) && Number(value) > 0 && Number(value) <= highest;

quizzes.post('/quizzes', async (c) => {
  const sent = await body<{ contentId: string; numberOfQuestions: number; numberOfAnswers: number }>(c);
  const { contentId = '', numberOfQuestions = 10, numberOfAnswers = 4 } = sent;
  const content = own(c, contentId);
  if (content.quiz) refuse(400, 'quiz.existed');
  if (
    content.type === 'SERIES' ||
    !isCount(numberOfQuestions, most.questions) ||
    !isCount(numberOfAnswers, most.answers)
  ) {
    refuse(400, 'api.validation_error');
  }
  const wanted = { questions: numberOfQuestions, answers: numberOfAnswers };
  const withQuiz = Object.assign(content, { quiz: { ...newQuiz(randomUUID(), contentId), wanted } });
  generate(c, withQuiz);
  return answer(c, fullRecord(c, withQuiz));
});
quizzes.put('/quizzes/:id/generate', (c) => {
  const content = ownQuiz(c);
  if (content.quiz.status === 'PUBLISHED') refuse(400, 'api.validation_error');
  generate(c, content);
  return answer(c, fullRecord(c, content));
});
quizzes.get('/quizzes', (c) => {
  const [status, type] = [query(c, 'status'), query(c, 'type')];
  const list = [...c.env.state.contents.values()]
    .filter(hasQuiz)
    .filter(
      (one) =>
        isMine(c, one) &&
        !one.deleted &&
        (!status || one.quiz.status === status) &&
        (!type || one.type === type),
    );
  const { shown, meta } = partOf(c, list, ({ id }) => id, 10);
  const answered = answer(c, { list: shown.map((one) => contentRecord(c, one)), meta });
  // Those that were in the making at the start go on once somebody has seen them so.
  for (const one of shown) if (['PENDING', 'PROCESSING'].includes(one.quiz.genStatus)) generate(c, one, 20);
  return answered;
});
quizzes.get('/quizzes/:id', (c) => {
  const content = quizOf(c, c.req.param('id'));
  return answer(c, isMine(c, content) ? fullRecord(c, content) : quizRecord(c, content));
});
quizzes.put('/quizzes/:id', async (c) => {
  const content = ownQuiz(c);
  const { quiz } = content;
  const sent = await body<Quiz>(c);
  // Null clears a value, and what is not named stays.
  const { title, description, numberOfQuestionsDisplay: shown, status } = { ...quiz, ...sent };
  const count = questions(c, content).length;
  const isFit =
    ['DRAFT', 'PUBLISHED'].includes(status) &&
    (status === 'DRAFT' || (Boolean(title?.trim()) && count > 0)) &&
    (title?.length ?? 0) <= most.title &&
    (description?.length ?? 0) <= most.letters &&
    (shown === null || isCount(shown, Math.max(count, 1)));
  if (!isFit) refuse(400, 'api.validation_error');
  const isNew = status === 'PUBLISHED' && quiz.status !== status;
  Object.assign(quiz, { title, description, numberOfQuestionsDisplay: shown, status });
  touch(c, content);
  return answer(c, fullRecord(c, content), messageFor(c, isNew ? 'quiz.published' : 'quiz.saved'));
});
quizzes.delete('/quizzes/:id', (c) => {
  const content = ownQuiz(c);
  c.env.state.attempts.delete(content.quiz.id);
  (content as Content).quiz = undefined;
  touch(c, content);
  return done(c, 'quiz.deleted');
});

/** Further fields of a question stay as they were sent. */
function checked({ content = '', answers = [], ...rest }: Partial<Question>, id: string): Question {
  const isText = (text: unknown) =>
    typeof text === 'string' && text.trim() !== '' && text.length <= most.letters;
  const isFit =
    isText(content) &&
    isCount(answers.length, most.answers) &&
    answers.every((one) => isText(one.content)) &&
    answers.filter(({ isCorrect }) => isCorrect).length === 1;
  if (!isFit) refuse(400, 'api.validation_error');
  return { ...rest, id, content, answers: answers.map((one) => ({ ...one, id: one.id || randomUUID() })) };
}
quizzes.post('/quizzes/:id/questions', async (c) => {
  const list = questions(c, ownQuiz(c));
  const question = checked(await body<Question>(c), randomUUID());
  if (list.length >= most.questions) refuse(400, 'api.validation_error');
  list.push(question);
  return answer(c, question, messageFor(c, 'quiz.question_added'));
});
quizzes.put('/quizzes/:id/questions/:questionId', async (c) => {
  const list = questions(c, ownQuiz(c));
  const id = c.req.param('questionId');
  const question = checked(await body<Question>(c), id);
  const place = list.findIndex((one) => one.id === id);
  if (place < 0) refuse(404, 'quiz.question_not_found');
  list[place] = question;
  return answer(c, question, messageFor(c, 'quiz.question_saved'));
});
quizzes.delete('/quizzes/:id/questions/:questionId', (c) => {
  const content = ownQuiz(c);
  const { quiz } = content;
  const left = questions(c, content).filter(({ id }) => id !== c.req.param('questionId'));
  // Who takes a published quiz is asked something.
  if (quiz.status === 'PUBLISHED' && !left.length) refuse(400, 'quiz.last_question');
  quiz.questions = left;
  quiz.numberOfQuestionsDisplay &&= Math.min(quiz.numberOfQuestionsDisplay, Math.max(left.length, 1));
  return done(c, 'quiz.question_deleted');
});

quizzes.post('/quiz-participant/:id/start', (c) => {
  const content = quizOf(c, c.req.param('id'));
  const { quiz } = content;
  if (quiz.status !== 'PUBLISHED') refuse(404, 'quiz.not_found');
  const { running: begun } = ownAttempts(c, content);
  if (begun) refuse(400, 'quiz_participant.not_finished', { errors: { quizDoing: { id: begun.id } } });
  const attempt: Attempt = {
    id: randomUUID(),
    quizId: quiz.id,
    actorId: c.get('userId'),
    startedAt: c.env.state.now(),
    timeLimit: quiz.timeLimit,
    questions: structuredClone(
      questions(c, content).slice(0, quiz.numberOfQuestionsDisplay ?? most.questions),
    ),
    answers: [],
    score: 0,
  };
  attemptsAt(c, content).push(attempt);
  return answer(c, attempt.id);
});
/** A try of the member's own. */
function attemptOf(c: Call) {
  const id = c.req.param('id');
  const found = [...c.env.state.attempts.values()]
    .flat()
    .find((attempt) => attempt.id === id && attempt.actorId === c.get('userId'));
  if (!found) return refuse(404, 'quiz_participant.not_found');
  const content = quizOf(c, found.quizId);
  attemptsAt(c, content); // ends it if its time is over
  return { attempt: found, content };
}

quizzes.get('/quiz-participant/:id', (c) => {
  const { attempt, content } = attemptOf(c);
  const { id, quizId, timeLimit, startedAt, finishedAt, answers, score } = attempt;
  const { title, description } = content.quiz;
  return answer(c, {
    id,
    quizId,
    title,
    description,
    timeLimit,
    content: { id: content.id, type: content.type },
    questions: attempt.questions.map((question) => ({
      id: question.id,
      content: question.content,
      answers: question.answers.map((one) => ({ id: one.id, content: one.content })),
    })),
    userAnswers: answers,
    startedAt: iso(startedAt),
    finishedAt: finishedAt ? iso(finishedAt) : null,
    score: finishedAt ? score : null,
    totalTimes: ownAttempts(c, content).all.length,
    totalAnswers: answers.length,
    totalCorrectAnswers: finishedAt ? answers.filter((given) => isRight(attempt, given)).length : null,
  });
});
quizzes.put('/quiz-participant/:id/answers', async (c) => {
  const { answers = [], isFinished } = await body<{ answers: GivenAnswer[]; isFinished: boolean }>(c);
  const { attempt } = attemptOf(c);
  if (attempt.finishedAt) refuse(400, 'quiz.over_time');
  const isAsked = ({ questionId, answerId }: GivenAnswer) =>
    attempt.questions.some(
      ({ id, answers: offered }) => id === questionId && offered.some((one) => one.id === answerId),
    );
  const isOnce = new Set(answers.map(({ questionId }) => questionId)).size === answers.length;
  if (!isOnce || !answers.every(isAsked)) refuse(400, 'api.validation_error');
  attempt.answers = answers.map(({ questionId, answerId }) => ({ questionId, answerId }));
  if (isFinished) finish(attempt, c.env.state.now());
  return done(c);
});

quizzes.get('/quizzes/:id/summary', (c) => {
  const content = quizOf(c, c.req.param('id'));
  return answer(c, { contentId: content.id, participants: countResults(c, content) });
});
quizzes.get('/quizzes/:id/participants', (c) => {
  const { shown, meta } = partOf(c, resultsOf(c, quizOf(c, c.req.param('id'))), ({ id }) => id, 10);
  return answer(c, {
    list: shown.map(({ id, actorId, score, startedAt }) => ({
      id,
      actor: actorOf(c, actorId),
      status: score >= passes ? 'PASS' : 'FAIL',
      score,
      createdAt: iso(startedAt),
    })),
    meta,
  });
});
