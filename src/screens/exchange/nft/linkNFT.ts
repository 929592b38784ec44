import { loadNFTs } from '../../../components/NFT/loadNFTs';
import { switchToProfile } from '../../../components/User/switchToProfile';
import type { TextKey } from '../../../locales/i18n';
import { rootNavigation } from '../../../navigation/navigation';
import { showAlert } from '../../../store/modalStore';
import { useCommonController } from '../../../store/session/commonController';
import { NFTEntityAlias, NFTType } from '../../../store/wallet/walletConstants';
import type { WalletNFT } from '../../../wallet-core/records';

const { OwnershipUsername, OwnershipPersonalName, OwnershipCommunityName } = NFTEntityAlias;
const linkable: string[] = [OwnershipUsername, OwnershipPersonalName, OwnershipCommunityName];
const screensOfNFTs = ['nft-detail', 'all-nfts'];

/** Whether an NFT of this kind can be paired at all. */
export const shouldDisplayLinkedStatus = (type: string | undefined, isFeatureOn: boolean) =>
  isFeatureOn && linkable.includes(type ?? '');

export function getDesAlertLinkNft(type: string, isLinked = false): TextKey {
  if (type === OwnershipCommunityName) {
    return isLinked
      ? 'chain:nft:desc_oc_nft_linked_to_another_profile'
      : 'chain:nft:desc_oc_nft_can_linked_to_another_profile';
  }
  return isLinked
    ? 'chain:nft:desc_ou_op_nft_linked_to_another_profile'
    : 'chain:nft:desc_ou_op_nft_can_linked_to_another_profile';
}

/** Where the NFT is paired with a community or with the profile in use. */
export const navigateLinkNFT = (type: string, communityId?: string) =>
  rootNavigation.replaceListScreenByNewScreen(
    screensOfNFTs,
    type === OwnershipCommunityName
      ? { name: 'community-detail', params: { communityId, isFetchNFT: true } }
      : { name: 'user-link-nft', params: { isFetchNFT: true } },
  );

/** The wallet is the same one for all profiles. */
function showWalletAgain() {
  void loadNFTs(NFTType.ONFT);
  rootNavigation.replaceListScreenByNewScreen(screensOfNFTs, { name: 'wallet-portfolio' });
}

export function switchProfileToLinkNFT(profileOwnerId: string) {
  const owner = useCommonController.getState().listProfile.find(({ id }) => id === profileOwnerId);
  if (owner) switchToProfile(owner, showWalletAgain);
}

/** Opens the page on which an NFT is paired or unpaired. Only the profile that it names can do that. */
export function handleNavigateLinkNFT(nft: WalletNFT, currentUserId: string | undefined) {
  const { type, idOfCommunity, isLinked, profileOwnerId } = nft;
  if (currentUserId === profileOwnerId) {
    navigateLinkNFT(type, idOfCommunity);
    return;
  }
  showAlert({
    useV45: true,
    content: getDesAlertLinkNft(type, isLinked),
    cancelBtn: true,
    cancelLabel: 'chain:nft:btn_stay',
    confirmLabel: 'chain:nft:btn_switch_profile',
    onConfirm: () => switchProfileToLinkNFT(profileOwnerId),
  });
}
