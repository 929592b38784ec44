import { fetchAndActivate, getRemoteConfig, getString } from '@react-native-firebase/remote-config';

export interface RemoteConfigOptions {
  /** Milliseconds within which the values of the last reading still hold. */
  cacheTime: number;
  timeout: number;
  defaults: Record<string, string>;
}

/** Texts that the platform can change without a new build. */
export async function readRemoteConfig({ cacheTime, timeout, defaults }: RemoteConfigOptions) {
  const service = getRemoteConfig();
  service.settings = { minimumFetchIntervalMillis: cacheTime, fetchTimeoutMillis: timeout };
  service.defaultConfig = defaults;
  await fetchAndActivate(service);
  return (name: string) => getString(service, name);
}
