import { useEffect } from 'react';
import Animated, {
  Easing,
  interpolate,
  useAnimatedStyle,
  useReducedMotion,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';

import { Emoji } from '../Emoji/Emoji';
import { motionOf, movingReactionSize } from './reactionMotions';

/** A reaction that moves in its own way, off the script thread. */
export function MovingReaction({ name }: { name: string }) {
  const { duration, scale = [1, 1], rotate = [0, 0], rise = [0, 0] } = motionOf(name);
  const progress = useSharedValue(0);
  const isStill = useReducedMotion();
  useEffect(() => {
    if (!isStill) progress.value = withRepeat(withTiming(1, { duration, easing: Easing.linear }), -1);
  }, [duration, isStill, progress]);
  const style = useAnimatedStyle(() => {
    const at = (frames: number[]) => {
      'worklet';
      return interpolate(
        progress.value * (frames.length - 1),
        frames.map((_, place) => place),
        frames,
      );
    };
    return {
      transform: [
        { translateY: -at(rise) * movingReactionSize },
        { rotate: `${at(rotate)}deg` },
        { scale: at(scale) },
      ],
    };
  });
  return (
    <Animated.View style={style}>
      <Emoji emojiName={name} size={movingReactionSize} />
    </Animated.View>
  );
}
