import { type PointerEvent, useRef } from 'react';

import { buttonSize, useButtonPlace } from './useButtonPlace';

/** Pixels that a pointer moves before it drags. */
const slack = 5;

/** Can be dragged out of the way: it keeps its height and goes back to the middle. */
export function LogButton({ onPress }: { onPress: () => void }) {
  const { left, top, highest, lowest } = useButtonPlace();
  const y = useRef(0);
  const from = useRef<{ x: number; y: number; yBefore: number; isDragged?: boolean }>(undefined);

  const begin = ({ currentTarget, pointerId, clientX, clientY }: PointerEvent<HTMLElement>) => {
    currentTarget.setPointerCapture(pointerId);
    from.current = { x: clientX, y: clientY, yBefore: y.current };
  };
  const move = ({ currentTarget, clientX, clientY, buttons }: PointerEvent<HTMLElement>) => {
    const start = from.current;
    if (!start || !buttons) return;
    const [right, down] = [clientX - start.x, clientY - start.y];
    start.isDragged ??= Math.abs(right) > slack ? true : Math.abs(down) > slack ? false : undefined;
    if (!start.isDragged) return;
    y.current = Math.min(Math.max(start.yBefore + down, highest), lowest);
    currentTarget.style.transition = 'none';
    currentTarget.style.transform = `translate(${right}px, ${y.current}px)`;
  };
  const end = ({ currentTarget }: PointerEvent<HTMLElement>) => {
    currentTarget.style.transition = 'transform 300ms';
    currentTarget.style.transform = `translateY(${y.current}px)`;
  };
  const press = () => {
    if (from.current?.isDragged === undefined) onPress();
    from.current = undefined; // the next press may come from the keyboard
  };

  return (
    <button
      type="button"
      aria-label="Debug log"
      onPointerDown={begin}
      onPointerMove={move}
      onPointerUp={end}
      onPointerCancel={end}
      onClick={press}
      style={{ ...look, left, top }}
    >
      🐞
    </button>
  );
}

const look = {
  position: 'absolute',
  width: buttonSize,
  height: buttonSize,
  padding: 0,
  border: 'none',
  borderRadius: '50%',
  backgroundColor: '#FFFFFF',
  boxShadow: '0 2px 8px rgba(0, 0, 0, 0.25)',
  fontSize: 20,
  cursor: 'pointer',
  pointerEvents: 'auto',
  touchAction: 'none',
} as const;
