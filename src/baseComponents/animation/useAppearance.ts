import { useEffect, useState } from 'react';
import { Animated, Platform } from 'react-native';

import { duration } from '../v4.5/tokens';
import { isStill } from './isStill';

/** Lets a surface come and go: `progress` runs from 0 to 1 and back, and `isDrawn` ends with the way back. */
export function useAppearance(isShown: boolean, time: number = duration.durationStandard) {
  const [progress] = useState(() => new Animated.Value(0));
  const [isDrawn, setIsDrawn] = useState(isShown);
  if (isShown && !isDrawn) setIsDrawn(true);

  useEffect(() => {
    const animation = Animated.timing(progress, {
      toValue: isShown ? 1 : 0,
      duration: isStill() ? 0 : time,
      useNativeDriver: Platform.OS !== 'web',
    });
    animation.start(({ finished }) => {
      if (finished && !isShown) setIsDrawn(false);
    });
    return () => animation.stop();
  }, [isShown, progress, time]);

  return { progress, isDrawn };
}
