import { useEffect } from 'react';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

interface GrowingSpaceProps {
  height: number;
  /** Milliseconds; 0 changes it at once. */
  duration: number;
}

/** Takes room in the layout, bit by bit. */
export function GrowingSpace({ height, duration }: GrowingSpaceProps) {
  const taken = useSharedValue(height);
  useEffect(() => taken.set(duration ? withTiming(height, { duration }) : height), [taken, height, duration]);
  return <Animated.View style={useAnimatedStyle(() => ({ height: taken.get() }))} />;
}
