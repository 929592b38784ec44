import { afterAll, beforeAll, expect, test, vi } from 'vitest';

import { startBackend } from '../../../test/backend';
import { signInAs } from '../../../test/member';
import { usePostsStore } from '../content/postsStore';
import { resetAllStores } from '../ofMember';
import { handleQuizNotificationSocket } from './handleQuizNotificationSocket';
import { useQuizzesStore } from './quizzesStore';
import { shownQuizzes, useYourQuizStore } from './yourQuizStore';

let backend: Awaited<ReturnType<typeof startBackend>>;
let quizId: string;
let contentId: string;
beforeAll(async () => {
  backend = await startBackend();
  await signInAs();
  const content = [...backend.state.contents.values()].find(
    ({ quiz }) => quiz?.title === 'What did the fog hide?',
  )!;
  [quizId, contentId] = [content.quiz!.id, content.id];
});
afterAll(() => backend.stop());

const { actions } = useQuizzesStore.getState();
const held = () => useQuizzesStore.getState().data[quizId];
const path = 'GET /v1/content/quizzes/:id';

/** Makes the next answer wait. Returns what lets it go. */
function hold(route: string) {
  let goOn = () => {};
  backend.faults.once(route, { until: new Promise<void>((resolve) => (goOn = resolve)) });
  return goOn;
}
const isHeld = () => vi.waitFor(() => expect(backend.faults.list()).toEqual({}));

test('a question that was deleted does not come back with one that is saved meanwhile', async () => {
  await actions.getQuizDetail({ quizId });
  const [first, second, third] = held()!.questions!;
  const goOn = hold('PUT /v1/content/quizzes/:id/questions/:questionId');
  const saving = actions.editQuestionQuiz(quizId, { ...second!, id: second!.id!, content: 'Changed?' });
  await isHeld();
  await actions.deleteQuestionQuiz(quizId, first!.id!);
  goOn();
  await saving;
  expect(held()!.questions!.slice(0, 2)).toMatchObject([{ content: 'Changed?' }, { id: third!.id }]);
});

test('a question that was deleted elsewhere is off the list once it can’t be saved', async () => {
  const [gone, ...left] = held()!.questions!;
  const quiz = backend.state.contents.get(contentId)!.quiz!;
  quiz.questions = quiz.questions!.filter(({ id }) => id !== gone!.id);
  await actions.editQuestionQuiz(quizId, { ...gone!, id: gone!.id! });
  await vi.waitFor(() => expect(held()!.questions).toEqual(left));
});

test('an answer that was asked for earlier does not hide a newer one', async () => {
  const quiz = backend.state.contents.get(contentId)!.quiz!;
  const goOn = hold(path);
  const early = actions.getQuizDetail({ quizId });
  await isHeld();
  quiz.title = 'Fog';
  actions.setWaitingProcessingQuiz(quizId);
  handleQuizNotificationSocket({ quizId, contentId });
  await vi.waitFor(() => expect(held()!.title).toBe('Fog'));
  quiz.title = 'Older';
  goOn();
  await early;
  expect(held()!.title).toBe('Fog');
  quiz.title = 'Fog';
});

test('nobody waits for a quiz whose page is closed', async () => {
  actions.setWaitingProcessingQuiz(null);
  const before = backend.requests(quizId).length;
  handleQuizNotificationSocket({ quizId, contentId });
  expect(backend.requests(quizId)).toHaveLength(before);
});

test('lists of one member never reach the next', async () => {
  const goOn = hold('GET /v1/content/quizzes');
  const loading = useYourQuizStore.getState().actions.getQuizzesContent(true);
  await isHeld();
  resetAllStores();
  goOn();
  await loading;
  expect(useYourQuizStore.getState().data.ALL.DRAFT).toMatchObject({ ids: [], refreshing: false });
});

test('a quiz that was deleted elsewhere counts as gone, and leaves its content', async () => {
  await signInAs();
  const { getContentDetail } = usePostsStore.getState().actions;
  const { type } = backend.state.contents.get(contentId)!;
  const shown = () => usePostsStore.getState().posts[contentId]?.quiz;
  await getContentDetail(contentId, type);
  expect(shown()).toBeTruthy();
  backend.state.contents.get(contentId)!.quiz = undefined;
  await actions.getQuizDetail({ quizId });
  expect(held()).toEqual({ id: quizId, deleted: true });
  await vi.waitFor(() => expect(shown()).toBeFalsy());
});

test('whoever deletes a quiz far down in a long list stays there', async () => {
  const me = await signInAs();
  const { contents } = backend.state;
  const model = [...contents.values()].find(({ actorId, quiz }) => actorId === me && quiz)!;
  for (let id = 1; id <= 20; id++) {
    const quiz = { ...model.quiz!, id: `quiz ${id}`, status: 'PUBLISHED' as const };
    contents.set(`${id}`, { ...model, id: `${id}`, quiz });
  }
  const { setAttributeFilterQuiz, getQuizzesContent } = useYourQuizStore.getState().actions;
  const ids = () => shownQuizzes(useYourQuizStore.getState()).ids;
  setAttributeFilterQuiz('PUBLISHED');
  await getQuizzesContent(true);
  await getQuizzesContent(false);
  const before = ids();
  const last = before.at(-1)!;
  await actions.deleteQuiz(contents.get(last)!.quiz!.id, last);
  await vi.waitFor(() => expect(ids()).not.toContain(last));
  expect(ids().slice(0, -1)).toEqual(before.slice(0, -1));
});
