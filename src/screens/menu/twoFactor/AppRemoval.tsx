import { useState } from 'react';
import { View } from 'react-native';

import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../../baseComponents/v4.5/tw';
import { ResendLink } from '../../../components/auth/ResendLink';
import { CodeForm } from '../parts/CodeForm';
import { MailedCodeForm } from '../parts/MailedCodeForm';
import { AppCodeLead } from './AppCode';
import { use2FA } from './twoFactorStore';

const anotherWay = 'settings:two_factor_authen:security_code_via_app:text_try_another_way';

/** Takes an authenticator app off, by one of its own codes or a mailed one. */
export function AppRemoval() {
  const { countdown, errorMessages, shouldShowWarning, appRequesting, removalRequesting, actions } = use2FA();
  const [isByMail, setByMail] = useState(false);
  const form = {
    error: errorMessages,
    button: 'common:text_disable',
    loading: appRequesting,
    onSubmit: (code: string) => void actions.disable2FAApp(code),
  } as const;
  const go = (byMail: boolean) => {
    actions.clearErrors();
    if (byMail) void actions.resendDeleteCodeToEmail();
    setByMail(byMail);
  };
  return (
    <View testID="two_factor.app_removal" style={tw('px-large pb-large gap-large')}>
      <TextComponentV45.H4SemiBold role="heading" useI18n>
        settings:two_factor_authen:security_code_via_app:disable_title
      </TextComponentV45.H4SemiBold>
      {isByMail ? (
        <MailedCodeForm
          key="mail"
          {...form}
          seconds={countdown.DEDICATED_APP}
          isMailing={removalRequesting}
          warning={shouldShowWarning ? 'settings:two_factor_authen:warning_text' : undefined}
          onResend={() => void actions.resendDeleteCodeToEmail()}
        >
          <ResendLink
            question={anotherWay}
            answer="settings:two_factor_authen:security_code_via_app:text_enter_app_code"
            seconds={0}
            onPress={() => go(false)}
          />
        </MailedCodeForm>
      ) : (
        <CodeForm key="app" {...form} lead={<AppCodeLead />}>
          <ResendLink
            testID="two_factor.by_mail"
            question={anotherWay}
            answer="settings:two_factor_authen:security_code_via_app:text_via_to_email"
            seconds={0}
            onPress={() => go(true)}
          />
        </CodeForm>
      )}
    </View>
  );
}
