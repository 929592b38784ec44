// A member's fingers: they meet what lies on top, and only what is on the screen.
import type { Gestures } from './gestures.ts';
import { type Screen, type View, window } from './screen.ts';

interface Met {
  taker: View;
  x: number;
  y: number;
}

const isList = ({ name }: View) => name.endsWith('ScrollView');
/** Milliseconds between two moves that the system notes. */
const tremble = 20;
const wait = (milliseconds: number) =>
  new Promise((resolve) => setTimeout(resolve, Math.max(milliseconds, 0)));
/** Parts of a view, the middle first. */
const parts = [0.5, 0.25, 0.75, 0.05, 0.95];

export function createFingers({ boxOf, pathTo, takerAt, scroll, emit }: Screen, gestures: Gestures) {
  /** What of the view is on the screen, whatever lies above it. */
  function seenOf(view: View) {
    const seen = [view, ...pathTo(view).slice(0, -1).filter(isList)].map(boxOf);
    const edge = (key: 'x' | 'y', size: 'width' | 'height') => ({
      start: Math.max(0, ...seen.map((box) => box[key])),
      end: Math.min(window[size], ...seen.map((box) => box[key] + box[size])),
    });
    return { across: edge('x', 'width'), down: edge('y', 'height') };
  }

  return {
    /** Moves the lists that hold a view until it lies in their middle, as far as they go. */
    reveal(view: View) {
      for (const list of pathTo(view).slice(0, -1).filter(isList).reverse()) {
        const content = list.children.at(-1);
        if (!content || list.props.scrollEnabled === false || gestures.takesDragOf(list)) continue;
        const [own, room, whole] = [boxOf(view), boxOf(list), boxOf(content)];
        const middle = (key: 'x' | 'y', size: 'width' | 'height') => {
          const over = (room[size] - Math.min(own[size], room[size])) / 2;
          return Math.max(0, Math.min(own[key] - whole[key] - over, whole[size] - room[size]));
        };
        const to = { x: middle('x', 'width'), y: middle('y', 'height') };
        if (to.x !== room.x - whole.x || to.y !== room.y - whole.y) scroll(list, to);
      }
    },
    /** Where a finger can touch a view, or else what lies above it. */
    reach(view: View): Met | { above?: View } {
      const { across, down } = seenOf(view);
      if (across.end - across.start < 1 || down.end - down.start < 1) return {};
      // Texts and drawings are one view for the system, and know themselves which part was touched.
      const whole = pathTo(view).find(({ name }) => /^(RCTText|RNSVGSvgView.*)$/.test(name));
      let above: View | undefined;
      for (const [row, column] of parts.flatMap((one) => parts.map((other) => [one, other] as const))) {
        const x = across.start + (across.end - across.start) * column;
        const y = down.start + (down.end - down.start) * row;
        const taker = takerAt(x, y);
        if (taker && taker.tag === whole?.tag) return { taker: view, x, y };
        if (taker && pathTo(taker).some(({ tag }) => tag === view.tag)) return { taker, x, y };
        above ??= taker;
      }
      return { above };
    },
    async touch({ taker, x, y }: Met, during: number, down = 0) {
      const finger = { identifier: 0, target: taker.tag, pageX: x, pageY: y, timestamp: performance.now() };
      emit(taker, 'topTouchStart', { ...finger, touches: [finger], changedTouches: [finger] });
      gestures.tellOf('down', taker, x, y);
      const end = performance.now() + during;
      let isTaken = false;
      // No finger is quite still.
      while (!isTaken && performance.now() < end) {
        await wait(Math.min(tremble, end - performance.now()));
        isTaken = gestures.tellOf('move', taker, x, y);
      }
      emit(taker, isTaken ? 'topTouchCancel' : 'topTouchEnd', {
        ...finger,
        touches: [],
        changedTouches: [finger],
      });
      await wait(end - performance.now());
      for (let step = 1; step <= 10 && down; step++) {
        gestures.tellOf('move', taker, x, y + (down * step) / 10);
        await wait(tremble);
      }
      gestures.tellOf('up', taker, x, y + down);
    },
  };
}
