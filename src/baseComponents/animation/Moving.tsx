import { useImperativeHandle, useState } from 'react';
import { Animated } from 'react-native';

import { duration } from '../v4.5/tokens';
import { isStill } from './isStill';
import type { MovingProps } from './movingTypes';

/** Fades and slides its content in and out, off the script thread. */
export function Moving({
  ref,
  from: { x = 0, y = 0 } = {},
  isShownAtStart = false,
  style,
  children,
}: MovingProps) {
  const [progress] = useState(() => new Animated.Value(isShownAtStart ? 1 : 0));
  useImperativeHandle(ref, () => ({
    show: () => {
      if (isStill()) progress.setValue(1);
      else Animated.spring(progress, { toValue: 1, mass: 0.8, useNativeDriver: true }).start();
    },
    hide: (onHidden) =>
      Animated.timing(progress, {
        toValue: 0,
        duration: isStill() ? 0 : duration.durationStandard,
        useNativeDriver: true,
      }).start(({ finished }) => {
        if (finished) onHidden?.();
      }),
    place: (next) => progress.setValue(next),
  }));
  const between = (distance: number) =>
    progress.interpolate({ inputRange: [0, 1], outputRange: [distance, 0], extrapolate: 'clamp' });
  return (
    <Animated.View
      style={[
        style,
        { opacity: progress, transform: [{ translateX: between(x) }, { translateY: between(y) }] },
      ]}
    >
      {children}
    </Animated.View>
  );
}
