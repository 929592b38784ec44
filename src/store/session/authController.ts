import type { AuthTokenRecord } from '../../api/authTypes';
import type { Session, Tokens } from '../../api/ports';
import { keyValue } from '../../platform/keyValue';
import { secureStore } from '../../platform/secureStore';
import { createStore, type Get, resetStore, type Set } from '../createStore';
import { announceSessionExpire } from './actions/announceSessionExpire';
import { handleSignInSuccess } from './actions/handleSignInSuccess';
import { loginWithSocial } from './actions/loginWithSocial';
import { refreshToken } from './actions/refreshToken';
import { resendVerifyEmail } from './actions/resendVerifyEmail';
import { signIn } from './actions/signIn';
import { signOut } from './actions/signOut';
import { signUp } from './actions/signUp';
import { switchProfile } from './actions/switchProfile';

export interface AuthUserRecord {
  username: string;
  /** Missing when the profile could not be loaded at sign-in. */
  userId?: string;
  session: Tokens;
  /** The account's main profile, when this is an additional one. */
  primaryId?: string | null;
}

/** The names of the root's three stacks. */
export const rootSwitch = {
  mainStack: 'MainStack',
  authStack: 'AuthStack',
  onboardingStack: 'OnboardingStack',
} as const;

export type DeletionTokens = Partial<AuthTokenRecord> & { willDeletedAt?: string; inviteEmailCode?: string };

const initialState = {
  authUser: undefined as AuthUserRecord | undefined,
  signIn: { email: '', password: '' as string | undefined, loading: false, error: '' },
  signUp: { email: '', loading: false, error: '' },
  signingOut: false,
  showingNoticeSession: false,
  isLogingWithSocial: false,
  /** The account that tried to sign in is to be deleted; its tokens can still save it. */
  deletionAccountInfo: { isDeleting: false, dueDate: '', authData: {} as DeletionTokens },
  socialError: '',
};

export type AuthState = typeof initialState & { socialWarning?: string };
interface AuthController extends AuthState {
  actions: ReturnType<typeof authActions>;
  reset: () => void;
}

const authActions = (set: Set<AuthState>, get: Get<AuthState>) => ({
  setAuthUser: (authUser: AuthUserRecord) =>
    set((state) => {
      state.authUser = authUser;
      state.showingNoticeSession = false; // the notice was another session's
    }, 'setAuthUser'),
  setSignInError: (error = '') =>
    set((state) => {
      state.signIn.error = error;
    }, 'setSignInError'),
  setSignUpError: (error = '') =>
    set((state) => {
      state.signUp.error = error;
    }, 'setSignUpError'),
  setSignInLoading: (loading: boolean) =>
    set((state) => {
      state.signIn.loading = loading;
    }, 'setSignInLoading'),
  setSignInInfo: ({ email, password }: { email?: string; password?: string }) =>
    set((state) => {
      state.signIn.email = email || '';
      state.signIn.password = password;
    }, 'setSignInInfo'),
  setSignUpInfo: ({ email }: { email?: string }) =>
    set((state) => {
      state.signUp.email = email || '';
    }, 'setSignUpInfo'),
  setSignUpLoading: (loading: boolean) =>
    set((state) => {
      state.signUp.loading = loading;
    }, 'setSignUpLoading'),
  setSigningOut: (signingOut: boolean) =>
    set((state) => {
      state.signingOut = signingOut;
    }, 'setSigningOut'),
  /** Renewed tokens that come after sign-out bring no session back. */
  setRefreshedToken: (tokens: { newToken: string; refreshToken: string; idToken: string; exp: number }) =>
    set((state) => {
      if (!state.authUser?.session) return;
      state.authUser.session = {
        accessToken: tokens.newToken,
        idToken: tokens.idToken,
        refreshToken: tokens.refreshToken,
        expiration: tokens.exp,
      };
    }, 'setRefreshedToken'),
  /** Completes a user whose profile could not be loaded at sign-in. */
  fillAuthUser: (username: string, userId: string, primaryId?: string | null) =>
    set((state) => {
      if (state.authUser?.username !== username || state.authUser.userId) return;
      state.authUser.userId = userId;
      state.authUser.primaryId = primaryId ?? null;
    }, 'fillAuthUser'),
  setSocialError: (socialError: string) =>
    set((state) => {
      state.socialError = socialError;
    }, 'setSocialError'),
  setSocialWarning: (socialWarning: string) =>
    set((state) => {
      state.socialWarning = socialWarning;
    }, 'setSocialWarning'),
  setAccountDeletionInfo: (isDeleting: boolean, dueDate = '', authData: DeletionTokens = {}) =>
    set((state) => {
      state.deletionAccountInfo = { isDeleting, dueDate, authData };
    }, 'setAccountDeletionInfo'),

  refreshToken: refreshToken(get),
  announceSessionExpire: announceSessionExpire(set, get),
  handleSignInSuccess,
  signIn,
  signUp,
  resendVerifyEmail,
  loginWithSocial: loginWithSocial(set),
  switchProfile,
  signOut,
});

const authController = (set: Set<AuthController>, get: Get<AuthController>): AuthController => ({
  ...initialState,
  actions: authActions(set as Set<AuthState>, get),
  reset: () => resetStore(initialState, set),
});

const name = 'AuthStorage';

/** Earlier installations kept the session in the open: it moves once it can be read back from its new place. */
const storage = {
  get: (key: string) => {
    const kept = secureStore.get(key);
    const plain = keyValue.get(key);
    if (!plain) return kept;
    if (!kept) secureStore.set(key, plain);
    if (secureStore.get(key)) keyValue.remove(key);
    return kept ?? plain;
  },
  set: (key: string, value: string) => secureStore.set(key, value),
};

/** Who is signed in, and the state of the forms that lead there. */
export const useAuthController = createStore(authController, {
  persist: { name, storage, partialize: ({ authUser }) => ({ authUser }) },
});

/** The signed-in session as the request layer knows it. */
export function currentSession(): Session | undefined {
  const { authUser } = useAuthController.getState();
  if (!authUser?.session) return undefined;
  return { ...authUser.session, userId: authUser.userId ?? '', username: authUser.username };
}
