import { type RefObject, useEffect, useEffectEvent, useRef } from 'react';

import { Spinner } from '../../baseComponents/v4.5/Spinner/Spinner';

/** Pixels that a finger has to pull. */
const needed = 70;

interface PullToRefreshProps {
  box: RefObject<HTMLDivElement | null>;
  refreshing: boolean;
  onRefresh: () => void;
  offset: number;
}

/** Browsers have no such control: a finger that pulls the list's top down asks for what is new. */
export function PullToRefresh({ box, refreshing, onRefresh, offset }: PullToRefreshProps) {
  const sign = useRef<HTMLDivElement>(null);
  const hide = useRef(() => {});
  useEffect(() => {
    if (!refreshing) hide.current();
  }, [refreshing]);
  const refresh = useEffectEvent(() => {
    if (!refreshing) onRefresh();
  });
  useEffect(() => {
    const list = box.current;
    if (!list) return;
    let startY: number | undefined;
    let pulled = 0;
    const show = (distance: number) => {
      pulled = distance;
      if (!sign.current) return;
      sign.current.style.display = distance > 0 ? 'block' : 'none';
      sign.current.style.opacity = `${Math.min(distance / needed, 1)}`;
      sign.current.style.transform = `translate(-50%, ${Math.min(distance, needed)}px)`;
    };
    hide.current = () => show(0);
    const start = ({ touches }: TouchEvent) => {
      startY = list.scrollTop <= 0 && touches.length === 1 ? touches[0]?.clientY : undefined;
    };
    const move = ({ touches }: TouchEvent) => {
      if (startY !== undefined) show(Math.max((touches[0]?.clientY ?? startY) - startY, 0) / 2);
    };
    const end = () => {
      startY = undefined;
      if (pulled >= needed) refresh();
      else show(0);
    };
    list.addEventListener('touchstart', start, { passive: true });
    list.addEventListener('touchmove', move, { passive: true });
    list.addEventListener('touchend', end);
    list.addEventListener('touchcancel', end);
    return () => {
      list.removeEventListener('touchstart', start);
      list.removeEventListener('touchmove', move);
      list.removeEventListener('touchend', end);
      list.removeEventListener('touchcancel', end);
    };
  }, [box]);
  return (
    <div
      ref={sign}
      aria-hidden
      style={{
        display: 'none', // it turns only where it can be seen
        position: 'absolute',
        top: offset - 40,
        left: '50%',
        opacity: 0,
        zIndex: 2,
        pointerEvents: 'none',
        transform: 'translate(-50%, 0)',
        padding: 6,
        borderRadius: 20,
        background: 'white',
        boxShadow: '0 1px 6px rgba(0, 0, 0, 0.2)',
      }}
    >
      <Spinner size={28} />
    </div>
  );
}
