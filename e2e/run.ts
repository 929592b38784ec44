// npm run journeys -- [part of a name] [--no-build]: walks through the app in a real browser.
import { spawnSync } from 'node:child_process';
import { readdirSync } from 'node:fs';
import { parseArgs } from 'node:util';

import { chromium, type Page } from 'playwright-core';

import { walkAll } from '../scripts/walkAll.ts';
import { findBrowser } from './browser.ts';
import { allJourneys, go } from './journey.ts';

const site = 'dist';
const atOnce = 4;

/** Fields can be filled in while the launch screen still covers them, but no member does. */
function waitForLaunch(page: Page) {
  for (const name of ['goto', 'reload', 'goBack'] as const) {
    const load = page[name].bind(page) as (...values: unknown[]) => Promise<unknown>;
    Object.assign(page, {
      [name]: async (...values: unknown[]) => {
        const answer = await load(...values);
        await page.locator('#splash').waitFor({ state: 'detached' });
        return answer;
      },
    });
  }
}

export async function runJourneys(filter = '') {
  for (const file of readdirSync('e2e').filter((name) => name.endsWith('.journey.ts'))) {
    await import(`./${file}`);
  }
  const wanted = allJourneys().filter(({ name }) => name.toLowerCase().includes(filter.toLowerCase()));
  if (wanted.length === 0) throw new Error(`No journey is called "${filter}".`);
  const browser = await chromium.launch({ executablePath: findBrowser() });
  browser.on('context', (context) => context.on('page', waitForLaunch));
  // The long ones first, so that none is left alone at the end.
  const longestFirst = wanted.toSorted(
    (one, other) => other.travel.toString().length - one.travel.toString().length,
  );
  const failed = await walkAll(longestFirst, atOnce, (journey) => go(browser, site, journey));
  await browser.close();
  return { passed: wanted.length - failed, failed };
}

if (import.meta.main) {
  const { values, positionals } = parseArgs({
    allowPositionals: true,
    allowNegative: true,
    options: { build: { type: 'boolean', default: true } },
  });
  if (values.build) {
    const { status } = spawnSync('npm', ['run', 'build:web'], {
      stdio: 'inherit',
      shell: process.platform === 'win32',
    });
    if (status !== 0) process.exit(1);
  }
  const { failed } = await runJourneys(positionals.join(' '));
  process.exit(failed ? 1 : 0);
}
