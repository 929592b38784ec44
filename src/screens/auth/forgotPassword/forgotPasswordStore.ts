import { authApi } from '../../../api/authApi';
import { authErrors, type ForgotPasswordStage, forgotPasswordStages } from '../../../config/authConstants';
import { t } from '../../../locales/i18n';
import { createStore, putInto, resetStore, type Set } from '../../../store/createStore';
import { ofMember } from '../../../store/ofMember';
import { openings } from '../../../store/openings';
import type { OnError, Refusal } from '../../../store/session/actions/sessionTypes';
import { passwordTries } from '../../../store/session/passwordTries';

const initialState = {
  screenCurrentStage: forgotPasswordStages.INPUT_ID as ForgotPasswordStage,
  errorRequest: '',
  errorConfirm: '',
  /** Too many attempts: it holds until the screen closes. */
  warningConfirm: '',
  loadingRequest: false,
  loadingConfirm: false,
};

type State = typeof initialState;
interface ForgotPasswordStore extends State {
  actions: {
    setScreenCurrentStage: (stage: ForgotPasswordStage) => void;
    setErrorRequest: (text?: string) => void;
    setErrorConfirm: (text?: string) => void;
    setWarningConfirm: (text?: string) => void;
    requestResetPassword: (email?: string, onError?: OnError) => Promise<void>;
    confirmForgotPassword: (form: { code: string; email: string; password: string }) => Promise<void>;
  };
  reset: () => void;
}

const forgotPasswordStore = (set: Set<ForgotPasswordStore>): ForgotPasswordStore => {
  const put = putInto(set);
  const screen = openings();
  const tries = passwordTries();

  return {
    ...initialState,
    actions: {
      setScreenCurrentStage: (screenCurrentStage) => put({ screenCurrentStage }, 'setScreenCurrentStage'),
      setErrorRequest: (errorRequest = '') => put({ errorRequest }, 'setErrorRequest'),
      setErrorConfirm: (errorConfirm = '') => put({ errorConfirm }, 'setErrorConfirm'),
      setWarningConfirm: (warningConfirm = '') => put({ warningConfirm }, 'setWarningConfirm'),

      /** Has a code sent. Who asks says what went wrong. */
      requestResetPassword: async (email, onError) => {
        if (!email) return;
        const isOpen = screen.current();
        put({ errorRequest: '', loadingRequest: true }, 'requestResetPassword');
        try {
          await authApi.postResetPassword(email);
          if (!isOpen()) return;
          const screenCurrentStage = forgotPasswordStages.INPUT_CODE_PW;
          put({ loadingRequest: false, screenCurrentStage }, 'requestResetPasswordSuccess');
        } catch (failure) {
          if (!isOpen()) return;
          onError?.((failure ?? {}) as Refusal);
          put({ loadingRequest: false }, 'requestResetPasswordErrorLoading');
        }
      },

      confirmForgotPassword: async ({ code, email, password }) => {
        const isOpen = screen.current();
        put({ errorConfirm: '', loadingConfirm: true }, 'confirmForgotPassword');
        try {
          await authApi.postConfirmResetPassword(email, code, password);
          if (!isOpen()) return;
          const screenCurrentStage = forgotPasswordStages.COMPLETE;
          put({ loadingConfirm: false, screenCurrentStage }, 'confirmForgotPasswordSuccess');
        } catch (failure) {
          if (!isOpen()) return;
          const { code: reason, meta } = (failure ?? {}) as Refusal;
          const message = tries.explain(failure, meta?.message || t('common:text_error_message'));
          if (reason === authErrors.LIMIT_EXCEED) {
            put({ loadingConfirm: false, warningConfirm: message }, 'resendOtp exceeded');
          } else put({ loadingConfirm: false, errorConfirm: message }, 'confirmForgotPassword Failed');
        }
      },
    },
    reset: () => {
      screen.close();
      tries.forget();
      resetStore(initialState, set);
    },
  };
};

/** Where a member stands who has forgotten the password. */
export const useForgotPassword = ofMember('useForgotPassword', createStore(forgotPasswordStore));
