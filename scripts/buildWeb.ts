// npm run build:web: the app for browsers, in dist.
import { spawnSync } from 'node:child_process';
import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

const { status } = spawnSync('npx', ['expo', 'export', '-p', 'web', '--output-dir', 'dist'], {
  stdio: 'inherit',
  shell: process.platform === 'win32',
});
if (status !== 0) process.exit(status ?? 1);

// Chromium compiles functions when they are first called, on the thread that also draws. Nearly all of these are
// called before their screen stands: with this mark they are compiled beside it, and the first post shows a third sooner.
const mark = '//# allFunctionsCalledOnLoad\n';
const folder = join('dist', '_expo', 'static', 'js', 'web');
for (const name of readdirSync(folder).filter((file) => file.endsWith('.js'))) {
  const file = join(folder, name);
  writeFileSync(file, mark + readFileSync(file, 'utf8'));
}
