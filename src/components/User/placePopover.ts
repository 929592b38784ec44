export interface Box {
  x: number;
  y: number;
  width: number;
  height: number;
}
export type Placement = 'top' | 'bottom' | 'left' | 'right';

interface Space {
  bubble: Pick<Box, 'width' | 'height'>;
  window: Pick<Box, 'width' | 'height'>;
  /** Between the anchor and the bubble. */
  gap: number;
  /** How near the bubble comes to the edges of the window. */
  inset: number;
}

const opposite = { top: 'bottom', bottom: 'top', left: 'right', right: 'left' } as const;

/** The side on which a bubble has room: the wanted one, or else the other; beside which there is none, above or below. */
function sideOf(anchor: Box, wanted: Placement, { bubble, window, gap, inset }: Space): Placement {
  const room = {
    top: anchor.y - gap - bubble.height - inset,
    bottom: window.height - anchor.y - anchor.height - gap - bubble.height - inset,
    left: anchor.x - gap - bubble.width - inset,
    right: window.width - anchor.x - anchor.width - gap - bubble.width - inset,
  };
  const isBeside = wanted === 'left' || wanted === 'right';
  const sides = [wanted, opposite[wanted], ...(isBeside ? (['top', 'bottom'] as const) : [])];
  return sides.find((side) => room[side] >= 0) ?? (isBeside ? 'bottom' : wanted);
}

/** Where a bubble stands at its anchor. */
export function placePopover(anchor: Box, wanted: Placement, space: Space) {
  const { bubble, window, gap, inset } = space;
  const side = sideOf(anchor, wanted, space);
  const within = (value: number, size: number, whole: number) =>
    Math.max(inset, Math.min(value, whole - size - inset));
  const left = within(anchor.x + (anchor.width - bubble.width) / 2, bubble.width, window.width);
  const top = within(anchor.y + (anchor.height - bubble.height) / 2, bubble.height, window.height);
  const places = {
    top: { left, top: anchor.y - gap - bubble.height },
    bottom: { left, top: anchor.y + anchor.height + gap },
    left: { left: anchor.x - gap - bubble.width, top },
    right: { left: anchor.x + anchor.width + gap, top },
  };
  return { side, ...places[side] };
}
