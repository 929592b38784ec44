import { useEffect, useRef, useState } from 'react';
import { Keyboard, View } from 'react-native';

import { Icon } from '../../../baseComponents/Icon/Icon';
import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { TextInputV45 } from '../../../baseComponents/v4.5/InputForm/TextInputV45';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { openInAppBrowser } from '../../../components/browser/openInAppBrowser';
import { FormPage } from '../../../components/frame/FormPage';
import { TickRow } from '../../../components/Wallet/TickRow';
import { POLICY_URL_WALLET } from '../../../config/externalLinks';
import { type TextKey, useT } from '../../../locales/i18n';
import { currentScreen, rootNavigation } from '../../../navigation/navigation';
import { walletRouteNames } from '../../../navigation/routeNames';
import { useRedeemTokenStore } from '../../../store/wallet/redeemTokenStore';

/** The chain's library comes with the first address. */
async function isAddress(text: string) {
  const { resolveAddress } = await import('../../../wallet-core/account/values');
  return resolveAddress(text).then(
    () => true,
    () => false,
  );
}

/** The address as it is typed, and what is wrong with it. */
function useAddress() {
  const [address, setAddress] = useState('');
  const [error, setError] = useState<TextKey>();
  const [isValid, setValid] = useState(false);
  const typed = useRef('');
  const type = (text: string) => {
    const next = text.trim();
    typed.current = next;
    setAddress(next);
    setValid(false);
    setError(next ? undefined : 'chain:token_swap:address_required');
    if (!next) return;
    void isAddress(next).then((isOne) => {
      if (typed.current !== next) return;
      setValid(isOne);
      setError(isOne ? undefined : 'chain:token_swap:error_invalid_wallet');
    });
  };
  const refuse = () => {
    setValid(false);
    setError('chain:token_swap:msg_address_exist');
  };
  return { address, error, isValid, type, refuse };
}

function Terms({ isAgreed, onPress }: { isAgreed: boolean; onPress: () => void }) {
  const t = useT();
  return (
    <TickRow
      testID="redemption.terms"
      isTicked={isAgreed}
      onPress={onPress}
      label={t('chain:i_have_read_and_agree')}
    >
      <TextComponentV45
        variant="bodyMRegular"
        role="link"
        color={colorTokens.colorTextLink}
        onPress={() => void openInAppBrowser(POLICY_URL_WALLET)}
      >
        {t('chain:text_term_of_use')}
      </TextComponentV45>
    </TickRow>
  );
}

/** Takes the address of the member's own to which the tokens go. It is given up with this screen. */
export function RedeemTokenFillWallet() {
  const t = useT();
  const { address, error, isValid, type, refuse } = useAddress();
  const [isAgreed, setAgreed] = useState(false);
  const isChecking = useRedeemTokenStore((state) => state.checkAddressState.loading);
  const { checkReceiveAddress, resetCheckAddressState } = useRedeemTokenStore.getState().actions;
  useEffect(() => resetCheckAddressState, []);

  const goOn = () => {
    Keyboard.dismiss();
    const isInFront = currentScreen();
    void checkReceiveAddress({
      publicAddress: address,
      onSuccess: (isTaken) => {
        if (isTaken) refuse();
        else if (isInFront()) rootNavigation.navigate(walletRouteNames.redeemTokenPreviewInfo);
      },
    });
  };
  return (
    <FormPage
      testID="redemption.fill_wallet"
      title="chain:token_swap:title_redeem_arb_wallet"
      onBack={rootNavigation.goBack}
      foot={
        <View style={tw('gap-base')}>
          <Terms isAgreed={isAgreed} onPress={() => setAgreed(!isAgreed)} />
          <ButtonV45.Primary
            useI18n
            size="large"
            disabled={!isValid || !isAgreed}
            loading={isChecking}
            onPress={goOn}
          >
            chain:token_swap:btn_continue_select_wallet
          </ButtonV45.Primary>
        </View>
      }
    >
      <TextComponentV45 variant="h5SemiBold" role="heading" useI18n>
        chain:token_swap:text_use_another_arb_wallet
      </TextComponentV45>
      <TextInputV45
        testID="redemption.arb_address"
        label={t('chain:token_swap:label_your_wallet_address')}
        placeholder={t('chain:token_swap:place_holder_enter_arb_wallet')}
        autoCapitalize="none"
        autoCorrect={false}
        autoHighlightBorder
        editable={!isChecking}
        value={address}
        errorText={error && t(error)}
        onChangeText={type}
      />
      <View style={tw('flex-row gap-small p-base rounded-lg bg-colorNotificationWarningShade')}>
        <Icon icon="iconWarning" size={16} tintColor={colorTokens.colorIconWarning} />
        <TextComponentV45
          variant="bodyMRegular"
          useI18n
          color={colorTokens.colorTextBodyWarning}
          className="flex-1"
        >
          chain:token_swap:text_warning_arb_wallet
        </TextComponentV45>
      </View>
    </FormPage>
  );
}
