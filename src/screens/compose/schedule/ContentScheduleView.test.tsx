import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { afterAll, beforeAll, expect, test } from 'vitest';

import { startBackend } from '../../../../test/backend';
import { signInAs } from '../../../../test/member';
import { usePostsStore } from '../../../store/content/postsStore';
import { useModalStore } from '../../../store/modalStore';
import { ScheduleBelow } from './ScheduleBelow';

let backend: Awaited<ReturnType<typeof startBackend>>;
let annId = '';
beforeAll(async () => {
  backend = await startBackend();
  annId = await signInAs();
});
afterAll(() => backend.stop());

const insets = { top: 0, bottom: 0, left: 0, right: 0 };
const Page = ({ id }: { id: string }) => (
  <SafeAreaInsetsContext value={insets}>
    <ScheduleBelow data={usePostsStore((state) => state.posts[id])!} />
  </SafeAreaInsetsContext>
);

test.each([
  ['POST', 'posts'],
  ['ARTICLE', 'articles'],
] as const)(
  'one that is published at once (%s) can be tried again after a lost answer',
  async (type, path) => {
    const content = [...backend.state.contents.values()].find(
      (one) => one.type === type && one.groupIds.length,
    )!;
    Object.assign(content, {
      actorId: annId,
      status: 'WAITING_SCHEDULE',
      scheduledAt: '2100-01-01T00:00:00.000Z',
    });
    await usePostsStore.getState().actions.getContentDetail(content.id, type);
    render(<Page id={content.id} />);
    const publish = () => screen.getByRole('button', { name: 'Publish now' });
    const route = `PUT /v1/content/${path}/:id/publish`;

    backend.faults.once(route, { drop: true });
    fireEvent.click(publish());
    await waitFor(() => expect(useModalStore.getState().toast?.content).toBe('common:text_error_message'));
    await waitFor(() => expect(publish()).toHaveProperty('disabled', false));

    backend.faults.once(route, { isAnswerLost: true });
    fireEvent.click(publish());
    await waitFor(() => expect(screen.queryByTestId('content_schedule')).toBeNull());
  },
);
