import { useState } from 'react';
import { View } from 'react-native';

import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../../baseComponents/v4.5/tw';
import { TWO_FACTOR_STATUS } from '../../../config/authConstants';
import { MailedCodeForm } from '../parts/MailedCodeForm';
import { use2FA } from './twoFactorStore';

/** Switches codes by e-mail on or off, which takes one of them. */
export function EmailSetting() {
  const { settings, countdown, errorMessages, shouldShowWarning, emailRequesting, actions } = use2FA();
  // What the sheet opened for holds while it moves away.
  const [isOn] = useState(settings.EMAIL ?? false);
  const status = isOn ? TWO_FACTOR_STATUS.DISABLE : TWO_FACTOR_STATUS.ENABLE;
  return (
    <View testID="two_factor.email" style={tw('px-large pb-large gap-large')}>
      <TextComponentV45.H4SemiBold role="heading" useI18n>
        {isOn
          ? 'settings:two_factor_authen:security_code_via_email:disable_title'
          : 'settings:two_factor_authen:security_code_via_email:enable_title'}
      </TextComponentV45.H4SemiBold>
      <MailedCodeForm
        seconds={countdown.EMAIL}
        error={errorMessages}
        warning={shouldShowWarning ? 'settings:two_factor_authen:warning_text' : undefined}
        onResend={() => void actions.init2FAEmail()}
        button={isOn ? 'common:text_disable' : 'common:text_enable'}
        loading={emailRequesting}
        onSubmit={(code) => void actions.change2FAEmailSetting(code, status)}
      />
    </View>
  );
}
