import { afterPaint } from '../../utils/afterPaint';

/** Pixels: how far ahead rows are drawn. */
const rowsAhead = 1500;
/** Pixels after which it is looked again: a few rows at a time hold up no frame. */
const step = 100;

/** Told whether the row is near the visible part, and else how high it was there. */
type Listener = (isNear: boolean, height: number) => void;

/** The rows around the visible part. The first one is found by halves. */
function findNear(list: Element, rows: HTMLCollection) {
  const { top, bottom } = list.getBoundingClientRect();
  let [first, end] = [0, rows.length];
  while (first < end) {
    const middle = (first + end) >> 1;
    if (rows[middle]!.getBoundingClientRect().bottom < top - rowsAhead) first = middle + 1;
    else end = middle;
  }
  const near = new Set<Element>();
  for (let row = rows[first]; row; row = row.nextElementSibling ?? undefined) {
    if (row.getBoundingClientRect().top > bottom + rowsAhead) break;
    near.add(row);
  }
  return near;
}

/**
 * Tells rows when they come near the list's visible part, and when they leave. An IntersectionObserver would measure
 * every row in every frame, which a long list feels.
 */
export function createRowWatch() {
  const listeners = new Map<Element, Listener>();
  let near = new Set<Element>();
  let lookedAt = 0;
  let lookSoon = () => {};

  return {
    /** A row that is drawn already counts as near, until it turns out to be far away. An empty one has yet to hear of it. */
    add(row: Element, listener: Listener) {
      listeners.set(row, listener);
      if (row.hasChildNodes()) near.add(row);
      else near.delete(row); // a scroll may have found it first
      lookSoon();
      return () => {
        listeners.delete(row);
        near.delete(row);
      };
    },
    /** Looks whenever the list has been scrolled or its parts have another size. */
    start(list: Element, rows: Element) {
      const look = () => {
        // Under another screen the list has no size and every row seems far away.
        if (!list.clientHeight) return;
        lookedAt = list.scrollTop;
        const before = near;
        near = findNear(list, rows.children);
        for (const row of near) if (!before.has(row)) listeners.get(row)?.(true, 0);
        for (const row of before) {
          if (!near.has(row)) listeners.get(row)?.(false, row.getBoundingClientRect().height);
        }
      };
      let isWaiting = false;
      lookSoon = () => {
        if (isWaiting) return;
        isWaiting = true;
        afterPaint(() => {
          isWaiting = false;
          look();
        });
      };
      const scroll = () => {
        if (Math.abs(list.scrollTop - lookedAt) > step) look();
      };
      const observer = new ResizeObserver(lookSoon);
      observer.observe(list);
      observer.observe(rows);
      list.addEventListener('scroll', scroll, { passive: true });
      return () => {
        lookSoon = () => {};
        observer.disconnect();
        list.removeEventListener('scroll', scroll);
      };
    },
  };
}

export type RowWatch = ReturnType<typeof createRowWatch>;
