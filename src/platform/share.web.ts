import { copyText } from './clipboard.web';

/** Not every browser can share. */
export function shareLink(url: string) {
  if (navigator.share) void navigator.share({ url }).catch(() => undefined);
  else void copyText(url);
}
