import { useEffect, useRef, useState } from 'react';
import { flushSync } from 'react-dom';

import { dragRow } from './dragRow.web';
import { moved, type ReorderListProps } from './reorderListProps';

const steps: Partial<Record<string, number>> = { ArrowUp: -1, ArrowDown: 1 };

/** Browsers: rows follow a mouse at once and a finger that rests on them, and the arrow keys move the one in focus. */
export function ReorderList(props: ReorderListProps) {
  const { data, renderItem, labelOf, onReorder, disabled = false, header, footer, testID } = props;
  const box = useRef<HTMLDivElement>(null);
  const list = useRef<HTMLDivElement>(null);
  const isHeld = useRef((): boolean => false);
  /** The result of the last move, for screen readers. */
  const [said, setSaid] = useState('');

  useEffect(() => {
    const element = list.current;
    // Only a listener that was there before the finger came can keep the page from scrolling.
    const stay = (event: TouchEvent) => {
      if (isHeld.current()) event.preventDefault();
    };
    element?.addEventListener('touchmove', stay, { passive: false });
    return () => element?.removeEventListener('touchmove', stay);
  }, []);

  const nameOf = (id: string, place: number) => `${labelOf(id)}, ${place + 1} / ${data.length}`;
  const move = (from: number, to: number) => {
    const id = data[from];
    if (disabled || id === undefined || data[to] === undefined) return;
    onReorder(moved(data, from, to));
    setSaid(nameOf(id, to));
  };
  return (
    <div ref={box} data-testid={testID} style={{ flex: 1, minHeight: 0, overflowY: 'auto' }}>
      {header}
      <div ref={list} role="list" style={{ position: 'relative' }}>
        {data.map((id, from) => (
          <div
            key={id}
            role="listitem"
            tabIndex={0}
            aria-label={nameOf(id, from)}
            aria-keyshortcuts="ArrowUp ArrowDown"
            onPointerDown={({ nativeEvent, button }) => {
              if (disabled || button !== 0 || !box.current || !list.current) return;
              const rows = [...list.current.children] as HTMLElement[];
              const drop = (to: number) => flushSync(() => move(from, to));
              isHeld.current = dragRow({
                box: box.current,
                rows,
                from,
                start: nativeEvent,
                onDrop: drop,
              });
            }}
            onKeyDown={(event) => {
              const step = steps[event.key];
              if (!step) return;
              event.preventDefault();
              move(from, from + step);
            }}
            onContextMenu={(event) => event.preventDefault()}
            onDragStart={(event) => event.preventDefault()}
            style={{ position: 'relative', cursor: 'grab', userSelect: 'none', WebkitTouchCallout: 'none' }}
          >
            {renderItem(id)}
          </div>
        ))}
      </div>
      <div
        role="status"
        style={{ position: 'absolute', width: 1, height: 1, overflow: 'hidden', clipPath: 'inset(50%)' }}
      >
        {said}
      </div>
      {footer}
    </div>
  );
}
