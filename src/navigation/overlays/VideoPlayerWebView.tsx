import { Animated, Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useAppearance } from '../../baseComponents/animation/useAppearance';
import { Icon } from '../../baseComponents/Icon/Icon';
import { Layer, layerLevels } from '../../baseComponents/layer/Layer';
import { lazyPart } from '../../baseComponents/lazyPart';
import { useSpoken } from '../../locales/spoken';
import { useVideoPlayerStore } from '../../store/videoPlayerStore';

const margin = 16;
const VideoPlayer = lazyPart(async () => (await import('../../components/Video/VideoPlayer')).VideoPlayer);

/** Plays one video above everything else, for whoever calls `show` of the video player's store. */
export function VideoPlayerWebView() {
  const spoken = useSpoken();
  const insets = useSafeAreaInsets();
  const { height } = useWindowDimensions();
  const isVisible = useVideoPlayerStore((state) => state.isVisible);
  const video = useVideoPlayerStore((state) => state.video);
  const { hide } = useVideoPlayerStore((state) => state.actions);
  const { progress, isDrawn } = useAppearance(isVisible);
  if (!isDrawn) return null;
  const translateY = progress.interpolate({ inputRange: [0, 1], outputRange: [height, 0] });
  const poster = { url: video?.thumbnail, videoWidth: 0, videoHeight: 0 };
  return (
    <Layer level={layerLevels.video} modal={isVisible} isDark makesWay onClose={hide}>
      <Animated.View style={[styles.page, { transform: [{ translateY }] }]}>
        <View style={styles.video}>
          {isVisible && <VideoPlayer shouldPlay src={video?.src} posterInfo={poster} />}
        </View>
        <Pressable
          role="button"
          aria-label={spoken('close')}
          hitSlop={10}
          onPress={hide}
          style={[styles.close, { top: insets.top + margin }]}
        >
          <Icon icon="iconClose" size={24} tintColor="white" />
        </Pressable>
      </Animated.View>
    </Layer>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center', backgroundColor: 'black' },
  video: { minHeight: 260, justifyContent: 'center' },
  close: { position: 'absolute', right: margin },
});
