import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { afterAll, afterEach, beforeAll, expect, test, vi } from 'vitest';

import { flagSwitches } from '../../../test/standIns';
import type { AudienceGroup, ContentRecord } from '../../api/contentTypes';
import { changeTexts } from '../../locales/i18n';
import { rootNavigation } from '../../navigation/navigation';
import { usePostsStore } from '../../store/content/postsStore';
import { useReactionsStore } from '../../store/content/reactionsStore';
import { featureFlagClient } from '../../store/featureFlags';
import { useModalStore } from '../../store/modalStore';
import { useMyPermissionsStore } from '../../store/myPermissionsStore';
import { ArticleCounts } from '../Article/ArticleItem';
import { PostView } from '../Post/PostView';
import { ReactionPresence } from '../Reaction/ReactionPresence';
import { reactionPresence } from '../Reaction/reactionPresence';
import { ContentHeader } from './ContentHeader';
import { ContentItem } from './ContentItem';

const group = (id: string, name: string, more?: Partial<AudienceGroup>): AudienceGroup => ({
  id,
  name,
  communityId: 'c',
  privacy: 'OPEN',
  level: 1,
  ...more,
});

const post: ContentRecord = {
  id: 'p',
  type: 'POST',
  status: 'PUBLISHED',
  scope: 'MEMBER',
  content: 'Soup for eight',
  actor: { id: 'u', fullname: 'Ann Whitfield' },
  audience: { groups: [group('g', 'Supper Club')] },
  setting: { canComment: true, canReact: true },
  createdAt: '2026-01-02T03:04:05.000Z',
  reactionsCount: [],
};

const show = (changes: Partial<ContentRecord> = {}, props = {}) => {
  const data = { ...post, ...changes };
  usePostsStore.getState().actions.addToPosts({ data });
  return render(<ContentItem id={data.id} btnReactTestID="react" {...props} />);
};
const named = (names: string[]) =>
  names.filter((name) => screen.queryAllByRole('button', { name }).length > 0 || screen.queryByText(name));

beforeAll(() => Promise.all([changeTexts('en'), featureFlagClient?.load()]));
afterEach(() => {
  reactionPresence.hide();
  usePostsStore.getState().reset();
  useReactionsStore.getState().reset();
  useModalStore.getState().reset();
});
afterAll(() => useMyPermissionsStore.getState().reset());

const parts = ['Soup for eight', 'Menu', 'Like', 'Comment', 'Share', 'Donate'];

test.each<[string, Partial<ContentRecord>, string[]]>([
  ['published', {}, ['Soup for eight', 'Menu', 'Like', 'Comment', 'Share']],
  ['open to donations', { isEnableDonation: true }, parts],
  ['without reactions', { setting: { canComment: true } }, ['Soup for eight', 'Menu', 'Comment', 'Share']],
  ['without settings', { setting: undefined }, ['Soup for eight', 'Menu', 'Share']],
  [
    'in a secret place of others',
    { isEnableDonation: true, audience: { groups: [group('s', 'Secret', { privacy: 'SECRET' })] } },
    ['Soup for eight', 'Menu', 'Share'],
  ],
  [
    'half empty',
    { media: null, tags: null, mentions: null, quiz: null, actor: null, audience: null } as object,
    ['Soup for eight', 'Menu', 'Share'],
  ],
  ['hidden', { isHidden: true, isEnableDonation: true }, ['Soup for eight']],
  ['scheduled', { status: 'WAITING_SCHEDULE' }, ['Soup for eight', 'Menu']],
  ['reported', { reported: true }, []],
  ['deleted', { deleted: true, reported: true }, []],
])('a post that is %s offers what it can', (_, changes, expected) => {
  show(changes);
  expect(named(parts)).toEqual(expected);
  const removed = changes.deleted ? 'Post deleted' : 'Reported post';
  expect(Boolean(screen.queryByText(removed))).toBe(expected.length === 0);
});

test('a post on screen follows the features that are switched on and off', () => {
  const flags = flagSwitches();
  show({ isEnableDonation: true, donorsCount: 4 });
  const shown = () => named(['Share', 'Donate', '4']);
  act(() => ['share_content', 'donation-content'].forEach((key) => flags.set(key, false)));
  expect(shown()).toEqual([]);
  act(flags.clear);
  expect(shown()).toEqual(['Share', 'Donate', '4']);
});

test('an open article that was hidden doesn’t tell who was interested', () => {
  render(<ArticleCounts data={{ ...post, type: 'ARTICLE', commentsCount: 2, totalUsersSeen: 5 }} />);
  expect(named(['2 Comments', 'Interested by 5'])).toEqual(['2 Comments']);
});

test('who wrote an open post, and where, can be pressed although the header itself can’t', () => {
  const { actor, audience } = post;
  render(<ContentHeader postId="p" actor={actor} audience={audience} disabled onPressHeader={() => {}} />);
  const buttons = screen.getAllByRole('button');
  expect(buttons.map(({ textContent }) => textContent)).toContain('Ann Whitfield');
  expect(buttons.filter((button) => button.closest('[aria-disabled=true]'))).toEqual([]);
});

test.each<[string, NonNullable<ContentRecord['audience']>, string[]]>([
  ['one group', { groups: [group('a', 'Bread')] }, ['Bread']],
  ['two', { groups: [group('a', 'Bread'), group('b', 'Salt')] }, ['Bread', '+1 other']],
  [
    'a long name',
    { groups: [group('a', 'The Harbour Street Neighbours')], users: [{}, {}] },
    ['The Harbour Street Neighb...', '+2 others'],
  ],
  ['one member', { users: [{ fullname: 'Lan' }] }, ['Lan']],
])('names where a post stands: %s', (_, audience, pills) => {
  show({ audience });
  const line = screen.getByText('to').parentElement!;
  expect([...line.children].slice(1).map(({ textContent }) => textContent)).toEqual(pills);
});

test('a found post shows what was found and its own counts, and opens wherever it is pressed', () => {
  const navigate = vi.spyOn(rootNavigation, 'navigate').mockReturnValue();
  const highlight = 'A **==soup==** for eight';
  const counts = { reactionsCount: [{ react_fire: 1234 }], commentsCount: 2, totalUsersSeen: 5 };
  render(<PostView isLite pressNavigateToDetail data={{ ...post, ...counts, highlight }} />);
  expect(getComputedStyle(screen.getByText('soup')).backgroundColor).toContain('246, 239, 121');
  expect(named([...parts, '1.23K Reactions', '2 Comments', 'Interested by 5'])).toEqual([
    'Menu',
    '1.23K Reactions',
    '2 Comments',
    'Interested by 5',
  ]);
  fireEvent.click(screen.getByText('2 Comments'));
  expect(navigate).toHaveBeenCalledExactlyOnceWith('post-detail', { post_id: 'p' });
});

test('leads to who wrote it and where, but not to who or what is gone', () => {
  const navigate = vi.spyOn(rootNavigation, 'navigate').mockReturnValue();
  const { unmount } = show();
  fireEvent.click(screen.getByText('Ann Whitfield'));
  expect(navigate).toHaveBeenLastCalledWith('user-profile', { userId: 'u' });
  unmount();
  navigate.mockClear();
  show({
    actor: { ...post.actor, isDeactivated: true },
    audience: { groups: [group('g', 'Supper Club', { isHidden: true })] },
  });
  fireEvent.click(screen.getByText('Supper Club'));
  expect(navigate).not.toHaveBeenCalledWith('user-profile', expect.anything());
  expect(navigate).not.toHaveBeenCalledWith('group-detail', expect.anything());
});

test('a press likes; the next one offers all reactions, which stay open and follow the member', async () => {
  const reactTo = vi.fn<(request: object) => void>();
  const unreactFrom = vi.fn<(request: object) => void>();
  const { actions } = useReactionsStore.getState();
  const own = (...names: string[]) =>
    useReactionsStore.setState((state) => {
      state.ownerReactionsByTargetId.p = Object.fromEntries(
        names.map((reactionName) => [reactionName, { reactionName }]),
      );
    });
  useReactionsStore.setState((state) => {
    state.actions = { ...actions, reactTo, unreactFrom } as typeof actions;
  });
  vi.spyOn(HTMLElement.prototype, 'getBoundingClientRect').mockReturnValue(new DOMRect(0, 500, 100, 44));
  show();
  render(<ReactionPresence />);
  const like = () => screen.getByTestId('react');

  fireEvent.click(like());
  expect(reactTo).toHaveBeenCalledExactlyOnceWith({
    targetId: 'p',
    target: 'POST',
    reactionName: 'react_thumbs_up',
  });
  expect(screen.queryByRole('toolbar')).toBeNull();

  act(() => own('react_thumbs_up'));
  fireEvent.click(like());
  await screen.findByRole('toolbar');
  expect(reactTo).toHaveBeenCalledOnce();

  fireEvent.click(screen.getByRole('button', { name: 'Love' }));
  expect(reactTo).toHaveBeenLastCalledWith(
    expect.objectContaining({ reactionName: 'react_sparkling_heart' }),
  );
  act(() => own('react_thumbs_up', 'react_sparkling_heart'));
  await waitFor(() =>
    expect(screen.getByRole('button', { name: 'Love', pressed: true })).toBeInstanceOf(HTMLElement),
  );
  fireEvent.click(screen.getByRole('button', { name: 'Like', pressed: true }));
  expect(unreactFrom).toHaveBeenCalledExactlyOnceWith(
    expect.objectContaining({ reactionName: 'react_thumbs_up' }),
  );
  useReactionsStore.setState((state) => {
    state.actions = actions;
  });
});

test('a found post with one reaction says so in the singular', () => {
  const counts = { reactionsCount: [{ react_fire: 1 }], commentsCount: 1, totalUsersSeen: 5 };
  render(<PostView isLite data={{ ...post, ...counts }} />);
  expect(screen.getByText(/^1 Reaction/).textContent).toBe('1 Reaction');
});
