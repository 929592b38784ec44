import { useEffect, useState } from 'react';
import { useWindowDimensions } from 'react-native';

import { measureToastFeet, type Taken } from '../../baseComponents/Toast/toastFoot';

const aboveButtons = 8;
/** A toast of two lines. */
const toastHeight = 64;
/** Higher up it would be lost to those who look at the buttons. */
const highest = 120;
const lookTime = 1000;

/** From the window's lower edge to where a toast covers no main button: `atRest`, or above those that lie there. */
export function clearOf(taken: Taken[], atRest: number, height: number) {
  let bottom = atRest;
  for (const { top, end } of taken.toSorted((one, other) => other.end - one.end)) {
    const edge = height - bottom;
    if (top > highest && edge + aboveButtons > top && edge - toastHeight < end) {
      bottom = height - top + aboveButtons;
    }
  }
  return bottom;
}

/** Where a toast stands. While one is shown, other screens and sheets may come, and buttons with them. */
export function useToastBottom(shown: unknown, atRest: number, isKeyboardOpen = false) {
  const { height } = useWindowDimensions();
  const [taken, setTaken] = useState<Taken[]>([]);
  useEffect(() => {
    if (!shown) return;
    const look = () => void measureToastFeet().then(setTaken);
    look();
    const timer = setInterval(look, lookTime);
    return () => clearInterval(timer);
  }, [shown, isKeyboardOpen, height]);
  return clearOf(taken, atRest, height);
}
