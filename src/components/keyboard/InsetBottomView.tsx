import { useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useKeyboardStatus } from '../../baseComponents/useKeyboardStatus';

/** Keeps clear of the phone's lower edge, as long as no keyboard lies there. */
export function InsetBottomView() {
  const { bottom } = useSafeAreaInsets();
  const { isOpen: isKeyboardShown } = useKeyboardStatus();
  const [height] = useState(() => new Animated.Value(bottom));
  useEffect(() => {
    Animated.timing(height, {
      toValue: isKeyboardShown ? 0 : bottom,
      duration: isKeyboardShown ? 100 : 300,
      useNativeDriver: false,
    }).start();
  }, [isKeyboardShown, bottom, height]);
  return <Animated.View style={{ height }} />;
}
