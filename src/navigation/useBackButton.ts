import { useEffect } from 'react';
import { BackHandler } from 'react-native';

import { deviceEvents } from '../platform/deviceEvents';
import { EVENT_NAVIGATION_BACK_PRESSED, getActiveRouteState, rootNavigationRef } from './navigation';
import { customBackHandlerRoutes } from './navigationConstants';

function raiseBackPress() {
  const name = getActiveRouteState(rootNavigationRef.getRootState());
  if (!name || !customBackHandlerRoutes.includes(name)) return false;
  deviceEvents.emit(EVENT_NAVIGATION_BACK_PRESSED);
  return true;
}

/** Android's back button, where the screen decides what it means. */
export function useBackButton() {
  useEffect(() => {
    let back: { remove: () => void } | undefined;
    // The newest listener is asked first, and the navigators' own comes after the effects of what they hold.
    const timer = setTimeout(() => {
      back = BackHandler.addEventListener('hardwareBackPress', raiseBackPress);
    });
    return () => {
      clearTimeout(timer);
      back?.remove();
    };
  }, []);
}
