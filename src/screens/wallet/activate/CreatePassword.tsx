import { useWatch } from 'react-hook-form';

import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { isGoodPassword } from '../../../components/auth/passwordRules';
import { openInAppBrowser } from '../../../components/browser/openInAppBrowser';
import { TickRow } from '../../../components/Wallet/TickRow';
import { POLICY_URL_WALLET } from '../../../config/externalLinks';
import { useT } from '../../../locales/i18n';
import { WALLET_STEP } from '../../../store/wallet/walletConstants';
import { TrackingEventChain } from '../../../utils/tracking/events';
import { trackEvent } from '../../../utils/tracking/trackEvent';
import { FormCheckPassword } from '../security/FormCheckPassword';
import type { NewPasswordForm } from '../security/newPassword';
import { useActivateWalletStore } from './activateWalletStore';
import { PasswordStep } from './PasswordStep';

export function CreatePassword({ useFormData }: { useFormData: NewPasswordForm }) {
  const t = useT();
  const { checkTerms, actions } = useActivateWalletStore();
  const password = useWatch({ control: useFormData.control, name: 'newPassword' });
  const isReady = checkTerms && isGoodPassword(password);
  const next = () => {
    if (!isReady) return;
    trackEvent({ event: TrackingEventChain.WALLET_PASSWORD_CREATED });
    actions.updateStep(WALLET_STEP.CONFIRM_PASSWORD);
  };
  return (
    <PasswordStep title="chain:title_create_pw" isReady={isReady} onNext={next}>
      <FormCheckPassword
        useFormData={useFormData}
        label="chain:label_new_pw"
        placeholder="chain:input_pw_placeholder"
        onSubmit={next}
      />
      <TickRow
        testID="activate_wallet.terms"
        isTicked={checkTerms}
        onPress={() => actions.updateCheckTerms(!checkTerms)}
        label={t('chain:i_have_read_and_agree')}
      >
        <TextComponentV45.BodyMMedium
          role="link"
          color={colorTokens.colorTextLink}
          onPress={() => void openInAppBrowser(POLICY_URL_WALLET)}
        >
          {t('chain:text_term_of_use')}
        </TextComponentV45.BodyMMedium>
      </TickRow>
    </PasswordStep>
  );
}
