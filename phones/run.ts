// npm run phones -- [part of a name] [--on android|ios] [--no-build]: journeys through the scripts that go to phones.
// DEBUG=1 prints what the app logs.
import { spawnSync } from 'node:child_process';
import { readdirSync } from 'node:fs';
import { parseArgs } from 'node:util';

import { walkAll } from '../scripts/walkAll.ts';
import { compile, exportPhones, readBuild } from './build.ts';
import { allJourneys, go } from './journey.ts';
import type { System } from './native.ts';

const atOnce = 3;

async function runOn(system: System, filter: string) {
  const wanted = allJourneys().filter(({ name }) => name.toLowerCase().includes(filter.toLowerCase()));
  if (wanted.length === 0) throw new Error(`No journey is called "${filter}".`);
  const build = readBuild(system);
  const [failed] = await Promise.all([
    walkAll(wanted, atOnce, (journey) => go(build, journey), `${system}: `),
    compile(system),
  ]);
  return failed;
}

const { values, positionals } = parseArgs({
  allowPositionals: true,
  allowNegative: true,
  options: { build: { type: 'boolean', default: true }, on: { type: 'string' } },
});
if (values.build) {
  const { status } = spawnSync(process.execPath, exportPhones.split(' '), { stdio: 'inherit' });
  if (status !== 0) process.exit(1);
}
const filter = positionals.join(' ');
if (!values.on) {
  // Phones that are off keep their memory: each system gets a process of its own.
  const ends = ['android', 'ios'].map((system) =>
    spawnSync(process.execPath, [import.meta.filename, '--no-build', '--on', system, filter], {
      stdio: 'inherit',
    }),
  );
  process.exit(ends.some(({ status }) => status !== 0) ? 1 : 0);
}
for (const file of readdirSync('phones').filter((name) => name.endsWith('.journey.ts'))) {
  await import(`./${file}`);
}
process.exit((await runOn(values.on as System, filter)) ? 1 : 0);
