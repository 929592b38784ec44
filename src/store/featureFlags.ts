import { useSyncExternalStore } from 'react';
import { Platform } from 'react-native';

import { APP_ENV, getEnv, type SettingName } from '../config/env';
import type { FeatureFlag } from '../config/featureFlags';
import { QAV_PLATFORM } from '../config/sharedConstants/commonCodes';
import { createFlagClient, type FlagAttributes } from '../platform/flags';
import { whenMemberGoes } from './ofMember';

const keys: Record<string, SettingName> = {
  [APP_ENV.SANDBOX]: 'FEATURE_FLAG_KEY_TEST',
  [APP_ENV.STAGING]: 'FEATURE_FLAG_KEY_TEST',
  [APP_ENV.PRERELEASE]: 'FEATURE_FLAG_KEY_PRERELEASE',
  [APP_ENV.PRODUCTION]: 'FEATURE_FLAG_KEY_PRODUCTION',
};

function createClient() {
  const key = keys[getEnv('APP_ENV') ?? ''];
  const clientKey = key && getEnv(key);
  if (!clientKey) return undefined;
  return createFlagClient({
    address: getEnv('FEATURE_FLAG_API') ?? '',
    clientKey,
    attributes: {
      platform: Platform.OS === 'android' ? QAV_PLATFORM.ANDROID : QAV_PLATFORM.IOS,
      app_version: getEnv('APP_VERSION'),
    },
  });
}

/** Missing in builds without a client key, which hide every feature behind a flag. */
export const featureFlagClient = createClient();

/** Tells the flag service more about who asks. What it knows already stays. */
export const addFlagAttributes = (more: FlagAttributes) =>
  featureFlagClient?.setAttributes({ ...featureFlagClient.getAttributes(), ...more });

/** The next member is judged by nothing that the last one was. */
whenMemberGoes('flagAttributes', () => {
  const { email: _, is_verified: __, com_id: ___, ...rest } = featureFlagClient?.getAttributes() ?? {};
  featureFlagClient?.setAttributes(rest);
});

type Key = (typeof FeatureFlag)[keyof typeof FeatureFlag] | 'link-nft-user';

const isFeatureOn = (key: Key) => featureFlagClient?.isOn(key) ?? false;

const onChange = (listener: () => void) => featureFlagClient?.onChange(listener) ?? (() => {});

/** Whether a feature is on for this member. Follows the service while the app runs. */
export const useFeatureIsOn = (key: Key) => useSyncExternalStore(onChange, () => isFeatureOn(key));
