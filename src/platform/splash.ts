import { hideAsync, preventAutoHideAsync, setOptions } from 'expo-splash-screen';

import { nextFrame } from '../utils/nextFrame';

export const splash = {
  /** From the start of the scripts until `hide`. */
  keep: () => {
    void preventAutoHideAsync().catch(() => undefined);
    setOptions({ duration: 150 }); // two screens that show through each other can't be read
  },
  /** What React has just drawn reaches the display a little later. */
  hide: async () => {
    await nextFrame();
    await nextFrame();
    await hideAsync().catch(() => undefined);
  },
};
