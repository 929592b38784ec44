/*
 * Covers the small text helpers together, from patterns and accent-blind search to masking and
 * cutting. Most tests are tables that pair an input with its expected outcome, picked at the edges
 * where a helper changes its answer. The test of the timeout swaps in fake timers, so that five
 * seconds pass at once.
 */
import { describe, expect, it, vi } from 'vitest';

import { checkPlural } from './checkPlural';
import { cutText } from './cutText';
import { getUrlFromText } from './getUrlFromText';
import { isText } from './isText';
import { masked, maskedUrl } from './masked';
import { parseSafe } from './parseSafe';
import { promiseWithTimeout } from './promiseWithTimeout';
import * as patterns from './regexes';
import { searchText } from './searchText';
import { titleCase } from './titleCase';

/**
 * A plain copy of the exports, to be indexed by the names in the table.
 */
const regexes = { ...patterns };

describe('patterns', () => {
  // The two patterns left out carry the g flag: test() on such a pattern continues from lastIndex,
  // so each result would depend on the call before.
  it.each<[Exclude<keyof typeof regexes, 'linkRegex' | 'mentionRegex'>, string[], string[]]>([
    [
      'emailRegex',
      ['a@b.co', 'ä.ö@b-.co', '"a b@c"@d.com', 'a@[999.1.1.1]'],
      ['.a@b.co', 'a.@b.co', 'a..b@c.co', 'a b@c.co', 'a@b.c', 'a@b.c0', 'a@b', ''],
    ],
    ['passwordRegex', ['Abcdef1!'], ['abcdef1!', 'Abcdef12', 'Abc1!']],
    ['codeRegex', ['1', '123456'], ['', '1234567', '12a']],
    ['limitCharacterRegex', ['12345678', '1'.repeat(20), '👍👍👍👍'], ['1234567', '1'.repeat(21)]],
    ['specialCharacterRegex', ['abcdefgé', 'a b'], ['Abc_1']],
    ['firstAndLastWhitespaceCharacterRegex', [' a', 'a\u00a0'], ['a b']],
    [
      'fullNameRegex',
      ['Nguye\u0302\u0303n Lan', 'O’Brien-Smith', "D'Arcy", '李雷', 'Анна *'],
      ['J. Smith', 'Ann 2', 'Ann 😀', ''],
    ],
    ['userNameRegex', ['ann', 'a..1.'], ['1ann', '.ann', 'Ann', 'a_b']],
    ['audienceRegex', ['to @[g:12:Birds: all]'], ['@[g:12:]', '@[:12:x]']],
    ['phoneNumberRegex', ['0123'], ['+84', '']],
    ['uuidRegex', ['-'.repeat(36), '0F1E2D3C-4b5a-4978-8695-a4b3c2d1e0f9'], ['0f1e', 'g'.repeat(36)]],
  ])('%s', (name, good, bad) => {
    // Comparing the offenders with an empty list makes a failure name the texts that went wrong.
    expect(good.filter((text) => !regexes[name].test(text))).toEqual([]);
    expect(bad.filter((text) => regexes[name].test(text))).toEqual([]);
  });
});

it('finds the links of a text, without the marks that end a sentence', () => {
  const text = 'See https://a.example/x_(y)?q=1, www.b.example/c. HTTP://C.EXAMPLE: and no.link';
  const known = ['known'];
  expect(getUrlFromText(text, known)).toEqual([
    'known',
    'https://a.example/x_(y)?q=1',
    'www.b.example/c',
    'HTTP://C.EXAMPLE',
  ]);
  // With no text to search, the very same array comes back, not a copy.
  expect(getUrlFromText('', known)).toBe(known);
});

// The last two rows differ because searchText answers false for an empty text before comparing,
// while any other text contains the empty query.
it.each([
  ['tieng viet', 'Tiếng Việt', true],
  ['TIENG', 'tiếng', true],
  ['đường', 'DUONG', true],
  ['x', 'Tiếng', false],
  ['', 'a', true],
  ['', '', false],
])('searches for %j in %j', (query, text, isFound) => {
  expect(searchText(query, text)).toBe(isFound);
});

it('writes words with capitals and keeps their spaces', () => {
  // Splitting at each space leaves an empty word between the two, which joining turns back into
  // the second space.
  expect(titleCase('hello  WORLD')).toBe('Hello  World');
});

// A fraction below two still takes the singular, as do a missing value and a text that is no
// number.
it.each([
  [2, 'many'],
  ['2', 'many'],
  [1.9, 'one'],
  ['some', 'one'],
  [undefined, 'one'],
])('chooses the label for %j', (value, label) => {
  expect(checkPlural({ value, label: 'one', labelPlural: 'many' })).toBe(label);
});

it('reads JSON, and nothing where there is none', () => {
  const record = { a: 1 };
  expect(parseSafe(record)).toBe(record);
  // "{a" makes JSON.parse throw, whereas the empty text and null are turned away before it is
  // called.
  expect([parseSafe('{"a":1}'), parseSafe('5'), parseSafe('{a'), parseSafe(''), parseSafe(null)]).toEqual([
    record,
    5,
    undefined,
    undefined,
    undefined,
  ]);
});

it('waits for a promise only so long', async () => {
  vi.useFakeTimers();
  // The catch is attached before the clock moves, so the rejection is handled when it comes.
  const waited = promiseWithTimeout(new Promise(() => undefined)).catch(String);
  await vi.advanceTimersByTimeAsync(5000);
  expect(await waited).toBe('Error: Request Timeout!');
  expect(await promiseWithTimeout(Promise.resolve(1))).toBe(1);
  // The second promise won its race at once, so a count of zero proves that its timer was cleared
  // and not merely run out.
  expect(vi.getTimerCount()).toBe(0);
});

describe('masked', () => {
  it('hides secrets at every depth and nothing else', () => {
    // A "code" appears here and among the hidden ones: the word stays readable, the six digits
    // don't.
    const shown = { code: 'api.ok', username: 'ann', isPasswordSet: true, tokens: 3 };
    const hidden = {
      password: 'a',
      newPassword: 'a',
      id_token: 'a',
      refreshToken: 'a',
      otp: '1',
      secret: 's',
      code: '123456',
      recoveryKey: 'k',
      security_key: 'k',
      Authorization: 'a',
    };
    // The number under "tokens" is masked as well, hence the override of that one entry.
    expect(masked({ shown, list: [{ hidden }] })).toEqual({
      shown: { ...shown, tokens: '***' },
      list: [{ hidden: Object.fromEntries(Object.keys(hidden).map((name) => [name, '***'])) }],
    });
  });

  it('hides them in addresses', () => {
    expect(maskedUrl('https://a.example/x?code=123456&page=2&access_token=abc')).toBe(
      'https://a.example/x?code=***&page=2&access_token=***',
    );
  });
});

// Lengths count UTF-16 units, and a character that the cut would split is dropped whole. The face
// takes two units, so a cut at 3 in "ab😀" falls inside it and leaves "ab". Each flag takes four: 6
// falls inside the second one, while 4 falls cleanly between them.
it.each([
  ['between letters', 'Hello you', 5, 'Hello...'],
  ['a face', 'ab😀', 3, 'ab...'],
  ['a hand with a skin tone', 'a👍🏽b', 3, 'a...'],
  ['a family', 'a👩‍👩‍👧b', 6, 'a...'],
  ['a heart with its colour', 'a❤️b', 2, 'a...'],
  ['the second of two flags', '🇻🇳🇫🇷', 6, '🇻🇳...'],
  ['after a flag', '🇻🇳🇫🇷', 4, '🇻🇳...'],
  ['an accent', 'Vie\u0302\u0323t', 4, 'Vi...'],
])('cuts a text before %s', (_, text, length, expected) => {
  expect(cutText(text, length)).toBe(expected);
});

// An empty text still counts as a run, but an array doesn't, even with a "text" property of its
// own.
it.each([
  [{ text: '', bold: true }, true],
  [{ text: 1 }, false],
  [{ children: [] }, false],
  [Object.assign([], { text: 'x' }), false],
  ['text', false],
  [null, false],
])('knows whether %j is a run of text', (value, expected) => expect(isText(value)).toBe(expected));
