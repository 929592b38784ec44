import { render, screen, waitFor } from '@testing-library/react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { expect, test, vi } from 'vitest';

import { startBackend } from '../../../../test/backend';
import { signInAs } from '../../../../test/member';
import { useQuizzesStore } from '../../../store/quiz/quizzesStore';
import { HeldQuiz } from './HeldQuiz';

vi.mock('@react-navigation/native', async (original) => ({
  ...(await original<object>()),
  useFocusEffect: () => undefined,
}));

test('the late failure of one quiz says nothing about the next', async () => {
  const backend = await startBackend();
  const me = await signInAs();
  const { quiz } = [...backend.state.contents.values()].find((one) => one.actorId === me && one.quiz)!;
  const release: (() => void)[] = [];
  const hold = () => ({ until: new Promise<void>((resolve) => release.push(resolve)) });
  const route = 'GET /v1/content/quizzes/:id';
  const isAsked = () => waitFor(() => expect(backend.faults.list()).toEqual({}));

  backend.faults.once(route, { ...hold(), status: 500 });
  const former = useQuizzesStore.getState().actions.getQuizDetail({ quizId: 'former' });
  await isAsked();
  backend.faults.once(route, hold());
  const none = { top: 0, right: 0, bottom: 0, left: 0 };
  render(
    <SafeAreaProvider initialMetrics={{ insets: none, frame: { x: 0, y: 0, width: 390, height: 844 } }}>
      <HeldQuiz quizId={quiz!.id}>{({ id }) => <p>{id}</p>}</HeldQuiz>
    </SafeAreaProvider>,
  );
  await isAsked();
  release[0]!();
  await former;
  expect(screen.queryByTestId('load_failed.retry')).toBeNull();
  release[1]!();
  await screen.findByText(quiz!.id);
  await backend.stop();
});
