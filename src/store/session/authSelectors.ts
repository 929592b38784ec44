import { useAuthController, type AuthState } from './authController';

type State = Pick<AuthState, 'authUser'> | undefined;

export const getUser = (state: State) => state?.authUser;
/** The id token: what the app shows to the services. */
export const getAuthToken = (state: State) => state?.authUser?.session?.idToken;
export const getTokenExpiration = (state: State) => state?.authUser?.session?.expiration;
export const getUserId = (state: State) => state?.authUser?.userId;

export const useUserIdAuth = () => useAuthController(getUserId);
