import { useRef, useState } from 'react';
import { Animated, Platform, StyleSheet, View, type ViewStyle } from 'react-native';

import { TouchableFade } from '../../../baseComponents/Button/Touchables';
import { Icon } from '../../../baseComponents/Icon/Icon';
import { brandGradient } from '../../../baseComponents/v4.5/GradientText/brandGradient';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../../baseComponents/v4.5/tw';
import type { TextKey } from '../../../locales/i18n';

/** Milliseconds from empty to full, and back. */
const fullHold = 1200;

interface HoldButtonProps {
  label: TextKey;
  onLongPress: () => void;
  testID: string;
}

/** Acts once it was held until its rim is full. Let go, it empties as slowly. */
export function HoldButton({ label, onLongPress, testID }: HoldButtonProps) {
  const [progress] = useState(() => new Animated.Value(0));
  const [width, setWidth] = useState(0);
  // Counted here as well: the value itself lives where it is drawn.
  const last = useRef({ progress: 0, way: 0, at: 0 });
  const moveTo = (toValue: 0 | 1) => () => {
    const now = Date.now();
    const { progress: begun, way, at } = last.current;
    const from = Math.min(Math.max(begun + (way * (now - at)) / fullHold, 0), 1);
    last.current = { progress: from, way: toValue || -1, at: now };
    Animated.timing(progress, {
      toValue,
      duration: Math.abs(toValue - from) * fullHold,
      easing: (time) => time,
      useNativeDriver: Platform.OS !== 'web',
    }).start(({ finished }) => {
      if (finished && toValue === 1) onLongPress();
    });
  };
  const translateX = progress.interpolate({ inputRange: [0, 1], outputRange: [-width, 0] });
  return (
    <View
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      style={[styles.track, tw('rounded-base overflow-hidden justify-center px-tiny bg-purple-5')]}
    >
      {width > 0 && (
        <Animated.View style={[StyleSheet.absoluteFill, fill, { transform: [{ translateX }] }]} />
      )}
      <TouchableFade
        testID={testID}
        role="button"
        activeOpacity={0.8}
        onPressIn={moveTo(1)}
        onPressOut={moveTo(0)}
        style={[styles.button, tw('flex-row items-center justify-center gap-small rounded-md bg-white')]}
      >
        <Icon icon="iconLockV2" size={20} />
        <TextComponentV45.BodyMMedium useI18n selectable={false}>
          {label}
        </TextComponentV45.BodyMMedium>
      </TouchableFade>
    </View>
  );
}

const gradient = `linear-gradient(to right, ${brandGradient.colors.slice(0, 3).join(', ')})`;
const fill = Platform.select({
  web: { backgroundImage: gradient } as ViewStyle,
  default: { experimental_backgroundImage: gradient },
});
const styles = StyleSheet.create({ track: { height: 48 }, button: { height: 40 } });
