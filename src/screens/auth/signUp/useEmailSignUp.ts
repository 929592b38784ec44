import { useEffect, useRef, useState } from 'react';
import { Keyboard } from 'react-native';

import type { FieldName, FormData } from '../../../components/auth/formData';
import type { PanelProps, SignUpPanel, SignUpParams } from '../../../components/auth/panels';
import { isGoodPassword } from '../../../components/auth/passwordRules';
import { authErrors, FieldNameType, SIGN_UP_COMPONENTS } from '../../../config/authConstants';
import { ResponseCode } from '../../../config/responseCode';
import { SIGNUP_REF_TYPE } from '../../../config/sharedConstants/commonCodes';
import { t } from '../../../locales/i18n';
import { recaptchaClient, type RecaptchaStart } from '../../../platform/recaptcha';
import type { Refusal } from '../../../store/session/actions/sessionTypes';
import { useAuthController } from '../../../store/session/authController';
import { useAuthenWithReferralStore } from '../../../store/session/authenWithReferralStore';
import { useEmailInvitedStore } from '../../../store/session/emailInvitedStore';
import { waitingPanel } from '../../../store/session/waitingPanel';
import { showFailure } from '../../../store/showFailure';
import { isRefusal } from '../../../utils/isRefusal';

const { EMAIL, USER_NAME, FULL_NAME, PASSWORD } = FieldNameType;

interface EmailSignUp extends PanelProps<SignUpPanel> {
  form: FormData;
  params: SignUpParams;
  loading: boolean;
}

const existing: unknown[] = [authErrors.USER_EXISTED, authErrors.USER_EMAIL_EXISTED];

const recaptchaFailure = (error = ''): Refusal =>
  ({ meta: { message: `${t('auth:text_sign_up_recaptcha_failed')} (${error})` } }) as Refusal;

/** Making an account with an address and a password. */
export function useEmailSignUp({ form, params, loading, setScreen }: EmailSignUp) {
  const { getValues, getFieldState, setError, setFocus, trigger } = form;
  const { invitedEmail = '', inviteEmailCode = '' } = params;
  const isInvited = Boolean(invitedEmail && inviteEmailCode);
  const [invitedEmailError, setInvitedEmailError] = useState('');
  const [isAsking, setAsking] = useState(false);
  const recaptcha = useRef<RecaptchaStart>(undefined);
  /** What was sent last, when no answer came: the account may be there. */
  const unanswered = useRef('');

  useEffect(() => {
    void recaptchaClient.init().then((start) => {
      recaptcha.current = start;
    });
  }, []);

  const refuse = (name: FieldName, message: string) => {
    if (name === EMAIL && isInvited) setInvitedEmailError(message);
    else setError(name, { type: 'validate', message });
  };

  const callbackError = (failure: Refusal) => {
    useAuthController.getState().actions.setSignUpLoading(false);
    const code = failure?.code;
    const isBoth = code === authErrors.USER_EXISTED;
    if (isBoth || code === authErrors.USER_EMAIL_EXISTED) refuse(EMAIL, t('auth:text_err_email_exist'));
    if (isBoth || code === authErrors.USER_USER_NAME_EXISTED) {
      refuse(USER_NAME, t('auth:text_err_user_name_exist'));
    } else if (code === ResponseCode.Group.INVITATION_IS_EXPIRED) {
      useEmailInvitedStore.getState().actions.setIsExpired(true);
    } else if (code !== authErrors.USER_EMAIL_EXISTED) showFailure(failure);
  };

  const callbackSuccess = () => {
    if (isInvited) return; // signed in already
    const { setSignUpInfo, setSignUpLoading } = useAuthController.getState().actions;
    setSignUpInfo({ email: getValues(EMAIL) });
    setScreen(SIGN_UP_COMPONENTS.VERIFY_YOUR_EMAIL);
    setSignUpLoading(false);
  };

  /** The account was made by the try before, whose answer was lost. */
  const goOn = async (password: string) => {
    if (!isInvited) return callbackSuccess();
    const { signIn, setSignInLoading, setSignUpLoading } = useAuthController.getState().actions;
    // The invitation was used up with it.
    await signIn({ email: invitedEmail, password }, (failure) => {
      setSignInLoading(false);
      callbackError(failure);
    });
    setSignUpLoading(false);
  };

  /** Shows what is missing. Resolves with whether the form can't be sent. */
  const checkDisableSignUp = async () => {
    const names = [...(isInvited ? [] : [EMAIL]), USER_NAME, FULL_NAME, PASSWORD];
    const empty = names.filter((name) => !getValues(name)?.trim());
    if (empty.length > 0) await trigger(empty, { shouldFocus: true });
    if (loading || empty.length > 0 || names.some((name) => getFieldState(name).error)) return true;
    if (isGoodPassword(getValues(PASSWORD) ?? '')) return false;
    setFocus(PASSWORD); // it shows which rules are broken
    return true;
  };

  const generateRecaptchaToken = async () => {
    const start = recaptcha.current?.success ? recaptcha.current : await recaptchaClient.init();
    if (start.error) callbackError(recaptchaFailure(start.error));
    const { token, error } = await recaptchaClient.login();
    if (!token) callbackError(recaptchaFailure(error));
    return token;
  };

  const send = async () => {
    const isWaiting = waitingPanel();
    if (await checkDisableSignUp()) return;
    Keyboard.dismiss();
    setInvitedEmailError('');
    const recaptchaToken = await generateRecaptchaToken();
    if (!recaptchaToken || !isWaiting()) return;
    const { referralCode, type } = useAuthenWithReferralStore.getState();
    const { userName = '', fullName = '', password = '', email = '' } = getValues();
    const sent = JSON.stringify([email, password]);
    await useAuthController.getState().actions.signUp(
      {
        email: isInvited ? invitedEmail : email,
        password,
        fullName,
        userName: userName.toLowerCase(),
        referralCode: referralCode || inviteEmailCode,
        type: inviteEmailCode ? SIGNUP_REF_TYPE.EMAIL : type,
        recaptchaToken,
      },
      (failure) => {
        if (unanswered.current === sent && existing.includes(failure?.code)) {
          void goOn(password);
          return;
        }
        unanswered.current = isRefusal(failure) ? '' : sent;
        callbackError(failure);
      },
      callbackSuccess,
    );
  };
  const onSignUp = async () => {
    if (isAsking) return;
    setAsking(true);
    await send();
    setAsking(false);
  };

  return { isInvited, invitedEmailError, isAsking, onSignUp: () => void onSignUp() };
}
