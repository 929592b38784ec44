import { groupsApi } from '../../api/groupsApi';
import { sameMember } from '../../api/memberSession';
import { sendQuietly } from '../../api/request';
import { userApi } from '../../api/userApi';
import { userApiConfig } from '../../api/userApiConfig';
import { ResponseCode } from '../../config/responseCode';
import type { USER_DELETION_REASON } from '../../config/sharedConstants/user';
import { t } from '../../locales/i18n';
import { codeOf } from '../../utils/codeOf';
import { TrackingEvent } from '../../utils/tracking/events';
import { trackEvent } from '../../utils/tracking/trackEvent';
import { CODE_PAUSE, countdown, isCounting } from '../countdown';
import { createStore, type Get, putInto, resetStore, type Set } from '../createStore';
import { currentModal } from '../currentModal';
import { showAlert, useModalStore } from '../modalStore';
import { ofMember } from '../ofMember';
import { openings } from '../openings';
import { showFailure } from '../showFailure';
import type { SignInPayload } from './actions/sessionTypes';
import { useAuthController } from './authController';
import { useCommonController } from './commonController';
import { waitingPanel } from './waitingPanel';

const { CANNOT_DELETE_USER, RESEND_DELETION_EXCEEDED } = ResponseCode.User;
const { DELETE_ACCOUNT_CONFIRMATION_CODE_EXPIRED, DELETE_ACCOUNT_CONFIRMATION_CODE_NOT_MATCH } =
  ResponseCode.User;

export const DELETION_STEP = {
  REASONS: 'REASONS',
  SCHEDULE: 'SCHEDULE',
  CONFIRMATION: 'CONFIRMATION',
} as const;
export type DeletionStep = keyof typeof DELETION_STEP;
export type DeletionReason = (typeof USER_DELETION_REASON)[keyof typeof USER_DELETION_REASON];

const untouched = {
  currentStep: DELETION_STEP.REASONS as DeletionStep,
  /** Why the last code was refused. */
  confirmationCodeError: '',
  /** In the order in which they were chosen. */
  reasons: [] as DeletionReason[],
  loading: false,
  /** No more codes are mailed for a while. */
  shouldShowWarningView: false,
  /** The code has expired: only a new one helps. */
  shouldDisableBtnDelete: false,
};
const initialState = {
  ...untouched,
  /** Seconds before another code may be mailed. */
  countdown: CODE_PAUSE,
};

type State = typeof initialState;
interface AccountDeletionStore extends State {
  actions: {
    setReasons: (reason: DeletionReason) => void;
    setCurrentStep: (currentStep: DeletionStep) => void;
    /** Begins anew; a code that was mailed just now still holds. */
    resetState: () => void;
    /** Whoever owns a community can't go. When that can't be asked, the service says it later. */
    checkCanDeleteAccount: () => Promise<boolean>;
    /** Has a code mailed, and goes on to where it is typed. */
    initiateAccountDeletion: () => Promise<void>;
    confirmAccountDeletion: (code: string) => Promise<void>;
    cancelAccountDeletion: (payload: SignInPayload) => Promise<void>;
  };
  reset: () => void;
}

/** Says why an account has to stay. */
export const handleDeleteFailed = () =>
  showAlert({
    useV45: true,
    cancelBtn: false,
    title: t('settings:delete_account:alert_cannot_delete_account:title'),
    content: t('settings:delete_account:alert_cannot_delete_account:content'),
    confirmLabel: t('common:text_got_it'),
  });

/** Resolves with the tokens that hold: the page that offers this may have been open for longer than its first ones. */
async function keepAccount(payload: SignInPayload): Promise<SignInPayload> {
  const cancel = async (idToken: string) => {
    const answer = await sendQuietly(userApiConfig.cancelAccountDeletion(), idToken);
    // oxlint-disable-next-line typescript/only-throw-error -- handled like a refusal
    if (answer?.code !== ResponseCode.Common.SUCCESS && !answer?.data) throw answer;
  };
  try {
    await cancel(payload.idToken);
    return payload;
  } catch (failure) {
    if (codeOf(failure) !== ResponseCode.Auth.TOKEN_EXPIRED) throw failure;
    const tokens = await useAuthController.getState().actions.refreshToken(payload.refreshToken);
    if (!tokens) throw failure;
    await cancel(tokens.idToken);
    return { ...payload, ...tokens };
  }
}

const accountDeletionStore = (
  set: Set<AccountDeletionStore>,
  get: Get<AccountDeletionStore>,
): AccountDeletionStore => {
  const put = putInto(set);
  const form = openings();
  const pause = countdown((seconds) => put({ countdown: seconds }, `setCountdown_${seconds}`));
  return {
    ...initialState,
    actions: {
      setReasons: (reason) => {
        const { reasons } = get();
        const others = reasons.filter((one) => one !== reason);
        put({ reasons: others.length < reasons.length ? others : [...reasons, reason] }, 'setReasons');
      },
      setCurrentStep: (currentStep) => put({ currentStep }, 'setCurrentStep'),
      resetState: () => {
        form.close();
        put(untouched, 'resetState');
      },

      checkCanDeleteAccount: async () => {
        try {
          const { data } = await groupsApi.getOwnedCommunities({ includeAllProfiles: true });
          return !(data as { owned?: unknown[] } | undefined)?.owned?.length;
        } catch {
          return true;
        }
      },

      initiateAccountDeletion: async () => {
        const label = 'initiateAccountDeletion';
        const { loading, currentStep: begunAt } = get();
        if (loading) return;
        if (isCounting(get().countdown)) {
          const currentStep = DELETION_STEP.CONFIRMATION;
          put({ currentStep, shouldShowWarningView: false, confirmationCodeError: '' }, `${label} counting`);
          return;
        }
        const isSame = sameMember();
        const isOpen = form.current();
        const closeSheet = currentModal();
        /** Whoever has gone back meanwhile, or begun anew, is not taken on. */
        const goOn = (fields: Partial<State>, step: string) => {
          if (!isOpen()) return;
          const currentStep = get().currentStep === begunAt ? DELETION_STEP.CONFIRMATION : get().currentStep;
          put({ ...fields, loading: false, currentStep }, `${label} ${step}`);
        };
        put({ loading: true, shouldShowWarningView: false, confirmationCodeError: '' }, label);
        try {
          await userApi.initiateAccountDeletion();
          if (!isSame()) return;
          goOn({ shouldDisableBtnDelete: false }, 'success');
          pause.start();
        } catch (failure) {
          if (!isSame()) return;
          const code = codeOf(failure);
          if (code === CANNOT_DELETE_USER) {
            if (isOpen()) put({ loading: false }, `${label} failed`);
            if (closeSheet()) handleDeleteFailed();
            return;
          }
          if (code === RESEND_DELETION_EXCEEDED) {
            goOn({ shouldShowWarningView: true, shouldDisableBtnDelete: false }, 'exceeded');
            return;
          }
          goOn({}, 'failed');
          showFailure(failure);
          pause.start();
        }
      },

      confirmAccountDeletion: async (confirmationCode) => {
        const label = 'confirmAccountDeletion';
        if (get().loading) return;
        const isSame = sameMember();
        const isOpen = form.current();
        const { reasons } = get();
        put({ loading: true, confirmationCodeError: '' }, label);
        try {
          await userApi.confirmAccountDeletion({ confirmationCode, reasons });
        } catch (failure) {
          if (!isOpen()) return;
          put({ loading: false }, `${label} failed`);
          const code = codeOf(failure);
          if (code === DELETE_ACCOUNT_CONFIRMATION_CODE_EXPIRED) {
            const confirmationCodeError = t('settings:delete_account:text_error_expired_code');
            put({ shouldDisableBtnDelete: true, confirmationCodeError }, `${label} code expired`);
          } else if (code === DELETE_ACCOUNT_CONFIRMATION_CODE_NOT_MATCH) {
            const confirmationCodeError = t('settings:delete_account:text_error_invalid_code');
            put({ confirmationCodeError }, `${label} invalid code`);
          } else showFailure(failure);
          return;
        }
        if (!isSame()) return;
        put({ loading: false }, `${label} success`);
        useModalStore.getState().actions.hideModal();
        const { id, email, fullname, username } = useCommonController.getState().myProfile;
        trackEvent({
          event: TrackingEvent.ACCOUNT_DELETION_INITIALIZED,
          properties: { email, full_name: fullname, username, user_id: id, reason: reasons },
        });
        await useAuthController.getState().actions.signOut();
      },

      /** Keeps an account that was to be deleted, and signs in with the tokens that its refusal brought. */
      cancelAccountDeletion: async (payload) => {
        const setLoading = (loading: boolean, step: string) =>
          put({ loading }, `cancelAccountDeletion${step}`);
        const isWaiting = waitingPanel();
        setLoading(true, '');
        try {
          const tokens = await keepAccount(payload);
          const { setAccountDeletionInfo, handleSignInSuccess } = useAuthController.getState().actions;
          if (isWaiting()) {
            setAccountDeletionInfo(false);
            await handleSignInSuccess({ payload: tokens });
          }
          setLoading(false, ' success');
        } catch (failure) {
          setLoading(false, ' failed');
          if (isWaiting()) showFailure(failure);
        }
      },
    },
    reset: () => {
      pause.stop();
      resetStore(initialState, set);
    },
  };
};

/** The deletion of an account, which its owner may take back until the day it is due. */
export const useAccountDeletionStore = ofMember('accountDeletionStore', createStore(accountDeletionStore));
