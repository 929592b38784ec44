import { useEffect } from 'react';

import { useAppStore } from '../../store/appStore';
import { useNotificationStore } from '../../store/notificationStore';
import { useAuthController } from '../../store/session/authController';
import { getAuthToken } from '../../store/session/authSelectors';
import { navigationPorts } from '../navigationPorts';

/** Hears of notifications and changed contents while the tabs stand. */
export function useNotificationSocket() {
  const token = useAuthController(getAuthToken);
  const language = useAppStore((state) => state.appLanguage);

  useEffect(() => {
    if (!token) return;
    let isOver = false;
    let close: (() => void) | undefined;
    const open = async () => {
      const { openNotificationSocket } = await import('./notificationSocket'); // after the first screen
      if (!isOver) close = openNotificationSocket(token);
    };
    open().catch(() => undefined);
    return () => {
      isOver = true;
      close?.();
    };
  }, [token]);

  useEffect(() => {
    if (!token || !language) return;
    void useNotificationStore.getState().actions.getTabData();
    // They are needed on their own pages only, which ask for them again.
    navigationPorts.getNotificationSettings().catch(() => undefined);
  }, [token, language]);
}
