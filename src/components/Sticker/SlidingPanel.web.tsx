import { type ComponentRef, type PointerEvent, useEffect, useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';

import { isStill } from '../../baseComponents/animation/isStill';
import { panelStyles } from './panelStyles';
import type { SlidingPanelProps } from './slideUp';

/** The browser itself moves the panel; nothing is drawn anew while it does. */
export function SlidingPanel({ ref, fullHeight, onRelease, children }: SlidingPanelProps) {
  const panel = useRef<ComponentRef<typeof View>>(null);
  const shown = useRef(0);
  const drag = useRef<{ y: number; from: number }>(null);
  const show = (height: number, atOnce = false) => {
    shown.current = height;
    const { style } = panel.current as unknown as HTMLElement;
    style.transition = atOnce || isStill() ? 'none' : 'transform 250ms cubic-bezier(0.32, 0.72, 0, 1)';
    style.transform = `translateY(${fullHeight - height}px)`;
  };
  useImperativeHandle(ref, () => ({
    moveTo: (height, atOnce) => {
      (panel.current as unknown as HTMLElement).getBoundingClientRect(); // it starts from where it is
      show(height, atOnce);
    },
  }));
  // The window has another height.
  useEffect(() => show(shown.current, true), [fullHeight]);

  const begin = (event: PointerEvent<HTMLDivElement>) => {
    event.currentTarget.setPointerCapture(event.pointerId);
    drag.current = { y: event.clientY, from: shown.current };
  };
  const move = ({ clientY }: PointerEvent) => {
    if (drag.current) show(drag.current.from + drag.current.y - clientY, true);
  };
  const end = () => {
    if (drag.current) onRelease(shown.current);
    drag.current = null;
  };
  return (
    <View
      ref={panel}
      style={[panelStyles.panel, { height: fullHeight, transform: `translateY(${fullHeight}px)` }]}
    >
      <div
        onPointerDown={begin}
        // Else the search takes the focus, and with it the panel.
        onMouseDown={(event) => event.preventDefault()}
        onPointerMove={move}
        onPointerUp={end}
        onPointerCancel={end}
        style={{ touchAction: 'none', cursor: 'grab' }}
      >
        <View style={panelStyles.grab}>
          <View style={panelStyles.handle} />
        </View>
      </div>
      {children}
    </View>
  );
}
