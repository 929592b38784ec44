import { randomUUID } from 'node:crypto';

import { answer, body, type Call, done, iso, partOf, query, refuse, routes } from '../../http.ts';
import { questionsOf } from '../../world/articles.ts';
import type { Attempt, GivenAnswer } from '../../state.ts';
import type { Content, Question, Quiz } from '../../world/contents.ts';
import { isMine, own, readable, touch } from './access.ts';
import { actorOf, contentRecord, quizRecord } from './records.ts';

export const quizzes = routes();

/** A quiz goes by its own id or that of its content. */
function quizOf(c: Call, id: string): { content: Content; quiz: Quiz } {
  const content =
    c.env.state.contents.get(id) ?? [...c.env.state.contents.values()].find(({ quiz }) => quiz?.id === id);
  if (!content?.quiz || content.deleted) return refuse(404, 'quiz.not_found');
  readable(c, content.id);
  // A draft holds the right answers.
  if (content.quiz.status !== 'PUBLISHED' && !isMine(c, content)) refuse(404, 'quiz.not_found');
  return { content, quiz: content.quiz };
}
const ownQuiz = (c: Call) => {
  const found = quizOf(c, c.req.param('id') ?? '');
  return isMine(c, found.content) ? found : refuse(403, 'api.forbidden');
};
function questions(c: Call, { content, quiz }: { content: Content; quiz: Quiz }): Question[] {
  const { language } = c.env.state.groups.get(content.groupIds[0]!)!;
  return (quiz.questions ??= questionsOf(quiz.id, language));
}

const seconds = 2;
/** The questions come a little later, and the socket tells. */
function generate(c: Call, content: Content, quiz: Quiz, count?: number, answers?: number) {
  const { groups } = c.env.state;
  quiz.genStatus = 'PENDING';
  const finish = () => {
    const { language } = groups.get(content.groupIds[0] ?? '') ?? { language: 'en' as const };
    quiz.questions = questionsOf(randomUUID(), language, count, answers);
    quiz.genStatus = 'PROCESSED';
    touch(c, content);
    c.env.live.internalEvent('quiz.generated', { quizId: quiz.id, contentId: content.id }, content.actorId);
  };
  setTimeout(finish, seconds * 1000).unref();
}
quizzes.post('/quizzes', async (c) => {
  const sent = await body<{ contentId: string; numberOfQuestions: number; numberOfAnswers: number }>(c);
  const content = own(c, sent.contentId ?? '');
  if (content.quiz) refuse(400, 'quiz.existed');
  content.quiz = {
    id: randomUUID(),
    contentId: content.id,
    title: null,
    description: null,
    status: 'DRAFT',
    genStatus: 'PENDING',
    numberOfQuestionsDisplay: null,
    timeLimit: 300,
    stats: { passParticipants: 0, failParticipants: 0 },
  };
  generate(c, content, content.quiz, sent.numberOfQuestions, sent.numberOfAnswers);
  return answer(c, quizRecord(content.quiz));
});
quizzes.put('/quizzes/:id/generate', (c) => {
  const { content, quiz } = ownQuiz(c);
  generate(c, content, quiz, quiz.questions?.length);
  return answer(c, quizRecord(quiz));
});
quizzes.get('/quizzes', (c) => {
  const [status, type] = [query(c, 'status'), query(c, 'type')];
  const list = [...c.env.state.contents.values()].filter(
    (one) =>
      one.quiz &&
      isMine(c, one) &&
      !one.deleted &&
      (!status || one.quiz.status === status) &&
      (!type || one.type === type),
  );
  const { shown, meta } = partOf(c, list, ({ id }) => id, 10);
  return answer(c, { list: shown.map((one) => contentRecord(c, one)), meta });
});
quizzes.get('/quizzes/:id', (c) => {
  const found = quizOf(c, c.req.param('id'));
  const { quiz, content } = found;
  if (!isMine(c, content)) return answer(c, quizRecord(quiz));
  return answer(c, { ...quiz, questions: quiz.genStatus === 'PROCESSED' ? questions(c, found) : [] });
});
quizzes.put('/quizzes/:id', async (c) => {
  const { quiz, content } = ownQuiz(c);
  const { title, description, numberOfQuestionsDisplay, status } = await body<Quiz>(c);
  if (status && !['DRAFT', 'PUBLISHED'].includes(status)) refuse(400, 'api.validation_error');
  Object.assign(quiz, {
    title: title ?? quiz.title,
    description: description ?? quiz.description,
    numberOfQuestionsDisplay: numberOfQuestionsDisplay ?? quiz.numberOfQuestionsDisplay,
    status: status ?? quiz.status,
  });
  touch(c, content);
  return answer(c, quiz);
});
quizzes.delete('/quizzes/:id', (c) => {
  const { content } = ownQuiz(c);
  content.quiz = undefined;
  touch(c, content);
  return done(c, 'quiz.deleted');
});

function checked({ content = '', answers = [] }: Partial<Question>): Question {
  const isFit =
    content.trim() && answers.length > 1 && answers.filter(({ isCorrect }) => isCorrect).length === 1;
  if (!isFit) refuse(400, 'api.validation_error');
  return {
    id: randomUUID(),
    content,
    answers: answers.map((one) => ({ ...one, id: one.id ?? randomUUID() })),
  };
}
quizzes.post('/quizzes/:id/questions', async (c) => {
  const question = checked(await body<Question>(c));
  questions(c, ownQuiz(c)).push(question);
  return answer(c, question);
});
quizzes.put('/quizzes/:id/questions/:questionId', async (c) => {
  const list = questions(c, ownQuiz(c));
  const id = c.req.param('questionId');
  const place = list.findIndex((question) => question.id === id);
  if (place < 0) refuse(404, 'quiz.question_not_found');
  list[place] = { ...checked(await body<Question>(c)), id };
  return answer(c, list[place]);
});
quizzes.delete('/quizzes/:id/questions/:questionId', (c) => {
  const found = ownQuiz(c);
  found.quiz.questions = questions(c, found).filter(({ id }) => id !== c.req.param('questionId'));
  return done(c);
});

const attemptsAt = (c: Call, quizId: string) =>
  c.env.state.attempts.get(`${c.get('userId')} ${quizId}`) ?? [];
/** Closes a try with its score: the part of right answers in percent. */
function close(c: Call, attempt: Attempt) {
  const { content, quiz } = quizOf(c, attempt.quizId);
  const all = questions(c, { content, quiz });
  const right = all.filter(({ id, answers }) =>
    attempt.answers.some(
      (given) => given.questionId === id && answers.some((one) => one.isCorrect && one.id === given.answerId),
    ),
  );
  attempt.finishedAt = c.env.state.now();
  attempt.score = Math.round((100 * right.length) / Math.max(all.length, 1));
  if (attempt.score >= 80) quiz.stats.passParticipants++;
  else quiz.stats.failParticipants++;
  touch(c, content);
}
const isOver = (c: Call, { startedAt }: Attempt, { timeLimit }: Quiz) =>
  c.env.state.now() > startedAt + timeLimit * 1000;

quizzes.post('/quiz-participant/:id/start', (c) => {
  const { quiz } = quizOf(c, c.req.param('id'));
  const tries = attemptsAt(c, quiz.id);
  const running = tries.find(({ finishedAt }) => !finishedAt);
  if (running && isOver(c, running, quiz)) close(c, running);
  else if (running)
    refuse(400, 'quiz_participant.not_finished', { errors: { quizDoing: { id: running.id } } });
  const attempt: Attempt = {
    id: randomUUID(),
    quizId: quiz.id,
    actorId: c.get('userId'),
    startedAt: c.env.state.now(),
    answers: [],
    score: 0,
  };
  c.env.state.attempts.set(`${c.get('userId')} ${quiz.id}`, [...tries, attempt]);
  return answer(c, attempt.id);
});
const attemptOf = (c: Call) =>
  [...c.env.state.attempts.values()]
    .flat()
    .find(({ id, actorId }) => id === c.req.param('id') && actorId === c.get('userId')) ??
  refuse(404, 'quiz_participant.not_found');

quizzes.get('/quiz-participant/:id', (c) => {
  const attempt = attemptOf(c);
  const found = quizOf(c, attempt.quizId);
  const { title, description, timeLimit, numberOfQuestionsDisplay } = found.quiz;
  const asked = questions(c, found).slice(0, numberOfQuestionsDisplay ?? undefined);
  const isCorrect = ({ questionId, answerId }: GivenAnswer) =>
    asked.find(({ id }) => id === questionId)?.answers.find(({ id }) => id === answerId)?.isCorrect ?? false;
  return answer(c, {
    id: attempt.id,
    quizId: attempt.quizId,
    title,
    description,
    timeLimit,
    content: { id: found.content.id, type: found.content.type },
    questions: asked.map(({ answers, ...question }) => ({
      ...question,
      answers: answers.map(({ id, content }) => ({ id, content })),
    })),
    userAnswers: attempt.answers.map((given) =>
      attempt.finishedAt ? { ...given, isCorrect: isCorrect(given) } : given,
    ),
    startedAt: iso(attempt.startedAt),
    finishedAt: attempt.finishedAt ? iso(attempt.finishedAt) : null,
    score: attempt.finishedAt ? attempt.score : null,
    totalTimes: attemptsAt(c, attempt.quizId).length,
    totalAnswers: attempt.answers.length,
    totalCorrectAnswers: attempt.finishedAt ? attempt.answers.filter(isCorrect).length : null,
  });
});
quizzes.put('/quiz-participant/:id/answers', async (c) => {
  const attempt = attemptOf(c);
  const { answers = [], isFinished } = await body<{ answers: GivenAnswer[]; isFinished: boolean }>(c);
  if (attempt.finishedAt) refuse(400, 'quiz.over_time');
  if (isOver(c, attempt, quizOf(c, attempt.quizId).quiz)) {
    close(c, attempt);
    refuse(400, 'quiz.over_time');
  }
  attempt.answers = answers;
  if (isFinished) close(c, attempt);
  return done(c);
});

const finished = (c: Call, quizId: string) =>
  [...c.env.state.attempts.values()]
    .flat()
    .filter((attempt) => attempt.quizId === quizId && attempt.finishedAt)
    .toSorted((one, other) => other.score - one.score);
quizzes.get('/quizzes/:id/summary', (c) => {
  const { stats } = quizOf(c, c.req.param('id')).quiz;
  const { passParticipants: pass, failParticipants: fail } = stats;
  return answer(c, { participants: pass + fail, pass, fail });
});
quizzes.get('/quizzes/:id/participants', (c) => {
  const { quiz } = quizOf(c, c.req.param('id'));
  const { shown, meta } = partOf(c, finished(c, quiz.id), ({ id }) => id, 10);
  return answer(c, {
    list: shown.map(({ id, actorId, score, finishedAt }) => ({
      id,
      actor: actorOf(c, actorId),
      status: score >= 80 ? 'PASS' : 'FAIL',
      score,
      createdAt: iso(finishedAt!),
    })),
    meta,
  });
});
