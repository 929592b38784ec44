import { authApi } from '../../api/authApi';
import type { TwoFactorType } from '../../config/authConstants';
import { ResponseCode } from '../../config/responseCode';
import { rootNavigation } from '../../navigation/navigation';
import { createStore, type Get, putInto, resetStore, type Set } from '../createStore';
import { showToastError } from '../modalStore';
import { ofMember } from '../ofMember';
import { showFailure } from '../showFailure';
import { type Refusal, payloadOf } from './actions/sessionTypes';
import { useAuthController } from './authController';
import { waitingPanel } from './waitingPanel';

/** What the service answers when an account wants a second factor. */
export interface TwoFactorChallengeRecord {
  session?: string;
  methods?: TwoFactorType[];
  resent?: { isExceeded?: boolean; message?: string };
  /** Seconds until another e-mail may be asked for. */
  countdown?: number;
  login?: { isExceeded?: boolean; message?: string };
  /** Not the service's: the invitation with which the member came. */
  inviteEmailCode?: string;
}

const resendTime = 60;

const initialState = {
  session: '',
  methods: [] as TwoFactorType[],
  warningContent: '',
  errorMessage: '',
  loading: false,
  initTime: resendTime,
  resendLoading: false,
  inviteEmailCode: undefined as string | undefined,
};

type State = typeof initialState;
interface LoginWithOtpStore extends State {
  actions: {
    setData: (challenge?: TwoFactorChallengeRecord) => void;
    loginWithOtp: (login: { otp: string; session: string }) => Promise<void>;
    resendOtp: (onSuccess: () => void) => Promise<void>;
  };
  reset: () => void;
}

const loginWithOtpStore = (set: Set<LoginWithOtpStore>, get: Get<LoginWithOtpStore>): LoginWithOtpStore => {
  const put = putInto(set);
  const startAnew = (failure: Refusal) => {
    get().reset();
    rootNavigation.replace('sign-in');
    showToastError(failure);
  };
  const codes = ResponseCode.Auth;

  /** Whether the panel has gone since, with which an answer goes, too. */
  const leaving = () => {
    const isWaiting = waitingPanel();
    const { session } = get();
    return () => {
      if (isWaiting()) return false;
      if (get().session === session) put({ loading: false, resendLoading: false }, 'left');
      return true;
    };
  };

  return {
    ...initialState,
    actions: {
      setData: ({ session = '', methods = [], resent, countdown, inviteEmailCode } = {}) => {
        const canResend = !resent?.isExceeded && methods.includes('EMAIL');
        put(
          {
            session,
            methods,
            warningContent: resent?.isExceeded ? (resent.message ?? '') : '',
            initTime: countdown || (canResend ? resendTime : 0),
            errorMessage: '',
            inviteEmailCode,
          },
          'setData',
        );
      },

      loginWithOtp: async (login) => {
        if (get().loading) return;
        const { inviteEmailCode } = get();
        const isLeft = leaving();
        put({ loading: true, errorMessage: '' }, 'loginWithOtp requesting');
        try {
          const answer = await authApi.loginWithOtp(login);
          if (isLeft()) return;
          // oxlint-disable-next-line typescript/only-throw-error -- shown below like a refusal
          if (!answer.data?.accessToken) throw answer;
          const payload = payloadOf(answer.data, inviteEmailCode);
          await useAuthController.getState().actions.handleSignInSuccess({ payload });
          put({ loading: false, session: '', methods: [] }, 'loginWithOtp success');
        } catch (error) {
          if (isLeft()) return;
          const failure = (error ?? {}) as Refusal;
          const message = failure.meta?.message ?? '';
          if (failure.code === codes.TWO_FACTOR_LOGIN_INVALID) {
            put({ loading: false, errorMessage: message }, 'loginWithOtp invalid code');
          } else if (failure.code === codes.TWO_FACTOR_LOGIN_EXCEEDED) {
            put({ loading: false, warningContent: message }, 'loginWithOtp login exceeded');
          } else if (failure.code === codes.TWO_FACTOR_SESSION_INVALID) startAnew(failure);
          else if (failure.data?.accessToken) {
            const data = { ...failure.data, inviteEmailCode };
            useAuthController.getState().actions.setAccountDeletionInfo(true, data.willDeletedAt, data);
            get().reset();
          } else {
            put({ loading: false, warningContent: '', errorMessage: '' }, 'loginWithOtp error');
            showFailure(failure);
          }
        }
      },

      resendOtp: async (onSuccess) => {
        const { session, resendLoading } = get();
        if (!session || resendLoading) return;
        const isLeft = leaving();
        put({ resendLoading: true }, 'resendOtp requesting');
        try {
          await authApi.resendOptToEmail2FAInLogin(session);
          if (isLeft()) return;
          put({ resendLoading: false }, 'resendOtp success');
          onSuccess();
        } catch (error) {
          if (isLeft()) return;
          const failure = (error ?? {}) as Refusal;
          if (failure.code === codes.TWO_FACTOR_RESEND_EMAIL_EXCEEDED) {
            const warningContent = failure.meta?.message ?? '';
            put({ resendLoading: false, warningContent }, 'resendOtp exceeded');
          } else if (failure.code === codes.TWO_FACTOR_SESSION_INVALID) startAnew(failure);
          else {
            put({ resendLoading: false, warningContent: '', errorMessage: '' }, 'resendOtp error');
            showFailure(failure);
          }
        }
      },
    },
    reset: () => resetStore(initialState, set),
  };
};

/** The challenge of a sign-in that waits for its second factor. */
export const useLoginWithOtp = ofMember('useLoginWithOtp', createStore(loginWithOtpStore));
