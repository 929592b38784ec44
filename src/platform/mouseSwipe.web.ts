import type { MouseEvent } from 'react';

/** Pixels: a hand that presses isn't quite still. */
const still = 5;

/** How far a row of pages still has to go after a drag over so many pixels. */
function toNextPage({ scrollLeft, clientWidth }: HTMLElement, way: number) {
  const page = scrollLeft / clientWidth;
  return (way > 0 ? Math.ceil(page) : Math.floor(page)) * clientWidth - scrollLeft;
}

/** Lets the mouse drag a row of pictures as a finger does. */
function swipe({ currentTarget: row, button, clientX }: MouseEvent<HTMLElement>) {
  if (button !== 0) return;
  const from = row.scrollLeft;
  const hasPages = getComputedStyle(row).scrollSnapType !== 'none';
  const dragging = new AbortController();
  const { signal } = dragging;
  let way = 0;
  const move = (event: globalThis.MouseEvent) => {
    const now = clientX - event.clientX;
    if (!way && Math.abs(now) < still) return;
    way = now;
    row.style.scrollSnapType = 'none';
    row.scrollLeft = from + way;
  };
  const end = () => {
    dragging.abort();
    if (!way) return;
    const rest = () => {
      row.style.scrollSnapType = '';
    };
    const left = hasPages ? toNextPage(row, way) : 0;
    if (left) {
      row.scrollBy({ left, behavior: 'smooth' });
      row.addEventListener('scrollend', rest, { once: true });
    } else rest();
    // The click that follows presses nothing.
    const click = new AbortController();
    document.addEventListener('click', (event) => event.stopPropagation(), {
      capture: true,
      signal: click.signal,
    });
    setTimeout(() => click.abort());
  };
  document.addEventListener('mousemove', move, { signal });
  document.addEventListener('mouseup', end, { signal });
}

export const mouseSwipe = { onMouseDown: swipe };
