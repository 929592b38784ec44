import { beforeAll, expect, test, vi } from 'vitest';

import { compareEmojis, formatTextWithEmoji, getEmojiCode, getEmoticonName } from './emojiText';
import { loadEmojiNames } from './standardEmoji';

beforeAll(loadEmojiNames);

test.each([
  ['qav_fire', ':qav_fire:'],
  ['thumbsup', '👍'],
  ['constructor', ':constructor:'],
])('%s is written as %s', (name, code) => expect(getEmojiCode(name)).toBe(code));

test.each([
  ['ab', 1, 'a :qav_fire: b'],
  ['ab', 0, ':qav_fire: ab'],
  ['a b', 2, 'a :qav_fire: b'],
  ['ab', undefined, 'ab :qav_fire: '],
  ['', undefined, ' :qav_fire: '],
])('an emoji in %j at %s gives %j', (text, position, expected) => {
  expect(formatTextWithEmoji(text, 'qav_fire', position)).toBe(expected);
});

test('a search shows names that begin with it first', () => {
  const names = ['smile', '-1', 'broken_heart', '+1', 'heart_eyes'];
  const sorted = names.toSorted((one, other) => compareEmojis(one, other, 'heart'));
  expect(sorted.slice(0, 2)).toEqual(['heart_eyes', 'broken_heart']);
  expect(sorted.indexOf('+1')).toBeLessThan(sorted.indexOf('-1'));
});

test.each([
  ['well :-) <3', 'slightly_smiling_face'],
  ['<3 you', 'heart'],
  [':’(', 'cry'],
  ['10:30', undefined],
])('%j holds %s', (text, name) => expect(getEmoticonName(text)).toBe(name));

// The phones' engine makes a new collator for each `localeCompare`, and a search compares ten thousand times.
test('sorting found emoji asks for no new collator each time', () => {
  const spy = vi.spyOn(String.prototype, 'localeCompare');
  const found = Array.from({ length: 1000 }, (_, place) => `smile_${(place * 7919) % 1000}`);
  const sorted = found.sort((one, other) => compareEmojis(one, other, 'sm'));
  expect(sorted.slice(0, 2)).toEqual(['smile_0', 'smile_1']);
  expect(spy.mock.calls.length).toBeLessThan(10);
});
