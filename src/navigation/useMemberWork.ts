import { useEffect } from 'react';
import { AppState } from 'react-native';

import { sameMember } from '../api/memberSession';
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
  const { useUserProfileStore } = await import('../store/profile/userProfileStore');
  const { getLanguages, getCountry, getCity } = useUserProfileStore.getState().actions;
  for (const load of [getLanguages, getCountry, getCity]) await load();
}

/** One after the other: meanwhile the first contents and their pictures come. */
async function loadFor(userId: string, username: string) {
  const isSame = sameMember();
  const loads = [
    () => useCommonController.getState().actions.getMyProfile({ userId }),
    () => checkIn(),
    () => useUserOwnershipNFTsStore.getState().actions.getUserNFTsLinked(username, true),
    () => getProfileChoices().catch(() => undefined), // its code could not be fetched
  ];
  for (const load of loads) if (isSame()) await load();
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
    if (!userId || !username) return;
    void navigationPorts.getWallet().catch(() => undefined); // its code could not be fetched
    void loadFor(userId, username);
  }, [userId, username]);
}
