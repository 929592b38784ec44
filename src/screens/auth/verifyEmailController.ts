import { authApi } from '../../api/authApi';
import { authErrors } from '../../config/authConstants';
import { t } from '../../locales/i18n';
import { createStore, putInto, resetStore, type Set } from '../../store/createStore';
import { showToastError, useModalStore } from '../../store/modalStore';
import { codeOf } from '../../utils/codeOf';
import { isRefusal } from '../../utils/isRefusal';
import { timeOut } from '../../utils/timeOut';
import { TrackingEvent } from '../../utils/tracking/events';
import { trackEvent } from '../../utils/tracking/trackEvent';

const confirmAttempts = 20;
const confirmPause = 3000;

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

/**
 * Without an answer nothing is said about the link: it is asked again, for about a minute. What this opening may have
 * confirmed itself is no fault of the link.
 */
async function confirm(username: string, code: string, isWanted: () => boolean) {
  for (let attempt = 1; ; attempt++) {
    try {
      return await authApi.postConfirmEmailSignUp(username, code);
    } catch (failure) {
      if (attempt > 1 && codeOf(failure) === authErrors.CONFIRMATION_ALREADY_CONFIRMED) return undefined;
      if (isRefusal(failure) || attempt === confirmAttempts || !isWanted()) throw failure;
      await timeOut(confirmPause);
    }
  }
}

const verifyEmailController = (set: Set<VerifyEmailController>): VerifyEmailController => {
  const put = putInto(set);
  const setSentVerifyEmail = (sentVerifyEmail: boolean) => put({ sentVerifyEmail }, 'setSentVerifyEmail');
  const setLoadingConfirmSignUp = (loadingConfirmSiginUp: boolean) =>
    put({ loadingConfirmSiginUp }, 'setLoadingConfirmSignUp');
  const setLinkIsExpired = (linkIsExpired: boolean) => put({ linkIsExpired }, 'setLinkIsExpired');

  /** The outcome that the panels show is the one of the link that was opened last. */
  let latestLink = 0;

  return {
    ...initialState,
    actions: {
      setSentVerifyEmail,
      setLoadingConfirmSignUp,
      setLinkIsExpired,

      confirmSignUp: async (username, code) => {
        const link = ++latestLink;
        const isWanted = () => link === latestLink;
        setLinkIsExpired(false);
        setLoadingConfirmSignUp(true);
        try {
          const data = (await confirm(username, code, isWanted))?.data;
          trackEventConfirmUserSuccess({
            user_id: data?.userId ?? '',
            username,
            source: ['Public'],
            location: 'Mobile App',
            ref_code: 'none',
          });
        } catch {
          if (!isWanted()) return;
          trackEventConfirmUserFailed();
          setLinkIsExpired(true);
        }
        if (isWanted()) setLoadingConfirmSignUp(false);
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
