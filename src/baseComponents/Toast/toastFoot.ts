import { type ComponentRef, useEffect, useRef } from 'react';
import type { View } from 'react-native';

type Foot = ComponentRef<typeof View>;

/** Those on screen, the newest last: it belongs to the screen in front. */
const feet: (() => Foot | null)[] = [];

/** The reference for what holds a screen's main buttons: toasts lie above it. */
export function useToastFoot(isOn = true) {
  const ref = useRef<Foot>(null);
  useEffect(() => {
    if (!isOn) return;
    const read = () => ref.current;
    feet.push(read);
    return () => void feet.splice(feet.indexOf(read), 1);
  }, [isOn]);
  return ref;
}

/** Tells how far down the window the buttons of the screen in front begin; 0 where there are none. */
export function measureToastFoot(tell: (top: number) => void) {
  const foot = feet.at(-1)?.();
  if (foot) foot.measureInWindow((_left, top, _width, height) => tell(height > 0 ? top : 0));
  else tell(0);
}
