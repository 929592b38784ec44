import { authApi } from '../../../api/authApi';
import { sameMember } from '../../../api/memberSession';
import { TWO_FACTOR_STATUS, TwoFactorType } from '../../../config/authConstants';
import { ResponseCode } from '../../../config/responseCode';
import { CODE_PAUSE, countdown, isCounting } from '../../../store/countdown';
import { createStore, type Get, putInto, resetStore, type Set } from '../../../store/createStore';
import { currentModal } from '../../../store/currentModal';
import { latestRequest } from '../../../store/latestRequest';
import { ofMember } from '../../../store/ofMember';
import { showFailure } from '../../../store/showFailure';
import { codeOf } from '../../../utils/codeOf';
import { isRefusal } from '../../../utils/isRefusal';
import { TrackingEvent } from '../../../utils/tracking/events';
import { trackEvent } from '../../../utils/tracking/trackEvent';

const {
  TWO_FACTOR_RESEND_EMAIL_EXCEEDED,
  TWO_FACTOR_EMAIL_EXPIRED,
  TWO_FACTOR_EMAIL_CODE_INVALID,
  TWO_FACTOR_APP_INVALID,
} = ResponseCode.Auth;
const { EMAIL, DEDICATED_APP } = TwoFactorType;
export type TwoFactorStatus = (typeof TWO_FACTOR_STATUS)[keyof typeof TWO_FACTOR_STATUS];

const initialState = {
  /** The methods that are on; one that is missing is off. */
  settings: {} as Partial<Record<TwoFactorType, boolean>>,
  /** The service has said which are on. One request switches either way: before that a press might do the opposite. */
  isKnown: false,
  /** The state of the second factor could not be loaded. */
  hasFailed: false,
  /** Seconds before another code may be mailed: to switch the mailed codes, and to take the app's off. */
  countdown: { EMAIL: CODE_PAUSE, DEDICATED_APP: CODE_PAUSE } as Record<TwoFactorType, number>,
  /** Why the last code was refused. */
  errorMessages: '',
  /** No more codes are mailed for a while. */
  shouldShowWarning: false,
  emailRequesting: false,
  appRequesting: false,
  /** A code that takes the app off is being mailed. */
  removalRequesting: false,
  /** The key for an authenticator app, until it has proved that it knows it. */
  keyUri: '',
  secret: '',
};

type State = typeof initialState;
interface TwoFactorStore extends State {
  actions: {
    get2FAConfig: () => Promise<void>;
    init2FAEmail: () => Promise<void>;
    change2FAEmailSetting: (otp: string, status: TwoFactorStatus) => Promise<void>;
    init2FAApp: () => Promise<void>;
    enable2FAApp: (otp: string, secret: string) => Promise<void>;
    disable2FAApp: (otp: string) => Promise<void>;
    resendDeleteCodeToEmail: () => Promise<void>;
    /** What one method's sheet has said is nothing to the next one. */
    clearErrors: () => void;
    resetState: () => void;
  };
  reset: () => void;
}

interface Change {
  label: string;
  flag: 'emailRequesting' | 'appRequesting';
  ask: () => Promise<unknown>;
  method: TwoFactorType;
  isOn: boolean;
  /** Codes of the service for a code that is not right. */
  refusals: readonly string[];
  event: string;
}

const methodsIn = (data: unknown) => ((data ?? []) as { type: TwoFactorType }[]).map(({ type }) => type);

const twoFactorStore = (set: Set<TwoFactorStore>, get: Get<TwoFactorStore>): TwoFactorStore => {
  const put = putInto(set);
  const countdownOf = (type: TwoFactorType) =>
    countdown((seconds) =>
      put({ countdown: { ...get().countdown, [type]: seconds } }, `setCountdown_${type}`),
    );
  const config = latestRequest();
  const countdowns = { EMAIL: countdownOf(EMAIL), DEDICATED_APP: countdownOf(DEDICATED_APP) };
  const clearErrors = () => put({ errorMessages: '', shouldShowWarning: false }, 'clearErrors');

  /** Has a code mailed. When that went wrong for another reason than its limit, it can soon be tried again. */
  const mailCode = async (type: TwoFactorType, label: string, ask: () => Promise<unknown>) => {
    const flag = type === EMAIL ? 'emailRequesting' : 'removalRequesting';
    if (isCounting(get().countdown[type]) || get()[flag]) return;
    const isSame = sameMember();
    put({ [flag]: true, errorMessages: '', shouldShowWarning: false }, `${label} requesting`);
    try {
      await ask();
      if (!isSame()) return;
      put({ [flag]: false }, `${label} success`);
      countdowns[type].start();
    } catch (failure) {
      if (!isSame()) return;
      const shouldShowWarning = codeOf(failure) === TWO_FACTOR_RESEND_EMAIL_EXCEEDED;
      put({ [flag]: false, shouldShowWarning }, `${label} failed`);
      if (shouldShowWarning) return;
      showFailure(failure);
      countdowns[type].start();
    }
  };

  const change = async ({ label, flag, ask, method, isOn, refusals, event }: Change) => {
    if (get()[flag]) return;
    const isSame = sameMember();
    const closeSheet = currentModal();
    put({ [flag]: true }, `${label} requesting`);
    const finish = () => {
      const settings = { ...get().settings, [method]: isOn };
      put({ [flag]: false, settings, keyUri: '', secret: '', errorMessages: '' }, `${label} success`);
      closeSheet();
      trackEvent({ event, sendWithUserId: true });
    };
    try {
      await ask();
      if (isSame()) finish();
    } catch (failure) {
      if (!isSame()) return;
      const isWrong = refusals.includes(String(codeOf(failure)));
      if (!isWrong) {
        // Only the answer may be lost, or another device was faster: the service knows how it stands.
        await get().actions.get2FAConfig();
        if (!isSame()) return;
        // An app that another device has set up knows another key than this one.
        const isOurs = !isOn || !isRefusal(failure);
        if (isOurs && get().isKnown && Boolean(get().settings[method]) === isOn) {
          finish();
          return;
        }
      }
      const errorMessages = isWrong
        ? ((failure as { meta?: { message?: string } }).meta?.message ?? '')
        : get().errorMessages;
      put({ [flag]: false, errorMessages }, `${label} failed`);
      if (!isWrong) showFailure(failure);
    }
  };

  return {
    ...initialState,
    actions: {
      get2FAConfig: async () => {
        put({ hasFailed: false }, 'get2FAConfig requesting');
        await config.send({
          ask: authApi.get2FAConfig,
          take: ({ data }) => {
            const settings = Object.fromEntries(methodsIn(data).map((type) => [type, true]));
            put({ settings, isKnown: true }, 'get2FAConfig');
          },
          fail: () => put({ hasFailed: !get().isKnown }, 'get2FAConfig failed'),
        });
      },

      init2FAEmail: () => mailCode(EMAIL, 'init2FAEmail', authApi.sendOptToEmail2FA),
      resendDeleteCodeToEmail: () =>
        mailCode(DEDICATED_APP, 'resendDeleteCodeToEmail', authApi.resendOtpDelete2FAApp),

      change2FAEmailSetting: (otp, status) => {
        const isOn = status === TWO_FACTOR_STATUS.ENABLE;
        return change({
          label: 'change2FAEmailSetting',
          flag: 'emailRequesting',
          ask: async () => {
            // The request switches either way, and another device may have done it since.
            const { data } = await authApi.get2FAConfig();
            if (methodsIn(data).includes(EMAIL) !== isOn) await authApi.confirmEmail2FA(otp);
          },
          method: EMAIL,
          isOn,
          refusals: [TWO_FACTOR_EMAIL_EXPIRED, TWO_FACTOR_EMAIL_CODE_INVALID],
          event: isOn ? TrackingEvent.TWO_FA_EMAIL_ENABLED : TrackingEvent.TWO_FA_EMAIL_DISABLE,
        });
      },

      init2FAApp: async () => {
        if (get().appRequesting) return;
        const isSame = sameMember();
        const empty = { shouldShowWarning: false, errorMessages: '', keyUri: '', secret: '' };
        put({ ...empty, appRequesting: true }, 'init2FAApp requesting');
        try {
          const { data } = await authApi.generateQR2FAApp();
          if (!isSame()) return;
          const { secret, keyUri } = (data ?? {}) as { secret?: string; keyUri?: string };
          // oxlint-disable-next-line typescript/only-throw-error -- handled below like a refusal
          if (!secret || !keyUri) throw undefined;
          put({ appRequesting: false, secret, keyUri }, 'init2FAApp success');
        } catch (failure) {
          if (!isSame()) return;
          put({ appRequesting: false }, 'init2FAApp failed');
          showFailure(failure);
        }
      },
      enable2FAApp: (otp, secret) =>
        change({
          label: 'enable2FAApp',
          flag: 'appRequesting',
          ask: () => authApi.enable2FAApp({ otp, secret }),
          method: DEDICATED_APP,
          isOn: true,
          refusals: [TWO_FACTOR_APP_INVALID],
          event: TrackingEvent.TWO_FA_APP_ENABLED,
        }),
      disable2FAApp: (otp) =>
        change({
          label: 'disable2FAApp',
          flag: 'appRequesting',
          ask: () => authApi.disable2FAApp(otp),
          method: DEDICATED_APP,
          isOn: false,
          refusals: [TWO_FACTOR_APP_INVALID],
          event: TrackingEvent.TWO_FA_APP_DISABLE,
        }),

      clearErrors,
      resetState: () => {
        clearErrors();
        config.drop();
        put({ settings: {}, isKnown: false, hasFailed: false, keyUri: '', secret: '' }, 'resetState');
      },
    },
    reset: () => {
      countdowns.EMAIL.stop();
      countdowns.DEDICATED_APP.stop();
      resetStore(initialState, set);
    },
  };
};

/** The second factor with which an account is protected. */
export const use2FA = ofMember('use2FA', createStore(twoFactorStore));
