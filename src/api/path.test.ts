/*
 * Pins down which characters an id keeps in a path, which are encoded, and which ids are refused.
 */
import { expect, it } from 'vitest';

import { segment } from './path';

it.each([
  ['ann.lee', 'ann.lee'],
  ['a+b@c.example', 'a+b@c.example'],
  ['daily.check_in', 'daily.check_in'],
  [12, '12'],
  ['../groups', '..%2Fgroups'],
  ['a?b=c#d', 'a%3Fb=c%23d'],
  ['%2e%2e', '%252e%252e'],
  ['a\\b', 'a%5Cb'],
])('makes one segment of %j', (id, expected) => {
  expect(segment(id)).toBe(expected);
  // The three parts are '', 'users' and the id; a bare `%2e%2e` would be resolved like `..` and
  // leave two.
  expect(new URL(`http://service/users/${segment(id)}`).pathname.split('/')).toHaveLength(3);
});

it.each(['', '.', '..', undefined as unknown as string])('refuses %j', (id) => {
  expect(() => segment(id)).toThrow('no part of an address');
});
