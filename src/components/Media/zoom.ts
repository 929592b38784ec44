// How a picture is zoomed. Phones run this on the display's thread.

export interface Point {
  x: number;
  y: number;
}

/** `x` and `y` say how far the picture was moved from the middle of its page. */
export interface Zoom extends Point {
  scale: number;
}

export interface Size {
  width: number;
  height: number;
}

export const unzoomed: Zoom = { scale: 1, x: 0, y: 0 };

/** The size in which a page shows a whole picture; the page's own while the picture's is unknown. */
export function drawnSize(page: Size, ratio?: number): Size {
  'worklet';
  if (!ratio) return page;
  const width = Math.min(page.width, page.height * ratio);
  return { width, height: width / ratio };
}

/** Two fingers were at `from` and are at `to`, `stretch` times as far apart. What lay between them stays there. */
export function pinched(before: Zoom, from: Point, to: Point, stretch: number): Zoom {
  'worklet';
  const scale = Math.max(before.scale + stretch - 1, 0.5);
  const grown = scale / before.scale;
  return { scale, x: to.x - (from.x - before.x) * grown, y: to.y - (from.y - before.y) * grown };
}

/** Where a picture comes to rest: no larger than allowed, and with no gap at an edge that it can reach. */
export function settled({ scale, x, y }: Zoom, page: Size, drawn: Size, maxScale: number): Zoom {
  'worklet';
  if (scale <= 1) return { scale: 1, x: 0, y: 0 };
  const allowed = Math.min(scale, maxScale);
  const back = allowed / scale;
  const across = Math.max(drawn.width * allowed - page.width, 0) / 2;
  const down = Math.max(drawn.height * allowed - page.height, 0) / 2;
  return {
    scale: allowed,
    x: Math.min(Math.max(x * back, -across), across),
    y: Math.min(Math.max(y * back, -down), down),
  };
}

/** A double tap zooms into the point that it meets, or out again. Points count from the middle of the page. */
export function doubleTapped(zoom: Zoom, at: Point, page: Size, drawn: Size, maxScale: number): Zoom {
  'worklet';
  if (zoom.scale > 1) return { scale: 1, x: 0, y: 0 };
  const into = { scale: maxScale, x: -at.x * (maxScale - 1), y: -at.y * (maxScale - 1) };
  return settled(into, page, drawn, maxScale);
}

/** Whether a finger that went so far sideways has swiped, and to the left. */
export const swipeOf = (travel: number) => (Math.abs(travel) > 10 ? travel < 0 : undefined);
