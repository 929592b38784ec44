import { useEffect, useState } from 'react';
import { Animated, View } from 'react-native';

import { colorTokens } from '../tokens';
import { tw } from '../tw';

/** How much of something is done, in percent. */
export function ProgressBar({
  progress = 0,
  color = colorTokens.colorProgressLine,
  'aria-label': label,
}: {
  progress?: number;
  color?: string;
  'aria-label'?: string;
}) {
  const [width] = useState(() => new Animated.Value(progress));
  useEffect(() => {
    Animated.timing(width, { toValue: progress, duration: 100, useNativeDriver: false }).start();
  }, [progress, width]);
  return (
    <View
      role="progressbar"
      aria-label={label}
      aria-valuenow={progress}
      style={[{ height: 6 }, tw('w-full rounded-pill overflow-hidden bg-colorProgressBackground')]}
    >
      <Animated.View
        style={[
          tw('h-full rounded-pill'),
          {
            backgroundColor: color,
            width: width.interpolate({ inputRange: [0, 100], outputRange: ['0%', '100%'] }),
          },
        ]}
      />
    </View>
  );
}
