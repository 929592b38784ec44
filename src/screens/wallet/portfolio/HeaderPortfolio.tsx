import { useState } from 'react';
import { View } from 'react-native';

import { Icon } from '../../../baseComponents/Icon/Icon';
import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { FeatureFlag } from '../../../config/featureFlags';
import { useT } from '../../../locales/i18n';
import { useSpoken } from '../../../locales/spoken';
import { rootNavigation } from '../../../navigation/navigation';
import { copyAndTell } from '../../../store/copyAndTell';
import { useFeatureIsOn } from '../../../store/featureFlags';
import { useRedeemTokenStore } from '../../../store/wallet/redeemTokenStore';
import { useWalletPortfolioStore } from '../../../store/wallet/walletPortfolioStore';
import { useWalletStore } from '../../../store/wallet/walletStore';
import { TrackingEventChain } from '../../../utils/tracking/events';
import { trackEvent } from '../../../utils/tracking/trackEvent';
import { formatNumberUSD, hiddenAmount, shortenAddress } from '../../../utils/walletNumbers';
import { BannerSwapToken } from './BannerSwapToken';
import { ReloadButton } from './ReloadButton';
import { getTotalUSDBalance } from './totalBalance';

function Address() {
  const spoken = useSpoken();
  const address = useWalletStore((state) => state.wallet.data.smartAccountAddress);
  if (!address) return null;
  return (
    <View style={tw('flex-row items-center gap-small')}>
      <Icon icon="iconWallet" size={24} tintColor={colorTokens.colorIconDefault} />
      <TextComponentV45.BodyMMedium>{shortenAddress(address)}</TextComponentV45.BodyMMedium>
      <Icon
        icon="iconCopyAddress"
        size={24}
        tintColor={colorTokens.colorIconDefault}
        buttonTestID="portfolio.copy"
        aria-label={spoken('copyAddress')}
        onPress={() => void copyAndTell(address, { content: 'common:text_copied_to_clipboard' })}
      />
    </View>
  );
}

function Total() {
  const spoken = useSpoken();
  const balances = useWalletStore((state) => state.wallet.data.balances);
  const { isShowBalance, actions } = useWalletPortfolioStore();
  const [isReloading, setReloading] = useState(false);
  const reload = () => {
    void useRedeemTokenStore.getState().actions.getRedemptionInfo();
    setReloading(true);
    void useWalletStore
      .getState()
      .actions.getWalletDetail()
      .finally(() => setReloading(false));
  };
  return (
    <View style={tw('flex-row items-center gap-base')}>
      <TextComponentV45.H2SemiBold testID="portfolio.total" numberOfLines={1} className="shrink">
        {isShowBalance ? formatNumberUSD(getTotalUSDBalance(balances)) : hiddenAmount}
      </TextComponentV45.H2SemiBold>
      <ReloadButton loading={isReloading} onPress={reload} />
      <Icon
        icon={isShowBalance ? 'iconEyeToken' : 'iconEyeHideToken'}
        size={isShowBalance ? 22 : 24}
        tintColor={colorTokens.colorIconDefault}
        buttonTestID="portfolio.visibility"
        aria-label={spoken(isShowBalance ? 'hideAmounts' : 'showAmounts')}
        onPress={actions.toggleVisibility}
      />
    </View>
  );
}

interface ActionProps {
  icon: string;
  label: string;
  tintColor?: string;
  testID: string;
  onPress: () => void;
}

const Action = ({ icon, label, tintColor, testID, onPress }: ActionProps) => (
  <ButtonV45 testID={testID} onPress={onPress} className="items-center gap-small" style={{ minWidth: 64 }}>
    <View
      style={[
        tw('items-center justify-center rounded-full bg-colorButtonBrandTertiary'),
        { width: 48, height: 48 },
      ]}
    >
      <Icon icon={icon} size={20} tintColor={tintColor} />
    </View>
    <TextComponentV45.BodySMedium>{label}</TextComponentV45.BodySMedium>
  </ButtonV45>
);

function Actions() {
  const t = useT();
  const canSwap = useFeatureIsOn(FeatureFlag.QAV_WALLET_SWAP_TOKEN);
  const symbol = useWalletStore((state) => state.platFormToken.symbol);
  const tintColor = colorTokens.colorIconDefault;
  return (
    <View style={tw('flex-row justify-center gap-large')}>
      <Action
        testID="portfolio.send"
        icon="iconSendCross"
        tintColor={tintColor}
        label={t('chain:label_send')}
        onPress={() => {
          trackEvent({ event: TrackingEventChain.SEND_TRANSACTION_STARTED });
          rootNavigation.navigate('send-token');
        }}
      />
      <Action
        testID="portfolio.receive"
        icon="iconReceive"
        tintColor={tintColor}
        label={t('chain:label_receive')}
        onPress={() => {
          trackEvent({ event: TrackingEventChain.RECEIVE_TRANSACTION_STARTED });
          rootNavigation.navigate('receive-token');
        }}
      />
      {canSwap && (
        <Action
          testID="portfolio.swap"
          icon="iconSwapVertical"
          tintColor={tintColor}
          label={t('chain:label_swap')}
          onPress={() => {
            trackEvent({ event: TrackingEventChain.SWAP_NAVIGATED, sendWithUserId: true });
            rootNavigation.navigate('swap-token-main');
          }}
        />
      )}
      <Action
        testID="portfolio.claim"
        icon="iconQavToken"
        label={`${t('chain:label_get_tqav')}${symbol}`}
        onPress={() => rootNavigation.navigate('claim')}
      />
    </View>
  );
}

/** Whose wallet it is, what it is worth, and what can be done with it. */
export const HeaderPortfolio = () => (
  <View style={tw('items-center gap-large px-large pt-large pb-base')}>
    <Address />
    <Total />
    <Actions />
    <BannerSwapToken />
  </View>
);
