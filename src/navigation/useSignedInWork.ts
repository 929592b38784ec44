import { useEffect } from 'react';

import { push } from '../platform/push';
import { useMyPermissionsStore } from '../store/myPermissionsStore';
import { useAuthController } from '../store/session/authController';
import { getAuthToken, useUserIdAuth } from '../store/session/authSelectors';
import { navigationPorts } from './navigationPorts';

const permissionsInterval = 600_000;

/** What runs in the background while the tabs stand. */
export function useSignedInWork() {
  const userId = useUserIdAuth();
  const token = useAuthController(getAuthToken);

  useEffect(() => {
    if (!userId) return;
    navigationPorts.buildEmojis();
    navigationPorts.getGifKey();
    navigationPorts.registerPushToken();
    return push.onTokenRefresh((refreshed) => navigationPorts.registerPushToken(refreshed));
  }, [userId]);

  useEffect(() => {
    if (!userId || !token) return;
    const load = () => void useMyPermissionsStore.getState().actions.getMyPermissions();
    load();
    const timer = setInterval(load, permissionsInterval);
    return () => clearInterval(timer);
  }, [userId, token]);
}
