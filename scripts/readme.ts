// npm run readme: puts the build settings and the accounts into the README, so that it tells what the code does.
import { readFileSync, writeFileSync } from 'node:fs';

import { accounts } from '../backend/world/accounts.ts';
import { moreAccounts } from '../backend/world/morePlaces.ts';
import { writerAccounts } from '../backend/world/ownContents.ts';
import { ownerAccounts } from '../backend/world/profiles.ts';
import { settings } from '../src/config/settings.ts';

const fill = (text: string, name: string, rows: string[]) => {
  const [begin, end] = [`<!-- ${name} -->`, `<!-- end of ${name} -->`];
  const from = text.indexOf(begin);
  const to = text.indexOf(end);
  if (from < 0 || to < 0) throw new Error(`The README has no place for the ${name}.`);
  return `${text.slice(0, from + begin.length)}\n\n${rows.join('\n')}\n\n${text.slice(to)}`;
};

let readme = readFileSync('README.md', 'utf8');
readme = fill(readme, 'settings', [
  '| setting | holds | when it says nothing |',
  '| --- | --- | --- |',
  ...Object.entries(settings).map(
    ([name, { holds, development }]) =>
      `| \`${name}\` | ${holds} | ${development ? `\`${development}\`` : '–'} |`,
  ),
]);
readme = fill(readme, 'accounts', [
  '| e-mail | shows |',
  '| --- | --- |',
  ...[...accounts, ...moreAccounts, ...ownerAccounts, ...writerAccounts].map(
    ({ email, purpose }) => `| \`${email}\` | ${purpose} |`,
  ),
]);
writeFileSync('README.md', readme);
