// npm test: types, lint, tests and the browser journeys. With --builds also everything that a release is built from;
// with --changed (npm run check) only what the changes since the last common commit may have broken.
import { spawn, spawnSync } from 'node:child_process';
import { existsSync, readFileSync, rmSync } from 'node:fs';

import { runJourneys } from '../e2e/run.ts';
import { exportPhones } from '../phones/build.ts';

interface Count {
  passed: number;
  failed: number;
}

/** Where everybody else is; a clone of one's own has nothing but its main. */
const isShared = spawnSync('git', ['rev-parse', '--verify', '--quiet', 'origin/main']).status === 0;
const common = isShared ? 'origin/main' : 'main';
const builds = process.argv.includes('--builds');
const changed = process.argv.includes('--changed');
const total: Count = { passed: 0, failed: 0 };
const report = 'node_modules/.cache/tests.json';
const one: Count = { passed: 1, failed: 0 };
const none: Count = { passed: 0, failed: 1 };

function add(name: string, begun: number, { passed, failed }: Count) {
  total.passed += passed;
  total.failed += failed;
  const seconds = ((performance.now() - begun) / 1000).toFixed(1);
  console.log(`${failed ? '✗' : '✓'} ${name} (${seconds} s)`);
}

/** Runs one command; what it prints is shown only when it fails. */
async function run(name: string, command: string[], count = (ok: boolean): Count => (ok ? one : none)) {
  const begun = performance.now();
  const [file = '', ...options] = command;
  const child = spawn(process.execPath, [file, ...options], {
    stdio: ['ignore', 'pipe', 'pipe'],
    env: {
      ...process.env,
      EXPO_NO_TELEMETRY: '1',
      EXPO_NO_TYPESCRIPT_SETUP: '1',
      CI: '1',
    },
  });
  const output: Buffer[] = [];
  child.stdout.on('data', (data: Buffer) => output.push(data));
  child.stderr.on('data', (data: Buffer) => output.push(data));
  const code = await new Promise<number | null>((resolve) => child.on('close', resolve));
  if (code !== 0) {
    const said = Buffer.concat(output).toString();
    // What tests let fail on purpose fills thousands of lines before those that did.
    console.log(said.slice(Math.max(said.search(/\n.*⎯ ?.*Failed (Suites|Tests)/), 0)));
  }
  add(name, begun, count(code === 0));
  return code === 0;
}

/** The tests' own numbers; a runner that broke off counts as one failure more. */
function countTests(ok: boolean): Count {
  if (!existsSync(report)) return none;
  const { numPassedTests, numFailedTests } = JSON.parse(readFileSync(report, 'utf8'));
  return { passed: numPassedTests, failed: numFailedTests || (ok ? 0 : 1) };
}

async function checks() {
  await Promise.all([
    run('types', ['node_modules/typescript/bin/tsc', '--noEmit']),
    run('lint', ['node_modules/oxlint/bin/oxlint', '--type-aware', '--deny-warnings']),
    run('format', ['node_modules/oxfmt/bin/oxfmt', '--check']),
  ]);
  rmSync(report, { force: true });
  const options = [
    'run',
    ...(changed ? ['--changed', common, '--passWithNoTests'] : []),
    '--reporter=default',
    '--reporter=json',
    `--outputFile.json=${report}`,
  ];
  await run('tests', ['node_modules/vitest/vitest.mjs', ...options], countTests);
}

async function journeys() {
  if (!(await run('browser build', ['scripts/buildWeb.ts']))) return;
  const begun = performance.now();
  try {
    add('journeys', begun, await runJourneys());
  } catch (error) {
    console.log(error instanceof Error ? error.message : error);
    add('journeys', begun, none);
  }
}

async function phones() {
  if (await run('phone builds', exportPhones.split(' '))) {
    const go = (system: string) =>
      run(`journeys on ${system}`, ['phones/run.ts', '--no-build', '--on', system]);
    await Promise.all(['android', 'ios'].map(go));
  }
  await run('native projects', ['scripts/nativeProjects.ts']);
}

// The phones' builds take as long as all the rest, and mostly one core.
await Promise.all([changed ? checks() : checks().then(journeys), builds && phones()]);
console.log(`${total.passed} passed, ${total.failed} failed`);
process.exit(total.failed ? 1 : 0);
