import { useLayoutEffect, useSyncExternalStore } from 'react';

import { createListeners } from '../../utils/listeners';

let darkLayers = 0;
const listeners = createListeners();

const add = (count: number) => {
  darkLayers += count;
  listeners.tell();
};

/** Has the clock and its neighbours drawn light while a dark layer covers the screens. */
export const useDarkLayer = (isDark: boolean) =>
  useLayoutEffect(() => {
    if (!isDark) return undefined;
    add(1);
    return () => add(-1);
  }, [isDark]);

/** For screens whose ground is light. */
export const useClockStyle = () =>
  useSyncExternalStore(listeners.add, () => (darkLayers > 0 ? 'light' : 'dark'));
