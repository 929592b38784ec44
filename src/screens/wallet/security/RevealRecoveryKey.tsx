import { useEffect, useState } from 'react';
import { useForm, useWatch } from 'react-hook-form';
import { Keyboard, View } from 'react-native';

import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { HeaderV45 } from '../../../baseComponents/v4.5/Header/HeaderV45';
import { HelperText } from '../../../baseComponents/v4.5/HelperText/HelperText';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../../baseComponents/v4.5/tw';
import { FormBody } from '../../../components/frame/FormPage';
import {
  FormTransactionPassword,
  refusePassword,
  type WithPassword,
} from '../../../components/Wallet/FormTransactionPassword';
import { ResponseCode } from '../../../config/responseCode';
import { useT } from '../../../locales/i18n';
import { Sensitive } from '../../../platform/sessionRecording';
import { useCommonController } from '../../../store/session/commonController';
import { idOf } from '../../../store/wallet/walletFailure';
import { TrackingEventChain } from '../../../utils/tracking/events';
import { TrackingEventRecoveryKeySource } from '../../../utils/tracking/eventValues';
import { trackEvent } from '../../../utils/tracking/trackEvent';
import { HoldButton } from './HoldButton';
import { copyRecoveryKey, downloadRecoveryKey } from './keepRecoveryKey';
import { useRevealRecoveryKey } from './revealRecoveryKeyStore';

const { SETTING } = TrackingEventRecoveryKeySource;

function BoxTop() {
  const t = useT();
  return (
    <View style={tw('gap-base')}>
      <TextComponentV45.H4SemiBold useI18n role="heading">
        chain:reveal_recovery_key:heading_text
      </TextComponentV45.H4SemiBold>
      <TextComponentV45.BodyMRegular>
        {t('chain:reveal_recovery_key:description_1')}
        <TextComponentV45.BodyMSemiBold useI18n>
          chain:reveal_recovery_key:description_2
        </TextComponentV45.BodyMSemiBold>
      </TextComponentV45.BodyMRegular>
      <HelperText
        type="warning"
        variant="filler"
        icon="iconWarning"
        useI18n
        text="chain:reveal_recovery_key:text_warning"
      />
    </View>
  );
}

function BoxPassword({ onLoginSuccess }: { onLoginSuccess: () => void }) {
  const form = useForm<WithPassword>({ defaultValues: { password: '' } });
  const password = useWatch({ control: form.control, name: 'password' });
  const [loading, setLoading] = useState(false);
  const next = () => {
    if (!password || loading) return;
    Keyboard.dismiss();
    void useRevealRecoveryKey.getState().actions.revealRecoveryKey({
      password,
      onStart: () => setLoading(true),
      onSuccess: onLoginSuccess,
      onError: (failure) => {
        setLoading(false);
        if (idOf(failure) === ResponseCode.Chain.INVALID_PASSWORD) refusePassword(form);
      },
    });
  };
  return (
    <FormBody
      foot={
        <ButtonV45.Primary
          size="large"
          useI18n
          testID="reveal_recovery_key.next"
          loading={loading}
          disabled={!password}
          onPress={next}
        >
          chain:reveal_recovery_key:btn_continue
        </ButtonV45.Primary>
      }
    >
      <BoxTop />
      <FormTransactionPassword
        useFormData={form}
        showHeadingText={false}
        label="chain:reveal_recovery_key:text_enter_password"
        disabled={loading}
        onSubmit={next}
      />
    </FormBody>
  );
}

function BoxShowKey() {
  const recoveryKey = useRevealRecoveryKey((state) => state.recoveryKey);
  return (
    <>
      <Sensitive>
        <View style={tw('rounded-base border border-colorBorder p-base')}>
          <TextComponentV45.BodyMMedium testID="reveal_recovery_key.key" className="text-center">
            {recoveryKey}
          </TextComponentV45.BodyMMedium>
        </View>
      </Sensitive>
      <View style={tw('flex-row gap-base')}>
        <ButtonV45.Primary
          type="ghost"
          useI18n
          icon="iconCopyAddress"
          testID="reveal_recovery_key.copy"
          className="flex-1"
          onPress={() => copyRecoveryKey(recoveryKey, SETTING)}
        >
          common:btn_copy
        </ButtonV45.Primary>
        <ButtonV45.Primary
          type="ghost"
          useI18n
          icon="iconDownload"
          testID="reveal_recovery_key.download"
          className="flex-1"
          onPress={() => downloadRecoveryKey(recoveryKey, SETTING)}
        >
          common:text_download
        </ButtonV45.Primary>
      </View>
    </>
  );
}

function BoxReveal() {
  const [isRevealed, setRevealed] = useState(false);
  return (
    <FormBody>
      <BoxTop />
      {isRevealed ? (
        <BoxShowKey />
      ) : (
        <HoldButton
          testID="reveal_recovery_key.hold"
          label="chain:reveal_recovery_key:btn_hold_to_reveal"
          onLongPress={() => setRevealed(true)}
        />
      )}
    </FormBody>
  );
}

/** Shows the recovery key to whoever knows the password, and not by accident. */
export function RevealRecoveryKey() {
  const [isAccepted, setAccepted] = useState(false);
  useEffect(() => {
    void useCommonController.getState().actions.getProfiles(); // a saved key is named after the first one
    return () => useRevealRecoveryKey.getState().reset();
  }, []);
  const accept = () => {
    trackEvent({ event: TrackingEventChain.RECOVERY_KEY_REVEALED });
    setAccepted(true);
  };
  return (
    <View testID="reveal_recovery_key" style={tw('flex-1 bg-colorBackgroundPrimary')}>
      <HeaderV45
        disableInsetTop={false}
        useI18n
        headerTitle={{ title: { text: 'chain:reveal_recovery_key:title' } }}
      />
      {isAccepted ? <BoxReveal /> : <BoxPassword onLoginSuccess={accept} />}
    </View>
  );
}
