import { showInAppBrowser } from '../../platform/webBrowser';
import { showToastError, useModalStore } from '../../store/modalStore';

/** Shows a page without leaving the app. */
export async function openInAppBrowser(url: string) {
  if (!/^https?:\/\//i.test(url)) {
    showToastError(undefined);
    return;
  }
  if (await showInAppBrowser(url)) return;
  const { BrowserModal } = await import('./BrowserModal');
  useModalStore.getState().actions.showModal({
    isOpen: true,
    isFullScreen: true,
    isWide: true,
    ContentComponent: <BrowserModal url={url} />,
  });
}
