import { useEffect } from 'react';
import { AppState } from 'react-native';

import { useRewardStore } from '../store/rewardStore';
import { useAuthController } from '../store/session/authController';
import { useUserIdAuth } from '../store/session/authSelectors';
import { useCommonController } from '../store/session/commonController';
import { useUserOwnershipNFTsStore } from '../store/session/userOwnershipNFTsStore';
import { navigationPorts } from './navigationPorts';

async function checkIn(force?: boolean) {
  await useCommonController.getState().actions.dailyCheckIn(force);
  await useRewardStore.getState().actions.getMissionsSummary(); // which counts it
}

async function getProfileChoices() {
  const { useUserProfileStore } = await import('../screens/profile/userProfileStore');
  const { getLanguages, getCountry, getCity } = useUserProfileStore.getState().actions;
  await Promise.all([getLanguages(), getCountry(), getCity()]);
}

/** Keeps what belongs to the member fresh while the signed-in part of the app stands. */
export function useMemberWork() {
  const userId = useUserIdAuth();
  const username = useAuthController((state) => state.authUser?.username);

  useEffect(() => {
    const appState = AppState.addEventListener('change', (state) => {
      if (state !== 'active') return;
      void checkIn(true);
      void navigationPorts.checkShowSwitchAccountModal();
    });
    return () => appState.remove();
  }, []);
  useEffect(() => {
    if (!userId) return;
    void useCommonController.getState().actions.getMyProfile({ userId });
    void checkIn();
    void getProfileChoices().catch(() => undefined); // its code could not be fetched
    navigationPorts.getWallet();
  }, [userId]);
  useEffect(() => {
    if (username) void useUserOwnershipNFTsStore.getState().actions.getUserNFTsLinked(username, true);
  }, [username]);
}
