export function showInAppBrowser(url: string) {
  window.open(url, '_blank', 'noopener');
  return Promise.resolve(true);
}
