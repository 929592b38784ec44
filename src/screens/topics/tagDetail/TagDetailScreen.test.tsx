/*
 * Renders the screen against a started test backend and checks its rows twice: first both tagged
 * contents, then, once a content type is chosen, the series alone. The tags are set on records in
 * the backend's state before rendering. The filter's modal isn't part of the rendered tree, so the
 * test takes its content from the modal store and renders that separately.
 */
import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { afterAll, beforeAll, expect, test } from 'vitest';

import { startBackend } from '../../../../test/backend';
import { signInAs } from '../../../../test/member';
import { changeTexts } from '../../../locales/i18n';
import { useCommunitiesStore } from '../../../store/groups/communitiesStore';
import { useModalStore } from '../../../store/modalStore';
import { TagDetailScreen } from './TagDetailScreen';

let backend: Awaited<ReturnType<typeof startBackend>>;
// The test looks up its controls by their English texts, so the language is set before anything
// renders.
beforeAll(async () => {
  await changeTexts('en');
  backend = await startBackend();
  await signInAs();
});
afterAll(() => backend.stop());

test('the contents of a tag are those of its community, narrowed by what is chosen', async () => {
  const { groups, contents } = backend.state;
  const club = [...groups.values()].find(({ name }) => name === 'Supper Club')!;
  const tag = { id: 'tag', name: 'noodles' };
  const near = [...contents.values()].filter(({ groupIds }) => groupIds.includes(club.id));
  const post = near.find((one) => one.type === 'POST' && one.status === 'PUBLISHED' && !one.video)!;
  const series = near.find(({ type }) => type === 'SERIES')!;
  for (const content of [post, series]) content.tags = [tag];
  // The screen reads the community's name and root group from the store and doesn't load them
  // itself, so they have to be there before it renders.
  await useCommunitiesStore.getState().actions.getCommunity(club.communityId);

  const props = { route: { params: { tagData: tag, communityId: club.communityId } } };
  const insets = { top: 0, bottom: 0, left: 0, right: 0 };
  render(
    <SafeAreaProvider initialMetrics={{ insets, frame: { x: 0, y: 0, width: 390, height: 844 } }}>
      <TagDetailScreen {...(props as Parameters<typeof TagDetailScreen>[0])} />
    </SafeAreaProvider>,
  );
  // The ids of the rows in document order. The first check compares them as sets, because the
  // order of the two contents isn't what is tested.
  const shown = () => [...document.querySelectorAll('[data-row]')].map((row) => row.getAttribute('data-row'));
  await waitFor(() => expect(new Set(shown())).toEqual(new Set([post.id, series.id])));

  fireEvent.click(screen.getByText('Content type'));
  const { unmount } = render(<>{useModalStore.getState().modal?.ContentComponent}</>);
  fireEvent.click(screen.getByRole('radio', { name: 'Series' }));
  unmount();
  await waitFor(() => expect(shown()).toEqual([series.id]));
  // Choosing a type also has to close the modal.
  expect(useModalStore.getState().modal).toBeUndefined();
});
