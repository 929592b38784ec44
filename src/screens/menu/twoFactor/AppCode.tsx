import { View } from 'react-native';

import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../../baseComponents/v4.5/tw';
import { CodeForm } from '../parts/CodeForm';
import { StepTitle } from '../parts/StepTitle';
import { use2FA } from './twoFactorStore';

export const AppCodeLead = () => (
  <TextComponentV45.BodyMRegular useI18n>
    settings:two_factor_authen:security_code_via_app:text_enter_your_code_desc
  </TextComponentV45.BodyMRegular>
);

/** Takes the first code of an authenticator app, which proves that it has the key. */
export function AppCode({ onBack }: { onBack: () => void }) {
  const { errorMessages, appRequesting, secret, actions } = use2FA();
  return (
    <View testID="two_factor.app_code" style={tw('px-large pb-large gap-large')}>
      <StepTitle title="settings:two_factor_authen:security_code_via_app:enable_title" onBack={onBack} />
      <CodeForm
        lead={<AppCodeLead />}
        error={errorMessages}
        button="common:text_enable"
        loading={appRequesting}
        onSubmit={(code) => void actions.enable2FAApp(code, secret)}
      />
    </View>
  );
}
