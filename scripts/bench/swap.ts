/*
 * Measures how soon the swap page answers its keys. The chain is opened and Grace's device entry
 * is added to her session before the first run, so that her wallet is there. Each run types 10 as
 * two keys: both are timed for their digit, the second also for the other amount and the fee.
 */
import { deviceEntryOf } from '../../backend/chain/shards.ts';
import { openBench } from './tools/open.ts';
import { phoneContext, savedSession, tap } from './tools/phone.ts';

const { backend, site, browser, report } = await openBench();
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
  // Waits for a rate that begins with a digit other than 0, so that loading it isn't counted with
  // the keys.
  await page
    .locator(part('rate'))
    .getByText(/~[1-9]/)
    .waitFor();
  await page.waitForTimeout(1000);
  await page.locator(part('sell')).click();
  const digit = await tap(page, key('1'), part('sell.amount'), '1');
  // Started only after the first key, whose press it would otherwise take as its beginning. The
  // press of the 0 below starts both this and the measurement in `tap`.
  const shown = page.evaluate(
    async ([amount, fee]) => {
      const from = await probe.whenPressed();
      // Ten dollars buy more than a hundred tokens.
      const until = await Promise.all([probe.whenShown(amount!, '.'), probe.whenShown(fee!)]);
      return until.map((time) => time - from);
    },
    [part('buy.amount'), part('fee')],
  );
  const last = await tap(page, key('0'), part('sell.amount'), '10');
  const [other, fee] = await shown;
  await close();
  // The slower of the two keys counts: 30 ms and 42 ms give 42.
  return { key: Math.max(digit, last), other: other!, fee: fee! };
}

await report(measure, [
  ['a key until its digit shows', 'key', 'ms', 50],
  ['the last key until the other amount shows', 'other', 'ms', 1300],
  ['the last key until the fee shows', 'fee', 'ms', 2600],
]);
