import { expect, test } from 'vitest';

import { checkFullName } from './fullNameRules';

test('an error stays while it is true, and the first of the others follows', () => {
  const steps = ['Ann', 'Ann#', 'Ann#2', 'Ann2', 'Ann', 'A', '', 'Rêve d’Été-Nord', 'Ann ٣'];
  let shown: ReturnType<typeof checkFullName>;
  const errors = steps.map((name) => (shown = checkFullName(name, shown))?.split(':').at(-1));
  expect(errors).toEqual([
    undefined,
    'not_allow_special_character',
    'not_allow_special_character',
    'not_allow_number',
    undefined,
    'character_length',
    'character_length',
    undefined,
    'not_allow_special_character',
  ]);
});
