import { useState } from 'react';
import { View } from 'react-native';

import { CircleSpinner } from '../../../baseComponents/Spinner/CircleSpinner';
import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { HeaderV45 } from '../../../baseComponents/v4.5/Header/HeaderV45';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { FeatureFlag } from '../../../config/featureFlags';
import { useT } from '../../../locales/i18n';
import { currentScreen, goHome, rootNavigation } from '../../../navigation/navigation';
import { useFeatureIsOn } from '../../../store/featureFlags';
import { showFailure } from '../../../store/showFailure';
import { WALLET_STATUS } from '../../../store/wallet/walletConstants';
import { useWalletStore } from '../../../store/wallet/walletStore';
import { ActivateFail } from './ActivateFail';
import { ActivateSuccess } from './ActivateSuccess';
import { StepFoot } from './StepFoot';

const Activating = () => (
  <View
    testID="activate_wallet.running"
    style={tw('flex-1 flex-row items-center justify-center gap-small bg-colorBackgroundPrimary')}
  >
    <CircleSpinner isThreeQuarters style={{ flexGrow: 0, flexBasis: 'auto' }} />
    <TextComponentV45.H4Medium useI18n color={colorTokens.colorTextSubtitle}>
      chain:btn_active_wallet_intro
    </TextComponentV45.H4Medium>
  </View>
);

/**
 * The wallet may stand although the answer was lost. Another recovery key would belong to nothing, so the service is
 * asked before one is offered.
 */
async function tryAgain() {
  const isInFront = currentScreen();
  const known = await useWalletStore.getState().actions.getWalletDetail();
  if (!isInFront()) return;
  if (!known) showFailure(undefined);
  else if (known.walletData.status !== WALLET_STATUS.ACTIVE) rootNavigation.replace('activate-wallet');
  else rootNavigation.replace(known.isLoggedInNewDevice ? 'login-with-recovery-key' : 'wallet-portfolio');
}

/** Waits for the activation, and tells how it went. */
export function ResultActivateWallet() {
  const t = useT();
  const { loading, hasMade } = useWalletStore((state) => state.activateWallet);
  const symbol = useWalletStore((state) => state.platFormToken.symbol);
  const enabledWallet = useFeatureIsOn(FeatureFlag.QAV_WALLET);
  const [isAsking, setAsking] = useState(false);
  if (loading) return <Activating />;

  const ask = () => {
    setAsking(true);
    void tryAgain().finally(() => setAsking(false));
  };
  return (
    <View testID="result_activate_wallet" style={tw('flex-1 bg-colorBackgroundPrimary')}>
      <HeaderV45 disableInsetTop={false} hasShadow={false} leftAction={[{}]} />
      {hasMade ? <ActivateSuccess enabledWallet={enabledWallet} /> : <ActivateFail />}
      <StepFoot>
        {!hasMade && (
          <ButtonV45.Primary
            size="large"
            useI18n
            testID="activate_wallet.try_again"
            loading={isAsking}
            onPress={ask}
          >
            chain:text_try_again
          </ButtonV45.Primary>
        )}
        {hasMade && enabledWallet && (
          <ButtonV45.Primary
            size="large"
            testID="activate_wallet.claim"
            onPress={() => rootNavigation.navigate('claim')}
          >
            {t('chain:title_free_token') + symbol}
          </ButtonV45.Primary>
        )}
        <ButtonV45.Tertiary type="subtle" size="large" useI18n testID="activate_wallet.home" onPress={goHome}>
          chain:text_go_to_nf
        </ButtonV45.Tertiary>
      </StepFoot>
    </View>
  );
}
