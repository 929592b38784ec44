import type { ReactNode } from 'react';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';

import { type Band, comeToRest, type Place } from './comeToRest';

export interface FABProps extends Band {
  initPosition: Place;
  children: ReactNode;
}

/** Floats over a screen. A finger moves it anywhere; let go, it settles at a side. */
export function FAB({ initPosition, children, ...band }: FABProps) {
  const x = useSharedValue(initPosition.x);
  const y = useSharedValue(initPosition.y);
  const from = useSharedValue(initPosition);
  const drag = Gesture.Pan()
    .onStart(() => {
      from.value = { x: x.value, y: y.value };
    })
    .onUpdate(({ translationX, translationY }) => {
      x.value = from.value.x + translationX;
      y.value = from.value.y + translationY;
    })
    .onEnd(() => {
      const rest = comeToRest({ x: x.value, y: y.value }, band);
      x.value = withSpring(rest.x);
      y.value = withSpring(rest.y);
    });
  const place = useAnimatedStyle(() => ({ transform: [{ translateX: x.value }, { translateY: y.value }] }));
  return (
    <GestureDetector gesture={drag}>
      <Animated.View style={[{ position: 'absolute', left: 0, top: 0 }, place]}>{children}</Animated.View>
    </GestureDetector>
  );
}
