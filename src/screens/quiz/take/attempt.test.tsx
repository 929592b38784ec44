import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';

import { startBackend } from '../../../../test/backend';
import { signInAs } from '../../../../test/member';
import { rootNavigationRef } from '../../../navigation/navigation';
import { usePostsStore } from '../../../store/content/postsStore';
import { useModalStore } from '../../../store/modalStore';
import { openTry, saveAnswers, submit, watchTry } from './attempt';
import { isOver, isUnsaved, useTakeQuizStore } from './takeQuizStore';

let backend: Awaited<ReturnType<typeof startBackend>>;
let me: string;
beforeAll(async () => {
  backend = await startBackend();
  me = await signInAs();
});
afterAll(() => backend.stop());

const state = () => useTakeQuizStore.getState();
const quizzes = () =>
  [...backend.state.contents.values()].filter(
    ({ quiz, type, actorId, groupIds }) =>
      quiz?.status === 'PUBLISHED' &&
      type === 'POST' &&
      actorId !== me &&
      backend.state.groups.get(groupIds[0]!)!.members.has(me),
  );

let place: { quizId: string; contentId: string };
let id: string;
let next = 0;
/** Each test takes a quiz of its own. */
beforeEach(async () => {
  backend.faults.clear();
  const content = quizzes()[next++]!;
  place = { quizId: content.quiz!.id, contentId: content.id };
  await openTry(place);
  id = state().quizParticipants[place.quizId]!;
});

const pick = (question: number, answer = 0) => {
  const { id: questionId, answers } = state().participantResult[id]!.questions![question]!;
  state().actions.addToUserAnswers(id, { questionId: questionId!, answerId: answers[answer]!.id! });
};
const saved = () =>
  backend.state.attempts.get(place.quizId)!.find((attempt) => attempt.id === id)!.answers.length;
const path = 'PUT /v1/content/quiz-participant/:id/answers';

test('what is picked during a save goes out next, and no reload takes it away', async () => {
  let goOn = () => {};
  backend.faults.once(path, { until: new Promise<void>((resolve) => (goOn = resolve)) });
  pick(0);
  const first = saveAnswers(id);
  await vi.waitFor(() => expect(backend.faults.list()).toEqual({})); // it is on its way
  pick(1);
  pick(2);
  const others = [saveAnswers(id), saveAnswers(id)];
  goOn();
  await Promise.all([first, ...others]);
  expect(saved()).toBe(3);
  await vi.waitFor(() => expect(isUnsaved(state(), id)).toBe(false));
  expect(state().takingQuiz[id]!.userAnswers).toHaveLength(3);
  expect(backend.requests('/answers')).toHaveLength(2);
});

test('without an answer from the service the picks stay, and are saved later', async () => {
  backend.faults.once(path, { drop: true });
  pick(0);
  expect(await saveAnswers(id)).toBe('failed');
  await state().actions.getQuizParticipant(id);
  expect(state().takingQuiz[id]!.userAnswers).toHaveLength(1);
  await vi.waitFor(() => {
    watchTry(place, id);
    expect(saved()).toBe(1);
  });
});

test('a try that was left goes on, and one that has ended is followed by a new one', async () => {
  pick(0);
  await saveAnswers(id);
  state().reset();
  await openTry(place);
  await vi.waitFor(() => expect(state().takingQuiz[id]?.userAnswers).toHaveLength(1));
  expect(state().quizParticipants[place.quizId]).toBe(id);
  // Another device has handed it in, and the content does not know yet.
  usePostsStore.getState().actions.addToPosts({
    data: { id: place.contentId, type: 'POST', quizDoing: { quizParticipantId: id } },
  });
  await saveAnswers(id, { isFinished: true });
  state().reset();
  await openTry(place);
  expect(state().quizParticipants[place.quizId]).not.toBe(id);
  expect(state().quizParticipants[place.quizId]).toBeTruthy();
});

test('a failed load keeps nobody from handing in', async () => {
  backend.faults.once('GET /v1/content/quiz-participant/:id', { status: 503 });
  await state().actions.getQuizParticipant(id);
  expect(state().isPrepareTakingQuiz).toBe(false);
  await submit(place, id);
  expect(state().quizParticipants[place.quizId]).toBeNull();
  await vi.waitFor(() => expect(state().participantResult[id]!.score).toBeTypeOf('number'));
});

test('a pick that comes too late brings the result', async () => {
  // The service has less patience than this device knows of.
  backend.state.attempts.get(place.quizId)!.find((attempt) => attempt.id === id)!.startedAt -= 3_600_000;
  pick(0);
  expect(await saveAnswers(id)).toBe('over');
  await vi.waitFor(() => expect(isOver(state().participantResult[id])).toBe(true));
});

test('what is refused is told once, and goes out again with the next pick or by “Submit”', async () => {
  const toast = () => useModalStore.getState().toast;
  const sent = () => backend.requests(`${id}/answers`).length;
  const watch = async () => {
    watchTry(place, id);
    await saveAnswers(id); // as each page of the try does when it comes to the front
  };
  backend.state.contents.get(place.contentId)!.quiz = undefined;
  pick(0);
  await watch();
  expect(toast()).toBeTruthy();
  expect(sent()).toBe(1);
  await watch();
  expect(sent()).toBe(1);
  pick(1);
  await watch();
  expect(sent()).toBe(2);
  await submit(place, id);
  expect(sent()).toBe(3);

  useModalStore.getState().actions.clearToast();
  pick(2);
  useTakeQuizStore.setState(({ participantResult }) => {
    participantResult[id]!.startedAt = new Date(0).toISOString(); // its time is over
  });
  watchTry(place, id);
  await vi.waitFor(() => expect(toast()).toBeTruthy());
  watchTry(place, id);
  expect(sent()).toBe(4);
});

test('a late result takes nobody out of another quiz', async () => {
  const page = { name: 'take-quiz', params: { quizId: 'another' } };
  const dispatch = vi.fn<() => void>();
  const getRootState = () => ({ routes: [{ state: { routes: [page] } }] });
  rootNavigationRef.current = { getCurrentRoute: () => page, getRootState, dispatch } as never;
  await submit(place, id);
  expect(state().quizParticipants[place.quizId]).toBeNull();
  expect(dispatch).not.toHaveBeenCalled();
  rootNavigationRef.current = null;
});

test('nobody who has left meanwhile begins a new try', async () => {
  await saveAnswers(id, { isFinished: true });
  await vi.waitFor(() => expect(isOver(state().participantResult[id])).toBe(true));
  usePostsStore.getState().actions.addToPosts({
    data: { id: place.contentId, type: 'POST', quizDoing: { quizParticipantId: id } },
  });
  state().reset();
  let isOpen = true;
  let goOn = () => {};
  const until = new Promise<void>((resolve) => (goOn = resolve));
  backend.faults.once('GET /v1/content/quiz-participant/:id', { until });
  const opening = openTry(place, () => isOpen);
  await vi.waitFor(() => expect(backend.faults.list()).toEqual({}));
  isOpen = false;
  goOn();
  await opening;
  const attempts = backend.state.attempts.get(place.quizId)!;
  expect(attempts.filter(({ actorId, finishedAt }) => actorId === me && !finishedAt)).toEqual([]);
});

test('a quiz that is no more leaves its content, too', async () => {
  const { getContentDetail } = usePostsStore.getState().actions;
  const quiz = () => usePostsStore.getState().posts[place.contentId]?.quiz;
  await getContentDetail(place.contentId, 'POST');
  expect(quiz()).toBeTruthy();
  backend.state.contents.get(place.contentId)!.quiz = undefined;
  await state().actions.startQuiz(place);
  await vi.waitFor(() => expect(quiz()).toBeFalsy());
});

test.each([
  ['who waits for it', 'quiz', 1],
  ['not who has gone on', 'another', 0],
])('a quiz that is no more leads home: %s', async (_, inFront, steps) => {
  const screen = { key: 'quiz' };
  const dispatch = vi.fn<() => void>();
  rootNavigationRef.current = { getCurrentRoute: () => screen, dispatch } as never;
  let answer = () => {};
  const until = new Promise<void>((resolve) => (answer = resolve));
  const route = 'POST /v1/content/quiz-participant/:id/start';
  backend.faults.once(route, { status: 404, code: 'quiz.not_found', until });
  const starting = state().actions.startQuiz(place);
  await vi.waitFor(() => expect(backend.faults.list()).toEqual({}));
  screen.key = inFront;
  answer();
  await starting;
  expect(dispatch).toHaveBeenCalledTimes(steps);
  rootNavigationRef.current = null;
});
