import { View } from 'react-native';

import { WebView } from '../../platform/webView';
import { isValidUrl } from '../../utils/links';
import { getAutoplayUrl, MAX_VIDEO_HEIGHT, parseVideoUrl } from './videoHelpers';

/** A provider's page with its own player. Members choose these pages, so they get no way into the app. */
export function EmbedVideo({ src = '', shouldPlay = false }: { src?: string; shouldPlay?: boolean }) {
  const known = parseVideoUrl(src);
  const page = known ? `https://www.youtube-nocookie.com/embed/${known.id}?playsinline=1` : src;
  if (!isValidUrl(page)) return null;
  return (
    <View style={{ width: '100%', height: MAX_VIDEO_HEIGHT }}>
      <WebView source={{ uri: shouldPlay ? getAutoplayUrl(page) : page }} />
    </View>
  );
}
