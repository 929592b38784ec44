import { copyText } from './clipboard.web';

/** Not every browser can share. */
export function shareLink(url: string, title?: string) {
  if (navigator.share) void navigator.share({ url, title }).catch(() => undefined);
  else void copyText(url);
}
