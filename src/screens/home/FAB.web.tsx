import { type PointerEvent, useRef } from 'react';

import { comeToRest } from './comeToRest';
import type { FABProps } from './FAB';

/** Pixels that a pointer moves before it drags. */
const slack = 5;
const translate = ({ x, y }: { x: number; y: number }) => `translate(${x}px, ${y}px)`;

/** Floats over a screen. A finger or the mouse moves it anywhere; let go, it settles at a side. */
export function FAB({ initPosition, children, ...band }: FABProps) {
  const place = useRef(initPosition);
  const from = useRef<{ x: number; y: number; place: typeof initPosition }>(undefined);
  const isDragged = useRef(false);

  const move = ({ currentTarget, pointerId, clientX, clientY }: PointerEvent<HTMLElement>) => {
    const start = from.current;
    if (!start) return;
    const [right, down] = [clientX - start.x, clientY - start.y];
    if (!isDragged.current && Math.hypot(right, down) < slack) return;
    if (!isDragged.current) currentTarget.setPointerCapture(pointerId);
    isDragged.current = true;
    place.current = { x: start.place.x + right, y: start.place.y + down };
    currentTarget.style.transition = 'none';
    currentTarget.style.transform = translate(place.current);
  };
  const end = ({ currentTarget }: PointerEvent<HTMLElement>) => {
    from.current = undefined;
    if (!isDragged.current) return;
    place.current = comeToRest(place.current, band);
    currentTarget.style.transition = 'transform 300ms';
    currentTarget.style.transform = translate(place.current);
  };
  return (
    <div
      onPointerDown={({ clientX, clientY }) => {
        isDragged.current = false;
        from.current = { x: clientX, y: clientY, place: place.current };
      }}
      onPointerMove={move}
      onPointerUp={end}
      onPointerCancel={end}
      onClickCapture={(event) => {
        if (isDragged.current) event.stopPropagation(); // the end of a drag is no press
      }}
      ref={(element) => {
        if (element && !element.style.transform) element.style.transform = translate(place.current);
      }}
      style={{ position: 'absolute', left: 0, top: 0, touchAction: 'none' }}
    >
      {children}
    </div>
  );
}
