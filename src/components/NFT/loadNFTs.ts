import { useNftsStore } from '../../store/wallet/nftsStore';
import type { NFTType } from '../../store/wallet/walletConstants';
import { entitiesOfNFTs } from './nftKinds';

/** Loads the first NFTs of each kind. What is there stays until then. */
export const loadNFTs = (type: NFTType) =>
  Promise.all(
    entitiesOfNFTs.map((entity) => useNftsStore.getState().actions.getSectionNFTs({ type, entity })),
  );
