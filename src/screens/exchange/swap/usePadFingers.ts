import { type ComponentRef, useEffect, useRef, useState } from 'react';
import { type GestureResponderEvent, type NativeTouchEvent, Platform, type View } from 'react-native';

import { NUMERIC_KEYS, type NumericKey } from './numericKeys';

export const holdToReset = 500; // milliseconds

type Key = ComponentRef<typeof View>;

function isOn(view: Key, { pageX, pageY }: NativeTouchEvent) {
  let isInside = false;
  view.measure((_x, _y, width, height, left, top) => {
    isInside = pageX >= left && pageX < left + width && pageY >= top && pageY < top + height;
  });
  return isInside;
}

/**
 * Lets two thumbs type. On phones a finger that comes before another one has left presses nothing, or on Android the other
 * one's key. So the pad takes all touches and finds the key below each; the keys' own presses are for screen readers.
 */
export function usePadFingers(onPress: (key: NumericKey) => void, disabled: boolean) {
  const views = useRef(new Map<NumericKey, Key>());
  const holding = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [held, setHeld] = useState<NumericKey>();
  useEffect(() => () => clearTimeout(holding.current), []);

  const press = ({ nativeEvent }: GestureResponderEvent) => {
    clearTimeout(holding.current);
    for (const touch of nativeEvent.changedTouches) {
      const [key] = [...views.current].find(([, view]) => isOn(view, touch)) ?? [];
      if (!key || disabled) continue;
      setHeld(key);
      onPress(key);
      if (key === NUMERIC_KEYS.KEY_BACK) {
        holding.current = setTimeout(() => onPress(NUMERIC_KEYS.KEY_RESET), holdToReset);
      }
    }
  };
  const release = () => {
    clearTimeout(holding.current);
    setHeld(undefined);
  };
  return {
    held,
    pad: Platform.OS !== 'web' && {
      onStartShouldSetResponderCapture: () => true,
      onTouchStart: press,
      onTouchEnd: release,
      onTouchCancel: release,
    },
    refOf: (key: NumericKey) => (view: Key | null) => {
      if (view) views.current.set(key, view);
      else views.current.delete(key);
    },
  };
}
