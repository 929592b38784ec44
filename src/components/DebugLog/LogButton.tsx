import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

const size = 40;

/** Can be dragged out of the way: it keeps its height and springs back to the middle. */
export function LogButton({ onPress }: { onPress: () => void }) {
  const { width, height } = useWindowDimensions();
  const insets = useSafeAreaInsets();
  const start = { x: width / 2 - 32, y: height / 2 };
  const highest = insets.top - start.y;
  const lowest = height - insets.bottom - size - start.y;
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
      <Animated.View style={[styles.place, { left: start.x, top: start.y }, place]}>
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
    width: size,
    height: size,
    borderRadius: size / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#FFFFFF',
    boxShadow: '0 2px 8px rgba(0, 0, 0, 0.25)',
  },
  beetle: { fontSize: 20 },
});
