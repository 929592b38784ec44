import { getEnv } from '../config/env';
import { readRemoteConfig } from '../platform/remoteConfig';
import { createStore, resetStore, type Set } from './createStore';

const timeout = 10_000;
const installed = getEnv('APP_VERSION') ?? '';

const initialState = {
  /** The newest version in the stores. */
  appVersion: installed,
  /** Installations older than this one have to be updated. */
  minSupportedVersion: installed,
  appStoreUrl: '',
  /** The store page of the companion chat app. */
  appStoreUrlChat: '',
  /** A service has refused to speak to this version. */
  isRefused: false,
};

interface RemoteConfigStore extends Readonly<typeof initialState> {
  actions: { getRemoteConfig: () => Promise<void>; setRefused: () => void };
  reset: () => void;
}

const remoteConfigStore = (set: Set<RemoteConfigStore>): RemoteConfigStore => ({
  ...initialState,
  actions: {
    getRemoteConfig: async () => {
      try {
        const read = await readRemoteConfig({
          cacheTime: Number(getEnv('REMOTE_CONFIG_CACHE_TIME') ?? 0),
          timeout,
          defaults: { appVersion: installed, minSupportedAppVersion: installed, appStoreUrl: '' },
        });
        const values = {
          appVersion: read('appVersion'),
          minSupportedVersion: read('minSupportedAppVersion'),
          appStoreUrl: read('appStoreUrl'),
          appStoreUrlChat: read('appStoreUrlChat'),
        };
        set((state) => void Object.assign(state, values), 'getRemoteConfig');
      } catch {
        // the app goes on with what it knows
      }
    },
    setRefused: () => set((state) => void (state.isRefused = true), 'setRefused'),
  },
  reset: () => resetStore(initialState, set),
});

/** What the platform can change without a new build. */
export const useRemoteConfigStore = createStore(remoteConfigStore);
