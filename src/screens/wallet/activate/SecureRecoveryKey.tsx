import { useEffect, useRef } from 'react';
import { View } from 'react-native';

import picture from '../../../../assets/images/img_chain_recovery_key.png';
import { Icon } from '../../../baseComponents/Icon/Icon';
import { Image } from '../../../baseComponents/Image/Image';
import { FormScroll } from '../../../baseComponents/keyboard/FormScroll';
import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { Block } from '../../../components/frame/Block';
import { TickRow } from '../../../components/Wallet/TickRow';
import { useT } from '../../../locales/i18n';
import { Sensitive } from '../../../platform/sessionRecording';
import { useWalletStore } from '../../../store/wallet/walletStore';
import { TrackingEventChain } from '../../../utils/tracking/events';
import { TrackingEventRecoveryKeySource } from '../../../utils/tracking/eventValues';
import { trackEvent } from '../../../utils/tracking/trackEvent';
import { copyRecoveryKey, downloadRecoveryKey } from '../security/keepRecoveryKey';
import type { NewPasswordForm } from '../security/newPassword';
import { useActivateWalletStore } from './activateWalletStore';
import { StepFoot } from './StepFoot';

const { ACTIVATION } = TrackingEventRecoveryKeySource;

function KeyBox({ recoveryKey }: { recoveryKey: string }) {
  const t = useT();
  return (
    <View
      style={tw('flex-row items-center gap-small rounded-base border border-colorBorder py-small px-base')}
    >
      <View style={[{ minHeight: 44 }, tw('flex-1 justify-center')]}>
        {recoveryKey ? (
          <Sensitive>
            <TextComponentV45.BodyMMedium testID="activate_wallet.recovery_key">
              {recoveryKey}
            </TextComponentV45.BodyMMedium>
          </Sensitive>
        ) : (
          <Block />
        )}
      </View>
      <Icon
        icon="iconCopyAddress"
        size={24}
        testID="activate_wallet.copy"
        aria-label={t('common:btn_copy')}
        disabled={!recoveryKey}
        onPress={() => copyRecoveryKey(recoveryKey, ACTIVATION)}
      />
      <Icon
        icon="iconDownload"
        size={24}
        tintColor={colorTokens.colorIconDefault}
        testID="activate_wallet.download"
        aria-label={t('common:text_download')}
        disabled={!recoveryKey}
        onPress={() => downloadRecoveryKey(recoveryKey, ACTIVATION)}
      />
    </View>
  );
}

interface SecureRecoveryKeyProps {
  useFormData: NewPasswordForm;
  isFromLuckyWheelWebview?: boolean;
  /** The wallet is being made. */
  onConfirm: () => void;
}

/** Shows a new recovery key, and makes the wallet once the member has it in a safe place. */
export function SecureRecoveryKey({
  useFormData,
  isFromLuckyWheelWebview,
  onConfirm,
}: SecureRecoveryKeyProps) {
  const t = useT();
  const { recoveryKey, checkSecuredRKey, actions } = useActivateWalletStore();
  const { getRecoveryKey } = actions;
  const isConfirmed = useRef(false);
  useEffect(() => void getRecoveryKey(), [getRecoveryKey]);

  const confirm = () => {
    if (isConfirmed.current) return; // a second press would make another wallet
    isConfirmed.current = true;
    trackEvent({ event: TrackingEventChain.RECOVERY_KEY_CONFIRMED });
    void useWalletStore.getState().actions.activateWallet({
      password: useFormData.getValues('confirmPassword'),
      encryptionKey: recoveryKey,
      isFromLuckyWheelWebview,
    });
    onConfirm();
  };
  return (
    <>
      <FormScroll contentContainerStyle={tw('px-extraLarge pb-small gap-large')}>
        <Image source={picture} contentFit="contain" className="size-30 self-center" />
        <TextComponentV45.H3SemiBold useI18n role="heading" className="text-center">
          chain:wallet_recovery_key:security_key:title
        </TextComponentV45.H3SemiBold>
        <TextComponentV45.BodyMRegular useI18n color={colorTokens.colorTextSubtitle} className="text-center">
          chain:wallet_recovery_key:security_key:description
        </TextComponentV45.BodyMRegular>
        <KeyBox recoveryKey={recoveryKey} />
      </FormScroll>
      <StepFoot>
        <TickRow
          testID="activate_wallet.secured"
          isTicked={checkSecuredRKey}
          onPress={() => actions.updateCheckSecuredRKey(!checkSecuredRKey)}
          label={t('chain:wallet_recovery_key:security_key:check_box')}
        />
        <ButtonV45.Primary
          size="large"
          useI18n
          testID="activate_wallet.confirm"
          disabled={!checkSecuredRKey || !recoveryKey}
          onPress={confirm}
        >
          common:btn_confirm
        </ButtonV45.Primary>
      </StepFoot>
    </>
  );
}
