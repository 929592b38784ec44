import { authApi } from '../../api/authApi';
import { authErrors } from '../../config/authConstants';
import { t } from '../../locales/i18n';
import { codeOf } from '../../utils/codeOf';
import { TrackingEvent } from '../../utils/tracking/events';
import { trackEvent } from '../../utils/tracking/trackEvent';
import { createStore, putInto, resetStore, type Set } from '../createStore';
import { showToastError, useModalStore } from '../modalStore';

const initialState = {
  sentVerifyEmail: false,
  linkIsExpired: false,
  /** The spelling is one that others use. */
  loadingConfirmSiginUp: true,
};

type State = typeof initialState;
interface VerifyEmailController extends State {
  actions: {
    setSentVerifyEmail: (sent: boolean) => void;
    setLoadingConfirmSignUp: (loading: boolean) => void;
    setLinkIsExpired: (isExpired: boolean) => void;
    confirmSignUp: (username: string, code: string) => Promise<void>;
    resendVerifyEmail: (params: { email: string; redirectPage: 'login' }) => Promise<void>;
  };
  reset: () => void;
}

export function trackEventConfirmUserSuccess(properties: { username: string; [name: string]: unknown }) {
  trackEvent({ event: TrackingEvent.SIGNED_UP, properties });
  trackEvent({ event: TrackingEvent.ACCOUNT_VERIFIED, properties: { username: properties.username } });
}

export const trackEventConfirmUserFailed = () => trackEvent({ event: TrackingEvent.VERIFY_LINK_FAILED });

const verifyEmailController = (set: Set<VerifyEmailController>): VerifyEmailController => {
  const put = putInto(set);
  const setSentVerifyEmail = (sentVerifyEmail: boolean) => put({ sentVerifyEmail }, 'setSentVerifyEmail');
  const setLoadingConfirmSignUp = (loadingConfirmSiginUp: boolean) =>
    put({ loadingConfirmSiginUp }, 'setLoadingConfirmSignUp');
  const setLinkIsExpired = (linkIsExpired: boolean) => put({ linkIsExpired }, 'setLinkIsExpired');

  return {
    ...initialState,
    actions: {
      setSentVerifyEmail,
      setLoadingConfirmSignUp,
      setLinkIsExpired,

      confirmSignUp: async (username, code) => {
        setLinkIsExpired(false);
        setLoadingConfirmSignUp(true);
        try {
          const { data } = await authApi.postConfirmEmailSignUp(username, code);
          trackEventConfirmUserSuccess({
            user_id: data?.userId ?? '',
            username,
            source: ['Public'],
            location: 'Mobile App',
            ref_code: 'none',
          });
        } catch {
          trackEventConfirmUserFailed();
          setLinkIsExpired(true);
        }
        setLoadingConfirmSignUp(false);
      },

      resendVerifyEmail: async ({ email, redirectPage }) => {
        try {
          await authApi.resendVerificationEmail({ email: encodeURIComponent(email), redirectPage });
          setSentVerifyEmail(true);
        } catch (failure) {
          if (codeOf(failure) !== authErrors.LIMIT_EXCEED) return;
          useModalStore.getState().actions.hideModal();
          showToastError({ meta: { message: t('auth:verify_email_limit_exceeded') } });
        }
      },
    },
    reset: () => resetStore(initialState, set),
  };
};

/** Whether the link of a confirmation e-mail was good. */
export const useVerifyEmailController = createStore(verifyEmailController);
