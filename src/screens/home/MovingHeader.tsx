import type { ReactNode } from 'react';
import type { ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';

import { dimension } from '../../baseComponents/dimension';
import { AppConfig } from '../../config/appConfig';
import { folded, gone } from './headerMotion';

const hiddenBy = 100;

/** Stands below the logo row, and moves up into its place while the header is gone. */
export function BelowLogo({ top, children }: { top: number; children: ReactNode }) {
  const motion = useAnimatedStyle<ViewStyle>(() => ({
    transform: [
      {
        translateY:
          (1 - gone.value) * Math.max(dimension.homeHeaderLogoHeight - folded.value, AppConfig.tabBarHeight),
      },
    ],
  }));
  return (
    <Animated.View style={[{ position: 'absolute', top, left: 0, right: 0 }, motion]}>
      {children}
    </Animated.View>
  );
}

/** Folds and slides its content off the script thread. */
export function MovingHeader({ top, children }: { top: number; children: ReactNode }) {
  const motion = useAnimatedStyle<ViewStyle>(() => ({
    transform: [{ translateY: -folded.value - gone.value * hiddenBy }],
    display: gone.value === 1 ? 'none' : 'flex',
  }));
  return (
    <Animated.View style={[{ position: 'absolute', top, left: 0, right: 0 }, motion]}>
      {children}
    </Animated.View>
  );
}
