import { type ReactNode, useEffect } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withRepeat, withTiming } from 'react-native-reanimated';

export interface SkeletonOptions {
  /** Milliseconds from faint to full. */
  speed?: number;
  targetOpacityValue?: number;
}

export function useSkeletonAnimation({ speed = 1000, targetOpacityValue = 0.2 }: SkeletonOptions = {}) {
  const progress = useSharedValue(0);
  useEffect(() => {
    progress.value = withRepeat(withTiming(1, { duration: speed }), -1, true);
  }, [progress, speed]);
  return useAnimatedStyle(() => ({
    opacity: targetOpacityValue + (1 - targetOpacityValue) * progress.value,
  }));
}

/** Lets its content breathe while something loads. */
export function Pulsing({
  style,
  children,
  ...options
}: SkeletonOptions & { style?: StyleProp<ViewStyle>; children?: ReactNode }) {
  return <Animated.View style={[style, useSkeletonAnimation(options)]}>{children}</Animated.View>;
}
