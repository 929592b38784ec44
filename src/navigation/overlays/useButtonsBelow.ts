import { useEffect, useState } from 'react';
import { useWindowDimensions } from 'react-native';

import { measureToastFoot } from '../../baseComponents/Toast/toastFoot';

const aboveButtons = 8;
/** Higher up it would be lost to those who look at the buttons. */
const highest = 120;
const lookTime = 1000;

/**
 * From the window's lower edge to above the main buttons of the screen in front; 0 where there are none. While something
 * is shown, other screens may come, and buttons with them.
 */
export function useButtonsBelow(shown: unknown, isKeyboardOpen = false) {
  const { height } = useWindowDimensions();
  const [top, setTop] = useState(0);
  useEffect(() => {
    if (!shown) return;
    measureToastFoot(setTop);
    const timer = setInterval(() => measureToastFoot(setTop), lookTime);
    return () => clearInterval(timer);
  }, [shown, isKeyboardOpen, height]);
  return top > highest ? height - top + aboveButtons : 0;
}
