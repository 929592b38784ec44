import { View } from 'react-native';

import { Icon } from '../../../baseComponents/Icon/Icon';
import { Image } from '../../../baseComponents/Image/Image';
import { imageRegistry } from '../../../baseComponents/images';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { DetailBlock } from '../../../components/Wallet/DetailBlock';
import { ResultPage } from '../../../components/Wallet/ResultPage';
import type { ScreenProps } from '../../../navigation/routeParams';
import { useNftsStore } from '../../../store/wallet/nftsStore';
import { useSendNFTStore } from '../../../store/wallet/sendNFTStore';
import { useWalletStore } from '../../../store/wallet/walletStore';
import { own } from '../../../utils/own';
import { smallPicture } from './ConfirmTransactionNFT';
import { leaveNFTs } from './leaveNFTs';
import { NFTImage } from './NFTImage';

/** The NFT, and on its lower edge what became of it. */
const Picture = ({ uri, isSuccess }: { uri?: string; isSuccess?: boolean }) => (
  <View style={[tw('items-center'), { marginBottom: 18 }]}>
    <NFTImage uri={uri} {...smallPicture} />
    <View style={[tw('absolute'), { bottom: -18 }]}>
      {isSuccess === undefined ? (
        <View style={tw('rounded-pill bg-colorBackgroundPrimary')}>
          <Icon icon="iconClock" size={40} tintColor={colorTokens.colorIconWarning} />
        </View>
      ) : (
        <Image
          source={isSuccess ? imageRegistry.img_tranfer_nft_success : imageRegistry.img_tranfer_nft_fail}
          style={{ width: 40, height: 40 }}
        />
      )}
    </View>
  </View>
);

/** The result of sending an NFT. */
export function ResultTransactionNFT({ route }: ScreenProps<'result-transaction-nft'>) {
  const { hash, isSuccess } = route.params;
  const nft = useNftsStore((state) => own(state.dataNFTs, hash));
  const { sendNFTState, estimateTransactionFee, recipientInfo } = useSendNFTStore();
  const usdPrice = useWalletStore((state) => state.wallet.data.balances?.[0]?.usdPrice);
  const symbol = useWalletStore((state) => state.platFormToken.symbol);
  const { gasFee = estimateTransactionFee.gasFee, tokenName, createdAt } = sendNFTState.dataResult;
  const { fullname, avatar, address } = recipientInfo;
  return (
    <ResultPage
      isSuccess={isSuccess}
      picture={<Picture uri={nft?.uri} isSuccess={isSuccess} />}
      successTexts={['chain:text_transaction_nft_success']}
      failureTexts={['chain:text_transaction_nft_fail']}
      createdAt={createdAt}
      hash={sendNFTState.hash}
      onLeave={leaveNFTs}
    >
      <DetailBlock
        {...{ fullname, avatar, gasFee, usdPrice }}
        addressTo={address}
        tokenName={tokenName || symbol}
      />
    </ResultPage>
  );
}
