import { StyleSheet, Text, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';

import { buttonSize, useButtonPlace } from './useButtonPlace';

/** Can be dragged out of the way: it keeps its height and springs back to the middle. */
export function LogButton({ onPress }: { onPress: () => void }) {
  const { left, top, highest, lowest } = useButtonPlace();
  const x = useSharedValue(0);
  const y = useSharedValue(0);
  const yBefore = useSharedValue(0);

  const drag = Gesture.Pan()
    .activeOffsetX([-5, 5])
    .failOffsetY([-5, 5])
    .onStart(() => {
      yBefore.value = y.value;
    })
    .onUpdate(({ translationX, translationY }) => {
      x.value = translationX;
      y.value = Math.min(Math.max(yBefore.value + translationY, highest), lowest);
    })
    .onEnd(() => {
      x.value = withSpring(0);
    });
  // A press would also end every drag.
  const tap = Gesture.Tap().runOnJS(true).onEnd(onPress);
  const place = useAnimatedStyle(() => ({ transform: [{ translateX: x.value }, { translateY: y.value }] }));

  return (
    <GestureDetector gesture={Gesture.Exclusive(drag, tap)}>
      <Animated.View style={[styles.place, { left, top }, place]}>
        <View role="button" aria-label="Debug log" onAccessibilityTap={onPress} style={styles.button}>
          <Text style={styles.beetle}>🐞</Text>
        </View>
      </Animated.View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute' },
  button: {
    width: buttonSize,
    height: buttonSize,
    borderRadius: buttonSize / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#FFFFFF',
    boxShadow: '0 2px 8px rgba(0, 0, 0, 0.25)',
  },
  beetle: { fontSize: 20 },
});
