/*
 * Measures a first visit with an empty cache: the time until sign-in shows and the size of what
 * was loaded for it. Each of the two processor speeds gets seven visits, each in a new context. It
 * prints its own lines instead of using `report`, so it has to call `end` itself.
 */
import { brotliCompressSync } from 'node:zlib';

import type { Response } from 'playwright-core';

import { openBench } from './tools/open.ts';

const runs = 7;
const { site, browser, end } = await openBench();

/** Milliseconds until sign-in can be used, and the compressed bytes of all that came before. */
async function open(slowdown: number) {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
  const page = await context.newPage();
  const session = await context.newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: slowdown });
  const responses: Response[] = [];
  // Listens before the navigation, or the page's own response would be missed.
  page.on('response', (response) => responses.push(response));
  await page.goto(site.url, { waitUntil: 'commit' });
  // Not `waitForFunction`: what that brings into the page would be measured too.
  const time = await page.evaluate(async () => {
    const isShown = () => document.querySelector('input') && !document.querySelector('#splash:not(.leaving)');
    while (!isShown()) await new Promise(requestAnimationFrame);
    // Inside the page, this clock starts with the navigation, so no start has to be subtracted.
    return performance.now();
  });
  const loaded = responses.filter((response) => response.url().startsWith(site.url)); // later ones don't count
  const files = await Promise.all(loaded.map((response) => response.body()));
  const bytes = files.reduce((sum, file) => sum + brotliCompressSync(file).length, 0);
  await context.close();
  return { time, bytes };
}

for (const slowdown of [1, 4]) {
  const results = [];
  for (let run = 0; run < runs; run++) results.push(await open(slowdown));
  // Sorted by time, index 7 >> 1 = 3 is the fourth of seven. The bytes printed are those of the
  // same visit.
  const median = results.toSorted((one, other) => one.time - other.time)[runs >> 1]!;
  console.log(
    `processor ${slowdown === 1 ? 'as it is' : `slowed ${slowdown} times`}: sign-in after ${Math.round(median.time)} ms, ` +
      `${Math.round(median.bytes / 1000)} kB loaded (brotli)`,
  );
}
await end();
