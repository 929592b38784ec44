import { APP_ENV, getEnv } from '../config/env';
import { rootNavigationRef } from '../navigation/navigation';
import { initSentry } from '../platform/crashReporting';
import { freezeScreens } from '../platform/freezeScreens';
import { startSessionRecording } from '../platform/sessionRecording';
import { onUncaughtError } from '../platform/uncaughtErrors';
import { MixPanelManager } from '../utils/tracking/mixPanelManager';
import { errorHandler } from './errorHandler';

function initSmartlook() {
  const key = getEnv('SESSION_RECORDING_KEY');
  if (getEnv('APP_ENV') === APP_ENV.PRODUCTION && key) void startSessionRecording(key).catch(() => undefined);
}

/** Starts the services that watch over the app in the field. */
export function startServices() {
  onUncaughtError(errorHandler, () => !__DEV__ && rootNavigationRef.current !== null);
  freezeScreens();
  initSentry();
  initSmartlook();
  void MixPanelManager.init();
}
