/** Not every browser can. */
export const canShare = () => 'share' in navigator;

export function shareLink(url: string, title?: string) {
  if (canShare()) void navigator.share({ url, title }).catch(() => undefined);
}
