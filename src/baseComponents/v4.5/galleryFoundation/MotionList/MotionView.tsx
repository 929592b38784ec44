import { useEffect, useState } from 'react';
import { Animated, Easing, View } from 'react-native';

export interface MotionEntry {
  token: string;
  /** Milliseconds, or the control numbers of a cubic Bézier curve. */
  value: number | readonly number[];
}

const side = 20;
const curveDuration = 500;

function timingOf(value: MotionEntry['value']) {
  if (typeof value === 'number') return { duration: value };
  const [x1, y1, x2, y2] = value;
  if (value.length !== 4) return undefined;
  return { duration: curveDuration, easing: Easing.bezier(x1!, y1!, x2!, y2!) };
}

/** A square that slides to and fro as the token says. It stands still for a value that is neither. */
export function MotionView({ motion: { value } }: { motion: MotionEntry }) {
  const [offset] = useState(() => new Animated.Value(0));
  const [width, setWidth] = useState<number>();
  useEffect(() => {
    const timing = timingOf(value);
    if (width === undefined || !timing) return;
    const moveTo = (toValue: number) =>
      Animated.timing(offset, { toValue, ...timing, useNativeDriver: true });
    const slide = Animated.loop(Animated.sequence([moveTo(width - side), moveTo(0)]), {
      iterations: -1,
      resetBeforeIteration: false,
    });
    slide.start();
    return () => slide.stop();
  }, [offset, value, width]);
  return (
    <View
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      style={{ flex: 1, backgroundColor: '#f0f0f0' }}
    >
      <Animated.View
        style={{ width: side, height: side, backgroundColor: 'blue', transform: [{ translateX: offset }] }}
      />
    </View>
  );
}
