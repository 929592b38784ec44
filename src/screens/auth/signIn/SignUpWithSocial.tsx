import { useEffect } from 'react';
import { useForm } from 'react-hook-form';
import { View } from 'react-native';

import { dimension } from '../../../baseComponents/dimension';
import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../../baseComponents/v4.5/tw';
import { ComRefBlock } from '../../../components/auth/ComRefBlock';
import type { AuthFields } from '../../../components/auth/formData';
import { InputFullName } from '../../../components/auth/InputFullName';
import { InputUserName } from '../../../components/auth/InputUserName';
import { PanelScroll } from '../../../components/auth/PanelScroll';
import { PersonInviteInfo } from '../../../components/auth/PersonInviteInfo';
import { PrivacyCheckbox } from '../../../components/auth/PrivacyCheckbox';
import { SubHeader } from '../../../components/auth/SubHeader';
import { usePrivacyCheckbox } from '../../../components/auth/usePrivacyCheckbox';
import { authErrors, FieldNameType } from '../../../config/authConstants';
import { SIGNUP_REF_TYPE } from '../../../config/sharedConstants/commonCodes';
import { t } from '../../../locales/i18n';
import { showToastError } from '../../../store/modalStore';
import { useAuthController } from '../../../store/session/authController';
import { useAuthenWithReferralStore } from '../../../store/session/authenWithReferralStore';
import { getSignUpWithSocialSource } from '../../../store/session/signUpHelpers';
import { useSignUpWithSocialStore } from '../../../store/session/signUpWithSocialStore';
import { TrackingEvent } from '../../../utils/tracking/events';
import { trackEvent } from '../../../utils/tracking/trackEvent';
import { isReferredToPlace } from './isReferredToPlace';

const { FULL_NAME, USER_NAME } = FieldNameType;
const location = 'Mobile App';

interface SignUpWithSocialProps {
  onBack: () => void;
}

/** Makes an account for somebody whom Google, Apple or Facebook knows, but the platform does not yet. */
export function SignUpWithSocial({ onBack }: SignUpWithSocialProps) {
  const { token, provider, basicInfo, referral, application, inviteEmailCode } = useSignUpWithSocialStore();
  const { referralInfo, type } = useAuthenWithReferralStore();
  const isRunning = useAuthController((state) => state.isLogingWithSocial);
  const { agreedPrivacy, onPressCheckbox, onPressPrivacy } = usePrivacyCheckbox();
  const { email = '', fullname = '', username = '' } = basicInfo ?? {};
  const form = useForm<AuthFields>({ defaultValues: { fullName: fullname, userName: username } });

  const isPersonal = type === SIGNUP_REF_TYPE.PERSONAL && Boolean(referralInfo?.id);
  const hasPlace = (isReferredToPlace(type) || Boolean(inviteEmailCode)) && Boolean(referralInfo?.group?.id);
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
    if (!(await form.trigger([FULL_NAME, USER_NAME])) || !provider || !token) return;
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
        if (failure?.code !== authErrors.USER_USER_NAME_EXISTED) showToastError(failure);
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
    <>
      <PanelScroll isFull>
        <SubHeader
          title="auth:text_check_your_info"
          description="auth:text_check_your_info_description"
          hideDescription={isPersonal || hasPlace}
          onBack={onBack}
        />
        {isPersonal && (
          <PersonInviteInfo fullname={referralInfo?.fullname} isVerified={referralInfo?.isVerified} />
        )}
        {hasPlace && (
          <>
            <TextComponentV45.BodyMRegular useI18n className="text-center">
              auth:text_sign_up_for_talvimo_description
            </TextComponentV45.BodyMRegular>
            <ComRefBlock comInfo={referralInfo} widthCover={dimension.deviceWidth - 66} />
          </>
        )}
        <InputUserName useFormData={form} />
        <InputFullName useFormData={form} />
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
          loading={isRunning}
          disabled={!agreedPrivacy}
          onPress={() => void onBtnDonePress()}
        >
          auth:btn_sign_up
        </ButtonV45.Primary>
      </View>
    </>
  );
}
