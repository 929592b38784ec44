import { StyleSheet } from 'react-native';

import { WebView } from '../../platform/webView';
import { pageFailed } from './pageFailed';

/** A page for devices without a browser that opens inside an app. */
export const BrowserModal = ({ url }: { url: string }) => (
  <WebView
    source={{ uri: url }}
    renderFailed={pageFailed}
    startInLoadingState
    cacheEnabled
    javaScriptEnabled
    allowsFullscreenVideo
    style={styles.page}
  />
);

const styles = StyleSheet.create({ page: { flex: 1, width: '100%' } });
