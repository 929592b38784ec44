// What all measurements of the browser build begin and end with.
import { spawnSync } from 'node:child_process';
import { parseArgs } from 'node:util';

import { chromium } from 'playwright-core';

import { start } from '../backend/server.ts';
import { findBrowser } from '../e2e/browser.ts';
import { serveSite } from '../e2e/site.ts';

/**
 * Builds the app, unless `--no-build` says that it is there, and opens it with a backend of its own. The options are
 * those that the command line may change, with their values when it does not.
 */
export async function openBench<Options extends Record<string, string>>(defaults: Options) {
  const given = Object.entries(defaults).map(([name, value]) => [
    name,
    { type: 'string' as const, default: value },
  ]);
  const { values } = parseArgs({
    allowNegative: true,
    options: {
      build: { type: 'boolean', default: true },
      ...(Object.fromEntries(given) as Record<string, { type: 'string'; default: string }>),
    },
  });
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
  return { ...(values as unknown as Options), backend, site, browser, end };
}

export const median = (values: number[]) =>
  values.toSorted((one, other) => one - other)[values.length >> 1] ?? Number.NaN;

type Row<Key> = [name: string, key: Key, unit: string, target?: number];

/** Prints what several runs came to. */
export function tellMedians<Key extends string>(results: Record<Key, number>[], rows: Row<Key>[]) {
  console.log(`${results.length} runs, medians:`);
  for (const [name, key, unit, target] of rows) {
    const values = results.map((result) => result[key]);
    const [middle, most] = [median(values), Math.max(...values)].map((value) => Math.round(value * 10) / 10);
    console.log(
      `  ${name}: ${middle} ${unit} (most ${most}${target === undefined ? '' : `, target ${target}`})`,
    );
  }
}
