import { useRewardStore } from '../../store/rewardStore';
import { useCommonController } from '../../store/session/commonController';
import { useUserBadge } from '../../store/session/userBadge';
import { useUserOwnershipNFTsStore } from '../../store/session/userOwnershipNFTsStore';
import { useWalletStore } from '../../store/wallet/walletStore';

/** Asks anew for all that the menu shows. Each answer finds its own place, and each failure is told where it is known. */
export async function loadMenu(userId: string, username: string) {
  const { getMyProfile, dailyCheckIn, checkEKYCEligibility } = useCommonController.getState().actions;
  const wallet = useWalletStore.getState().actions;
  await Promise.all([
    getMyProfile({ userId }),
    useUserBadge.getState().actions.getOwnedBadges(),
    useRewardStore.getState().actions.getMissionsSummary(),
    dailyCheckIn(true),
    checkEKYCEligibility(),
    wallet.getWalletDetail(),
    wallet.getPlatformToken(),
    useUserOwnershipNFTsStore.getState().actions.getUserNFTsLinked(username, true),
  ]);
}
