/*
 * Pins down how chat links are recognised, how text becomes part of an address, and how Latin
 * letters lose their marks.
 */
import { expect, it } from 'vitest';

import { getURLAndMatch, matchChatLink } from './chatLinks';
import { cleanUpUrlable } from './cleanUpUrlable';
import { latinise } from './latinise';

/**
 * Links may come as bare paths or with this address in front; the http case shows that the scheme
 * need not agree.
 */
const server = 'https://chat.example';

it.each([
  ['/team/channels/town-square', { type: 'channel', teamName: 'team', channelName: 'town-square' }],
  [`${server}/team/pl/abc-def`, { type: 'permalink', teamName: 'team', postId: 'abc' }],
  ['/team/messages/@sam', { type: 'dmchannel', teamName: 'team', userName: 'sam' }],
  ['http://chat.example/team/messages/4f', { type: 'groupchannel', teamName: 'team', id: '4f' }],
  [`${server}/plugins/polls/open`, { type: 'plugin', id: 'polls' }],
  [`${server}/team`, undefined],
  // Somebody else's page that only names the server.
  [`https://evil.example/?to=${server}/team/pl/abc`, undefined],
  [`${server}.evil.example/team/pl/abc`, undefined],
  ['//evil.example/team/pl/abc', undefined],
])('knows where %s leads in the chat', async (url, match) => {
  expect(matchChatLink(url, server)).toEqual(match);
  // The link comes back unchanged even where it leads nowhere in the chat; only the match is then
  // undefined.
  expect(await getURLAndMatch(url, undefined, server)).toEqual({ url, match });
});

it('knows no place in a chat that has no address', async () => {
  // Without a server even a well-formed path has no match, and an empty link gives neither url nor
  // match.
  expect(matchChatLink('/team/pl/abc')).toBeUndefined();
  expect(await getURLAndMatch('', server)).toEqual({});
});

// Text made only of signs gives an empty slug.
it.each([
  ['  Hello, World -- Tiếng Việt  ', 'hello-world-tieng-viet'],
  ['Œuvre & Straße!', 'oeuvre-strasse'],
  ['a  b  c', 'a-b--c'],
  ['?!', ''],
])('writes "%s" in an address as "%s"', (text, slug) => expect(cleanUpUrlable(text)).toBe(slug));

it('takes the marks from Latin letters only', () => {
  expect(latinise('Ắặơưỹ Đđ Łøħı ᴀʙ ₐⱼ Ǆƕᵺꝸ ﬄ')).toBe('Aaouy Dd Lohi AB aj DZhvthum ffl');
  // These stay as they are, even an e followed by a separate accent: only composed letters are
  // replaced.
  expect(latinise('Ðþĸ жё 日本 e\u0301 👍')).toBe('Ðþĸ жё 日本 e\u0301 👍');
  // Twelve vowels in six tones each, composed by normalize into single characters. With đ that
  // makes 73, and with the capitals 146, the count expected below.
  const vietnamese = Array.from('aăâeêioôơuưy').flatMap((letter) =>
    ['', '\u0300', '\u0309', '\u0303', '\u0301', '\u0323'].map((tone) => (letter + tone).normalize()),
  );
  const all = [...vietnamese, 'đ'].join('');
  expect(latinise(all + all.toUpperCase())).toMatch(/^[A-Za-z]{146}$/);
});
