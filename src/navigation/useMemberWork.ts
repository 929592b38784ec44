import { useEffect } from 'react';
import { AppState } from 'react-native';

import { useAuthController } from '../store/session/authController';
import { useUserIdAuth } from '../store/session/authSelectors';
import { useCommonController } from '../store/session/commonController';
import { navigationPorts } from './navigationPorts';

function checkIn(force?: boolean) {
  void useCommonController.getState().actions.dailyCheckIn(force);
  navigationPorts.getMissionsSummary();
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
    if (userId) checkIn();
  }, [userId]);
  useEffect(() => {
    if (username) navigationPorts.getOwnNFTs(username);
  }, [username]);
}
