import { render, screen } from '@testing-library/react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';

import { startBackend } from '../../../test/backend';
import { signInAs } from '../../../test/member';
import type { ScreenProps } from '../../navigation/routeParams';
import { PreviewDraftQuizNotification } from './PreviewDraftQuizNotification';

vi.mock('@react-navigation/native', async (original) => ({
  ...(await original<typeof import('@react-navigation/native')>()),
  useIsFocused: () => true,
}));

let backend: Awaited<ReturnType<typeof startBackend>>;
beforeAll(async () => {
  backend = await startBackend();
  await signInAs();
});
afterAll(() => backend.stop());

const page = (contentId: string) => {
  const props = { route: { params: { contentId, contentType: 'post' } } };
  return (
    <SafeAreaInsetsContext value={{ top: 0, bottom: 0, left: 0, right: 0 }}>
      <PreviewDraftQuizNotification {...(props as ScreenProps<'preview-draft-quiz-notification'>)} />
    </SafeAreaInsetsContext>
  );
};

test('the next notification’s quiz is awaited, although the last one’s could not be loaded', async () => {
  backend.faults.set('GET /v1/content/posts/:id', { status: 500 });
  const { rerender } = render(page('one'));
  await screen.findByTestId('load_failed.retry');
  backend.faults.set('GET /v1/content/posts/:id', { silent: true });
  rerender(page('another'));
  expect(screen.queryByTestId('load_failed.retry')).toBeNull();
});
