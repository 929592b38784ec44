import { type ComponentRef, createContext, use, useEffect, useRef } from 'react';
import type { View } from 'react-native';

type Box = ComponentRef<typeof View>;

interface Foot {
  read: () => Box | null;
  /** The sheet to which a single button belongs. A screen's foot reaches to the lower edge. */
  sheet?: string;
}

/** The feet on screen, the newest last: that one belongs to the screen or sheet in front. */
const feet: Foot[] = [];

function useFoot(isOn: boolean, sheet?: string) {
  const ref = useRef<Box>(null);
  useEffect(() => {
    if (!isOn) return;
    const foot = { read: () => ref.current, sheet };
    feet.push(foot);
    return () => void feet.splice(feet.indexOf(foot), 1);
  }, [isOn, sheet]);
  return ref;
}

/** The reference for what holds a screen's main buttons: toasts lie above it. */
export const useToastFoot = (isOn = true) => useFoot(isOn);

/** Holds the name of the sheet in which something is drawn. */
export const SheetName = createContext<string | undefined>(undefined);

/** The reference for a large button: in a sheet no toast lies on it. */
export function useSheetButton(isLarge: boolean) {
  const sheet = use(SheetName);
  return useFoot(isLarge && sheet !== undefined, sheet);
}

/** From the upper edge of the window. */
export interface Taken {
  top: number;
  end: number;
}

/** Tells where the main buttons of the screen or sheet in front are. */
export async function measureToastFeet(): Promise<Taken[]> {
  const front = feet.at(-1);
  const inFront = feet.filter((foot) => foot === front || (foot.sheet && foot.sheet === front?.sheet));
  const boxes = inFront.map(
    ({ read, sheet }) =>
      new Promise<Taken>((resolve) => {
        const box = read();
        if (!box) return resolve({ top: 0, end: 0 });
        box.measureInWindow((_left, top, _width, height) =>
          resolve({ top, end: sheet ? top + height : Infinity }),
        );
      }),
  );
  return Promise.all(boxes);
}
