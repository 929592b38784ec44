/** Milliseconds that a finger rests on a row before it comes along: until then it scrolls. */
const hold = 100;
/** Pixels: how far a finger may tremble meanwhile, and from where a mouse drags. */
const tremor = 8;
const pull = 4;
/** Near an edge of the list it scrolls by itself, so many pixels a frame at most. */
const edge = 72;
const pace = 14;

interface Drag {
  /** The element that scrolls. */
  box: HTMLElement;
  rows: HTMLElement[];
  from: number;
  start: PointerEvent;
  onDrop: (to: number) => void;
}

/** Lets a row follow the pointer that has just gone down on it, and the others make room. */
export function dragRow({ box, rows, from, start, onDrop }: Drag) {
  const row = rows[from]!;
  const isTouch = start.pointerType !== 'mouse';
  const tops = rows.map((one) => one.offsetTop);
  const height = row.offsetHeight;
  const listeners = new AbortController();
  const { signal } = listeners;
  let [isDragged, pointerY, to, scrolled] = [false, start.clientY, from, box.scrollTop];

  const place = () => {
    const distance = pointerY - start.clientY + box.scrollTop - scrolled;
    const top = tops[from]! + distance;
    // It takes the place of the row whose middle it has passed.
    const above = rows.filter(
      (one, at) => at !== from && tops[at]! + one.offsetHeight / 2 < top + (at > from ? height : 0),
    );
    to = above.length;
    row.style.transform = `translateY(${distance}px)`;
    for (const [at, other] of rows.entries()) {
      if (at === from) continue;
      const shift = at > from && at <= to ? -height : at < from && at >= to ? height : 0;
      other.style.transform = shift ? `translateY(${shift}px)` : '';
    }
  };
  const follow = () => {
    if (!isDragged) return;
    const { top, bottom } = box.getBoundingClientRect();
    const beyond = Math.min(pointerY - top - edge, 0) + Math.max(pointerY - bottom + edge, 0);
    box.scrollTop += Math.round((pace * Math.max(-edge, Math.min(beyond, edge))) / edge);
    place();
    requestAnimationFrame(follow);
  };
  const begin = () => {
    isDragged = true;
    scrolled = box.scrollTop;
    for (const other of rows) other.style.transition = 'transform 150ms';
    Object.assign(row.style, {
      transition: 'box-shadow 150ms',
      zIndex: '1',
      boxShadow: '0 4px 16px rgba(12, 13, 14, 0.2)',
    });
    navigator.vibrate?.(10);
    follow();
  };
  const end = (isDropped: boolean) => {
    clearTimeout(timer);
    listeners.abort();
    if (!isDragged) return;
    isDragged = false;
    // The new order is drawn first, so nothing jumps when the rows stand without a shift.
    if (isDropped && to !== from) onDrop(to);
    for (const one of rows) {
      Object.assign(one.style, { transition: '', transform: '', zIndex: '', boxShadow: '' });
    }
  };
  const timer = isTouch ? setTimeout(begin, hold) : undefined;

  const move = ({ pointerId, clientX, clientY }: PointerEvent) => {
    if (pointerId !== start.pointerId) return;
    pointerY = clientY;
    if (isDragged) return;
    const way = Math.hypot(clientX - start.clientX, clientY - start.clientY);
    if (isTouch && way > tremor) end(false);
    if (!isTouch && way > pull) begin();
  };
  addEventListener('pointermove', move, { signal });
  addEventListener('pointerup', () => end(true), { signal });
  addEventListener('pointercancel', () => end(false), { signal });
  const isHeld = () => isDragged;
  return isHeld;
}
