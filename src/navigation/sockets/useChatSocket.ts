/*
 * Ties the chat's websocket client to the session and the network. A token, or a network that is
 * back, asks for a connection through `connectSoon`; frames and missed events go on to the chat
 * store; a closed connection comes to `onClose`, which decides whether the client may go on
 * trying. `isOnline` and `timer` belong to the module, so they outlast the component that uses the
 * hook.
 */
import { useEffect } from 'react';

import { refreshTokenThenExecuteQueueRetry } from '../../api/request';
import { getEnv } from '../../config/env';
import { network } from '../../platform/network';
import { useChatStore } from '../../store/chatStore';
import { useAuthController } from '../../store/session/authController';
import {
  getAuthToken,
  getTokenExpiration,
  getUserId,
  useUserIdAuth,
} from '../../store/session/authSelectors';
import { useCommonController } from '../../store/session/commonController';
import { WebSocketClient } from './webSocketClient';

const connectDelay = 1000;

let isOnline = true;
let timer: ReturnType<typeof setTimeout> | undefined;

/** Several reasons to connect often come together. */
function connectSoon() {
  // Each call starts the second anew, and session and network are looked at when it is over, so
  // the newest token is used.
  clearTimeout(timer);
  timer = setTimeout(() => {
    const session = useAuthController.getState();
    const token = getAuthToken(session);
    if (!getUserId(session) || !token || !isOnline) return;
    const connectionUrl = getEnv('ORVE_CHAT_SOCKET');
    WebSocketClient.initialize(token, { connectionUrl }).catch(() => undefined);
  }, connectDelay);
}

/**
 * The expiry is in seconds, `Date.now()` in milliseconds. A missing expiry counts as 0 and so as
 * expired.
 */
const hasExpired = () => (getTokenExpiration(useAuthController.getState()) ?? 0) - Date.now() / 1000 < 0;

/** The client comes back by itself, unless that could lead to nothing. */
function onClose() {
  if (!isOnline) WebSocketClient.close(true);
  else if (hasExpired()) {
    // `close(true)` also holds back the attempt that the client plans right after this callback.
    WebSocketClient.close(true);
    if (getUserId(useAuthController.getState())) void refreshTokenThenExecuteQueueRetry();
  }
}

/** Keeps the counter of unread chats up to date while the tabs stand. */
export function useChatSocket() {
  const userId = useUserIdAuth();
  const token = useAuthController(getAuthToken);
  const chatUserId = useCommonController((state) => state.myProfile.chatId);

  useEffect(() => {
    isOnline = true; // whatever was known when the last member left
    const follow = async () => {
      // A state that can't be read counts as offline.
      isOnline = await network.read().then(
        ({ isConnected }) => isConnected,
        () => false,
      );
      if (isOnline) connectSoon();
    };
    return network.onChange(() => void follow());
  }, []);

  useEffect(() => {
    const { initChat, handleChatEvent } = useChatStore.getState();
    if (userId) void initChat();
    WebSocketClient.setEventCallback((frame) => handleChatEvent(chatUserId, frame));
    WebSocketClient.setReconnectCallback(() => void initChat());
    WebSocketClient.setCloseCallback(onClose);
  }, [userId, chatUserId]);

  useEffect(() => {
    if (token) connectSoon();
    else WebSocketClient.close(true);
    // Runs before the effect of the next token too, so the old connection is told to close before
    // the new one is asked for.
    return () => {
      clearTimeout(timer);
      WebSocketClient.close(true);
    };
  }, [token]);
}
