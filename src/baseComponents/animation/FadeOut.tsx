import { type ReactNode, useEffect, useState } from 'react';
import { Animated, type StyleProp, type ViewStyle } from 'react-native';

import { isStill } from './isStill';

interface FadeOutProps {
  isLeaving: boolean;
  duration: number;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  children: ReactNode;
}

/** Lets its content go downwards. Who shows it takes it away afterwards. */
export function FadeOut({ isLeaving, duration, children, style, testID }: FadeOutProps) {
  const [opacity] = useState(() => new Animated.Value(1));
  useEffect(() => {
    if (!isLeaving) return undefined;
    const time = isStill() ? 0 : duration;
    Animated.timing(opacity, { toValue: 0, duration: time, useNativeDriver: true }).start();
    return () => opacity.setValue(1);
  }, [isLeaving, duration, opacity]);
  const translateY = opacity.interpolate({ inputRange: [0, 1], outputRange: [24, 0] });
  return (
    <Animated.View testID={testID} style={[style, { opacity, transform: [{ translateY }] }]}>
      {children}
    </Animated.View>
  );
}
