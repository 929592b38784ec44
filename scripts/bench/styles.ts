/*
 * Compares in a browser what class names cost against plain style objects. A small page is bundled
 * in memory and put into an empty tab, where both kinds are measured in turns. The exit code is 1
 * if classes take over 10 % longer.
 */
import { chromium } from 'playwright-core';
import { build, type Rollup } from 'vite';

import { findBrowser } from '../../e2e/browser.ts';

const allowed = 10; // per cent
const rounds = 150;
const kinds = ['plain', 'classes'] as const;

const { output } = (await build({
  configFile: false,
  logLevel: 'error',
  define: { __DEV__: 'false', 'process.env.NODE_ENV': '"production"' },
  resolve: {
    alias: { 'react-native': 'react-native-web' },
    extensions: ['.web.tsx', '.web.ts', '.tsx', '.ts', '.js'],
  },
  build: { write: false, rollupOptions: { input: 'scripts/bench/tools/stylesPage.tsx' } },
})) as Rollup.RollupOutput;

/**
 * The flag puts `gc` on the global object, which the measurement below calls.
 */
const browser = await chromium.launch({
  executablePath: findBrowser(),
  args: ['--js-flags=--expose-gc'],
});
const page = await browser.newPage();
await page.addScriptTag({ type: 'module', content: output[0].code });

/** The kinds take turns, so that whatever else the machine does slows all of them alike. */
const times = await page.evaluate(
  async ([names, count]) => {
    const { gc, measure } = globalThis as unknown as {
      gc: (options: object) => void;
      measure: (kind: string) => number;
    };
    const all = names.map((): number[] => []);
    for (let turn = 0; turn < count * names.length; turn++) {
      // The order turns around with each round: places 0, 1, then 1, 0, then 0, 1. So neither kind
      // always runs right after the other.
      const place = (turn + Math.floor(turn / names.length)) % names.length;
      gc({ type: 'minor' }); // or one of them would tidy up after another
      all[place]!.push(measure(names[place]!));
      // Lets the browser do other waiting work between two measurements instead of during one.
      await new Promise((resolve) => setTimeout(resolve));
    }
    return all;
  },
  [kinds, rounds] as const,
);
await browser.close();

// The first rounds warm the engine up.
const [plain, classes] = times.map(
  (list) => list.slice(10).toSorted((one, other) => one - other)[(rounds - 10) >> 1]!,
) as [number, number];
/**
 * With 20 ms and 21.5 ms this is 7.5; it is negative if classes are faster.
 */
const more = (classes / plain - 1) * 100;
console.log(
  `style objects ${plain.toFixed(1)} ms, classes ${classes.toFixed(1)} ms: ${more.toFixed(1)} % more`,
);
if (more > allowed) {
  console.error(`More than ${allowed} % is too much.`);
  process.exitCode = 1;
}
