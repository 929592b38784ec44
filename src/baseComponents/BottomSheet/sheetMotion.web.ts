import { isStill } from '../animation/isStill';
import type { SheetPosition } from './sheetTypes';

export const moveTime = 300;
const curve = `${moveTime}ms cubic-bezier(0.32, 0.72, 0, 1)`;
/** Points in a millisecond: a flick goes on where the finger leaves it. */
const flick = 0.4;

interface MotionOptions {
  snapPoint?: number;
  closesStraight: boolean;
  onMove: (openness: number) => void;
  onPosition: (position: SheetPosition) => void;
  onLeave: () => void;
  /** After all: it was opened anew on its way out. */
  onStay: () => void;
  onGone: () => void;
}

/** Moves the panel and its shade without React: the browser draws each step by itself. */
export function createSheetMotion(panel: HTMLElement, shade: HTMLElement, read: () => MotionOptions) {
  let position: SheetPosition = 'initial';
  let offset = 0;
  let isLeaving = false;
  let timer: ReturnType<typeof setTimeout>;
  const height = () => panel.offsetHeight || 1;
  const restOf = (place: SheetPosition) => {
    const { snapPoint } = read();
    return place === 'initial' && snapPoint ? Math.max(0, height() - snapPoint) : 0;
  };

  const draw = (next: number, isAnimated: boolean) => {
    offset = next;
    const openness = 1 - next / height();
    const shown = (height() - next) / (height() - restOf('initial'));
    const transition = isAnimated && !isStill() ? curve : '0ms';
    Object.assign(panel.style, { transition: `transform ${transition}`, transform: `translateY(${next}px)` });
    Object.assign(shade.style, { transition: `opacity ${transition}`, opacity: `${Math.min(1, shown)}` });
    read().onMove(openness);
  };
  const moveTo = (place: SheetPosition) => {
    clearTimeout(timer);
    if (isLeaving) read().onStay();
    isLeaving = false;
    draw(restOf(place), true);
    if (place !== position) read().onPosition(place);
    position = place;
  };
  const close = () => {
    if (isLeaving) return;
    isLeaving = true;
    read().onLeave();
    draw(height(), true);
    timer = setTimeout(() => read().onGone(), isStill() ? 0 : moveTime);
  };

  /** Where a drag that ends with this speed lets the sheet go. */
  const settle = (speed: number) => {
    const { snapPoint, closesStraight } = read();
    const target = offset + speed * 200;
    const rest = snapPoint ? restOf('initial') : 0;
    const isBelow = speed > flick || target > rest + (height() - rest) / 2;
    if (snapPoint && position === 'top' && speed > 0 && !closesStraight) return moveTo('initial');
    if (isBelow && speed >= 0) return close();
    moveTo(
      snapPoint && target < rest / 2 ? 'top' : position === 'top' && target < rest / 2 ? 'top' : 'initial',
    );
  };

  return {
    moveTo,
    close,
    settle,
    /** From below the edge, so that the first move brings it in. */
    hide: () => {
      draw(height(), false);
      panel.getBoundingClientRect();
    },
    /** With the finger, a little beyond the top. */
    drag: (start: number, distance: number) => draw(Math.max(start + distance, -8), false),
    place: () => ({ offset, canRise: restOf('initial') > 0 && position === 'initial' }),
    stop: () => clearTimeout(timer),
  };
}

export type SheetMotion = ReturnType<typeof createSheetMotion>;
