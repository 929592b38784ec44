import { GoogleSignin } from '@react-native-google-signin/google-signin';
import {
  AppleAuthenticationCredentialState,
  AppleAuthenticationScope,
  getCredentialStateAsync,
  signInAsync,
} from 'expo-apple-authentication';
import { Platform } from 'react-native';
import { PERMISSIONS, request, RESULTS } from 'react-native-permissions';

import type { Provider } from '../config/authConstants';
import { getEnv } from '../config/env';

export interface SocialAccount {
  /** The provider's token that proves who the member is. */
  token: string;
  /** Apple tells it here, and only the first time. */
  fullname?: string;
}
/** `needsTracking`: the member has not let this app track them, and so Facebook names nobody. */
export type SocialAnswer = SocialAccount | 'needsTracking' | undefined;

async function google() {
  const webClientId = getEnv('ORVE_GOOGLE_CLIENT_ID');
  if (!webClientId) return undefined; // without one, a release build for iOS would end here
  GoogleSignin.configure({ webClientId });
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

async function facebook(): Promise<SocialAnswer> {
  if (Platform.OS === 'ios') {
    const answer = await request(PERMISSIONS.IOS.APP_TRACKING_TRANSPARENCY);
    if (answer !== RESULTS.GRANTED) return 'needsTracking';
  }
  // Not before somebody wants it: loading it asks the phone for its advertising id.
  const { AccessToken, LoginManager, Settings } = await import('react-native-fbsdk-next');
  Settings.initializeSDK();
  const { isCancelled } = await LoginManager.logInWithPermissions(['public_profile', 'email']);
  if (isCancelled) return undefined;
  const token = (await AccessToken.getCurrentAccessToken())?.accessToken;
  LoginManager.logOut();
  return token ? { token } : undefined;
}

const kits: Record<Provider, () => Promise<SocialAnswer>> = {
  Google: google,
  Apple: apple,
  Facebook: facebook,
};

const isAvailable: Record<Provider, boolean> = {
  Google: __DEV__ || Boolean(getEnv('ORVE_GOOGLE_CLIENT_ID')),
  Facebook: __DEV__ || Boolean(getEnv('FACEBOOK_APP_ID')),
  Apple: Platform.OS === 'ios',
};
/** Those that this device can sign in with. Without its key a provider would answer nobody, so only development shows it. */
export const socialProviders = (['Google', 'Facebook', 'Apple'] as const).filter((name) => isAvailable[name]);

/** Asks the provider who the member is. Nothing comes of a member who cancels, nor of a kit that fails. */
export const askProvider = async (provider: Provider): Promise<SocialAnswer> => {
  try {
    return await kits[provider]();
  } catch {
    return undefined;
  }
};
