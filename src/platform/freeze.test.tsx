import { performance } from 'node:perf_hooks';

import { useSyncExternalStore } from 'react';
import { createRoot } from 'react-dom/client';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';

import { createListeners } from '../utils/listeners';
import { timeOut } from '../utils/timeOut';
import { Freeze } from './freeze';

beforeAll(() => void vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', false));
afterAll(() => void vi.unstubAllGlobals());

const news = createListeners();
let value = 0;
const Reader = () => <p>{useSyncExternalStore(news.add, () => value)}</p>;
const change = async () => {
  value++;
  news.tell();
  await timeOut(210);
};

/** Pages of which the first one reads the news. All are frozen, one after the other. */
async function freezeAll(pages: number) {
  const box = document.createElement('div');
  const root = createRoot(box);
  const freeze = async (frozen: number) => {
    root.render(
      Array.from({ length: pages }, (_, page) => (
        <Freeze key={page} freeze={page < frozen}>
          {page === 0 ? <Reader /> : <p />}
        </Freeze>
      )),
    );
    const isSeen = () => [...box.children].map((page) => !page.getAttribute('style')?.includes('none'));
    const expected = Array.from({ length: pages }, (_, page) => page >= frozen);
    await vi.waitFor(() => expect(isSeen()).toEqual(expected));
  };
  for (let frozen = 0; frozen <= pages; frozen++) await freeze(frozen);
  await timeOut(150);
  return { box, thaw: () => freeze(0), end: () => root.unmount() };
}

test('a frozen page hears of changes when it is shown again', async () => {
  const { box, thaw, end } = await freezeAll(1);
  for (let time = 0; time < 6; time++) await change();
  expect(box.textContent).toBe('0');
  await thaw();
  await vi.waitFor(() => expect(box.textContent).toBe('6'));
  end();
});

// Whether React finds an end by itself depends on how often it was asked before.
test.each([1, 2])('after a change, React comes to rest (%i)', async () => {
  const { box, thaw, end } = await freezeAll(2);
  for (let time = 0; time < 6; time++) await change();
  // Without an end it is busy all the time. On a slow machine it may take a while until it rests.
  const isBusy = async () => {
    const before = performance.eventLoopUtilization();
    await timeOut(100);
    return performance.eventLoopUtilization(before).utilization > 0.5;
  };
  let tries = 20;
  while (await isBusy()) expect(tries--).toBeGreaterThan(0);
  await thaw();
  await vi.waitFor(() => expect(box.textContent).toBe(`${value}`));
  end();
});
