// What all measurements of the browser build begin and end with.
import { spawnSync } from 'node:child_process';
import { parseArgs } from 'node:util';

import { chromium } from 'playwright-core';

import { start } from '../../../backend/server.ts';
import { findBrowser } from '../../../e2e/browser.ts';
import { serveSite } from '../../../e2e/site.ts';

const { values, positionals } = parseArgs({
  allowPositionals: true,
  allowNegative: true,
  options: {
    build: { type: 'boolean', default: true },
    runs: { type: 'string', default: '3' },
    rows: { type: 'string', default: '500' },
  },
});
export const [wanted] = positionals;
/** How many rows of a list are scrolled by. */
export const rows = Number(values.rows);

export const median = (numbers: number[]) =>
  numbers.toSorted((one, other) => one - other)[numbers.length >> 1] ?? Number.NaN;

type Line<Key> = [name: string, key: Key, unit: string, target?: number];

/** Builds the app, unless `--no-build` says that it is there, and opens it with a backend of its own. */
export async function openBench() {
  if (values.build && spawnSync('npm', ['run', 'build:web'], { stdio: 'inherit' }).status !== 0)
    process.exit(1);

  const backend = await start();
  const site = await serveSite('dist', Number(new URL(backend.url).port));
  const browser = await chromium.launch({ executablePath: findBrowser() });
  const end = async () => {
    await browser.close();
    site.stop();
    await backend.stop();
  };
  /** Measures several times, prints what that came to, and ends. */
  async function report<Key extends string>(measure: () => Promise<Record<Key, number>>, lines: Line<Key>[]) {
    const results: Record<Key, number>[] = [];
    while (results.length < Number(values.runs)) results.push(await measure());
    console.log(`${results.length} runs, medians:`);
    for (const [name, key, unit, target] of lines) {
      const all = results.map((result) => result[key]);
      const [middle, most] = [median(all), Math.max(...all)].map((value) => Math.round(value * 10) / 10);
      const aim = target === undefined ? '' : `, target ${target}`;
      console.log(`  ${name}: ${middle} ${unit} (most ${most}${aim})`);
    }
    await end();
  }
  return { backend, site, browser, end, report };
}
