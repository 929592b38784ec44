import { useEffect } from 'react';

import { sameMember } from '../../api/memberSession';
import type { NFTEntity } from '../../store/wallet/walletConstants';

/** Loads NFTs anew when a page is left on which they could be paired. */
export function useNFTsReload(isWanted: boolean, entities: readonly NFTEntity[]) {
  useEffect(() => {
    if (!isWanted) return;
    const isSame = sameMember();
    return () => {
      if (!isSame()) return;
      void import('../../store/wallet/nftsStore').then(({ useNftsStore }) => {
        const { getSectionNFTs } = useNftsStore.getState().actions;
        for (const entity of entities) void getSectionNFTs({ type: 'ONFT', entity });
      });
    };
  }, [isWanted, entities]);
}
