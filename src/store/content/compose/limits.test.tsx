import { render, screen } from '@testing-library/react';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';

import { groupsApi } from '../../../api/groupsApi';
import { LinkPreview } from '../../../components/LinkPreview/LinkPreview';
import { changeTexts } from '../../../locales/i18n';
import { useModalStore } from '../../modalStore';
import { appendFile, appendImages, getTotalFileSize, validateFilesPicker } from './attachments';
import { clearExistingFiles } from './clearExistingFiles';
import { useLinkPreviewStore } from './linkPreviewStore';
import { shownLinkPreview } from './postInHand';
import { getAllAudiences, useSelectAudienceStore } from './selectAudienceStore';

const MiB = 1024 * 1024;
const toast = () => useModalStore.getState().toast?.content;
const sized = (...sizes: number[]) => sizes.map((size, place) => ({ name: `${place}.pdf`, size }));

beforeAll(() => changeTexts('en'));
beforeEach(() => useModalStore.getState().reset());

test.each([
  [
    'room for one more',
    sized(...Array.from({ length: 24 }, () => 1)),
    [1, 1, 1],
    [1],
    'You cannot upload more than 25 files',
  ],
  [
    'a total that is reached exactly',
    sized(20 * MiB),
    [4, 3, 1].map((size) => size * MiB),
    [4 * MiB, MiB],
    'upload:text_file_over_size',
  ],
  ['enough room', [], [1, 2], [1, 2], undefined],
])('files are taken up to the limits: %s', (_, held, picked, taken, message) => {
  const added = validateFilesPicker(sized(...picked), getTotalFileSize(held));
  expect(added.map(({ size }) => size)).toEqual(taken);
  expect(toast()).toBe(message);
});

test('a file gets a name that no other one has', () => {
  const names = ['report.pdf', 'report.pdf', 'report.pdf', 'notes', 'notes'].map((name) => ({ name }));
  expect(names.reduce(appendFile, []).map(({ name }) => name)).toEqual([
    'report.pdf',
    'report (2).pdf',
    'report (3).pdf',
    'notes',
    'notes (2)',
  ]);
});

test.each([
  ['too many', [1, 1, 1], 9, 10, 'You cannot upload more than 10 files.'],
  [
    'one of just the largest size, and one above it',
    [25 * MiB, 25 * MiB + 1],
    0,
    1,
    'You cannot upload file more than 25MB.',
  ],
])('pictures: %s', (_, sizes, held, kept, message) => {
  const stored = Array.from({ length: held }, (__, place) => ({
    id: `${place}`,
    fileName: 'a.jpg',
    file: {},
  }));
  expect(appendImages(stored, sized(...sizes))).toHaveLength(kept);
  expect(toast()).toBe(message);
});

test('shows the newest link whose preview was not closed, until it leaves the text', () => {
  const { handleLinkPreview, onCloseLinkPreview } = useLinkPreviewStore.getState().actions;
  const shown = () => useLinkPreviewStore.getState().lstLinkPreview.at(-1)?.url;
  const [first, second] = ['https://a.test/1', 'https://b.test/2'];
  handleLinkPreview(`See ${first}`);
  handleLinkPreview(`See ${first} and ${second}`);
  expect(shown()).toBe(second);
  onCloseLinkPreview();
  expect(shown()).toBe(first);
  onCloseLinkPreview();
  handleLinkPreview(`See ${first} and ${second} again`);
  expect(shown()).toBeUndefined();
  handleLinkPreview(`See ${first}`);
  handleLinkPreview(`See ${first} and ${second}`);
  expect(shown()).toBe(second);
});

test('a page that tells nothing of itself is asked once, and the post can go out', async () => {
  const ask = vi.spyOn(groupsApi, 'getLinkPreview').mockResolvedValue({ code: 'api.ok', data: {} } as never);
  const { handleLinkPreview, loadLinkPreview } = useLinkPreviewStore.getState().actions;
  const Card = () => (
    <LinkPreview
      data={useLinkPreviewStore(shownLinkPreview)}
      loadLinkPreview={(url) => void loadLinkPreview(url)}
    />
  );
  handleLinkPreview('See https://silent.test');
  render(<Card />);
  await screen.findByText('HTTPS://SILENT.TEST');
  expect(ask).toHaveBeenCalledTimes(1);
  expect(shownLinkPreview()?.isLoading).toBe(false);
  ask.mockRestore();
});

test('a member among the places of a post can be taken off', () => {
  const { actions } = useSelectAudienceStore.getState();
  const [lan, club] = [
    { id: 'lan', username: 'lan' },
    { id: 'club', name: 'Club' },
  ];
  actions.setSelectedAudiences({ lan, club });
  actions.updateItemSelection(lan, false);
  expect(getAllAudiences(useSelectAudienceStore.getState().selectedAudiences)).toEqual([club]);
});

test('a file counts as attached already by its name and its size', () => {
  const held = [{ name: 'a.pdf', size: 1 }];
  const [same, larger, renamed] = [
    { name: 'a.pdf', size: 1 },
    { name: 'a.pdf', size: 2 },
    { name: 'b.pdf', size: 1 },
  ];
  expect(clearExistingFiles(held, [same, larger, renamed])).toEqual([larger, renamed]);
});
