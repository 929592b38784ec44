import { useEffect, type WheelEvent } from 'react';

/** Wheels turn in steps of this many pixels and more; touchpads send many small ones. */
const step = 100;
const scrollKeys = [' ', 'PageDown', 'PageUp', 'ArrowDown', 'ArrowUp', 'Home', 'End'];

const scrolls = (element: Element) =>
  element.scrollHeight > element.clientHeight && /auto|scroll/.test(getComputedStyle(element).overflowY);

/** Finds the list or page that scrolls in the middle of the window: the screen in front. */
function findScroller() {
  let element = document.elementFromPoint(innerWidth / 2, innerHeight / 2);
  while (element && !scrolls(element)) element = element.parentElement;
  return element as HTMLElement | null;
}

const beside = {
  onWheel: ({ target, currentTarget, deltaY }: WheelEvent) => {
    if (target !== currentTarget) return;
    findScroller()?.scrollBy({ top: deltaY, behavior: Math.abs(deltaY) < step ? 'instant' : 'smooth' });
  },
};

/** Keys scroll what has the focus. While nothing has it, the screen in front takes it. */
function takeKeys({ key }: KeyboardEvent) {
  if (document.activeElement !== document.body || !scrollKeys.includes(key)) return;
  const scroller = findScroller();
  if (!scroller) return;
  scroller.tabIndex = -1;
  scroller.style.outline = 'none';
  scroller.focus({ preventScroll: true });
}

/** The wheel and the keys scroll the screen in the column, wherever the mouse is and was. */
export function useBesideColumn() {
  useEffect(() => {
    document.addEventListener('keydown', takeKeys);
    return () => document.removeEventListener('keydown', takeKeys);
  }, []);
  return beside;
}
