import { useEffect, useState } from 'react';
import { useFormState, useWatch } from 'react-hook-form';
import { Keyboard, Platform } from 'react-native';

import type { Referral } from '../../../api/authTypes';
import type { FieldName, FormData } from '../../../components/auth/formData';
import type { PanelProps, SignInPanel } from '../../../components/auth/panels';
import { authErrors, FieldNameType, LOGIN_IN_COMPONENT } from '../../../config/authConstants';
import { ResponseCode } from '../../../config/responseCode';
import { t } from '../../../locales/i18n';
import { useModalStore } from '../../../store/modalStore';
import type { Refusal } from '../../../store/session/actions/sessionTypes';
import { useAuthController } from '../../../store/session/authController';
import { useEmailInvitedStore } from '../../../store/session/emailInvitedStore';
import { saveGroupUserToSharedStorage } from '../../../store/session/sharedStorage';
import { checkAuthSessions } from './checkAuthSessions';

interface EmailSignIn extends PanelProps<SignInPanel> {
  form: FormData;
  /** The field that holds the address: a typed one, or the invited one, which nobody can change. */
  emailField: typeof FieldNameType.EMAIL | typeof FieldNameType.INVITED_EMAIL;
  referral: Partial<Referral>;
}

/** Signing in with an address and a password, as both panels that do so need it. */
export function useEmailSignIn({ form, emailField, referral, setScreen }: EmailSignIn) {
  const { control, clearErrors, getValues, setError, setFocus, setValue, trigger } = form;
  const { loading, error } = useAuthController((state) => state.signIn);
  const { signIn, setSignInError, setSignInInfo, setSignInLoading } = useAuthController.getState().actions;
  const [warning, setWarning] = useState('');
  /** The failure had other reasons than what was typed. */
  const [canRetry, setCanRetry] = useState(false);
  const [email, password] = useWatch({ control, name: [emailField, FieldNameType.PASSWORD] });
  const { errors } = useFormState({ control });
  const isWrong = Boolean((error && !canRetry) || errors[emailField] || errors[FieldNameType.PASSWORD]);

  useEffect(() => {
    void saveGroupUserToSharedStorage(); // nobody is signed in here
    void checkAuthSessions();
    setSignInLoading(false);
    setSignInError();
  }, [setSignInLoading, setSignInError]);

  // What was typed before the address had to be confirmed.
  useEffect(() => {
    const before = useAuthController.getState().signIn;
    const isTyped = emailField === FieldNameType.EMAIL;
    if (!before.password || (isTyped && !before.email)) return;
    if (isTyped) setValue(emailField, before.email);
    setValue(FieldNameType.PASSWORD, before.password);
    setSignInInfo({ email: '', password: '' });
  }, [emailField, setValue, setSignInInfo]);

  const clearFieldError = (name: FieldName) => {
    clearErrors(name);
    setSignInError();
  };

  /** The message about the sign-in as a whole, where there is one. */
  const explain = ({ code, data, meta, message }: Refusal & { message?: string }) => {
    switch (code) {
      case authErrors.INCORRECT_PASSWORD:
        // It is typed anew at once. Phones would bring up their keyboard, which covers what went wrong.
        if (Platform.OS === 'web') setFocus(FieldNameType.PASSWORD, { shouldSelect: true });
        return t('auth:text_err_id_password_not_matched');
      case authErrors.USER_DEACTIVATED:
        return t('auth:text_err_user_deactivated');
      case authErrors.USER_EMAIL_NOT_VERIFIED:
        setSignInInfo({ email: getValues(emailField), password: getValues(FieldNameType.PASSWORD) });
        setScreen(LOGIN_IN_COMPONENT.VERIFY_YOUR_EMAIL);
        return undefined;
      case authErrors.USER_NOT_FOUND:
        if (emailField !== FieldNameType.EMAIL) return t('auth:text_err_user_not_exist');
        setError(emailField, { type: 'validate', message: t('auth:text_err_user_not_exist') });
        return undefined;
      case ResponseCode.Group.INVITATION_IS_EXPIRED:
        useEmailInvitedStore.getState().actions.setIsExpired(true);
        return undefined;
      case ResponseCode.Auth.TWO_FACTOR_REQUIRED: // only after too many attempts
        setWarning(data?.login?.message ?? '');
        return undefined;
      default:
        setCanRetry(true);
        return message || meta?.message || t('auth:text_err_id_password_not_matched');
    }
  };

  const onSignIn = async () => {
    if (loading || isWrong || !email || !password) return;
    if (!(await trigger([emailField, FieldNameType.PASSWORD], { shouldFocus: true }))) return;
    Keyboard.dismiss();
    setCanRetry(false);
    await signIn({ email, password, referral }, (failure) => {
      const signInError = explain(failure ?? {});
      setSignInLoading(false);
      useModalStore.getState().actions.setLoadingModal(false);
      setSignInError(signInError);
    });
  };

  return {
    loading,
    error,
    warning,
    disabled: loading || isWrong || !email || !password,
    hasPassword: Boolean(password),
    clearFieldError,
    onSignIn: () => void onSignIn(),
  };
}
