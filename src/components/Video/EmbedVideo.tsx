import { View } from 'react-native';

import { getEnv } from '../../config/env';
import { WebView } from '../../platform/webView';
import { isValidUrl } from '../../utils/links';
import { pageFailed } from '../browser/pageFailed';
import { getAutoplayUrl, MAX_VIDEO_HEIGHT, parseVideoUrl } from './videoHelpers';

/** Pages that were made for large screens fill this one. */
const fitToScreen = `
  const meta = document.createElement('meta');
  meta.name = 'viewport';
  meta.content = 'width=device-width, initial-scale=1';
  document.head.appendChild(meta);
  true;`;

/** A page may lead to other pages, but not into apps. */
const isPage = ({ url }: { url: string }) => /^(https?|about):/i.test(url);

/** A provider's page with its own player. Members choose these pages, so they get no way into the app. */
export function EmbedVideo({ src = '', shouldPlay = false }: { src?: string; shouldPlay?: boolean }) {
  const known = parseVideoUrl(src);
  const page = known ? `https://www.youtube-nocookie.com/embed/${known.id}?playsinline=1` : src;
  if (!isValidUrl(page)) return null;
  return (
    <View style={{ width: '100%', height: MAX_VIDEO_HEIGHT }}>
      <WebView
        source={{
          uri: shouldPlay ? getAutoplayUrl(page) : page,
          // The player refuses to be embedded by nobody.
          headers: known && { Referer: `https://${getEnv('SELF_DOMAIN')}/` },
        }}
        originWhitelist={['*']} // others would be handed to the system instead of the check
        onShouldStartLoadWithRequest={isPage}
        injectedJavaScript={fitToScreen}
        renderFailed={pageFailed}
        allowsFullscreenVideo
        allowsInlineMediaPlayback
        mediaPlaybackRequiresUserAction={false}
      />
    </View>
  );
}
