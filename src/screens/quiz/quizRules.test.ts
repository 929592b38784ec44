import { beforeAll, expect, test } from 'vitest';

import { changeTexts } from '../../locales/i18n';
import { answerCountRules, questionCountRules, type Rules, shownCountRules, titleRules } from './quizRules';

beforeAll(() => changeTexts('en'));

/** What a field shows: the first thing that is wrong. */
const wrong = (rules: Rules, value: string | null) =>
  Object.values(rules)
    .map((rule) => rule(value))
    .find((result) => result !== true);

test.each<[string, Rules, string | null, string | undefined]>([
  ['questions', questionCountRules, '10', undefined],
  ['questions', questionCountRules, '', 'Question is required'],
  ['questions', questionCountRules, '0', 'The questions must be greater than 0'],
  ['questions', questionCountRules, '51', 'Number of questions should not exceed 50'],
  ['answers', answerCountRules, '1', undefined],
  ['answers', answerCountRules, '2.5', 'Please enter an integer'],
  ['answers', answerCountRules, '7', 'Number of answers should not exceed 6'],
  ['shown', shownCountRules(3), null, undefined],
  ['shown', shownCountRules(3), '3', undefined],
  ['shown', shownCountRules(3), '0', 'The questions must be greater than 0'],
  ['shown', shownCountRules(3), '4', 'This number cannot exceed the number of questions above'],
  ['title', titleRules, '', 'Title is required'],
  ['title', titleRules, '   ', 'This field must not be empty'],
])('%s: %o %s', (_, rules, value, message) => expect(wrong(rules, value)).toBe(message));
