import { beforeEach, expect, test } from 'vitest';

import { getUnreadChannelCount, useChatStore } from './chatStore';

const channel = (channelId: string, mentionCountRoot: number) => ({ channelId, mentionCountRoot });
beforeEach(() =>
  useChatStore.setState((state) => {
    state.unreadChannels = { a: channel('a', 2), b: channel('b', 0) };
  }),
);

const posted = (channel_id: string, mentions: string[] | undefined, post: object) => ({
  event: 'posted',
  data: { mentions: mentions && JSON.stringify(mentions), post: JSON.stringify(post) },
  broadcast: { channel_id },
});

test.each([
  ['a mention', posted('b', ['other', 'me'], { root_id: '' }), [2, 1, undefined], 2],
  ['a mention in a known channel', posted('a', ['me'], {}), [3, 0, undefined], 1],
  ['a mention in a new channel', posted('c', ['me'], {}), [2, 0, 1], 2],
  ['a mention in a reply', posted('b', ['me'], { root_id: 'x' }), [2, 0, undefined], 1],
  ['a post for others', posted('b', ['other'], {}), [2, 0, undefined], 1],
  ['a post without mentions', posted('b', undefined, {}), [2, 0, undefined], 1],
  ['a visit', { event: 'channel_viewed', data: { channel_id: 'a' } }, [0, 0, undefined], 0],
  [
    'a post marked unread',
    { event: 'post_unread', data: { mention_count_root: 4 }, broadcast: { channel_id: 'b' } },
    [2, 4, undefined],
    2,
  ],
  ['another event', { event: 'hello', data: null }, [2, 0, undefined], 1],
])('%s changes the unread channels as it should', (_, frame, counts, total) => {
  useChatStore.getState().handleChatEvent('me', frame);
  const state = useChatStore.getState();
  expect(['a', 'b', 'c'].map((id) => state.unreadChannels[id]?.mentionCountRoot)).toEqual(counts);
  expect(getUnreadChannelCount(state)).toBe(total);
});
