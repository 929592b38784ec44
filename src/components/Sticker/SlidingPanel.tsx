import { useImperativeHandle } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { panelStyles } from './panelStyles';
import type { SlidingPanelProps } from './slideUp';

const springConfig = {
  damping: 50,
  mass: 0.3,
  stiffness: 120,
  overshootClamping: true,
};

/** Follows the finger and springs to its places off the script thread. */
export function SlidingPanel({ ref, fullHeight, onRelease, children }: SlidingPanelProps) {
  const shown = useSharedValue(0);
  const from = useSharedValue(0);
  useImperativeHandle(ref, () => ({
    moveTo: (height, atOnce) => shown.set(atOnce ? height : withSpring(height, springConfig)),
  }));
  const drag = Gesture.Pan()
    .hitSlop(20)
    .onStart(() => from.set(shown.get()))
    .onUpdate(({ translationY }) => shown.set(from.get() - translationY))
    .onEnd(() => scheduleOnRN(onRelease, shown.get()));
  const place = useAnimatedStyle(() => ({ transform: [{ translateY: fullHeight - shown.get() }] }));
  return (
    <Animated.View style={[panelStyles.panel, { height: fullHeight }, place]}>
      <GestureDetector gesture={drag}>
        <View style={panelStyles.grab}>
          <View style={panelStyles.handle} />
        </View>
      </GestureDetector>
      <View style={StyleSheet.flatten({ flex: 1 })}>{children}</View>
    </Animated.View>
  );
}
