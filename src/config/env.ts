import Constants from 'expo-constants';

import type { SettingName } from './settings';

export type { SettingName };

/** What this build was told. Tests write into it, to point the app to a backend of their own. */
export const buildSettings: Partial<Record<SettingName, string>> = { ...Constants.expoConfig?.extra };

/** A setting of the build, or nothing where the build leaves it empty. */
export const getEnv = (key: SettingName): string | undefined => buildSettings[key] || undefined;

/** The values of the setting of the same name. */
export const APP_ENV = {
  SANDBOX: 'sbx',
  STAGING: 'stg',
  PRERELEASE: 'pre',
  PRODUCTION: 'pro',
} as const;
