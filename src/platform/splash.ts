import { hideAsync, preventAutoHideAsync } from 'expo-splash-screen';

export const splash = {
  /** From the start of the scripts until `hide`. */
  keep: () => void preventAutoHideAsync().catch(() => undefined),
  hide: () => hideAsync().catch(() => undefined),
};
