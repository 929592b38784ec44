import { act, fireEvent, render, screen, waitFor, within } from '@testing-library/react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';

import { startBackend } from '../../../test/backend';
import { signInAs } from '../../../test/member';
import { PortalHost } from '../../baseComponents/layer/Portal';
import { changeTexts } from '../../locales/i18n';
import { useModalStore } from '../../store/modalStore';
import { ReactedReactions } from './ReactedReactions';
import { ReactionBottomSheet } from './ReactionBottomSheet';
import { ReactionDetailBottomSheet } from './ReactionDetailBottomSheet';

let ann = '';
let backend: Awaited<ReturnType<typeof startBackend>>;
beforeAll(async () => {
  backend = await startBackend();
  [ann] = await Promise.all([signInAs(), changeTexts('en')]);
});
afterAll(() => backend.stop());

const initialMetrics = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};
const modals = () => useModalStore.getState();
beforeEach(() => {
  modals().reset();
  render(
    <SafeAreaProvider initialMetrics={initialMetrics}>
      <ReactionBottomSheet />
      <ReactionDetailBottomSheet />
      <PortalHost />
    </SafeAreaProvider>,
  );
});

test('the chosen emoji is handed over once, and the sheet leaves', async () => {
  const callback = vi.fn<(name: string) => void>();
  act(() => modals().actions.setShowReactionBottomSheet({ visible: true, callback }));
  const picker = await screen.findByTestId('emoji_picker');
  fireEvent.click((await within(picker).findAllByRole('button'))[0]!);
  expect(callback).toHaveBeenCalledExactlyOnceWith(expect.stringMatching(/^\w+$/));
  await waitFor(() => expect(modals().reactionBottomSheet).toBeUndefined());
  expect(screen.queryByTestId('emoji_picker')).toBeNull();
});

test('a sheet that is closed without a choice tells nobody', async () => {
  const callback = vi.fn<(name: string) => void>();
  act(() => modals().actions.setShowReactionBottomSheet({ visible: true, callback }));
  await screen.findByTestId('emoji_picker');
  fireEvent.click(screen.getByTestId('reaction_bottom_sheet.overlay'));
  await waitFor(() => expect(modals().reactionBottomSheet).toBeUndefined());
  expect(callback).not.toHaveBeenCalled();
});

/** A post of a community of hers, to which three members have reacted. */
function reactedPost() {
  const post = [...backend.state.contents.values()].find(
    ({ type, status, groupIds }) =>
      type === 'POST' && status === 'PUBLISHED' && backend.state.groups.get(groupIds[0]!)!.members.has(ann),
  )!;
  post.counts = { react_fire: 1, react_sparkling_heart: 2 };
  return {
    reactionsCount: [{ react_sparkling_heart: 2 }, { react_fire: 1 }],
    getDataParam: { target: 'POST', targetId: post.id },
  };
}
const members = () => screen.queryAllByTestId('primary_item.title');

test('quick changes between reactions show only who gave the last one', async () => {
  act(() => modals().actions.showReactionDetailBottomSheet(reactedPost()));
  await waitFor(() => expect(members().length).toBeGreaterThan(1));
  backend.faults.once('GET /v1/content/reactions', { delay: 300 });
  fireEvent.click(screen.getByRole('tab', { name: 'Love' }));
  await waitFor(() => expect(backend.state.requests.at(-1)?.query).toContain('sparkling'));
  fireEvent.click(screen.getByRole('tab', { name: 'On fire' }));
  await waitFor(() => expect(members()).toHaveLength(1));
  await new Promise((resolve) => setTimeout(resolve, 400));
  expect(members()).toHaveLength(1);
});

test('the sheet begins with the reaction that it is opened for', async () => {
  const sheet = { ...reactedPost(), initReaction: 'react_fire' };
  act(() => modals().actions.showReactionDetailBottomSheet(sheet));
  await waitFor(() => expect(members()).toHaveLength(1));
  expect(screen.getByRole('tab', { selected: true }).getAttribute('aria-label')).toBe('On fire');
  fireEvent.click(screen.getByRole('tab', { name: 'All' }));
  await waitFor(() => expect(members().length).toBeGreaterThan(1));
});

test('a member’s reactions may be any emoji', async () => {
  const { container } = render(<ReactedReactions data={['react_fire', 'bread']} />);
  await waitFor(() => expect(container.textContent).toBe('🍞'));
  expect(container.querySelectorAll('img')).toHaveLength(1);
});
