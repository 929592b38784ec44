import { useEffect } from 'react';
import { AppState, BackHandler } from 'react-native';

import { deviceEvents } from '../platform/deviceEvents';
import { useAuthController } from '../store/session/authController';
import { useUserIdAuth } from '../store/session/authSelectors';
import { useCommonController } from '../store/session/commonController';
import { EVENT_NAVIGATION_BACK_PRESSED, getActiveRouteState, rootNavigationRef } from './navigation';
import { customBackHandlerRoutes } from './navigationConstants';
import { navigationPorts } from './navigationPorts';

function checkIn(force?: boolean) {
  void useCommonController.getState().actions.dailyCheckIn(force);
  navigationPorts.getMissionsSummary();
}

/** Android's back button, where the screen decides what it means. */
function raiseBackPress() {
  const name = getActiveRouteState(rootNavigationRef.getRootState());
  if (!name || !customBackHandlerRoutes.includes(name)) return false;
  deviceEvents.emit(EVENT_NAVIGATION_BACK_PRESSED);
  return true;
}

/** Keeps what belongs to the member fresh while the signed-in part of the app stands. */
export function useMemberWork() {
  const userId = useUserIdAuth();
  const username = useAuthController((state) => state.authUser?.username);

  useEffect(() => {
    navigationPorts.getProfileChoices();
    navigationPorts.getWallet();
    const appState = AppState.addEventListener('change', (state) => {
      if (state !== 'active') return;
      checkIn(true);
      void navigationPorts.checkShowSwitchAccountModal();
    });
    return () => appState.remove();
  }, []);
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
  useEffect(() => {
    if (userId) checkIn();
  }, [userId]);
  useEffect(() => {
    if (username) navigationPorts.getOwnNFTs(username);
  }, [username]);
}
