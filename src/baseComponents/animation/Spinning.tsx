import { type ReactNode, useEffect } from 'react';
import Animated, {
  Easing,
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';

/** Turns its content without end, off the script thread. */
export function Spinning({ duration, children }: { duration: number; children: ReactNode }) {
  const turn = useSharedValue(0);
  useEffect(() => {
    // One that stood still would look as if nothing went on.
    const reduceMotion = ReduceMotion.Never;
    const round = withTiming(1, { duration, easing: Easing.linear, reduceMotion });
    turn.value = withRepeat(round, -1, false, undefined, reduceMotion);
  }, [duration, turn]);
  const style = useAnimatedStyle(() => ({ transform: [{ rotate: `${turn.value * 360}deg` }] }));
  return <Animated.View style={style}>{children}</Animated.View>;
}
