import { authApi } from '../../../api/authApi';
import { sameMember } from '../../../api/memberSession';
import { authErrors } from '../../../config/authConstants';
import { t } from '../../../locales/i18n';
import { screenCloser } from '../../../navigation/navigation';
import { createStore, type Get, putInto, resetStore, type Set } from '../../../store/createStore';
import { showToastError } from '../../../store/modalStore';
import { ofMember } from '../../../store/ofMember';
import type { Refusal } from '../../../store/session/actions/sessionTypes';
import { useAuthController } from '../../../store/session/authController';
import { useCommonController } from '../../../store/session/commonController';
import { passwordTries } from '../../../store/session/passwordTries';
import { showFailure } from '../../../store/showFailure';
import { showToastSuccess } from '../../../store/showToastSuccess';
import { TrackingEvent } from '../../../utils/tracking/events';
import { trackEvent } from '../../../utils/tracking/trackEvent';

const initialState = {
  /** About the current password. */
  errorText: '',
  loading: false,
};

type State = typeof initialState;
interface ChangePasswordStore extends State {
  actions: {
    setErrorText: (text?: string) => void;
    changePassword: (form: { oldPassword: string; newPassword: string }) => Promise<void>;
    /** For an account that was made with another service's sign-in. */
    createPassword: (password: string) => Promise<void>;
  };
  reset: () => void;
}

/** The profile asks for no first password any more. */
function rememberPassword() {
  const { myProfile, actions } = useCommonController.getState();
  actions.setMyProfile({ ...myProfile, shouldCreatePwd: false });
}

const changePasswordStore = (
  set: Set<ChangePasswordStore>,
  get: Get<ChangePasswordStore>,
): ChangePasswordStore => {
  const put = putInto(set);
  const tries = passwordTries();
  return {
    ...initialState,
    actions: {
      setErrorText: (errorText = '') => put({ errorText }, 'setErrorText'),

      changePassword: async ({ oldPassword, newPassword }) => {
        if (get().loading) return;
        const [isSame, finish] = [sameMember(), screenCloser()];
        put({ errorText: '', loading: true }, 'changePassword');
        try {
          const answer = await authApi.putChangePassword({
            accessToken: useAuthController.getState().authUser?.session.accessToken,
            currentPassword: oldPassword,
            newPassword,
          });
          if (!isSame()) return;
          tries.forget();
          finish();
          showToastSuccess(answer, 'auth:text_change_password_success_desc');
          put({ loading: false }, 'changePasswordSuccess');
          trackEvent({ event: TrackingEvent.PASSWORD_CHANGED, sendWithUserId: true });
        } catch (failure) {
          if (!isSame()) return;
          const { code, meta } = (failure ?? {}) as Refusal;
          const isLimit = code === authErrors.LIMIT_EXCEED;
          if (isLimit) showToastError(failure);
          const message = tries.explain(failure, meta?.message || t('common:text_error_message'));
          const errorText = isLimit ? '' : message;
          put({ errorText, loading: false }, 'changePasswordFail');
        }
      },

      createPassword: async (password) => {
        if (get().loading) return;
        const [isSame, finish] = [sameMember(), screenCloser()];
        put({ errorText: '', loading: true }, 'createPassword');
        try {
          const answer = await authApi.createPassword(password);
          if (!isSame()) return;
          finish();
          showToastSuccess(answer, 'auth:text_create_password_successfully');
          put({ loading: false }, 'createPasswordSuccess');
          rememberPassword();
        } catch (failure) {
          if (!isSame()) return;
          showFailure(failure); // no field shows `errorText` before there is a password
          const { code, meta } = (failure ?? {}) as Refusal;
          const errorText = code === authErrors.LIMIT_EXCEED ? '' : meta?.message || '';
          put({ errorText, loading: false }, 'createPasswordFail');
          if (code === authErrors.PASSWORD_CREATED) rememberPassword();
        }
      },
    },
    reset: () => {
      tries.forget();
      resetStore(initialState, set);
    },
  };
};

/** Changing the password in the settings, or choosing a first one. */
export const useChangePassword = ofMember('useChangePassword', createStore(changePasswordStore));
