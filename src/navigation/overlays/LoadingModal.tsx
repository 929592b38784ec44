import { Animated, StyleSheet, View } from 'react-native';

import logo from '../../../assets/images/logo_talvimo_reverse.png';
import ground from '../../../assets/images/sign_in_bg.png';
import { Spinning } from '../../baseComponents/animation/Spinning';
import { useAppearance } from '../../baseComponents/animation/useAppearance';
import { Image } from '../../baseComponents/Image/Image';
import { Layer, layerLevels } from '../../baseComponents/layer/Layer';
import { useSpoken } from '../../locales/spoken';
import { useModalStore } from '../../store/modalStore';

const distance = 24;
const time = 150;

/** Covers the app while somebody signs in or out. */
export function LoadingModal() {
  const spoken = useSpoken();
  const isLoading = useModalStore((state) => state.loadingModal);
  const { progress, isDrawn } = useAppearance(isLoading, time);
  if (!isDrawn) return null;
  const translateY = progress.interpolate({ inputRange: [0, 1], outputRange: [distance, 0] });
  // The mark comes last and goes first, so that it never stands on a screen's own contents.
  const mark = progress.interpolate({ inputRange: [0, 0.6, 1], outputRange: [0, 0, 1] });
  return (
    <Layer level={layerLevels.loading} modal={isLoading}>
      <Animated.View
        role="progressbar"
        testID="loading_page"
        aria-label={spoken('loading')}
        style={[styles.page, { opacity: progress, transform: [{ translateY }] }]}
      >
        <Image source={ground} usePixelWidth={false} style={styles.ground} />
        <Animated.View style={{ opacity: mark }}>
          <Spinning duration={1000}>
            <View style={styles.ring} />
          </Spinning>
          <Image source={logo} contentFit="contain" style={styles.logo} />
        </Animated.View>
      </Animated.View>
    </Layer>
  );
}

const styles = StyleSheet.create({
  // Reaches beyond the edge that it moves away from.
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    marginTop: -distance,
    paddingTop: distance,
  },
  ground: { ...StyleSheet.absoluteFill },
  ring: {
    width: 74,
    height: 74,
    borderRadius: 37,
    borderWidth: 3,
    borderColor: 'rgba(255, 255, 255, 0.25)',
    borderTopColor: 'white',
  },
  logo: { position: 'absolute', top: 6, left: 6, width: 62, height: 62, borderRadius: 31 },
});
