import { type ComponentRef, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { View } from 'react-native';

import { duration } from '../v4.5/tokens';
import { isStill } from './isStill';
import type { MovingProps } from './movingTypes';

const time = duration.durationStandard;

/** Fades and slides its content in and out: the browser does it by itself, and nothing is drawn anew. */
export function Moving({
  ref,
  from: { x = 0, y = 0 } = {},
  isShownAtStart = false,
  style,
  children,
}: MovingProps) {
  const view = useRef<ComponentRef<typeof View>>(null);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const styleAt = (progress: number) => ({
    opacity: `${progress}`,
    transform: `translate(${x * (1 - progress)}px, ${y * (1 - progress)}px)`,
    visibility: progress === 0 ? 'hidden' : 'visible',
  });
  const [first] = useState(() => styleAt(isShownAtStart ? 1 : 0));

  const draw = (progress: number, moves: boolean) => {
    const { style: drawn } = view.current as unknown as HTMLElement;
    clearTimeout(timer.current);
    const transition = moves && !isStill() ? `opacity ${time}ms, transform ${time}ms ease-out` : 'none';
    // What comes can take the focus at once, and what goes is there until it has gone.
    const delay = progress === 0 && moves ? `, visibility 0s ${time}ms` : '';
    Object.assign(drawn, { transition: transition + delay, ...styleAt(progress) });
  };
  useImperativeHandle(ref, () => ({
    show: () => {
      // Content that has just come needs a place from which to start.
      (view.current as unknown as HTMLElement).getBoundingClientRect();
      draw(1, true);
    },
    hide: (onHidden) => {
      draw(0, true);
      if (onHidden) timer.current = setTimeout(onHidden, time);
    },
    place: (progress) => draw(progress, false),
  }));
  useEffect(() => () => clearTimeout(timer.current), []);
  return (
    <View ref={view} style={[style, first as object]}>
      {children}
    </View>
  );
}
