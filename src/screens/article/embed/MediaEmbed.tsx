import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { reachOf, TouchableFade } from '../../../baseComponents/Button/Touchables';
import { maxColumnWidth } from '../../../baseComponents/dimension';
import { Icon } from '../../../baseComponents/Icon/Icon';
import { Layer, layerLevels } from '../../../baseComponents/layer/Layer';
import { Portal } from '../../../baseComponents/layer/Portal';
import { LoadingIndicator } from '../../../baseComponents/Spinner/LoadingIndicator';
import { pageFailed } from '../../../components/browser/pageFailed';
import { useSpoken } from '../../../locales/spoken';
import { WebView } from '../../../platform/webView';
import { useMediaEmbedStore } from './mediaEmbedStore';
import { playerSource } from './playerSource';

const closeSize = 24;
const isSecurePage = ({ url: page }: { url: string }) => /^(https|about):/i.test(page);

const Loading = () => (
  <View style={styles.loading}>
    <LoadingIndicator size={60} />
  </View>
);

function Player({ url }: { url: string }) {
  const spoken = useSpoken();
  const insets = useSafeAreaInsets();
  const { width } = useWindowDimensions();
  const { close } = useMediaEmbedStore.getState().actions;
  const across = Math.min(width, maxColumnWidth);
  return (
    <Layer level={layerLevels.video} modal isDark makesWay onClose={close}>
      <View role="dialog" aria-label={spoken('video')} style={styles.backdrop}>
        <View testID="media_embed.player" style={{ width: across, height: across * 0.8 }}>
          <Loading />
          <WebView
            source={playerSource(url)}
            title={spoken('video')}
            style={styles.page}
            originWhitelist={['*']} // others would be handed to the system instead of the check
            onShouldStartLoadWithRequest={isSecurePage}
            startInLoadingState
            renderLoading={Loading}
            renderFailed={pageFailed}
            cacheEnabled={false}
            allowsFullscreenVideo
            allowsInlineMediaPlayback
          />
        </View>
        <TouchableFade
          aria-label={spoken('close')}
          hitSlop={reachOf(closeSize)}
          onPress={close}
          style={[styles.close, { top: insets.top + 16 }]}
        >
          <Icon icon="iconClose" size={closeSize} tintColor="white" />
        </TouchableFade>
      </View>
    </Layer>
  );
}

/** Plays the video that was pressed in an article, above everything else. */
export function MediaEmbed() {
  const url = useMediaEmbedStore((state) => (state.isOpen ? state.url : ''));
  return (
    url !== '' && (
      <Portal>
        <Player url={url} />
      </Portal>
    )
  );
}

const styles = StyleSheet.create({
  backdrop: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.9)',
  },
  loading: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  page: { flex: 1, backgroundColor: 'transparent' },
  close: { position: 'absolute', left: 16 },
});
