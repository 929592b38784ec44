import { render, waitFor } from '@testing-library/react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { expect, test, vi } from 'vitest';

import { startBackend } from '../../../../test/backend';
import { signInAs } from '../../../../test/member';
import { useQuizzesStore } from '../../../store/quiz/quizzesStore';
import { ComposeQuiz } from './ComposeQuiz';

vi.mock('@react-navigation/native', async (original) => ({
  ...(await original<object>()),
  useFocusEffect: () => undefined,
}));

test('what was typed about one quiz is not offered for the next', async () => {
  const backend = await startBackend();
  const me = await signInAs();
  const own = [...backend.state.contents.values()].filter(({ actorId }) => actorId === me);
  const [one, other] = own.flatMap(({ quiz }) => quiz ?? []);
  for (const quiz of [one!, other!]) {
    quiz.title = quiz.description = quiz.numberOfQuestionsDisplay = null;
  }
  const state = () => useQuizzesStore.getState();
  const show = (quizId: string) => (
    <SafeAreaProvider>
      <ComposeQuiz {...({ route: { params: { quizId } } } as Parameters<typeof ComposeQuiz>[0])} />
    </SafeAreaProvider>
  );
  const page = render(show(one!.id));
  await waitFor(() => expect(state().data[one!.id]).toBeDefined());
  state().actions.setFormGenerateQuiz({ title: 'Soup and' });
  page.rerender(show(other!.id));
  await waitFor(() => expect(state().data[other!.id]).toBeDefined());
  expect(state().formGenerateQuiz.title).toBeNull();
  await backend.stop();
});
