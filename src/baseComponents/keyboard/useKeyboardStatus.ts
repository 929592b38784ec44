import { useEffect, useState } from 'react';

import { onKeyboard } from '../../platform/keyboard';

/** Whether the on-screen keyboard is open, and how much of the screen it covers, from its lower edge. */
export function useKeyboardStatus() {
  const [height, setHeight] = useState(0);
  useEffect(() => onKeyboard(setHeight), []);
  return { isOpen: height > 0, height };
}
