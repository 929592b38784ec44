import { apiPorts } from '../api/ports';
import { createAnalyticsClient } from '../platform/analytics';
import { tagCrashReports } from '../platform/crashReporting';
import { push } from '../platform/push';
import { useAppStore } from '../store/appStore';
import { forgetFlagAttributes } from '../store/featureFlags';
import { useMaintenanceNoticeBannerStore } from '../store/maintenanceNoticeBannerStore';
import { useModalStore } from '../store/modalStore';
import { useMyPermissionsStore } from '../store/myPermissionsStore';
import { useNetworkStore } from '../store/networkStore';
import { currentSession, useAuthController } from '../store/session/authController';
import { sessionPorts } from '../store/session/ports';
import { saveGroupSessionToSharedStorage } from '../store/session/sharedStorage';
import { trackingPorts } from '../utils/tracking/ports';

/** Gives the inner modules what they need of the outer ones. Runs before anything else of the app does. */
export function connect() {
  const session = () => useAuthController.getState().actions;
  const network = () => useNetworkStore.getState();

  Object.assign(apiPorts, {
    session: currentSession,
    refreshSession: () => session().refreshToken(),
    storeTokens: (tokens) => {
      const { accessToken, refreshToken, idToken, expiration } = tokens;
      session().setRefreshedToken({ newToken: accessToken, refreshToken, idToken, exp: expiration });
      return saveGroupSessionToSharedStorage(tokens);
    },
    announceSessionExpire: () => session().announceSessionExpire(),
    signOut: () => void session().signOut(),
    language: () => useAppStore.getState().appLanguage,
    isOnline: () => network().isInternetReachable,
    checkNetwork: () => void network().actions.checkIsInternetReachable(),
    showSystemIssue: () => void network().actions.showSystemIssueThenLogout(),
    reloadPermissions: () => void useMyPermissionsStore.getState().actions.getMyPermissions(),
    setMaintenance: (isEnabled) =>
      useMaintenanceNoticeBannerStore.getState().actions.setEnableMaintenance(isEnabled),
    showUpdateRequired: () => useModalStore.getState().actions.showUpdateRequiredAlert(),
    tagCrashReports,
  } satisfies typeof apiPorts);

  sessionPorts.getPushToken = push.getToken;
  sessionPorts.deletePushToken = push.deleteToken;
  sessionPorts.forgetFlagAttributes = forgetFlagAttributes;

  trackingPorts.createClient = createAnalyticsClient;
  trackingPorts.userId = () => currentSession()?.userId;
}
