import { useEffect, useState } from 'react';
import { useWindowDimensions } from 'react-native';

import { measureToastFoot } from '../../baseComponents/Toast/toastFoot';

const aboveButtons = 8;
/** Higher up it would be lost to those who look at the buttons. */
const highest = 120;
const lookTime = 1000;

interface Options {
  /** Something has changed below. */
  isKeyboardOpen?: boolean;
  /** It stays for long, while other screens come and go. */
  stays?: boolean;
}

/** From the window's lower edge to above the main buttons of the screen in front; 0 where there are none. */
export function useButtonsBelow(shown: unknown, { isKeyboardOpen, stays }: Options = {}) {
  const { height } = useWindowDimensions();
  const [top, setTop] = useState(0);
  useEffect(() => {
    if (!shown) return;
    measureToastFoot(setTop);
    if (!stays) return;
    const timer = setInterval(() => measureToastFoot(setTop), lookTime);
    return () => clearInterval(timer);
  }, [shown, isKeyboardOpen, height, stays]);
  return top > highest ? height - top + aboveButtons : 0;
}
