import type { WheelEvent } from 'react';

/** Wheels turn in steps of this many pixels and more; touchpads send many small ones. */
const step = 100;

const scrolls = (element: Element) =>
  element.scrollHeight > element.clientHeight && /auto|scroll/.test(getComputedStyle(element).overflowY);

/** The wheel scrolls the screen in the column, wherever the mouse is. */
function scrollColumn({ target, currentTarget, deltaY }: WheelEvent) {
  if (target !== currentTarget) return;
  let element = document.elementFromPoint(innerWidth / 2, innerHeight / 2);
  while (element && !scrolls(element)) element = element.parentElement;
  element?.scrollBy({ top: deltaY, behavior: Math.abs(deltaY) < step ? 'instant' : 'smooth' });
}

export const besideColumn = { onWheel: scrollColumn };
