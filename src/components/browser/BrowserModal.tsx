import { StyleSheet } from 'react-native';

import { openUrl } from '../../platform/openUrl';
import { WebView } from '../../platform/webView';
import { pageFailed } from './pageFailed';

/** A page may lead to other pages, to an e-mail or a call, but into no other app. */
function mayLoad({ url }: { url: string }) {
  if (/^(mailto|tel):/i.test(url)) void openUrl(url);
  return /^(https?|about):/i.test(url);
}

/** A page for devices without a browser that opens inside an app. */
export const BrowserModal = ({ url }: { url: string }) => (
  <WebView
    source={{ uri: url }}
    originWhitelist={['*']} // others would be handed to the system instead of the check
    onShouldStartLoadWithRequest={mayLoad}
    renderFailed={pageFailed}
    startInLoadingState
    cacheEnabled
    javaScriptEnabled
    allowsFullscreenVideo
    style={styles.page}
  />
);

const styles = StyleSheet.create({ page: { flex: 1, width: '100%' } });
