import {
  Recaptcha,
  RecaptchaAction,
  type RecaptchaClient,
} from '@google-cloud/recaptcha-enterprise-react-native';
import { Platform } from 'react-native';

import { getEnv, type SettingName } from '../config/env';
import { promiseWithTimeout } from '../utils/promiseWithTimeout';

export interface RecaptchaStart {
  success: boolean;
  /** Why it failed; empty when it did not. */
  error: string;
}
export interface RecaptchaAnswer {
  token?: string;
  error?: string;
}

/** Milliseconds. */
const timeLimit = 10_000;
const system = Platform.OS === 'ios' ? 'IOS' : 'ANDROID';
const siteKey = getEnv(`RECAPTCHA_KEY_${system}_${getEnv('APP_ENV')?.toUpperCase()}` as SettingName);
/** A build for development does without a key: the local backend takes any token. */
const isStoodIn = __DEV__ && !siteKey;
const textOf = (failure: unknown) => (failure instanceof Error ? failure.message : String(failure));

let client: RecaptchaClient | undefined;
/** The vendor lets an app have one in its life. */
let fetched: Promise<RecaptchaClient> | undefined;

async function fetchClient() {
  fetched ??= Recaptcha.fetchClient(siteKey!);
  try {
    return await fetched;
  } catch (failure) {
    fetched = undefined; // there is none yet
    throw failure;
  }
}

/** Proves to the services that a person holds this device. Failures come back in the answers. */
export const recaptchaClient = {
  init: async (): Promise<RecaptchaStart> => {
    if (isStoodIn) return { success: true, error: '' };
    if (!siteKey) return { success: false, error: 'Missing Key' };
    try {
      client = await promiseWithTimeout(fetchClient(), timeLimit);
      return { success: true, error: '' };
    } catch (failure) {
      return { success: false, error: textOf(failure) };
    }
  },
  /** The service knows this action for making an account too. */
  login: async (): Promise<RecaptchaAnswer> => {
    if (isStoodIn) return { token: 'a person' };
    if (!client) return { error: 'Not Initialized' };
    try {
      return { token: await client.execute(RecaptchaAction.LOGIN(), timeLimit) };
    } catch (failure) {
      return { error: textOf(failure) };
    }
  },
};
