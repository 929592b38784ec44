// npm run bench:swap -- [--no-build] [--runs 5]: how soon a swap answers its keys, on a processor slowed four times.
import { deviceEntryOf } from '../backend/chain/shards.ts';
import { openBench } from './bench.ts';
import { phoneContext, savedSession } from './measureFeed.ts';
import { tap } from './measureTap.ts';

const { runs, backend, site, browser, end } = await openBench({ runs: '5' });
await backend.chain.open();
const grace = [...backend.state.members.values()].find(({ username }) => username === 'grace.okafor')!;
const entries = {
  ...(await savedSession(browser, site.url, 'grace@example.com')),
  [`d-${grace.id}`]: await deviceEntryOf(grace.id), // she has made her wallet on this device
};

const part = (name: string) => `[data-testid="swap.${name}"]`;
const key = (digit: string) => part(`key.${digit}`);

async function measure() {
  const { open, close } = await phoneContext(browser, entries);
  const { page } = await open(site.url);
  await page.waitForTimeout(3000); // the app fetches what it will need soon
  await page.getByTestId('tab_menus').click();
  await page.getByTestId('menu.wallet').click();
  await page.getByTestId('portfolio.swap').click();
  await page
    .locator(part('rate'))
    .getByText(/~[1-9]/)
    .waitFor();
  await page.waitForTimeout(1000);
  await page.locator(part('sell')).click();
  const digit = await tap(page, key('1'), part('sell.amount'), '1');
  const shown = page.evaluate(
    async ([amount, fee]) => {
      const from = await new Promise<number>((resolve) => {
        addEventListener('pointerup', ({ timeStamp }) => resolve(timeStamp), { capture: true, once: true });
      });
      // Ten dollars buy more than a hundred tokens.
      const until = await Promise.all([probe.whenShown(amount!, '.'), probe.whenShown(fee!)]);
      return until.map((time) => time - from);
    },
    [part('buy.amount'), part('fee')],
  );
  const last = await tap(page, key('0'), part('sell.amount'), '10');
  const [other, fee] = await shown;
  await close();
  return { key: Math.max(digit, last), other: other!, fee: fee! };
}

const results: Awaited<ReturnType<typeof measure>>[] = [];
while (results.length < Number(runs)) results.push(await measure());
const tell = (name: string, values: number[], target: number) => {
  const sorted = values.toSorted((one, other) => one - other);
  const [middle, most] = [sorted[sorted.length >> 1]!, sorted.at(-1)!].map(Math.round);
  console.log(`${name}: ${middle} ms (most ${most}, target ${target})`);
};
const of = (name: keyof (typeof results)[number]) => results.map((result) => result[name]);
tell('a key until its digit shows', of('key'), 50);
tell('the last key until the other amount shows', of('other'), 1300);
tell('the last key until the fee shows', of('fee'), 2600);
await end();
