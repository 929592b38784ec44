import { createContext, type ReactNode, use, useEffect } from 'react';
import { Keyboard, Platform } from 'react-native';
import {
  KeyboardEvents,
  KeyboardProvider,
  useFocusedInputHandler,
  useKeyboardHandler,
} from 'react-native-keyboard-controller';
import Animated, { type SharedValue, useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

/** How much of the screen the keyboard covers at this moment, from the lower edge. */
const Covered = createContext<SharedValue<number> | undefined>(undefined);

function Follower({ children }: { children: ReactNode }) {
  const covered = useSharedValue(0);
  const follow = (keyboard: { height: number }) => {
    'worklet';
    covered.set(keyboard.height);
  };
  useKeyboardHandler({ onMove: follow, onInteractive: follow, onEnd: follow }, []);
  // Android's back button closes the keyboard and leaves the cursor in the field, which then can't be focused again.
  // An iPhone says the same as soon as somebody types with real keys, as in every simulator: there the cursor stays.
  useEffect(() => {
    if (Platform.OS === 'ios') return;
    let shownFor: number | undefined;
    const listeners = [
      KeyboardEvents.addListener('keyboardDidShow', ({ target }) => (shownFor = target)),
      KeyboardEvents.addListener('keyboardDidHide', ({ target }) => {
        if (target === shownFor) Keyboard.dismiss(); // else another field has just got the cursor, and calls it back
      }),
    ];
    return () => listeners.forEach((listener) => listener.remove());
  }, []);
  return <Covered value={covered}>{children}</Covered>;
}

/** No system makes room for its keyboard: the app draws to all edges, and hears here how much is covered. */
export const KeyboardRoot = ({ children }: { children: ReactNode }) => (
  <KeyboardProvider>
    <Follower>{children}</Follower>
  </KeyboardProvider>
);

interface KeyboardRoomProps {
  /** The height while there is no keyboard. */
  least: number;
  /** Added to what the keyboard covers. */
  extra: number;
  /** Taken off: what the surroundings keep clear already. */
  off: number;
  testID?: string;
}

/** Is as high as what the keyboard covers, and moves along with it. */
export function KeyboardRoom({ least, extra, off, testID }: KeyboardRoomProps) {
  const covered = use(Covered);
  const style = useAnimatedStyle(() => ({ height: Math.max(least, (covered?.get() ?? 0) + extra) - off }));
  return <Animated.View testID={testID} style={style} />;
}

/** Tells what the keyboard is about to cover; 0 when it leaves. */
export function onKeyboard(tell: (height: number) => void) {
  // Android says nothing beforehand when a question of its own takes the keyboard away, or gives it back.
  const listeners = [
    KeyboardEvents.addListener('keyboardWillShow', ({ height }) => tell(height)),
    KeyboardEvents.addListener('keyboardDidShow', ({ height }) => tell(height)),
    KeyboardEvents.addListener('keyboardWillHide', () => tell(0)),
    KeyboardEvents.addListener('keyboardDidHide', () => tell(0)),
  ];
  return () => listeners.forEach((listener) => listener.remove());
}

/** Tells where the cursor's line ends, below the top of the field that has the focus. `tell` stays the same function. */
export function useCursorLine(tell: (end: number) => void) {
  useFocusedInputHandler(
    {
      onSelectionChange: ({ selection }) => {
        'worklet';
        scheduleOnRN(tell, selection.end.y);
      },
    },
    [],
  );
}
