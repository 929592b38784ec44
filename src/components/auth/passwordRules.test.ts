import { expect, test } from 'vitest';

import { isGoodPassword, validateRules } from './passwordRules';

test.each([
  ['Welcom-1', []],
  ['Welcom 1', []],
  ['Welcom_1', ['isSpecialCharacter']],
  ['We-1', ['isLimitCharacter']],
  ['Welcome-1234567890123', ['isLimitCharacter']],
  [' Welcom-1', ['isHasNoWhiteSpaceAtStartOrEnd']],
  ['Welcom-1\u00a0', ['isHasNoWhiteSpaceAtStartOrEnd']],
  ['Élcome11', ['isUppercaseLetter']], // its accented letter is a special character
  ['', Object.keys(validateRules(''))],
])('"%s" breaks %j', (password, broken) => {
  const rules = Object.entries(validateRules(password));
  expect(rules.filter(([, isKept]) => !isKept).map(([rule]) => rule)).toEqual(broken);
  expect(isGoodPassword(password)).toBe(broken.length === 0);
});
