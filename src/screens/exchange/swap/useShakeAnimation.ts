import { useState } from 'react';
import { Animated, Easing } from 'react-native';

import { isStill } from '../../../baseComponents/animation/isStill';

const reach = 10;
const easing = Easing.bezier(0.35, 0.7, 0.5, 0.7);

/** Shakes a view sideways, to remind of something that was left out. */
export function useShakeAnimation() {
  const [offset] = useState(() => new Animated.Value(0));
  const [isShaking, setShaking] = useState(false);
  const shake = () => {
    if (isStill()) return;
    const to = (toValue: number) =>
      Animated.timing(offset, { toValue, duration: 80, easing, useNativeDriver: true });
    const rest = Animated.spring(offset, { toValue: 0, mass: 0.5, useNativeDriver: true });
    Animated.sequence([to(reach), to(-reach), to(reach), to(-reach), rest]).start(
      // Another one that replaces it goes on.
      ({ finished }) => finished && setShaking(false),
    );
    setShaking(true);
  };
  return { shake, isShaking, animatedStyle: { transform: [{ translateX: offset }] } };
}
