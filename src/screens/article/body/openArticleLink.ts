import { openInAppBrowser } from '../../../components/browser/openInAppBrowser';
import { getEnv } from '../../../config/env';
import { ToastType } from '../../../config/toastType';
import { openUrl } from '../../../platform/openUrl';
import { showToast } from '../../../store/modalStore';
import { isValidUrl, withScheme } from '../../../utils/links';
import { preventDoubleTap } from '../../../utils/preventDoubleTap';

const checkSelftDomain = (url: string) => {
  const domain = getEnv('SELF_DOMAIN');
  return Boolean(domain && url.includes(domain));
};

/** Pages open over the article. Links into the app, and those that no browser can show, go their own way. */
export const openArticleLink = preventDoubleTap((link: string) => {
  const url = withScheme(link.trim());
  if (isValidUrl(url) && !checkSelftDomain(url)) {
    void openInAppBrowser(url);
    return;
  }
  void openUrl(url, () => showToast({ content: 'Unable to open the link.', type: ToastType.ERROR }));
});
