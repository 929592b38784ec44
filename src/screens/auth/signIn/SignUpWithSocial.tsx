import { useEffect } from 'react';
import { useForm } from 'react-hook-form';

import type { AuthFields } from '../../../components/auth/formData';
import { authErrors, FieldNameType } from '../../../config/authConstants';
import { SIGNUP_REF_TYPE } from '../../../config/sharedConstants/commonCodes';
import { t } from '../../../locales/i18n';
import { useAuthController } from '../../../store/session/authController';
import { useAuthenWithReferralStore } from '../../../store/session/authenWithReferralStore';
import { getSignUpWithSocialSource } from '../../../store/session/signUpHelpers';
import { useSignUpWithSocialStore } from '../../../store/session/signUpWithSocialStore';
import { showFailure } from '../../../store/showFailure';
import { TrackingEvent } from '../../../utils/tracking/events';
import { trackEvent } from '../../../utils/tracking/trackEvent';
import { InputFullName } from '../InputFullName';
import { InputUserName } from '../InputUserName';
import { SignUpForm } from '../SignUpForm';

const { FULL_NAME, USER_NAME } = FieldNameType;
const location = 'Mobile App';

interface SignUpWithSocialProps {
  onBack: () => void;
}

/** Makes an account for somebody whom Google, Apple or Facebook knows, but the platform does not yet. */
export function SignUpWithSocial({ onBack }: SignUpWithSocialProps) {
  const { token, provider, basicInfo, referral, application, inviteEmailCode } = useSignUpWithSocialStore();
  const type = useAuthenWithReferralStore((state) => state.type);
  const isRunning = useAuthController((state) => state.isLogingWithSocial);
  const { email = '', fullname = '', username = '' } = basicInfo ?? {};
  const form = useForm<AuthFields>({ defaultValues: { fullName: fullname, userName: username } });

  const signUpRefType = inviteEmailCode ? SIGNUP_REF_TYPE.EMAIL : referral?.type;

  useEffect(() => {
    if (!username || !email) return;
    const source = getSignUpWithSocialSource({ provider, signUpRefType });
    trackEvent({
      event: TrackingEvent.SIGNUP_CLICKED,
      properties: { email, username, source, location },
    });
  }, [email, username, provider, signUpRefType]);

  const onBtnDonePress = async () => {
    if (!(await form.trigger([USER_NAME, FULL_NAME], { shouldFocus: true })) || !provider || !token) return;
    const values = form.getValues();
    void useAuthController.getState().actions.loginWithSocial({
      socialLogin: {
        provider,
        token,
        basicInfo: { fullname: values.fullName ?? '', username: (values.userName ?? '').toLowerCase() },
        application: application ?? '',
        inviteEmailCode,
        ...(type && { referral }),
      },
      handleErrorLoginWithSocial: (failure) => {
        if (failure?.code !== authErrors.USER_USER_NAME_EXISTED) showFailure(failure);
        else form.setError(USER_NAME, { type: 'taken', message: t('auth:text_err_user_name_exist') });
      },
      trackingData: {
        event: TrackingEvent.SIGNED_UP,
        params: {
          source: getSignUpWithSocialSource({ provider, signUpRefType }),
          location,
          ref_code: inviteEmailCode || referral?.code || 'none',
        },
      },
    });
  };

  return (
    <SignUpForm
      title="auth:text_check_your_info"
      description="auth:text_check_your_info_description"
      placeDescription="auth:text_sign_up_for_talvimo_description"
      isInvited={Boolean(inviteEmailCode)}
      loading={isRunning}
      onBack={onBack}
      onSubmit={() => void onBtnDonePress()}
    >
      <InputUserName useFormData={form} />
      <InputFullName useFormData={form} />
    </SignUpForm>
  );
}
