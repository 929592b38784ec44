import { useState } from 'react';
import { Keyboard } from 'react-native';

import { Image } from '../../baseComponents/Image/Image';
import { imageRegistry } from '../../baseComponents/images';
import { boxedTextScale } from '../../baseComponents/typography';
import { ButtonV45 } from '../../baseComponents/v4.5/Button/ButtonV45';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { authErrors, type Provider } from '../../config/authConstants';
import { ResponseCode } from '../../config/responseCode';
import { QAV_APPLICATION, SIGNUP_REF_TYPE } from '../../config/sharedConstants/commonCodes';
import { t } from '../../locales/i18n';
import { permissions } from '../../platform/permissions';
import { askProvider, type SocialAccount, socialProviders } from '../../platform/socialSignIn';
import { showAlert } from '../../store/modalStore';
import type { Refusal } from '../../store/session/actions/sessionTypes';
import { useAuthController } from '../../store/session/authController';
import { useEmailInvitedStore } from '../../store/session/emailInvitedStore';
import { getAuthenticationSource } from '../../store/session/signUpHelpers';
import type { SocialSignUp } from '../../store/session/signUpWithSocialStore';
import { showFailure } from '../../store/showFailure';
import { TrackingEvent } from '../../utils/tracking/events';

export interface SocialButtonProps {
  referralCode?: string;
  inviteEmailCode?: string;
  /** One of `SIGNUP_REF_TYPE`. */
  type?: string;
  onlyIcon?: boolean;
  /** Nobody has this account yet: a form has to ask for a name first. */
  setScreen: (data: SocialSignUp) => void;
}

const looks = {
  Google: { picture: imageRegistry.img_login_with_google, label: 'auth:text_sign_up_with_Google' },
  Apple: { picture: imageRegistry.img_login_with_apple, label: 'auth:text_sign_up_with_Apple' },
  Facebook: { picture: imageRegistry.img_login_with_facebook, label: 'auth:text_sign_up_with_Facebook' },
} as const;

const application = QAV_APPLICATION.QAV_GROUP;

const askForTracking = () =>
  showAlert({
    useV45: true,
    title: 'auth:text_facebook_needs_tracking_title',
    content: 'auth:text_facebook_needs_tracking',
    cancelBtn: true,
    confirmLabel: 'common:text_go_to_settings',
    onConfirm: permissions.openSettings,
  });

/** Signs in with an account at another provider. Nothing where that one can't be asked. */
export function SocialButton({
  provider,
  referralCode,
  inviteEmailCode,
  type,
  onlyIcon = true,
  setScreen,
}: SocialButtonProps & { provider: Provider }) {
  const [isAsking, setAsking] = useState(false);

  const handleErrorLogin = ({ token, fullname = '' }: SocialAccount, { code, data, meta }: Refusal) => {
    const { setSocialError, setSocialWarning } = useAuthController.getState().actions;
    switch (code) {
      case authErrors.BASIC_INFO_REQUIRED: {
        const known = (data ?? {}) as SocialSignUp['basicInfo'];
        setScreen({
          token,
          provider,
          application,
          inviteEmailCode,
          basicInfo: {
            email: known?.email,
            fullname: known?.fullname || fullname,
            username: known?.username,
          },
          ...(type !== SIGNUP_REF_TYPE.PERSONAL && { referralCode }),
          ...(referralCode && type && { referral: { code: referralCode, type } }),
        });
        return;
      }
      case authErrors.USER_DEACTIVATED:
        setSocialError(meta?.message || 'auth:text_err_user_deactivated');
        return;
      case authErrors.INVITATION_EMAIL_MISMATCH:
        setSocialError(t('auth:auth_with_invited_email:error_text_email_not_match'));
        return;
      case ResponseCode.Group.INVITATION_IS_EXPIRED:
        useEmailInvitedStore.getState().actions.setIsExpired(true);
        return;
      case ResponseCode.Auth.TWO_FACTOR_REQUIRED:
        setSocialWarning(data?.login?.message ?? '');
        return;
      default:
        showFailure({ code, data, meta });
    }
  };

  const onPressLogin = async () => {
    Keyboard.dismiss();
    setAsking(true);
    const account = await askProvider(provider);
    setAsking(false);
    if (account === 'needsTracking') return askForTracking();
    if (!account?.token) return; // an old one could be somebody else’s
    const { loginWithSocial, setSocialWarning } = useAuthController.getState().actions;
    setSocialWarning(''); // it was about another attempt
    void loginWithSocial({
      socialLogin: {
        provider,
        token: account.token,
        inviteEmailCode,
        application,
        ...(type && { referral: { code: referralCode, type } }),
      },
      shouldShowModalLoading: true,
      handleErrorLoginWithSocial: (failure) => handleErrorLogin(account, failure ?? {}),
      trackingData: {
        event: TrackingEvent.SIGNED_IN,
        params: { source: getAuthenticationSource({ mainSourceType: provider, signUpRefType: type }) },
      },
    });
  };

  if (!socialProviders.includes(provider)) return null;
  const { picture, label } = looks[provider];
  const image = <Image source={picture} style={{ width: 24, height: 24 }} />;
  const press = { disabled: isAsking, onPress: () => void onPressLogin() };
  if (onlyIcon) {
    return (
      <ButtonV45
        {...press}
        aria-label={provider}
        className="size-11 items-center justify-center rounded-full border border-colorBorder bg-colorBackgroundPrimary"
      >
        {image}
      </ButtonV45>
    );
  }
  return (
    <ButtonV45
      {...press}
      className="h-11 flex-row items-center justify-center gap-small rounded-base border border-colorBorder bg-colorBackgroundPrimary px-large"
    >
      {image}
      <TextComponentV45.BodyMMedium
        useI18n
        numberOfLines={1}
        maxFontSizeMultiplier={boxedTextScale}
        className="shrink"
      >
        {label}
      </TextComponentV45.BodyMMedium>
    </ButtonV45>
  );
}
