export interface Place {
  x: number;
  y: number;
}

/** Where a floating thing may lie, in points from the upper left of what holds it. */
export interface Band {
  minX: number;
  maxX: number;
  minY: number;
  maxY: number;
}

/** Where it goes when it is let go: to the nearer side, at its own height. */
export function comeToRest({ x, y }: Place, { minX, maxX, minY, maxY }: Band): Place {
  'worklet';
  return { x: x > (minX + maxX) / 2 ? maxX : minX, y: Math.min(Math.max(y, minY), maxY) };
}
