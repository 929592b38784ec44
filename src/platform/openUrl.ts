import { getEnv } from '../config/env';
import { toAppLink, toWebLink } from '../utils/ownLinks';
import { links } from './links';

type OnError = (error: unknown) => void;

/** Members and pushes can write any link: those that run code or read files stay closed. */
const isAllowed = (url: string) => {
  const [scheme] = /^[a-z][a-z\d+.-]*(?=:)/i.exec(url) ?? [];
  const own = [getEnv('URL_SCHEME'), getEnv('CHAT_URL_SCHEME')];
  return ['http', 'https', 'ftp', 'mailto', 'tel', 'metamask', ...own].includes(scheme?.toLowerCase());
};

/** Opens a link where it belongs: the platform's own come back into the app. Never rejects. */
export async function openUrl(url: string, onError?: OnError, onSuccess?: () => void) {
  try {
    if (!isAllowed(url)) throw new Error('links of this kind are not opened');
    const appLink = toAppLink(url);
    const isOwn = appLink !== url && (await links.canOpen(appLink).catch(() => false));
    await links.open(isOwn ? appLink : url);
  } catch (error) {
    onError?.(error);
    return;
  }
  onSuccess?.();
}

/** Opens a notification's link. Links with a query tell the screen which notification it was. */
export async function openURLWithNotiId(
  url: string,
  notiId: string,
  onError?: OnError,
  onSuccess?: () => void,
) {
  try {
    const link = toWebLink(url);
    await openUrl(/\?.+=/.test(link) ? `${link}&notiId=${notiId}` : link);
    onSuccess?.();
  } catch (error) {
    onError?.(error);
  }
}
