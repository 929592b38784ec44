import { GoogleSignin } from '@react-native-google-signin/google-signin';
import {
  AppleAuthenticationCredentialState,
  AppleAuthenticationScope,
  getCredentialStateAsync,
  signInAsync,
} from 'expo-apple-authentication';
import { Platform } from 'react-native';
import { AccessToken, LoginManager, Settings } from 'react-native-fbsdk-next';

import type { Provider } from '../config/authConstants';
import { getEnv } from '../config/env';

export interface SocialAccount {
  /** What the provider's own service accepts as this member's word. */
  token: string;
  /** Apple tells it here, and only the first time. */
  fullname?: string;
}

async function google() {
  GoogleSignin.configure({ webClientId: getEnv('ORVE_GOOGLE_CLIENT_ID') });
  await GoogleSignin.hasPlayServices();
  const { type } = await GoogleSignin.signIn();
  if (type !== 'success') return undefined;
  const { accessToken } = await GoogleSignin.getTokens();
  await GoogleSignin.signOut(); // the next press offers the choice of accounts again
  return { token: accessToken };
}

async function apple() {
  const { FULL_NAME, EMAIL } = AppleAuthenticationScope;
  const { user, identityToken, fullName } = await signInAsync({ requestedScopes: [FULL_NAME, EMAIL] });
  const isAuthorised =
    (await getCredentialStateAsync(user)) === AppleAuthenticationCredentialState.AUTHORIZED;
  const fullname = `${fullName?.givenName ?? ''} ${fullName?.familyName ?? ''}`.trim();
  return isAuthorised && identityToken ? { token: identityToken, fullname } : undefined;
}

async function facebook() {
  Settings.initializeSDK(); // not before somebody wants it
  const { isCancelled } = await LoginManager.logInWithPermissions(['public_profile', 'email']);
  if (isCancelled) return undefined;
  const token = (await AccessToken.getCurrentAccessToken())?.accessToken;
  LoginManager.logOut();
  return token ? { token } : undefined;
}

const kits: Record<Provider, () => Promise<SocialAccount | undefined>> = {
  Google: google,
  Apple: apple,
  Facebook: facebook,
};

/** Those that this device can sign in with. */
export const socialProviders: readonly Provider[] =
  Platform.OS === 'ios' ? ['Google', 'Facebook', 'Apple'] : ['Google', 'Facebook'];

/** Asks the provider who the member is. Nothing comes of a member who cancels, nor of a kit that fails. */
export const askProvider = async (provider: Provider): Promise<SocialAccount | undefined> => {
  try {
    const account = await kits[provider]();
    return account?.token ? account : undefined;
  } catch {
    return undefined;
  }
};
