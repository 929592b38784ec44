import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon } from '../../baseComponents/Icon/Icon';
import { ButtonV45 } from '../../baseComponents/v4.5/Button/ButtonV45';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorPalette, colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { Block } from '../../components/frame/Block';
import { FeatureFlag } from '../../config/featureFlags';
import { useT } from '../../locales/i18n';
import { rootNavigation } from '../../navigation/navigation';
import { Sensitive } from '../../platform/sessionRecording';
import { useFeatureIsOn } from '../../store/featureFlags';
import { WALLET_STATUS } from '../../store/wallet/walletConstants';
import { useWalletPortfolioStore } from '../../store/wallet/walletPortfolioStore';
import { useWalletStore } from '../../store/wallet/walletStore';
import { TrackingEventChain } from '../../utils/tracking/events';
import { TrackingEventWalletType } from '../../utils/tracking/eventValues';
import { trackEvent } from '../../utils/tracking/trackEvent';
import { formatNumberTokenBalance, hiddenAmount } from '../../utils/walletNumbers';

const track = (modal: string) =>
  trackEvent({ event: TrackingEventChain.WALLET_OPENED, sendWithUserId: true, properties: { modal } });

function activate() {
  track(TrackingEventWalletType.ACTIVATION);
  rootNavigation.navigate('activate-wallet');
}
function open() {
  track(TrackingEventWalletType.MY_WALLET);
  rootNavigation.navigate('wallet-portfolio');
}

const Title = () => (
  <View style={tw('flex-row items-center gap-small')}>
    <Icon icon="iconWalletOutlined" size={24} />
    <TextComponentV45.BodyMMedium useI18n className="shrink">
      chain:text_your_wallet
    </TextComponentV45.BodyMMedium>
  </View>
);

const Balance = ({ text }: { text: string }) => {
  const symbol = useWalletStore((state) => state.platFormToken.symbol);
  return (
    <View style={tw('flex-row items-baseline gap-tiny')}>
      <TextComponentV45.H3SemiBold numberOfLines={1} className="shrink">
        {text}
      </TextComponentV45.H3SemiBold>
      <TextComponentV45.BodyMRegular color={colorTokens.colorTextSubtitle}>
        {symbol}
      </TextComponentV45.BodyMRegular>
    </View>
  );
};

const Failed = () => (
  <View
    style={tw(
      'flex-row items-center self-start gap-tiny rounded-sm px-tiny py-xSmall bg-colorNotificationDestructiveShade',
    )}
  >
    <Icon icon="iconAlertSystemError" size={16} tintColor={colorTokens.colorIconDestructive} />
    <TextComponentV45.BodySRegular useI18n color={colorTokens.colorTextBodyDestructive}>
      chain:qav_balance_load_fail
    </TextComponentV45.BodySRegular>
  </View>
);

/** A row with a way on at its end. */
const Offer = ({ children, button }: { children: ReactNode; button: ReactNode }) => (
  <View style={[styles.box, tw('flex-row items-center gap-base')]}>
    <View style={tw('flex-1 gap-tiny')}>{children}</View>
    {button}
  </View>
);

/** How the member's wallet stands, and the way into it. As high whatever it says, so that nothing below it moves. */
export function WalletShortcut() {
  const t = useT();
  const isOn = useFeatureIsOn(FeatureFlag.QAV_WALLET);
  const { data, error, isLoggedInNewDevice } = useWalletStore((state) => state.wallet);
  const isShowBalance = useWalletPortfolioStore((state) => state.isShowBalance);
  const isKnown = Object.keys(data).length > 0;
  if (!isOn) return null;
  if (!isKnown && !error) {
    return (
      <View aria-busy style={[styles.box, tw('gap-base')]}>
        <Block width={120} />
        <Block width={80} height={20} />
      </View>
    );
  }
  if (data.status === WALLET_STATUS.INACTIVE) {
    return (
      <Offer
        button={
          <ButtonV45.Primary useI18n testID="menu.wallet.activate" onPress={activate}>
            chain:btn_active_wallet
          </ButtonV45.Primary>
        }
      >
        <TextComponentV45.BodyMMedium useI18n>chain:qav_wallet</TextComponentV45.BodyMMedium>
        <TextComponentV45.BodySRegular useI18n color={colorTokens.colorTextSubtitle}>
          chain:qav_wallet_description
        </TextComponentV45.BodySRegular>
      </Offer>
    );
  }
  if (isKnown && isLoggedInNewDevice) {
    return (
      <Offer
        button={
          <ButtonV45.Primary
            type="ghost"
            useI18n
            testID="menu.wallet.recover"
            onPress={() => rootNavigation.navigate('login-with-recovery-key')}
          >
            chain:wallet_recovery_key:text_recover
          </ButtonV45.Primary>
        }
      >
        <Title />
        <Balance text={hiddenAmount} />
      </Offer>
    );
  }
  return (
    <ButtonV45
      testID="menu.wallet"
      aria-label={t('chain:text_your_wallet')}
      onPress={open}
      style={[styles.box, tw('gap-tiny')]}
    >
      <View aria-hidden style={styles.drawing}>
        <Icon icon="iconWalletFilled" size={90} tintColor={colorPalette.purple[2]} />
      </View>
      <Title />
      {isKnown ? (
        <Sensitive>
          <Balance
            text={isShowBalance ? formatNumberTokenBalance(data.balances?.[0]?.balance) : hiddenAmount}
          />
        </Sensitive>
      ) : (
        <Failed />
      )}
    </ButtonV45>
  );
}

const styles = StyleSheet.create({
  box: {
    minHeight: 92,
    justifyContent: 'center',
    padding: 16,
    borderRadius: 16,
    overflow: 'hidden',
    backgroundColor: colorTokens.colorBackgroundPrimary,
  },
  drawing: { position: 'absolute', right: -14, top: 6 },
});
