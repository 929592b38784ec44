import { useEffect } from 'react';
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { columnWidth } from '../../../baseComponents/dimension';
import { Icon } from '../../../baseComponents/Icon/Icon';
import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { HeaderV45 } from '../../../baseComponents/v4.5/Header/HeaderV45';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { openLink } from '../../../components/browser/openLink';
import { getTitleDetailNFTScreen } from '../../../components/NFT/nftKinds';
import { formatNFTPrice } from '../../../components/NFT/nftPrice';
import { DetailRow } from '../../../components/Wallet/DetailRow';
import { ARBISCAN_ADDRESS_URL } from '../../../config/externalLinks';
import { FeatureFlag } from '../../../config/featureFlags';
import { useT } from '../../../locales/i18n';
import { rootNavigation, useBackPressListener } from '../../../navigation/navigation';
import type { ScreenProps } from '../../../navigation/routeParams';
import { copyAndTell } from '../../../store/copyAndTell';
import { useFeatureIsOn } from '../../../store/featureFlags';
import { useModalStore } from '../../../store/modalStore';
import { useUserIdAuth } from '../../../store/session/authSelectors';
import { useCommonController } from '../../../store/session/commonController';
import { type NFTKind, useNftsStore } from '../../../store/wallet/nftsStore';
import { TOKEN_STANDARD } from '../../../store/wallet/walletConstants';
import { useWalletStore } from '../../../store/wallet/walletStore';
import { own } from '../../../utils/own';
import { TrackingEventChain } from '../../../utils/tracking/events';
import { trackEvent } from '../../../utils/tracking/trackEvent';
import { shortenAddress } from '../../../utils/walletNumbers';
import type { WalletNFT } from '../../../wallet-core/records';
import { handleNavigateLinkNFT, shouldDisplayLinkedStatus } from './linkNFT';
import { NFTImage } from './NFTImage';
import { formatDay, formatTime } from './nftTimes';

const pictureWidth = columnWidth - 48;

function Facts({ nft }: { nft?: WalletNFT }) {
  const t = useT();
  const symbol = useWalletStore((state) => state.platFormToken.symbol);
  const { contractAddress = '', tokenId = '', createdAt, updatedAt } = nft ?? {};
  return (
    <View style={tw('gap-large')}>
      <DetailRow label="chain:nft:label_contract_address">
        <View style={tw('flex-row items-center gap-small')}>
          <TextComponentV45.BodyMMedium>{shortenAddress(contractAddress)}</TextComponentV45.BodyMMedium>
          <Icon
            icon="iconExternalLink"
            size={16}
            tintColor={colorTokens.colorIconDefault}
            buttonTestID="nft_detail.explorer"
            aria-label={t('chain:nft:label_contract_address')}
            onPress={() => openLink(ARBISCAN_ADDRESS_URL + encodeURIComponent(contractAddress))}
          />
        </View>
      </DetailRow>
      <DetailRow label="chain:nft:label_token_id">
        <View style={tw('flex-row items-center gap-small')}>
          <TextComponentV45.BodyMMedium>{shortenAddress(tokenId)}</TextComponentV45.BodyMMedium>
          <Icon
            icon="iconCopyAddress"
            size={20}
            buttonTestID="nft_detail.copy"
            aria-label={t('chain:nft:label_token_id')}
            onPress={() => void copyAndTell(tokenId, { content: 'common:text_copied_to_clipboard' })}
          />
        </View>
      </DetailRow>
      <DetailRow label="chain:nft:label_token_standard" value={TOKEN_STANDARD} />
      <DetailRow label="chain:nft:label_price" value={`${formatNFTPrice(nft?.price)} ${symbol}`} />
      <DetailRow label="chain:nft:label_chain">
        <View style={tw('flex-row shrink items-center gap-small')}>
          <Icon icon="iconArbitrum" size={16} />
          <TextComponentV45.BodyMMedium useI18n className="shrink">
            chain:text_arbitrum
          </TextComponentV45.BodyMMedium>
        </View>
      </DetailRow>
      <DetailRow label="chain:nft:label_created" value={formatDay(createdAt)} />
      <DetailRow label="chain:nft:label_last_updated" value={formatTime(updatedAt || createdAt)} />
    </View>
  );
}

/** What is paired can't be sent. */
function Actions({ nft, hash, type, entity }: NFTKind & { nft?: WalletNFT; hash: string }) {
  const userId = useUserIdAuth();
  const canSend = useFeatureIsOn(FeatureFlag.QAV_NFT_SEND);
  const canLink = shouldDisplayLinkedStatus(nft?.type, useFeatureIsOn(FeatureFlag.QAV_NFT_LINK_STATUS));
  const isLinked = canLink ? nft?.isLinked : undefined;
  const send = () => {
    trackEvent({ event: TrackingEventChain.NFT_SEND_STARTED });
    rootNavigation.navigate('send-nft', { hash, type, entity });
  };
  return (
    <>
      {nft && isLinked !== undefined && (
        <ButtonV45.Tertiary
          testID="nft_detail.link"
          className="flex-1"
          size="large"
          useI18n
          onPress={() => handleNavigateLinkNFT(nft, userId)}
        >
          {isLinked ? 'chain:label_unlink_nft' : 'chain:label_link_nft'}
        </ButtonV45.Tertiary>
      )}
      {canSend && !isLinked && (
        <ButtonV45.Primary testID="nft_detail.send" className="flex-1" size="large" useI18n onPress={send}>
          chain:label_send
        </ButtonV45.Primary>
      )}
    </>
  );
}

/** One NFT of the member's: what it is, and what can be done with it. */
export function NFTDetail({ route }: ScreenProps<'nft-detail'>) {
  const { hash, type, entity } = route.params;
  const { bottom } = useSafeAreaInsets();
  const nft = useNftsStore((state) => own(state.dataNFTs, hash));
  useEffect(() => void useCommonController.getState().actions.getProfiles(), []);
  useBackPressListener(() => {
    useModalStore.getState().actions.hideAlert();
    rootNavigation.goBack();
  });
  return (
    <View testID="nft_detail" style={tw('flex-1 bg-colorBackgroundPrimary')}>
      <HeaderV45
        disableInsetTop={false}
        useI18n
        headerTitle={{ title: { text: getTitleDetailNFTScreen({ type, entity }) } }}
      />
      <ScrollView contentContainerStyle={tw('p-large gap-xLarge')}>
        <NFTImage uri={nft?.uri} width={pictureWidth} height={pictureWidth / 1.78} />
        <Facts nft={nft} />
      </ScrollView>
      <View style={[tw('flex-row gap-small p-large'), { paddingBottom: Math.max(16, bottom) }]}>
        <Actions {...{ nft, hash, type, entity }} />
      </View>
    </View>
  );
}
