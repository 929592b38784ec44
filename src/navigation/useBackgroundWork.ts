import { useEffect } from 'react';

import { push } from '../platform/push';
import { useMyPermissionsStore } from '../store/myPermissionsStore';
import { networkSelector, useNetworkStore } from '../store/networkStore';
import { useNotificationStore } from '../store/notificationStore';
import { useAuthController } from '../store/session/authController';
import { getAuthToken, useUserIdAuth } from '../store/session/authSelectors';
import { useCommonController } from '../store/session/commonController';
import { navigationPorts } from './navigationPorts';
import { useChatSocket } from './sockets/useChatSocket';
import { useNotificationSocket } from './sockets/useNotificationSocket';

const permissionsInterval = 600_000;
const profileInterval = 15_000;
const makeUpInterval = 5000;

/**
 * Once the platform answers, asks again for what it left unanswered at the start: without their rights, members can't
 * react or comment, and nothing else asks for them again soon.
 */
function makeUpForStart(userId: string) {
  const timer = setInterval(() => {
    const permissions = useMyPermissionsStore.getState();
    if (!permissions.data.groups) return void permissions.actions.getMyPermissions();
    clearInterval(timer);
    const news = useNotificationStore.getState();
    if (news.tabAll.hasFailed) void news.actions.getTabData();
    void news.actions.registerPushToken(); // does nothing when the service knows it
    const member = useCommonController.getState();
    if (!member.myProfile.id) void member.actions.getMyProfile({ userId });
  }, makeUpInterval);
  return () => clearInterval(timer);
}

/** The work that runs in the background while a member is signed in. */
export function useBackgroundWork() {
  const userId = useUserIdAuth();
  const token = useAuthController(getAuthToken);
  const username = useAuthController((state) => state.authUser?.username);
  const isOnline = useNetworkStore(networkSelector.getIsInternetReachable);

  // The profile could not be loaded at sign-in, and without it nothing else can.
  useEffect(() => {
    if (userId || !username || !isOnline) return;
    const load = () => {
      const { getMyProfile } = useCommonController.getState().actions;
      void getMyProfile({ userId: username, params: { type: 'username' } });
    };
    load();
    const timer = setInterval(load, profileInterval);
    return () => clearInterval(timer);
  }, [userId, username, isOnline]);
  useEffect(() => (userId ? makeUpForStart(userId) : undefined), [userId]);
  useChatSocket();
  useNotificationSocket();

  useEffect(() => {
    if (!userId) return;
    navigationPorts.buildEmojis();
    navigationPorts.getGifKey();
    const { registerPushToken } = useNotificationStore.getState().actions;
    void registerPushToken();
    return push.onTokenRefresh((refreshed) => void registerPushToken({ token: refreshed }));
  }, [userId]);

  useEffect(() => {
    if (!userId || !token) return;
    const load = () => void useMyPermissionsStore.getState().actions.getMyPermissions();
    load();
    const timer = setInterval(load, permissionsInterval);
    return () => clearInterval(timer);
  }, [userId, token]);
}
