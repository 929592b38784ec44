import { useEffect, useState } from 'react';
import { Animated, Keyboard, Platform } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

interface KeyboardSpacerProps {
  /** Takes no room on other systems, which make room by themselves. */
  iosOnly?: boolean;
  extraHeight?: number;
  avoidInsetsBottom?: boolean;
  testID?: string;
}

const duration = 250;
const [shown, hidden] =
  Platform.OS === 'ios'
    ? (['keyboardWillShow', 'keyboardWillHide'] as const)
    : (['keyboardDidShow', 'keyboardDidHide'] as const);

/** Is as high as the keyboard, so that what stands above it stays in view. */
export function KeyboardSpacer({
  iosOnly = false,
  extraHeight = 0,
  avoidInsetsBottom = false,
  testID,
}: KeyboardSpacerProps) {
  const { bottom } = useSafeAreaInsets();
  const [keyboard] = useState(() => new Animated.Value(0));
  const isOff = iosOnly && Platform.OS !== 'ios';
  useEffect(() => {
    if (isOff) return;
    const move = (toValue: number) =>
      Animated.timing(keyboard, { toValue, duration, useNativeDriver: false }).start();
    const listeners = [
      Keyboard.addListener(shown, ({ endCoordinates }) => {
        if (endCoordinates.height) move(endCoordinates.height + extraHeight);
      }),
      Keyboard.addListener(hidden, () => move(0)),
    ];
    return () => listeners.forEach((listener) => listener.remove());
  }, [isOff, extraHeight, keyboard]);
  if (isOff) return null;
  const covered = avoidInsetsBottom ? bottom : 0;
  const height = keyboard.interpolate({
    inputRange: [covered, covered + 1],
    outputRange: [0, 1],
    extrapolateLeft: 'clamp',
  });
  return <Animated.View testID={testID} style={{ width: '100%', height }} />;
}
