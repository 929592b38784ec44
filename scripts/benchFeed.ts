// npm run bench:feed -- [--no-build] [--runs 3] [--posts 500]: what the newsfeed costs, on a processor slowed four times.
import { spawn, spawnSync } from 'node:child_process';
import { mkdtempSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { parseArgs } from 'node:util';

import { chromium } from 'playwright-core';

import { start } from '../backend/server.ts';
import { findBrowser } from '../e2e/browser.ts';
import { serveSite } from '../e2e/site.ts';
import { signIn } from '../e2e/signIn.ts';

const { build, runs, posts } = parseArgs({
  allowNegative: true,
  options: {
    build: { type: 'boolean', default: true },
    runs: { type: 'string', default: '3' },
    posts: { type: 'string', default: '500' },
  },
}).values;
if (build && spawnSync('npm', ['run', 'build:web'], { stdio: 'inherit' }).status !== 0) process.exit(1);

const backend = await start();
const site = await serveSite('dist', Number(new URL(backend.url).port));
const executablePath = findBrowser();
const browser = await chromium.launch({ executablePath });
const card = '[data-testid="newsfeed_list.post.item"]';

/** What the app keeps of a session, for browsers that start signed in. */
async function session() {
  const page = await browser.newPage();
  // A new device would open with signing up.
  await page.addInitScript(() => localStorage.setItem('STORE_ORVEisAlreadyLoggedIn', 'true'));
  await signIn(page, site.url);
  await page.locator(card).first().waitFor();
  const localStorage = await page.evaluate(() => Object.fromEntries(Object.entries(window.localStorage)));
  await page.close();
  const file = join(mkdtempSync(join(tmpdir(), 'feed-')), 'seed.json');
  writeFileSync(file, JSON.stringify({ localStorage }));
  return file;
}

/** Milliseconds from the press on a reaction until the card shows it. */
async function reaction(seed: string) {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 }, hasTouch: true });
  const { localStorage } = (await import(seed, { with: { type: 'json' } })).default;
  await context.addInitScript((entries: Record<string, string>) => {
    for (const [key, value] of Object.entries(entries)) window.localStorage.setItem(key, value);
  }, localStorage);
  const page = await context.newPage();
  await (await context.newCDPSession(page)).send('Emulation.setCPUThrottlingRate', { rate: 4 });
  await page.goto(site.url);
  const buttons = page.getByTestId('newsfeed_list.post.btn_react');
  await buttons.first().waitFor();
  await page.waitForTimeout(2000);
  const times: number[] = [];
  for (const place of [0, 1, 2]) {
    const button = buttons.nth(place);
    if (await button.getByRole('img').count()) continue;
    await button.scrollIntoViewIfNeeded();
    const measured = button.evaluate(
      (element) =>
        new Promise<number>((resolve) => {
          let pressed = 0;
          const before = element.innerHTML;
          element.addEventListener('pointerup', ({ timeStamp }) => (pressed = timeStamp), {
            capture: true,
            once: true,
          });
          const look = () => {
            if (!pressed || element.innerHTML === before) return requestAnimationFrame(look);
            const painted = new MessageChannel();
            painted.port1.onmessage = () => resolve(performance.now() - pressed);
            painted.port2.postMessage(0);
          };
          look();
        }),
    );
    await button.tap();
    times.push(await measured);
    await page.waitForTimeout(500);
  }
  await context.close();
  return times.toSorted((one, other) => one - other)[times.length >> 1];
}

const seed = await session();
console.log(`a press on a reaction until it shows: ${Math.round((await reaction(seed)) ?? 0)} ms`);
const options = {
  url: site.url,
  seed,
  cpu: '4',
  runs,
  posts,
  post: '[role=feed] [role=article]',
  scroller: '[role=feed]',
  tap: '[data-testid=content_header]',
  detail: '[data-testid=post_detail]',
  shot: join(tmpdir(), 'feed.png'),
};
const measure = spawn(
  process.execPath,
  ['scripts/measureFeed.mjs', ...Object.entries(options).flatMap(([name, value]) => [`--${name}`, value])],
  { env: { ...process.env, CHROMIUM: executablePath }, stdio: ['ignore', 'pipe', 'inherit'] },
);
let text = '';
for await (const part of measure.stdout) text += String(part);
const { summary } = JSON.parse(text) as { summary: Record<string, { median: number; max: number }> };
const rows: [name: string, key: string, unit: string, target: number][] = [
  ['first post visible, empty cache', 'cold.firstPostMs', 'ms', 1100],
  ['JavaScript until then', 'cold.jsKB', 'kB', 0],
  ['frames a second', 'scroll.fps', '', 58],
  ['frames over 50 ms', 'scroll.over50Pct', '%', 1],
  ['longest task', 'scroll.longestTaskMs', 'ms', 100],
  ['heap after the scroll', 'end.heapMB', 'MB', 40],
  ['DOM nodes after the scroll', 'end.domNodes', '', 2500],
  ['tap until the post shows, fresh', 'tapFresh.detailMs', 'ms', 200],
  ['tap until the post shows, after the scroll', 'tapLate.detailMs', 'ms', 200],
];
console.log(`${summary['scroll.posts']?.median} posts scrolled by, ${runs} runs, medians:`);
for (const [name, key, unit, target] of rows) {
  const { median, max } = summary[key] ?? { median: Number.NaN, max: Number.NaN };
  console.log(`  ${name}: ${median} ${unit} (most ${max}${target ? `, target ${target}` : ''})`);
}
await browser.close();
site.stop();
await backend.stop();
