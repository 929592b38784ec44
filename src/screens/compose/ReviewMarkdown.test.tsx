import { expect, it } from 'vitest';

import type { Translate } from '../../locales/i18n';
import { getAudiences } from './ReviewMarkdown';

const t: Translate = () => 'others';
const long = 'abcdefghijklmnopqrstuvwxyz1234';

it.each([
  [[], ''],
  [['Design'], 'Design'],
  [['Design', 'Bread', 'Birds'], 'Design, ... +2 others'],
  [[long], 'abcdefghijklmnopqrstuvwxyz...'],
  [[long, 'Bread'], 'abcdefghijklmnopqrstuvwxyz... +1 others'],
])('sums up the places %j', (names, text) =>
  expect(
    getAudiences(
      names.map((name) => ({ name })),
      t,
    ),
  ).toBe(text),
);
