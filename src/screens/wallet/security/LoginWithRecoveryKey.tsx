import { useState } from 'react';
import { useForm, useWatch } from 'react-hook-form';
import { Keyboard, View } from 'react-native';

import picture from '../../../../assets/images/img_qav_token.png';
import { Image } from '../../../baseComponents/Image/Image';
import { FormScroll } from '../../../baseComponents/keyboard/FormScroll';
import { KeyboardSpacer } from '../../../baseComponents/keyboard/KeyboardSpacer';
import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { HeaderV45 } from '../../../baseComponents/v4.5/Header/HeaderV45';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { TextLink } from '../../../components/auth/TextLink';
import { openLink } from '../../../components/browser/openLink';
import { UnsupportFeature } from '../../../components/frame/UnsupportFeature';
import { PasswordInputController } from '../../../components/Wallet/PasswordInputController';
import { REPORT_URL } from '../../../config/externalLinks';
import { FeatureFlag } from '../../../config/featureFlags';
import { ResponseCode } from '../../../config/responseCode';
import { useT } from '../../../locales/i18n';
import { screenCloser, rootNavigation } from '../../../navigation/navigation';
import type { ScreenProps } from '../../../navigation/routeParams';
import { useFeatureIsOn } from '../../../store/featureFlags';
import { idOf } from '../../../store/wallet/walletFailure';
import { useWalletStore } from '../../../store/wallet/walletStore';
import { TrackingEventChain } from '../../../utils/tracking/events';
import { trackEvent } from '../../../utils/tracking/trackEvent';
import { TestnetBadge } from '../TestnetBadge';
import { openWallet } from './openWallet';

const { INVALID_PASSWORD, INVALID_RECOVERY_KEY } = ResponseCode.Chain;

function openForgotten() {
  trackEvent({ event: TrackingEventChain.WALLET_FORGOT_PASSWORD_STARTED, sendWithUserId: true });
  rootNavigation.navigate('forgot-wallet-password');
}

/** Brings the wallet's key to this device. `onDone` opens what the member came for. */
function Recovery({ onDone }: { onDone: () => void }) {
  const t = useT();
  const form = useForm({ defaultValues: { recoveryKey: '', password: '' } });
  const [recoveryKey, password] = useWatch({ control: form.control, name: ['recoveryKey', 'password'] });
  const [loading, setLoading] = useState(false);
  const isReady = Boolean(recoveryKey && password) && !loading;

  const recover = () => {
    if (!isReady) return;
    Keyboard.dismiss();
    const finish = screenCloser();
    void useWalletStore.getState().actions.loginWallet({
      password,
      encryptionKey: recoveryKey,
      onStart: () => setLoading(true),
      onSuccess: () => {
        trackEvent({ event: TrackingEventChain.WALLET_RECOVERED });
        setLoading(false);
        finish(onDone);
      },
      onError: (failure) => {
        setLoading(false);
        const id = idOf(failure);
        if (id === INVALID_PASSWORD) {
          form.setError('password', { type: 'manual', message: t('chain:incorrect_password') });
        } else if (id === INVALID_RECOVERY_KEY) {
          const message = t('chain:wallet_recovery_key:login_with_recovery:text_invalid_key');
          form.setError('recoveryKey', { type: 'manual', message });
        }
      },
    });
  };
  return (
    <FormScroll contentContainerStyle={tw('grow p-large gap-large')}>
      <View style={tw('items-center gap-small')}>
        <Image source={picture} contentFit="contain" className="size-24" />
        <TextComponentV45.H3SemiBold useI18n role="heading" className="text-center">
          auth:text_sign_in_welcome_back
        </TextComponentV45.H3SemiBold>
        <TextComponentV45.BodyMRegular useI18n color={colorTokens.colorTextSubtitle} className="text-center">
          chain:wallet_recovery_key:login_with_recovery:description
        </TextComponentV45.BodyMRegular>
      </View>
      <PasswordInputController
        useFormData={form}
        name="recoveryKey"
        label="chain:wallet_recovery_key:login_with_recovery:recovery_input_label"
        placeholder="chain:wallet_recovery_key:login_with_recovery:recovery_input_placeholder"
        emptyText="chain:wallet_recovery_key:login_with_recovery:text_field_emtpy"
        // A long key is copied from paper, so it has to be readable.
        secureTextEntry={false}
        rightIcon={undefined}
        spellCheck={false}
        loading={loading}
      />
      <PasswordInputController
        useFormData={form}
        name="password"
        label="chain:wallet_recovery_key:login_with_recovery:password_input_label"
        placeholder="chain:wallet_recovery_key:login_with_recovery:password_input_placeholder"
        emptyText="chain:wallet_recovery_key:login_with_recovery:text_field_emtpy"
        loading={loading}
        onSubmitEditing={recover}
      />
      <View style={tw('gap-tiny')}>
        <ButtonV45.Primary
          size="large"
          useI18n
          testID="recover_wallet.next"
          loading={loading}
          disabled={!isReady}
          onPress={recover}
        >
          chain:wallet_recovery_key:login_with_recovery:btn_recover_my_wallet
        </ButtonV45.Primary>
        <TextLink
          testID="recover_wallet.forgotten"
          label="chain:forgot_password:text_forgotten_password"
          onPress={openForgotten}
        />
      </View>
      <View style={tw('grow justify-end')}>
        <TextComponentV45.BodyMRegular className="text-center">
          {t('chain:wallet_recovery_key:login_with_recovery:text_need_help')}
          <TextComponentV45.BodyMMedium
            role="link"
            color={colorTokens.colorTextLink}
            onPress={() => openLink(REPORT_URL)}
          >
            {t('chain:wallet_recovery_key:login_with_recovery:text_contact_support')}
          </TextComponentV45.BodyMMedium>
        </TextComponentV45.BodyMRegular>
      </View>
    </FormScroll>
  );
}

/** For members who have a wallet, on a device that has never seen it. */
export function LoginWithRecoveryKey({ route }: ScreenProps<'login-with-recovery-key'>) {
  const isOn = useFeatureIsOn(FeatureFlag.QAV_WALLET);
  if (!isOn) return <UnsupportFeature />;
  const open = () => {
    if (route.params?.isReplaceLinkNFTsUser) rootNavigation.navigate('user-link-nft');
    else if (route.params?.isForPayment) rootNavigation.goBack();
    else openWallet();
  };
  return (
    <View testID="recover_wallet" style={tw('flex-1 bg-colorBackgroundPrimary')}>
      <HeaderV45
        disableInsetTop={false}
        useI18n
        headerTitle={{ title: { text: 'chain:title_wallet_portfolio' } }}
        rightAction={[{ type: 'component', component: <TestnetBadge /> }]}
      />
      <Recovery onDone={open} />
      <KeyboardSpacer />
    </View>
  );
}
