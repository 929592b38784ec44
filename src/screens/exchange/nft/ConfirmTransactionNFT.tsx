import { useEffect } from 'react';

import { columnWidth } from '../../../baseComponents/dimension';
import { ConfirmPage } from '../../../components/Wallet/ConfirmPage';
import { DetailBlock } from '../../../components/Wallet/DetailBlock';
import { rootNavigation } from '../../../navigation/navigation';
import type { ScreenProps } from '../../../navigation/routeParams';
import { useNftsStore } from '../../../store/wallet/nftsStore';
import { useSendNFTStore } from '../../../store/wallet/sendNFTStore';
import { followOperation } from '../../../store/wallet/walletSession';
import { useWalletStore } from '../../../store/wallet/walletStore';
import { own } from '../../../utils/own';
import { leaveNFTs } from './leaveNFTs';
import { NFTImage } from './NFTImage';

const width = columnWidth / 2 - 16;
export const smallPicture = { width, height: width / 1.68 };

/** Sends an NFT to the address that was checked. */
export function ConfirmTransactionNFT({ route }: ScreenProps<'confirm-transaction-nft'>) {
  const { hash, type, entity } = route.params;
  const nft = useNftsStore((state) => own(state.dataNFTs, hash));
  const { recipientInfo, estimateTransactionFee, actions } = useSendNFTStore();
  const usdPrice = useWalletStore((state) => state.wallet.data.balances?.[0]?.usdPrice);
  const symbol = useWalletStore((state) => state.platFormToken.symbol);
  useEffect(() => useSendNFTStore.getState().actions.clearDataResultTransaction(), []);
  const { address = '', fullname, avatar } = recipientInfo;
  const { contractAddress = '', tokenId = '', type: nftType = '', value: nftName = '' } = nft ?? {};
  return (
    <ConfirmPage
      send={({ onNext, onError }) =>
        void actions.sendNFT({
          addressTo: address,
          contractAddress,
          tokenId,
          nftType,
          nftName,
          onError,
          onNext: (opHash) => {
            // Also for who has left meanwhile: it is no longer theirs.
            followOperation(opHash, () => {
              void useNftsStore.getState().actions.getSectionNFTs({ type, entity });
            });
            onNext(opHash);
          },
        })
      }
      lookUp={(transactionHash, onDone) =>
        void actions.getDataTransactionNFT({
          addressTo: address,
          transactionHash,
          onSuccess: onDone,
          onError: onDone,
        })
      }
      showResult={(isSuccess) => rootNavigation.replace('result-transaction-nft', { isSuccess, hash })}
      onLeave={leaveNFTs}
    >
      {() => (
        <>
          <NFTImage uri={nft?.uri} {...smallPicture} />
          <DetailBlock
            {...{ fullname, avatar, usdPrice, gasFee: estimateTransactionFee.gasFee }}
            addressTo={address}
            tokenName={symbol}
          />
        </>
      )}
    </ConfirmPage>
  );
}
