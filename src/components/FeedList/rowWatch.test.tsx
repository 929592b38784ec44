import { expect, test, vi } from 'vitest';

import { createRowWatch } from './rowWatch';

const rowHeight = 500;

/** A list of empty rows, of which the browser would know where they stand. */
function setUp(count: number) {
  const list = document.createElement('div');
  const rows = list.appendChild(document.createElement('div'));
  Object.defineProperty(list, 'clientHeight', { value: 800 });
  list.getBoundingClientRect = () => new DOMRect(0, 0, 400, 800);
  const addRow = () => {
    const row = rows.appendChild(document.createElement('div'));
    const place = rows.childElementCount - 1;
    row.getBoundingClientRect = () => new DOMRect(0, place * rowHeight - list.scrollTop, 400, rowHeight);
    return row;
  };
  const scrollTo = (y: number) => {
    list.scrollTop = y;
    list.dispatchEvent(new Event('scroll'));
  };
  return { list, rows, addRow, scrollTo, first: Array.from({ length: count }, addRow) };
}

test('rows hear when they come near the visible part and when they leave it', () => {
  const { list, rows, scrollTo, first } = setUp(20);
  const watch = createRowWatch();
  const near = new Set<number>();
  first.forEach((row, place) =>
    watch.add(row, (isNear) => {
      if (isNear) near.add(place);
      else near.delete(place);
    }),
  );
  const stop = watch.start(list, rows);
  scrollTo(1000);
  expect([...near]).toEqual([0, 1, 2, 3, 4, 5, 6]);
  scrollTo(5000);
  expect([...near]).toEqual([6, 7, 8, 9, 10, 11, 12, 13, 14]);
  stop();
});

test('a row that a scroll finds before it listens is told all the same', async () => {
  const { list, rows, addRow, scrollTo } = setUp(3);
  const watch = createRowWatch();
  const stop = watch.start(list, rows);
  const row = addRow();
  scrollTo(400);
  const listen = vi.fn<(isNear: boolean, height: number) => void>();
  watch.add(row, listen);
  await vi.waitFor(() => expect(listen).toHaveBeenCalledWith(true, expect.anything()));
  stop();
});
