import { getEnv } from '../config/env';
import { createListeners } from '../utils/listeners';
import type { Links } from './links';

const incoming = createListeners<string>();
const isOwn = (url: string) => url.startsWith(`${getEnv('URL_SCHEME')}://`);

/** The companion apps run on phones only. Elsewhere a browser would do nothing, or ask for a program that nobody has. */
const canHaveApps = /Android|iPhone|iPad/.test(navigator.userAgent);

/** No browser can register the app's scheme, so links of that form come back in here. */
export const links: Links = {
  open: (url) => {
    if (isOwn(url)) incoming.tell(url);
    else if (/^https?:/.test(url)) window.open(url, '_blank', 'noopener');
    else if (canHaveApps || /^(mailto|tel|ftp):/.test(url)) window.location.assign(url);
    else return Promise.reject(new Error('no app opens this link'));
    return Promise.resolve();
  },
  canOpen: (url) => Promise.resolve(isOwn(url) || /^(https?|mailto|tel):/.test(url)),
  getInitial: () => Promise.resolve(undefined), // the navigator reads the page's address
  onIncoming: incoming.add,
};
