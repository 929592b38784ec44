import { useEffect, useState } from 'react';
import { Keyboard, Platform } from 'react-native';

const closed = { isOpen: false, height: 0 };

/** Whether the on-screen keyboard is open, and its height. */
export function useKeyboardStatus() {
  const [status, setStatus] = useState(closed);
  useEffect(() => {
    // iOS tells early enough to move along with the keyboard.
    const isEarly = Platform.OS === 'ios';
    const subscriptions = [
      Keyboard.addListener(isEarly ? 'keyboardWillShow' : 'keyboardDidShow', (event) =>
        setStatus({ isOpen: true, height: event.endCoordinates.height }),
      ),
      Keyboard.addListener(isEarly ? 'keyboardWillHide' : 'keyboardDidHide', () => setStatus(closed)),
    ];
    return () => subscriptions.forEach((subscription) => subscription.remove());
  }, []);
  return status;
}
