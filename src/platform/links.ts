import { Linking } from 'react-native';

import { hasRestarted } from './restart';

/** The system's link service. */
export const links = {
  open: async (url: string) => {
    await Linking.openURL(url);
  },
  /** Whether some app answers to the link. */
  canOpen: (url: string): Promise<boolean> => Linking.canOpenURL(url),
  /** The link that started the app. The system names it again after a restart, for which it may be the reason. */
  getInitial: async (): Promise<string | undefined> =>
    hasRestarted() ? undefined : ((await Linking.getInitialURL()) ?? undefined),
  /** Links that reach the running app. Returns what ends the listening. */
  onIncoming: (listener: (url: string) => void) => {
    const links = Linking.addEventListener('url', ({ url }) => listener(url));
    return () => links.remove();
  },
};

export type Links = typeof links;
