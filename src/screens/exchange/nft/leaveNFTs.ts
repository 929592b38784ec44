import { rootNavigation } from '../../../navigation/navigation';

/** Past the NFT that is gone, and the form that could send it once more. */
export const leaveNFTs = () =>
  rootNavigation.replaceListScreenByNewScreen(
    ['nft-detail', 'all-nfts', 'send-nft', 'confirm-transaction-nft', 'result-transaction-nft'],
    { name: 'wallet-portfolio' },
  );
