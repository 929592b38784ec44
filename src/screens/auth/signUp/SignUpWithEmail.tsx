import { useRef } from 'react';
import { useForm } from 'react-hook-form';
import { View } from 'react-native';

import { dimension } from '../../../baseComponents/dimension';
import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { type FieldHandle, TextInputV45 } from '../../../baseComponents/v4.5/Input/TextInputV45';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../../baseComponents/v4.5/tw';
import { ComRefBlock } from '../../../components/auth/ComRefBlock';
import type { AuthFields } from '../../../components/auth/formData';
import { InputFullName } from '../../../components/auth/InputFullName';
import { InputUserName } from '../../../components/auth/InputUserName';
import { NewPasswordInput } from '../../../components/auth/NewPasswordInput';
import { PanelScroll } from '../../../components/auth/PanelScroll';
import { PersonInviteInfo } from '../../../components/auth/PersonInviteInfo';
import { PrivacyCheckbox } from '../../../components/auth/PrivacyCheckbox';
import { SubHeader } from '../../../components/auth/SubHeader';
import { usePrivacyCheckbox } from '../../../components/auth/usePrivacyCheckbox';
import { SIGN_UP_COMPONENTS } from '../../../config/authConstants';
import { SIGNUP_REF_TYPE } from '../../../config/sharedConstants/commonCodes';
import { useT } from '../../../locales/i18n';
import { useAuthenWithReferralStore } from '../../../store/session/authenWithReferralStore';
import { isReferredToPlace } from '../signIn/isReferredToPlace';
import { InputEmail } from './InputEmail';
import { LoginWithInvitedEmailText } from './LoginWithInvitedEmailText';
import type { PanelProps, SignUpParams } from './panels';
import { useEmailSignUp } from './useEmailSignUp';

interface SignUpWithEmailProps extends PanelProps {
  loading: boolean;
  params: SignUpParams;
}

export function SignUpWithEmail({ loading, params, setScreen }: SignUpWithEmailProps) {
  const t = useT();
  const { invitedEmail = '', inviteEmailCode } = params;
  // The invited address also suggests a username.
  const form = useForm<AuthFields>({
    defaultValues: { email: invitedEmail, userName: '', fullName: '', password: '' },
  });
  const passwordRef = useRef<FieldHandle>(null);
  const { agreedPrivacy, onPressCheckbox, onPressPrivacy } = usePrivacyCheckbox();
  const { isInvited, invitedEmailError, isAsking, onSignUp } = useEmailSignUp({
    form,
    params,
    loading,
    passwordRef,
    setScreen,
  });
  const { type, referralInfo } = useAuthenWithReferralStore();
  const isPersonal = type === SIGNUP_REF_TYPE.PERSONAL && Boolean(referralInfo?.id);
  const hasPlace = (isReferredToPlace(type) || isInvited) && Boolean(referralInfo?.group?.id);

  return (
    <>
      <PanelScroll isFull>
        <SubHeader
          title="auth:text_sign_up_for_talvimo"
          description="auth:text_sign_up_with_email_screen_description"
          hideDescription={isPersonal || hasPlace}
          onBack={() => setScreen(SIGN_UP_COMPONENTS.GENERAL_SIGN_UP)}
        />
        {isPersonal && (
          <PersonInviteInfo fullname={referralInfo?.fullname} isVerified={referralInfo?.isVerified} />
        )}
        {hasPlace && (
          <>
            <TextComponentV45.BodyMRegular useI18n className="text-center">
              auth:text_sign_up_with_email_screen_description
            </TextComponentV45.BodyMRegular>
            <ComRefBlock comInfo={referralInfo} widthCover={dimension.deviceWidth - 66} />
          </>
        )}
        {isInvited ? (
          <TextInputV45
            testID="sign_up.input_invited_email"
            label={t('auth:input_label_invited_email')}
            editable={false}
            value={invitedEmail}
            errorText={invitedEmailError}
          />
        ) : (
          <InputEmail useFormData={form} />
        )}
        <InputUserName useFormData={form} />
        <InputFullName useFormData={form} />
        <NewPasswordInput useFormData={form} inputRef={passwordRef} loading={loading} />
      </PanelScroll>
      <View style={tw('p-large gap-large')}>
        <PrivacyCheckbox
          agreed={agreedPrivacy}
          onPressCheckbox={onPressCheckbox}
          onPressPrivacy={onPressPrivacy}
        />
        <ButtonV45.Primary
          size="large"
          useI18n
          testID="sign_up.btn_sign_up"
          loading={loading || isAsking}
          disabled={!agreedPrivacy}
          onPress={onSignUp}
        >
          auth:btn_sign_up
        </ButtonV45.Primary>
        {isInvited && (
          <View style={tw('-my-small')}>
            <LoginWithInvitedEmailText {...{ inviteEmailCode, invitedEmail }} />
          </View>
        )}
      </View>
    </>
  );
}
