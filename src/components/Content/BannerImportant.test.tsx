import { expect, test } from 'vitest';

import type { Translate } from '../../locales/i18n';
import { getCommunitiesText } from './BannerImportant';

const t: Translate = () => 'others';
const long = { name: 'a'.repeat(26) };

test.each([
  [undefined, ''],
  [[{ name: 'A' }], 'A'],
  [[{ name: 'A' }, { name: 'B' }], 'A,... +1 others'],
  [[long], `${'a'.repeat(25)}...`],
  [[long, long, long], `${'a'.repeat(25)}... +2 others`],
])('%j', (communities, text) => {
  expect(getCommunitiesText(communities, t)).toBe(text);
});
