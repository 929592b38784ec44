import { getEnv } from '../config/env';
import type { Links } from './links';

const listeners = new Set<(url: string) => void>();
const isOwn = (url: string) => url.startsWith(`${getEnv('URL_SCHEME')}://`);

/** No browser can register the app's scheme, so links of that form come back in here. */
export const links: Links = {
  open: (url) => {
    if (isOwn(url)) for (const listener of listeners) listener(url);
    else if (/^https?:/.test(url)) window.open(url, '_blank', 'noopener');
    else window.location.assign(url);
    return Promise.resolve();
  },
  canOpen: (url) => Promise.resolve(isOwn(url) || /^(https?|mailto|tel):/.test(url)),
  getInitial: () => Promise.resolve(undefined), // the navigator reads the page's address
  onIncoming: (listener) => {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },
};
