import type { Tokens } from '../../api/ports';
import { getEnv } from '../../config/env';
import { sharedPreferences } from '../../platform/sharedPreferences';
import type { SocialSignUp } from './signUpWithSocialStore';

export const SharedKeys = {
  group: {
    userInfo: 'group.pref_user_info',
    session: 'group.pref_session',
    navigate: 'group.pref_navigate',
    oauth: 'group.pref_oauth',
  },
  chat: {
    userInfo: 'chat.pref_user_info',
    session: 'chat.pref_session',
    navigate: 'chat.pref_navigate',
    oauth: 'chat.pref_oauth',
  },
} as const;

export interface SharedUserInfoRecord {
  fullname?: string;
  email?: string;
  username?: string;
  loginTime?: string;
  chatUserId?: string;
  avatar?: string | null;
}

/** What one app asks of the other when it opens it. */
export interface SharedNavigateRecord {
  redirectUrl?: string;
  /** Sign in with the sending app's session, without asking. */
  autoLoginShareSession?: boolean;
  /** Offer to switch when the two apps have different members. */
  showSwitchAccountSheet?: boolean;
}

/** The cipher is loaded when it is needed: a build without a passphrase never is. */
async function cipher() {
  const passphrase = getEnv('QAV_MYSTERY');
  if (!passphrase) return undefined;
  const { decrypt, encrypt } = await import('../../utils/openSslCipher');
  return {
    encrypt: (text: string) => encrypt(text, passphrase),
    decrypt: (text: string) => decrypt(text, passphrase),
  };
}

export async function saveToSharedStorage(key: string, value?: object | null) {
  try {
    const text = value ? (await cipher())?.encrypt(JSON.stringify(value)) : null;
    if (text !== undefined) await sharedPreferences.set(key, JSON.stringify(text));
  } catch {
    // the other app does without
  }
}

export async function loadFromSharedStorage<Value extends object>(key: string): Promise<Value | undefined> {
  try {
    const stored: unknown = JSON.parse((await sharedPreferences.get(key)) ?? 'null');
    if (typeof stored !== 'string') return undefined;
    const text = (await cipher())?.decrypt(stored);
    return text ? (JSON.parse(text) as Value) : undefined;
  } catch {
    return undefined;
  }
}

const { group, chat } = SharedKeys;

export const saveGroupUserToSharedStorage = (user?: SharedUserInfoRecord) =>
  saveToSharedStorage(group.userInfo, user);
export const getGroupUserFromSharedStorage = () =>
  loadFromSharedStorage<SharedUserInfoRecord>(group.userInfo);
export const updateGroupUserFromSharedStorage = async (fields: SharedUserInfoRecord) =>
  saveGroupUserToSharedStorage({ ...(await getGroupUserFromSharedStorage()), ...fields });
export const saveGroupSessionToSharedStorage = (session: Tokens) =>
  saveToSharedStorage(group.session, session);
export const getGroupNavigateToSharedStorage = () =>
  loadFromSharedStorage<SharedNavigateRecord>(group.navigate);
export const saveGroupNavigateToSharedStorage = (record: SharedNavigateRecord) =>
  saveToSharedStorage(group.navigate, record);
export const saveGroupOauthToSharedStorage = (record: SocialSignUp) =>
  saveToSharedStorage(group.oauth, record);
export const getChatUserFromSharedStorage = () => loadFromSharedStorage<SharedUserInfoRecord>(chat.userInfo);
export const getChatSessionFromSharedStorage = () => loadFromSharedStorage<Partial<Tokens>>(chat.session);
export const getChatOauthFromSharedStorage = () => loadFromSharedStorage<SocialSignUp>(chat.oauth);
export const saveChatNavigateToSharedStorage = (record: SharedNavigateRecord) =>
  saveToSharedStorage(chat.navigate, record);

/** Leaves the request to the other app standing: it is meant for what comes after the sign-out. */
export async function clearSharedStorage() {
  for (const key of [group.userInfo, group.session, group.oauth]) await saveToSharedStorage(key);
}
